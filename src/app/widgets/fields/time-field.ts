import { Component, inject, input } from '@angular/core';
import { soDigitos } from '../../base/values';
import { formatDate } from '../../base/dates';
import { FieldButton } from './field-button';
import { FieldControl } from './field-control';
import { Wheels } from './wheels';

/** A time of day in 24 hours: wheels on one value, "HH:mm" or null. */
@Component({
  selector: 'time-field',
  imports: [FieldButton],
  template: '<button field [disabled]="disabled()" (click)="openWheels()">{{ value() && time() }}</button>',
  styles: ':host { display: flex; }',
})
export class TimeField extends FieldControl<string> {
  /** "HHmm" for a value of four digits. */
  readonly format = input<'HH:mm' | 'HHmm'>('HH:mm');
  private readonly wheels = inject(Wheels);

  protected read(value: unknown) {
    const time = /^([01]\d|2[0-3]):?([0-5]\d)/.exec(String(value ?? ''));
    return time && this.write(`${time[1]}:${time[2]}`);
  }

  protected time() {
    const digits = soDigitos(this.value());
    return `${digits.slice(0, 2)}:${digits.slice(2)}`;
  }

  protected async openWheels() {
    const time = this.value() ? this.time() : formatDate(new Date(), 'HH:mm');
    const chosen = await this.wheels.turn('HH:mm', `2000-01-01T${time}`, this.label(), !this.isRequired());
    if (chosen !== undefined) this.change(this.write(chosen.slice(11)) || null);
    this.touch();
  }

  private write(time: string) {
    return this.format() === 'HHmm' ? soDigitos(time) : time;
  }
}
