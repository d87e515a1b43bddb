import { Component, computed, inject, input } from '@angular/core';
import addCircle from 'ionicons/add-circle.svg';
import checkmark from 'ionicons/checkmark-circle.svg';
import removeCircle from 'ionicons/remove-circle.svg';
import swap from 'ionicons/swap-horizontal.svg';
import { Events } from '../../base/events';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { pagedReading, reading, unanswered } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type GrupoCaixa, type GrupoCaixaLancamento, GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { rowActions } from '../../widgets/lists/row-actions';

/** A group's cash book. The balance is always the platform's, never a sum of ours. */
@Component({
  selector: 'page-grupo-caixa',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'grupo-caixa.html',
  styleUrl: 'grupo-caixa.css',
})
export class GrupoCaixaPage {
  readonly idGrupo = input<Id>('');
  readonly grupoCaixa = reading('Carregando', () => this.grupoProvider.getGrupoCaixa(this.idGrupo()), {
    ready: (caixa) => this.aoChegar(caixa),
  });
  readonly semSaldo = unanswered(this.grupoCaixa);
  readonly saldo = computed(() => Number(this.grupoCaixa()?.saldoAtual ?? 0));
  readonly lancamentos = pagedReading(
    null,
    (paginacao) => this.grupoProvider.getLancamentos(this.idGrupoCaixa, paginacao),
    {
      later: true,
      key: 'id',
    },
  );
  readonly icones = { E: addCircle, S: removeCircle, swap, checkmark };
  readonly close = pageCloser();
  private idGrupoCaixa: Id = '';
  private readonly actions = rowActions();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  constructor() {
    inject(Events).subscribe('caixa:movimentado', () => this.recarregar());
  }

  abrirLancamento(tipo: 'E' | 'S') {
    const caixa = { idGrupo: this.idGrupo(), tipo, idGrupoCaixa: this.idGrupoCaixa };
    return this.screen.open('GrupoCaixaLancamentoPage', caixa);
  }

  abrirTransferencia() {
    return this.screen.open('GrupoCaixaTransferenciaPage', { idGrupoCaixa: this.idGrupoCaixa });
  }

  detalhesLancamento(lancamento: GrupoCaixaLancamento) {
    return this.actions.options(
      [{ text: 'Remover Lançamento', destructive: true, run: () => this.remover(lancamento) }],
      'Cancelar',
    );
  }

  recarregar() {
    void this.grupoCaixa.again(null);
    if (this.idGrupoCaixa) void this.lancamentos.again();
  }

  private async remover({ id, lancamentoOfertas }: GrupoCaixaLancamento) {
    if (lancamentoOfertas?.idLancamento)
      return this.screen.alert('Erro', 'A transferência já foi conferida por sua igreja', 'Cancelar');
    const pergunta = {
      title: 'Atenção',
      message: 'Confirmar exclusão?',
      no: 'Cancelar',
      refused: () => this.recarregar(),
    };
    if (!(await this.actions.remove(pergunta, () => this.grupoProvider.removerLancamento(id)))) return;
    this.lancamentos.remove((lancamento) => lancamento.id === id);
    this.recarregar();
  }

  private aoChegar({ id }: GrupoCaixa) {
    this.idGrupoCaixa ||= id;
    if (this.idGrupoCaixa) this.lancamentos.start();
  }
}
