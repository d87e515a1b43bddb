import { type AfterContentInit, DestroyRef, Directive, ElementRef, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NgControl } from '@angular/forms';
import { startWith } from 'rxjs';
import { soDigitos } from '../../base/values';

/**
 * Lays the digits of a text into a pattern, in which each 9 stands for one: a shorter text ends with its last digit.
 * Of several patterns ("999-999|9999-999") the first with room for all digits counts.
 */
export function mascara(texto: string | null | undefined, padroes: string) {
  if (!padroes) return texto ?? '';
  const digitos = soDigitos(texto);
  const todos = padroes.split('|');
  const padrao = todos.find((um) => soDigitos(um).length >= digitos.length) ?? todos.at(-1)!;
  let laid = '';
  let next = 0;
  for (const sign of padrao) {
    if (next >= digitos.length) break;
    laid += sign === '9' ? digitos[next++] : sign;
  }
  return laid;
}

/** Writes a text into a field. The cursor keeps the digits behind it, so that corrections in the middle go on. */
export function rewrite(field: HTMLIonInputElement, text: string) {
  const input = field.querySelector('input');
  if (input) {
    const behind = soDigitos(input.value.slice(input.selectionEnd ?? input.value.length)).length;
    let cursor = 0;
    for (let before = soDigitos(text).length - behind; before > 0; cursor++) if (/\d/.test(text[cursor]!)) before--;
    input.value = text;
    if (document.activeElement === input) input.setSelectionRange(cursor, cursor);
  }
  field.value = text;
}

/** Keeps an input in a pattern: <ion-input mask="99999-999" formControlName="cep" />. */
@Directive({ selector: 'ion-input[mask]', host: { inputmode: 'numeric', '[attr.maxlength]': 'mask().length || null' } })
export class MaskDirective implements AfterContentInit {
  readonly mask = input.required<string>();
  private readonly control = inject(NgControl);
  private readonly host = inject<ElementRef<HTMLIonInputElement>>(ElementRef).nativeElement;
  private readonly end = inject(DestroyRef);

  ngAfterContentInit() {
    const { control } = this.control;
    control?.valueChanges.pipe(startWith(null), takeUntilDestroyed(this.end)).subscribe(() => {
      const value = mascara(control.value, this.mask());
      if (value === (control.value ?? '')) return;
      rewrite(this.host, value);
      control.setValue(value);
    });
  }
}
