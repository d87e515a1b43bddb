import { afterNextRender, Component, computed, ElementRef, inject, Injector, input, linkedSignal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { DataPipe } from '../../pipes/data';
import { calendarDay, today } from '../../base/dates';
import { dialogName, pageCloser } from '../../screen/page';
import { TranslatePipe, Translator } from '../../base/translator';

const semana = ['Segunda-Feira', 'Terça-Feira', 'Quarta-Feira', 'Quinta-Feira', 'Sexta-Feira', 'Sábado', 'Domingo'];
const meses = [
  'Janeiro',
  'Fevereiro',
  'Março',
  'Abril',
  'Maio',
  'Junho',
  'Julho',
  'Agosto',
  'Setembro',
  'Outubro',
  'Novembro',
  'Dezembro',
];
const keys: Record<string, [days: number, months?: number]> = {
  ArrowLeft: [-1],
  ArrowRight: [1],
  ArrowUp: [-7],
  ArrowDown: [7],
  PageUp: [0, -1],
  PageDown: [0, 1],
};

/** A month's page, to choose one day. */
@Component({
  selector: 'calendar-dialog',
  imports: [IonButton, DataPipe, TranslatePipe],
  templateUrl: 'calendar-dialog.html',
  styleUrl: 'calendar-dialog.css',
})
export class CalendarDialog {
  readonly start = input<string | null>();
  readonly close = pageCloser<string>();
  protected readonly today = today();
  protected readonly day = linkedSignal(() => calendarDay(this.start()) ?? this.today);
  /** The first day of the month shown. */
  protected readonly month = linkedSignal(() => `${this.day().slice(0, 7)}-01`);
  protected readonly mes = computed(() => meses[Number(this.month().slice(5, 7)) - 1]);
  protected readonly weeks = computed(() => {
    const monday = move(this.month(), -((new Date(this.month()).getUTCDay() + 6) % 7));
    return Array.from({ length: 6 }, (_, week) => semana.map((_, day) => move(monday, week * 7 + day)));
  });
  /** The one day that the Tab key leads to. */
  protected readonly stop = computed(() => (this.isShown(this.day()) ? this.day() : this.month()));
  protected readonly semana = semana;
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  constructor() {
    const translator = inject(Translator);
    dialogName(() => translator.instant('Calendário'));
  }

  protected isShown(day: string) {
    return day.startsWith(this.month().slice(0, 7));
  }

  protected turn(months: number) {
    this.month.update((month) => move(month, 0, months));
  }

  protected press(event: KeyboardEvent) {
    const step = keys[event.key];
    if (!step) return;
    event.preventDefault();
    this.day.set(move(this.stop(), ...step));
    afterNextRender(() => this.host.querySelector<HTMLElement>('[aria-pressed=true]')?.focus(), {
      injector: this.injector,
    });
  }
}

/** The day so many days and months on, in the last month's bounds. */
function move(day: string, days: number, months = 0) {
  const date = new Date(day);
  const wanted = date.getUTCDate();
  date.setUTCMonth(date.getUTCMonth() + months, 1);
  const last = new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + 1, 0)).getUTCDate();
  date.setUTCDate(Math.min(wanted, last) + days);
  return date.toISOString().slice(0, 10);
}
