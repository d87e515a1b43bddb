import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { EventoProvider, type Participacoes } from '../../services/evento';
import type { Answer } from '../../services/service-client';
import type { Id } from '../../services/values';
import { pageCloser } from '../../shell/page';
import { Screen } from '../../shell/screen';
import { ComponentsModule } from '../../widgets/components';

/** The events and teachings that a person took part in. */
@Component({
  selector: 'page-pessoa-projetos-ensinos',
  imports: [AsyncPipe, ComponentsModule, PipesModule],
  templateUrl: 'pessoa-projetos-ensinos.html',
})
export class PessoaProjetosEnsinosPage implements OnInit {
  readonly idPessoa = input<Id>();
  readonly eventoTipo = signal<'projeto' | 'ensino'>('projeto');
  /** Null while they are on their way. */
  readonly eventos = signal<Answer<Participacoes> | null>(null);
  readonly lista = computed(() => {
    const { projetos, ensinos } = this.eventos() || {};
    return (this.eventoTipo() === 'projeto' ? projetos : ensinos) ?? [];
  });
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly eventoProvider = inject(EventoProvider);

  ngOnInit() {
    return this.carregar();
  }

  async carregar() {
    const eventos = this.eventoProvider.projetosPessoa(this.idPessoa()!);
    this.eventos.set(await this.screen.during('Carregando', eventos));
  }

  detalhes(id: Id) {
    const isEnsino = this.eventoTipo() === 'projeto' ? 'evento' : 'ensino';
    return this.screen.open('EventoDetalhesPage', { id, isEnsino });
  }
}
