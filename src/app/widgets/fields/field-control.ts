import { Directive, ElementRef, inject, model, signal } from '@angular/core';
import {
  type ControlValueAccessor,
  FormControl,
  type FormGroup,
  NgControl,
  type ValidatorFn,
  Validators,
} from '@angular/forms';

/** The control of a form's field, empty at first. */
export const campo = <T = string>(...regras: ValidatorFn[]) => new FormControl<T | null>(null, regras);

/** The control of a required text: empty at first, and never null. */
export const textoObrigatorio = (...regras: ValidatorFn[]) =>
  new FormControl('', { nonNullable: true, validators: [Validators.required, ...regras] });

/** What the house's own form fields share: the value that their control holds, or null for none. */
@Directive()
export abstract class FieldControl<T> implements ControlValueAccessor {
  readonly value = model<T | null>(null);
  readonly disabled = signal(false);
  protected touch = () => {};
  private report: (value: T | null) => void = () => {};
  private readonly control = inject(NgControl, { optional: true, self: true });
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    if (this.control) this.control.valueAccessor = this;
  }

  /** The field's own form of a value from outside. */
  protected abstract read(value: unknown): T | null;

  /** The control soon holds the field's own form too. */
  writeValue(value: unknown) {
    const own = this.read(value);
    this.value.set(own);
    if (!value || own === value) return;
    queueMicrotask(() => {
      const control = this.control?.control;
      if (control?.value === value) control?.setValue(own, { emitModelToViewChange: false });
    });
  }

  registerOnChange(report: (value: T | null) => void) {
    this.report = report;
  }

  registerOnTouched(touch: () => void) {
    this.touch = touch;
  }

  setDisabledState(disabled: boolean) {
    this.disabled.set(disabled);
  }

  protected change(value: T | null) {
    this.value.set(value);
    this.report(value);
  }

  /** A required field cannot be cleared. */
  protected isRequired() {
    const control = this.control?.control;
    const empty = new FormControl(null);
    // Its rules may look at its neighbours.
    empty.setParent((control?.parent ?? null) as FormGroup | null);
    return Boolean(control?.validator?.(empty)?.['required']);
  }

  /** The label that stands over the field. */
  protected label() {
    return this.host.querySelector('[field]')?.ariaLabel ?? '';
  }
}
