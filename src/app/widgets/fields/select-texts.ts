import {
  type AfterContentChecked,
  type AfterViewInit,
  booleanAttribute,
  ChangeDetectorRef,
  Directive,
  effect,
  ElementRef,
  inject,
  input,
  type OnDestroy,
} from '@angular/core';
import { type AbstractControl, NgControl, type ValidatorFn, Validators } from '@angular/forms';
import { IonSelect } from '@ionic/angular/ion-select';
import { type Id, mesmoId } from '../../base/values';
import { Translator } from '../../base/translator';
import { AppField } from './app-field';

const same = (a: Id, b: Id) => a === b || mesmoId(a, b);

/**
 * Every select has the same two buttons under its choices and its label over them, and takes "5" for the option 5.
 * "Confirmar" with nothing marked changes nothing, and a required select that shows none of its options is empty.
 */
@Directive({ selector: 'ion-select' })
export class SelectTexts implements AfterContentChecked, AfterViewInit, OnDestroy {
  /** Of a select without a form control. */
  readonly value = input<unknown>();
  /** A value that is none of the options still fills a required select, and is sent as it came. */
  readonly keepsUnlisted = input(false, { transform: booleanAttribute });

  private readonly select = inject(IonSelect);
  private readonly field = inject(NgControl, { optional: true, self: true });
  private readonly around = inject(AppField, { optional: true });
  private readonly translator = inject(Translator);
  private readonly view = inject(ChangeDetectorRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /** What the rule last found, perhaps among options that were about to change. */
  private wasUnlisted = false;
  private readonly listed: ValidatorFn = (control) => {
    this.wasUnlisted = this.isUnlisted(control);
    return this.wasUnlisted ? { required: true } : null;
  };

  constructor() {
    this.select.compareWith = same;
    effect(() => {
      this.select.cancelText = this.translator.instant('Cancelar');
      this.select.okText = this.translator.instant('Confirmar');
    });
    // Captured, to come before the form's listener and the page's.
    this.host.addEventListener('ionChange', (event) => this.ignoreNoChoice(event), { capture: true });
    // Its own dialog takes the focus: the field is left once that has closed.
    this.host.addEventListener('ionBlur', (event) => this.stayWhileOpen(event), { capture: true });
    this.host.addEventListener('ionDismiss', () => this.field?.control?.markAsTouched());
  }

  /** Options come and go, and a page may replace the control's rules at any time. */
  ngAfterContentChecked() {
    const control = this.field?.control;
    if (!control) return;
    if (!control.hasValidator(this.listed)) {
      control.addValidators(this.listed);
      this.wasUnlisted = false;
    }
    if (this.isUnlisted(control) === this.wasUnlisted) return;
    this.wasUnlisted = !this.wasUnlisted;
    this.validate(control);
  }

  ngAfterViewInit() {
    // A select in a block of its own is drawn before its field has named it.
    const header =
      this.host.getAttribute('aria-label') ?? (this.around && this.translator.instant(this.around.label()));
    this.select.interfaceOptions = { header, ...this.select.interfaceOptions };
  }

  ngOnDestroy() {
    const control = this.field?.control;
    control?.removeValidators(this.listed);
    if (control && this.wasUnlisted) this.validate(control);
  }

  private ignoreNoChoice(event: Event) {
    if (this.select.value !== undefined) return;
    event.stopImmediatePropagation();
    this.select.value = this.field ? this.field.value : this.value();
  }

  private stayWhileOpen(event: Event) {
    if (this.host.classList.contains('select-expanded')) event.stopImmediatePropagation();
  }

  /** The value stands while there is nothing else to choose: the select is locked, or its options haven't come. */
  private isUnlisted(control: AbstractControl) {
    if (this.keepsUnlisted() || control.disabled || !control.hasValidator(Validators.required)) return false;
    const options = [...this.host.querySelectorAll('ion-select-option')];
    const chosen: Id[] = [control.value ?? []].flat().filter((value) => value !== '');
    if (!options.length || !chosen.length) return false;
    return !options.some(({ value }) => chosen.some((one) => same(one, value)));
  }

  /** After the page's check, which has read the form's state already. The value is left alone, and reports no change. */
  private validate(control: AbstractControl) {
    queueMicrotask(() => {
      if (control.enabled) control.setErrors(control.validator?.(control) ?? null);
      this.view.markForCheck();
    });
  }
}
