import { Directive, inject, input } from '@angular/core';
import { NgControl } from '@angular/forms';
import { soDigitos } from '../services/values';

/** Lays the digits of a text into a pattern, in which each 9 stands for one: a shorter text ends with its last digit. */
export function mascara(texto: string | null | undefined, padrao: string) {
  const digitos = soDigitos(texto);
  let laid = '';
  let next = 0;
  for (const sign of padrao) {
    if (next >= digitos.length) break;
    laid += sign === '9' ? digitos[next++] : sign;
  }
  return laid;
}

/** Keeps what is typed into an input in a pattern: <ion-input mask="99999-999" formControlName="cep" />. */
@Directive({ selector: 'ion-input[mask]', host: { '(ionInput)': 'lay()' } })
export class MaskDirective {
  readonly mask = input.required<string>();
  private readonly control = inject(NgControl);

  protected lay() {
    const value = mascara(this.control.value, this.mask());
    if (value !== this.control.value) this.control.control?.setValue(value);
  }
}
