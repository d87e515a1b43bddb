import { Component, forwardRef, signal } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';

/** A date: wheels and a calendar on one value, "YYYY-MM-DD" or none. */
@Component({
  selector: 'date-field',
  template: '<input type="date" [value]="date()" (input)="change($event)" (blur)="touch()" />',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => DateField), multi: true }],
})
export class DateField implements ControlValueAccessor {
  protected readonly date = signal('');
  protected touch = () => {};
  private report: (date: string | null) => void = () => {};

  writeValue(value: string | null) {
    this.date.set(value?.split(' ')[0] ?? '');
  }

  registerOnChange(report: (date: string | null) => void) {
    this.report = report;
  }

  registerOnTouched(touch: () => void) {
    this.touch = touch;
  }

  protected change(event: Event) {
    this.report((event.target as HTMLInputElement).value || null);
  }
}
