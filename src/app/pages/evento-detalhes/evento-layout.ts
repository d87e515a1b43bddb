import { Component, computed, effect, inject, input, signal, untracked } from '@angular/core';
import dayjs from 'dayjs';
import { rowsOf } from '../../base/service-client';
import { Translator } from '../../base/translator';
import { PipesModule } from '../../pipes/pipes';
import type { Bloco, Evento } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { EventoBloco } from '../../widgets/evento/evento-bloco';
import { formatTimer } from './regras';

const passoDaContagem = 1000;

/** The blocks that the institution laid out for an event. */
@Component({
  selector: 'evento-layout',
  imports: [ComponentsModule, PipesModule, EventoBloco],
  templateUrl: 'evento-layout.html',
  styleUrl: 'evento-layout.css',
})
export class EventoLayout {
  readonly layout = input.required<Bloco[]>();
  readonly evento = input.required<Evento>();
  readonly encontros = computed(() => rowsOf(this.evento().encontros));
  readonly displayTimeEvento = signal('');
  private readonly translator = inject(Translator);

  constructor() {
    effect((onCleanup) => {
      if (!this.layout().some(({ tipo }) => Number(tipo) === 6)) return;
      const contar = () => {
        const restam = dayjs(this.evento().dataInicio ?? null).diff();
        this.displayTimeEvento.set(formatTimer(restam, this.translator.instant('Dias')));
        if (restam <= 0) clearInterval(timerEvento);
      };
      const timerEvento = setInterval(contar, passoDaContagem);
      untracked(contar);
      onCleanup(() => clearInterval(timerEvento));
    });
  }
}
