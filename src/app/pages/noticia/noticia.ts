import { Component, inject, input, signal } from '@angular/core';
import { mesmoId } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Noticia, type NoticiaCategoria, NoticiaProvider } from '../../services/noticia';
import { ComponentsModule } from '../../widgets/components';
import { ListImagem } from './list-imagem';
import { ListTituloResumo } from './list-titulo-resumo';

/** The news, one category at a time, each in the layout that it names. */
@Component({
  selector: 'page-noticia',
  imports: [ComponentsModule, ListImagem, ListTituloResumo],
  templateUrl: 'noticia.html',
  styles: `
    ion-segment-button {
      --padding-start: 16px;
      --padding-end: 16px;
      flex: 1 0 auto;
      min-width: max-content;
      text-transform: none;
    }
    ion-segment {
      display: flex;
      max-width: 664px;
      margin-inline: auto;
    }
    nav {
      background: var(--ion-background-color);
    }
  `,
})
export class NoticiaPage {
  /** Which categories; all without it. */
  readonly categorias = input<unknown>();
  readonly titulo = input<string | null>();
  /** Follows the person's taps at once. */
  readonly categoriaSelecionada = signal<NoticiaCategoria | undefined>(undefined);
  /** Whose news `noticias` holds. */
  readonly categoria = signal<NoticiaCategoria | undefined>(undefined);

  readonly abas = reading('Carregando', () => this.noticiaProvider.getCategorias(this.categorias()), {
    ready: ([primeira]) => this.carregar(primeira, 'Carregando'),
  });
  readonly noticias = reading(null, () => this.noticiaProvider.getNoticias(this.categoriaSelecionada()?.id), {
    later: true,
    ready: () => this.categoria.set(this.categoriaSelecionada()),
    refused: () => this.categoria.set(this.categoriaSelecionada()),
    lost: () => this.categoriaSelecionada.update((pedida) => this.categoria() ?? pedida),
  });
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly noticiaProvider = inject(NoticiaProvider);

  constructor() {
    void this.noticiaProvider.getInicioNoticias();
  }

  selecionarCategoria(id: unknown) {
    const categoria = this.abas.rows().find((aba) => aba.id === id);
    if (!mesmoId(categoria?.id, this.categoriaSelecionada()?.id)) this.carregar(categoria, null);
  }

  abrirNoticia({ id }: Noticia) {
    return this.screen.open('NoticiaDetalhesPage', { id });
  }

  private carregar(categoria: NoticiaCategoria | undefined, aviso: string | null) {
    if (!categoria) return;
    this.categoriaSelecionada.set(categoria);
    void this.noticias.again(aviso);
  }
}
