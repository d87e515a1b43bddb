import { afterNextRender, Component, computed, ElementRef, inject, input, linkedSignal, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonPicker } from '@ionic/angular/ion-picker';
import { IonPickerColumn } from '@ionic/angular/ion-picker-column';
import { IonPickerColumnOption } from '@ionic/angular/ion-picker-column-option';
import { formatDate } from '../../base/dates';
import { dialogName, pageCloser } from '../../screen/page';
import { TranslatePipe } from '../../base/translator';

/** Where "YYYY-MM-DDTHH:mm" holds what a wheel turns. */
const parts: Record<string, { from: number; to: number; name: string }> = {
  Y: { from: 0, to: 4, name: 'Ano' },
  M: { from: 5, to: 7, name: 'Mês' },
  D: { from: 8, to: 10, name: 'Dia' },
  H: { from: 11, to: 13, name: 'Hora' },
  m: { from: 14, to: 16, name: 'Minuto' },
};

/** Turning wheels for a date or a time of day, in the order of the pattern. */
@Component({
  selector: 'wheels-dialog',
  imports: [IonButton, IonPicker, IonPickerColumn, IonPickerColumnOption, TranslatePipe],
  template: `
    <h2>{{ titulo() }}</h2>
    <ion-picker>
      @for (wheel of wheels(); track wheel.token) {
        <ion-picker-column
          [value]="wheel.value"
          [attr.data-part]="wheel.token[0]"
          (ionChange)="changed($event.target, wheel.token)"
          (keydown)="type($event.key, wheel.token, wheel.options)"
          (focusin)="typed = ''"
          [attr.aria-label]="drawn() ? (wheel.name | translate) : null"
        >
          @for (option of wheel.options; track option.value) {
            <ion-picker-column-option [value]="option.value">{{ option.text }}</ion-picker-column-option>
          }
        </ion-picker-column>
      }
    </ion-picker>
    <footer>
      @if (limpar()) {
        <ion-button class="limpar" fill="clear" (click)="close('')">{{ 'Limpar' | translate }}</ion-button>
      }
      <ion-button fill="clear" (click)="close()">{{ 'Cancelar' | translate }}</ion-button>
      <ion-button fill="clear" (click)="close(moment())">{{ 'Confirmar' | translate }}</ion-button>
    </footer>
  `,
  styles: `
    ion-picker {
      --highlight-background: var(--superficie);
      --highlight-border-radius: 12px;
      /* At its edges the faded lines would show through. */
      clip-path: inset(1px 0);
    }
    ion-picker-column:focus {
      outline: 3px solid var(--ion-color-secondary);
      outline-offset: -3px;
      border-radius: 12px;
    }
    .limpar {
      margin-inline-end: auto;
    }
  `,
})
export class WheelsDialog {
  readonly titulo = input('');
  /** "YYYY-MM-DDTHH:mm", of which the wheels turn what the pattern names. */
  readonly start = input('');
  readonly pattern = input('');
  /** Offers to leave the field empty: the empty text is the result. */
  readonly limpar = input(false);
  readonly close = pageCloser<string>();
  /** The framework's wheels take their names only once they are drawn. */
  protected readonly drawn = signal(false);
  /** The last digits typed at one wheel. */
  protected typed = '';
  /** What the wheels were turned to. Its day outlasts a month that is too short: 29 and 02 may be followed by 1992. */
  private readonly wanted = linkedSignal(() => this.start());
  protected readonly moment = computed(() => {
    const [wanted, [, last]] = [this.wanted(), this.bounds('D')];
    return Number(wanted.slice(8, 10)) > last ? wanted.slice(0, 8) + last + wanted.slice(10) : wanted;
  });
  /** The wheels that the person is moving, by their parts' letters. */
  private readonly inHand = new Set<string | undefined>();
  protected readonly wheels = computed(() =>
    (this.pattern().match(/Y+|M+|D+|H+|m+/g) ?? ['DD', 'MM', 'YYYY']).map((token) => {
      const { from, to, name } = parts[token[0]!]!;
      const [first, last] = this.bounds(token[0]!);
      const options = Array.from({ length: last - first + 1 }, (_, i) => {
        const value = String(first + i).padStart(to - from, '0');
        return { value, text: token.startsWith('MMM') ? formatDate(`2000-${value}-01`, token) : value };
      });
      return { token, name, options, value: this.moment().slice(from, to) };
    }),
  );

  constructor() {
    dialogName(this.titulo);
    afterNextRender(() => this.drawn.set(true));
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const part = ({ target }: Event) => (target as Element).closest('ion-picker-column')?.dataset['part'];
    // A swipe right after the opening tap starts like the second half of a double tap: only its moves get here.
    for (const name of ['pointerdown', 'touchmove', 'wheel', 'keydown', 'click'])
      host.addEventListener(name, (event) => this.inHand.add(part(event)), { capture: true, passive: true });
    // A key or a tap has chosen by the time it gets here; a swipe rolls on.
    for (const name of ['keydown', 'click']) host.addEventListener(name, (event) => this.inHand.delete(part(event)));
  }

  /** On a keyboard, 1 9 5 7 leads to that year. */
  protected type(key: string, token: string, options: { value: string }[]) {
    if (!/^\d$/.test(key)) return;
    const length = options[0]!.value.length;
    this.typed = (this.typed + key).slice(-length);
    const find = (typed: string) => options.find(({ value }) => value === typed.padStart(length, '0'));
    const option = find(this.typed) ?? find(key);
    if (option) this.turn(token, option.value);
  }

  /**
   * A wheel reports wherever it pauses, on a busy phone also on its way to a value that was typed or tapped. That is
   * nobody's choice: the wheel is sent on.
   */
  protected changed(column: HTMLIonPickerColumnElement, token: string) {
    const { value, options } = this.wheels().find((wheel) => wheel.token === token)!;
    if (!this.inHand.has(token[0]) && options.some((option) => option.value === value)) column.value = value;
    else this.turn(token, column.value);
  }

  private turn(token: string, value: unknown) {
    const { from, to } = parts[token[0]!]!;
    const day = this.moment().slice(8, 10);
    this.wanted.update((moment) => moment.slice(0, from) + value + moment.slice(to));
    if (token[0] !== 'D' && this.moment().slice(8, 10) !== day) this.inHand.delete('D');
  }

  private bounds(part: string): [number, number] {
    const [year, month] = this.wanted().split('-').map(Number) as [number, number];
    if (part === 'Y') {
      const start = Number(this.start().slice(0, 4));
      return [Math.min(1900, start), Math.max(new Date().getFullYear() + 20, start)];
    }
    if (part === 'D') return [1, new Date(year, month, 0).getDate()];
    return part === 'M' ? [1, 12] : [0, part === 'H' ? 23 : 59];
  }
}
