import { Component, computed, inject, input, signal } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { EventoProvider } from '../../services/evento';
import { rowsOf } from '../../base/service-client';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';

/** The events and teachings that a person took part in. */
@Component({
  selector: 'page-pessoa-projetos-ensinos',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'pessoa-projetos-ensinos.html',
})
export class PessoaProjetosEnsinosPage {
  readonly idPessoa = input<Id>();
  readonly eventoTipo = signal<'projeto' | 'ensino'>('projeto');
  readonly eventos = reading('Carregando', () => this.eventoProvider.projetosPessoa(this.idPessoa()!));
  readonly lista = computed(() => {
    const { projetos, ensinos } = this.eventos() ?? {};
    return rowsOf(this.eventoTipo() === 'projeto' ? projetos : ensinos);
  });
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly eventoProvider = inject(EventoProvider);

  detalhes(id: Id) {
    return this.screen.open('EventoDetalhesPage', { id });
  }
}
