import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import calendar from 'ionicons/calendar.svg';
import { ConfigProvider } from '../../services/config';
import { calendarDay, formatDate, today } from '../../base/dates';
import { TranslatePipe } from '../../base/translator';
import { Calendar } from './calendar';
import { FieldButton } from './field-button';
import { FieldControl } from './field-control';
import { Wheels } from './wheels';

/** A date: wheels and a calendar on one value, "YYYY-MM-DD" or null. */
@Component({
  selector: 'date-field',
  imports: [FieldButton, IonButton, IonIcon, TranslatePipe],
  template: `
    <button field [disabled]="disabled()" (click)="openWheels()">{{ text() }}</button>
    @if (!disabled()) {
      <ion-button fill="clear" (click)="openCalendar()" [attr.aria-label]="'Calendário' | translate">
        <ion-icon slot="icon-only" [icon]="icon" aria-hidden="true" />
      </ion-button>
    }
  `,
  styles: ':host { display: flex; }',
})
export class DateField extends FieldControl<string> {
  /** How the date is written; by default as the session writes dates. */
  readonly displayFormat = input<string>();
  /** The order of the wheels; by default that of the written date. */
  readonly pickerFormat = input<string>();
  /** The date may be empty: the wheels offer "Limpar", unless it is required. */
  readonly clearable = input(false, { transform: booleanAttribute });
  private readonly configProvider = inject(ConfigProvider);
  private readonly wheels = inject(Wheels);
  private readonly calendar = inject(Calendar);
  protected readonly icon = calendar;

  private readonly format = computed(() => this.displayFormat() || this.configProvider.getDateFormat());
  protected readonly text = computed(() => formatDate(this.value(), this.format()));

  protected read(value: unknown) {
    return calendarDay(value as string | null);
  }

  protected async openCalendar() {
    const day = await this.calendar.pick(this.value());
    if (day) this.change(day);
    this.touch();
  }

  protected async openWheels() {
    const day = this.value() ?? today();
    const order = (this.pickerFormat() || this.format()).replace(/[Hhm]/g, '');
    const chosen = await this.wheels.turn(order, `${day}T00:00`, this.label(), this.clearable() && !this.isRequired());
    if (chosen !== undefined) this.change(chosen.slice(0, 10) || null);
    this.touch();
  }
}
