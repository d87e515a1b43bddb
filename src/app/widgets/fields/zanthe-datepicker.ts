import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import calendar from 'ionicons/calendar.svg';
import { calendarDay } from '../../base/dates';
import { TranslatePipe } from '../../base/translator';
import { Calendar } from './calendar';
import { FieldControl } from './field-control';

/** A date, "YYYY-MM-DD", as the button of a calendar. The date field has one already. */
@Component({
  selector: 'zanthe-datepicker',
  imports: [IonButton, IonIcon, TranslatePipe],
  template: `
    <ion-button
      fill="clear"
      [disabled]="disabled()"
      (click)="openCalendar()"
      [attr.aria-label]="'Calendário' | translate"
    >
      <ion-icon slot="icon-only" name="calendar" aria-hidden="true" />
    </ion-button>
  `,
})
export class ZantheDatepickerComponent extends FieldControl<string> {
  private readonly calendar = inject(Calendar);

  constructor() {
    super();
    addIcons({ calendar });
  }

  protected read(value: unknown) {
    return calendarDay(value as string | null);
  }

  protected async openCalendar() {
    const day = await this.calendar.pick(this.value());
    if (day) this.change(day);
    this.touch();
  }
}

export const DatepickerModule = [ZantheDatepickerComponent] as const;
