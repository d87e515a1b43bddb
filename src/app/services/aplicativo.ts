import { inject, Injectable } from '@angular/core';
import { Store } from '../device/store';
import type { NoticiaCategoria } from './noticia';
import { type Answer, ServiceClient } from '../base/service-client';
import { UserProvider } from './user';
import type { Id } from '../base/values';
import { wait } from '../base/wait';

/** In milliseconds: a home screen that stands is worth more than the newest one. */
const patience = 8000;

/** The home screen as the institution arranged it. Codes come as numbers or as numeric text. */
export interface Layout {
  tabs?: Tab[] | null;
  tipo_barra_acao?: Id;
  /** Set: giving happens in the application; else on the portal. */
  novo_contribua?: unknown;
}

export interface Tab {
  label: string;
  /** 1 gradient, 2 over a picture, 3 over the animated picture, 4 over the video. */
  background?: Id;
  degrade_inicio?: string;
  degrade_fim?: string;
  image?: string | null;
  /** "1": an action row at the top. */
  barra_acao?: Id;
  barra_acao_cor?: string | null;
  margem?: Id;
  linhas?: ItemLayout[][];
}

export interface ItemLayout {
  id?: Id;
  /** 1 picture tile, 2 icon tile, 3 highlighted news, 4 text tile, 5 news list, 6 news slider, 7 title. */
  tipo_botao: Id;
  label?: string;
  target?: string;
  target_url?: string | null;
  /** JSON. */
  target_url_params?: string | null;
  noticia?: { id: Id };
  categorias_selecionadas?: unknown;

  tamanho?: Id | { id: Id; imagem?: string } | null;
  margem?: Id;
  /** Place within the row. */
  ordem?: Id;
  mostrar_label?: Id;
  font_align?: string;
  /** 1 regular, 2 heaviest, 3 the display font. */
  negrito?: Id;
  font_size?: Id;
  font_weight?: Id;
  font_color?: string;
  border_size?: Id;
  border_color?: string;
  image?: string | null;
  degrade_inicio?: string;
  degrade_fim?: string;
  icon?: string | null;
  icon_size?: Id;
  icon_backcolor?: string;
  icon_backcolor_transparent?: Id;

  categoria?: NoticiaCategoria;
  /** -1: the slider shows all the news and turns by itself. */
  idNoticiaCategoria?: Id;
  tipo_layout?: Id;
  mostrar_titulo?: Id;
}

/** Whose record is due for an update. */
export interface CadastroAntigo {
  id: Id;
  tipo: Id;
  idInstituicao: Id;
}

@Injectable({ providedIn: 'root' })
export class AplicativoProvider extends ServiceClient {
  private readonly store = inject(Store);
  private readonly userProvider = inject(UserProvider);

  /** Without a connection, or with a silent one, the layout that this person last saw. */
  async informacoesAplicativo(): Promise<Answer<Layout>> {
    const asker = this.userProvider.idUsuario();
    const asked = this.post<Layout>('/aplicativo/informacoes-aplicativo').then((layout) => {
      if (layout && asker === this.userProvider.idUsuario()) void this.store.set('layout', layout);
      return layout === null ? false : layout;
    });
    const layout = await Promise.race([asked, wait(patience)]);
    return layout ?? (await this.store.get<Layout>('layout')) ?? asked;
  }

  /** A truthy reply: the person should look over their record. */
  atualizarCadastro() {
    return this.post<CadastroAntigo | null>('/aplicativo/atualizar-cadastro');
  }
}
