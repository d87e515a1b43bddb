import { Component, inject, signal } from '@angular/core';
import { fromToday, today } from '../../base/dates';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type CultoAgenda, CultpProvider, type FiltroCulto, type Presenca, registroDe } from '../../services/culto';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { BotoesPresenca } from '../../widgets/culto/botoes-presenca';
import { BotaoFiltro } from '../../widgets/lists/botao-filtro';

const JANELA_DIAS = 30;

function proximosDias(): FiltroCulto {
  return { dataInicio: today(), dataFim: fromToday(JANELA_DIAS), tipo: 0 };
}

/** The coming services, and the person's own duties in them. */
@Component({
  selector: 'page-culto',
  imports: [BotaoFiltro, BotoesPresenca, ComponentsModule, PipesModule],
  templateUrl: 'culto.html',
  styleUrls: ['../../widgets/culto/culto.css', 'culto.css'],
})
export class CultoPage {
  private readonly screen = inject(Screen);
  private readonly cultoProvider = inject(CultpProvider);
  private readonly usuario = inject(UserProvider);
  private filtro = proximosDias();

  readonly cultoTab = signal('culto');
  readonly cultos = reading('Carregando', () => this.cultoProvider.getCultosFiltro(this.filtro));
  readonly notificacoes = reading(null, () => this.cultoProvider.getNotificacoes(), { later: true });
  readonly close = pageCloser();
  protected readonly podeFiltrar = this.usuario.isLider() && this.usuario.hasConfig(18);
  protected readonly anonimo = this.usuario.isAnonimo();
  protected readonly imagemPadrao = `${ApiConfig.IMG_URL}/icones-app/cloud.jpg`;

  onSegmentSelected(tab: string) {
    this.cultoTab.set(tab);
    if (tab === 'notificacao') void this.notificacoes.again();
  }

  async selecionarCulto({ id, culto, dataInicio }: CultoAgenda) {
    const idCultoAgenda = registroDe({ id });
    await this.screen.open('CultoDetalhesPage', { idCulto: culto?.id ?? '', dataInicio, idCultoAgenda });
    await this.cultos.again(null);
  }

  readonly filtrar = () => this.screen.open('CultoFiltroPage', { filtro: this.filtro });

  async aplicar(filtro: typeof this.filtro) {
    this.filtro = filtro;
    await this.cultos.again();
  }

  protected readonly respondida = (presenca: Presenca, id: Id) =>
    this.notificacoes.update((todas) =>
      todas.map((uma) => (mesmoId(uma.idCultoEncarregado, id) ? { ...uma, presenca } : uma)),
    );
}
