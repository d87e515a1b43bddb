import { Component, inject } from '@angular/core';
import { formatDate } from '../../base/dates';
import { FieldButton } from './field-button';
import { FieldControl } from './field-control';
import { Wheels } from './wheels';

/** A time of day in 24 hours: wheels on one value, "HH:mm" or null. */
@Component({
  selector: 'time-field',
  imports: [FieldButton],
  template: '<button field [disabled]="disabled()" (click)="openWheels()">{{ value() }}</button>',
  styles: ':host { display: flex; }',
})
export class TimeField extends FieldControl<string> {
  private readonly wheels = inject(Wheels);

  protected read(value: unknown) {
    // As a number, 0930 has lost its zero.
    const text = typeof value === 'number' ? String(value).padStart(4, '0') : String(value ?? '');
    const time = /^([01]\d|2[0-3]):?([0-5]\d)/.exec(text.replace(/^\d{4}-\d\d-\d\d[ T]?/, ''));
    return time && `${time[1]}:${time[2]}`;
  }

  protected async openWheels() {
    const time = this.value() ?? formatDate(new Date(), 'HH:mm');
    const chosen = await this.wheels.turn('HH:mm', `2000-01-01T${time}`, this.label(), !this.isRequired());
    if (chosen !== undefined) this.change(chosen.slice(11) || null);
    this.touch();
  }
}
