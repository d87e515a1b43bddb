import { Component, computed, DestroyRef, inject, input, signal } from '@angular/core';
import time from 'ionicons/time-outline.svg';
import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type EventoLinha, EventoProvider } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';

const esperaDaAba = 1000;

/** The agenda of events, or of teachings for `tipo` 2, and those that the person is registered in. */
@Component({
  selector: 'page-evento',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'evento.html',
  styleUrl: '../../widgets/evento/evento.css',
  styles: `
    preload-image {
      width: 56px;
      margin: 10px 12px 10px 0;
    }
  `,
})
export class EventoPage {
  readonly tipo = input<Id>();
  readonly isEnsino = computed(() => mesmoId(this.tipo(), 2));
  readonly eventoTipo = signal<'programacao' | 'inscrito'>('programacao');
  readonly eventos = reading(null, async () => {
    const meses = await this.eventoProvider.getEventos(this.tipo());
    return meses && meses.map(({ eventos }) => rowsOf(eventos)).filter((eventos) => eventos.length);
  });
  readonly eventosInscrito = reading(null, () => this.eventoProvider.getEventosInscrito(this.tipo()), { later: true });
  readonly naAgenda = computed(() => this.eventoTipo() === 'programacao');
  readonly meses = computed(() => (this.naAgenda() ? this.eventos.rows() : [this.eventosInscrito.rows()]));
  readonly loaded = computed(() => Boolean(this.eventos() || this.eventosInscrito()) || this.esperou());
  readonly close = pageCloser();
  protected readonly time = time;
  private readonly esperou = signal(false);
  private timer?: ReturnType<typeof setTimeout>;
  private readonly screen = inject(Screen);
  private readonly eventoProvider = inject(EventoProvider);

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
  }

  escolher(aba: 'programacao' | 'inscrito') {
    this.eventoTipo.set(aba);
    if (aba === 'inscrito') void this.eventosInscrito.again();
    this.timer ??= setTimeout(() => this.esperou.set(true), esperaDaAba);
  }

  abrir({ id }: EventoLinha) {
    return this.screen.open('EventoDetalhesPage', { id });
  }
}
