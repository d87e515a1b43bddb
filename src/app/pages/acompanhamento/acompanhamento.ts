import { Component, inject, signal } from '@angular/core';
import { today } from '../../base/dates';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { AcompanhamentoProvider, type FiltroAcompanhamento } from '../../services/acompanhamento';
import { AcompanhamentoLista } from '../../widgets/acompanhamento/acompanhamento-lista';
import { ComponentsModule } from '../../widgets/components';
import { BotaoFiltro } from '../../widgets/lists/botao-filtro';

/** The follow-ups and appointments of the user and of the user's team: today's, until the filter says otherwise. */
@Component({
  selector: 'page-acompanhamento',
  imports: [AcompanhamentoLista, BotaoFiltro, ComponentsModule, PipesModule],
  templateUrl: 'acompanhamento.html',
  styles: 'p { margin: 16px 16px 0; } ion-footer { display: flex; gap: 12px; } ion-footer > * { flex: 1; }',
})
export class AcompanhamentoPage {
  readonly tipo = signal<'meus' | 'equipe'>('meus');
  readonly filtro = signal<FiltroAcompanhamento>({
    dataInicio: today(),
    dataFim: today(),
    idAcompanhamentoOperacao: '0',
    idCategoria: '0',
    tipo: '0',
    pessoa: {},
  });
  readonly quadro = reading('Carregando', () => this.acompanhamentoProvider.getAcompanhamentos(this.filtro()));
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly acompanhamentoProvider = inject(AcompanhamentoProvider);

  readonly filtrar = () => this.screen.open('AcompanhamentoFiltroPage', { filtro: this.filtro() });

  async aplicar(filtro: FiltroAcompanhamento) {
    this.filtro.set(filtro);
    await this.quadro.again();
  }

  async addAcompanhamento() {
    if (await this.screen.open('AcompanhamentoAddPage')) await this.quadro.again();
  }

  historicoAcompanhamento() {
    void this.screen.open('AcompanhamentoHistoricoPage');
  }
}
