import { Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { Screen } from '../../screen/screen';
import type { Acompanhamento, PessoaAcompanhamento } from '../../services/acompanhamento';
import { ComponentsModule } from '../components';
import { AcompanhamentoFatos } from './acompanhamento-fatos';
import { AcompanhamentoTitulo } from './acompanhamento-titulo';
import { cartao, type Lista } from './cartao';
import { CompromissoTextos } from './compromisso-textos';
import { ehAcompanhamento } from './regras';

export interface LeituraDeAcompanhamentos {
  currentRow(visto: Acompanhamento, de: typeof acompanhamentosDe): Promise<Acompanhamento | undefined>;
}

/** A reading gives a list, or a record of lists. */
const acompanhamentosDe = (lido: object) =>
  rowsOf(Object.values(lido).flat() as (Acompanhamento | null)[]).filter(ehAcompanhamento);

/** A follow-up or an appointment in any of the lists. */
@Component({
  selector: 'acompanhamento-card',
  imports: [AcompanhamentoFatos, AcompanhamentoTitulo, ComponentsModule, CompromissoTextos],
  templateUrl: 'acompanhamento-card.html',
  styleUrl: 'acompanhamento.css',
})
export class AcompanhamentoCard {
  readonly acompanhamento = input.required<Acompanhamento>();
  readonly lista = input.required<Lista>();
  /** The reading that the record came with. */
  readonly leitura = input.required<LeituraDeAcompanhamentos>();
  /** Its management page has closed. */
  readonly gerenciado = output();
  protected readonly registro = linkedSignal(() => this.acompanhamento());
  protected readonly mostra = computed(() => cartao(this.lista(), this.registro()));
  protected readonly grupos = computed(() => {
    const { participantes, responsaveis } = this.mostra();
    return [
      { rotulo: participantes && 'PARTICIPANTES', pessoas: rowsOf(this.registro().participantes) },
      { rotulo: responsaveis, pessoas: rowsOf(this.registro().responsaveis) },
    ];
  });
  private readonly screen = inject(Screen);

  protected async gerenciar() {
    const visto = this.acompanhamento();
    // Whoever takes it over edits it next, and an old copy would undo what others have changed meanwhile.
    const livre = ehAcompanhamento(visto) && !rowsOf(visto.responsaveis).length;
    const acompanhamento = livre ? await this.leitura().currentRow(visto, acompanhamentosDe) : visto;
    if (!acompanhamento) return;
    await this.screen.open('AcompanhamentoGerenciarPage', { acompanhamento, ...this.mostra().abre });
    // That page wrote into the row what it saved: it shows even if the list cannot be read again.
    this.registro.set({ ...this.acompanhamento() });
    this.gerenciado.emit();
  }

  protected openFilhos() {
    void this.screen.open('AcompanhamentoFilhosHistoricoPage', { acompanhamento: this.acompanhamento() });
  }

  protected visualizarDados({ id }: PessoaAcompanhamento) {
    if (this.mostra().abrePessoas) void this.screen.open('ModalPessoaPage', { idPessoa: id, meuCadastro: false });
  }
}
