import { Component, inject } from '@angular/core';
import { fromToday, today } from '../../base/dates';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { AcompanhamentoProvider, type FiltroHistorico } from '../../services/acompanhamento';
import { AcompanhamentoLista } from '../../widgets/acompanhamento/acompanhamento-lista';
import { ComponentsModule } from '../../widgets/components';
import { BotaoFiltro } from '../../widgets/lists/botao-filtro';

const semFiltro: FiltroHistorico = { filtroResponsavel: '', dataInicio: '', dataFim: '' };

const ultimosDezDias = (): FiltroHistorico => ({
  filtroResponsavel: 2,
  dataInicio: fromToday(-10),
  dataFim: today(),
});

/** The follow-ups of a period. Until the filter has been opened, the platform chooses which. */
@Component({
  selector: 'page-acompanhamento-historico',
  imports: [AcompanhamentoLista, BotaoFiltro, ComponentsModule],
  template: `
    <app-header titulo="Histórico" (back)="close()"
      ><botao-filtro slot="end" [filtrar]="filtrar" (aplicado)="aplicar($event)"
    /></app-header>
    <ion-content>
      <acompanhamento-lista lista="historico" [leitura]="historico" [linhas]="historico()?.historico" />
    </ion-content>
  `,
})
export class AcompanhamentoHistoricoPage {
  readonly historico = reading('Carregando', () => this.acompanhamentoProvider.getHistorico(this.filtro ?? semFiltro));
  readonly close = pageCloser();
  private filtro?: FiltroHistorico;
  private readonly screen = inject(Screen);
  private readonly acompanhamentoProvider = inject(AcompanhamentoProvider);

  readonly filtrar = () => {
    this.filtro ??= ultimosDezDias();
    return this.screen.open('AcompanhamentoFiltroHistoricoPage', { filtro: this.filtro });
  };

  async aplicar(filtro: FiltroHistorico) {
    this.filtro = filtro;
    await this.historico.again();
  }
}
