import { type AfterContentInit, DestroyRef, Directive, ElementRef, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type AbstractControl, NgControl } from '@angular/forms';
import { startWith } from 'rxjs';
import { simples, soDigitos } from '../../base/values';
import { Screen } from '../../screen/screen';

/**
 * Lays the digits of a text into a pattern, in which each 9 stands for one and every other character is copied: a
 * shorter text ends with its last digit. Of several patterns ("999-999|9999-999") the first with room for all counts.
 */
export function mascara(texto: string | number | null | undefined, padroes: string) {
  const text = String(texto ?? '');
  if (!padroes) return text;
  const tries = padroes.split('|').map((padrao) => lay(text, padrao));
  return (tries.find(({ left }) => !left) ?? tries.at(-1)!).laid;
}

/** The pattern's own digits ("2099/9999") are no input where the text has them too. */
function lay(text: string, pattern: string) {
  // What is copied before each digit, and after the last. A part like "/0001-" is known wherever an edit moved it.
  const parts = pattern.split('9').map((copied) => {
    const found = /\d/.test(copied) && /\D/.test(copied) && text.includes(copied);
    if (found) text = text.replace(copied, '');
    return { copied, own: found ? '' : soDigitos(copied) };
  });
  const end = parts.pop()!;
  let left = soDigitos(text);
  let laid = '';
  for (const { copied, own } of parts) {
    if (!left) return { laid, left };
    // Somebody is typing the pattern's own digits.
    if (own.startsWith(left)) return { laid: laid + copied.match(`^(\\D*\\d){${left.length}}`)![0], left: '' };
    if (left.startsWith(own)) left = left.slice(own.length);
    laid += copied + left[0];
    left = left.slice(1);
  }
  return { laid: laid + end.copied, left: left === end.own ? '' : left };
}

/** What no pattern of digits can hold: words, a country's code, or a second number ("3333-4444/45"). */
const beyondDigits = /[\p{L}+]|-\d+ *\//gu;

/** What to tell of a text that would lose something in the pattern; nothing when it fits. */
export function misfit(text: string, padroes: string) {
  if (!padroes) return undefined;
  if (text.match(beyondDigits)?.some((sign) => !padroes.includes(sign.at(-1)!)))
    return 'O texto não segue o formato do campo.';
  return padroes.split('|').every((padrao) => lay(text, padrao).left) ? tooManyDigits : undefined;
}

export const tooManyDigits = 'Limite máximo de dígitos atingido.';

/** A phone number for an operation that takes its digits. A stored one that says more goes back as it came. */
export function phoneDigits({ value, dirty }: AbstractControl) {
  const text = String(value ?? '');
  return !dirty && text.match(beyondDigits) ? text : soDigitos(text);
}

/** One key's character, as against a text that was pasted or filled in. */
export const isKey = (event?: Partial<InputEvent>) => event?.inputType === 'insertText' && event.data?.length === 1;

/** Two texts differ in their punctuation at most. */
function saysTheSame(a: string, b: string) {
  const signs = (text: string) => simples(text).replace(/[^\p{L}\p{N}]/gu, '');
  return signs(a) === signs(b);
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

/**
 * Keeps an input in a pattern: <ion-input mask="99999-999" formControlName="cep" />. What doesn't fit stays as it is,
 * and whoever pasted it is told.
 */
@Directive({ selector: 'ion-input[mask]', host: { inputmode: 'numeric', '(beforeinput)': 'limit($event)' } })
export class MaskDirective implements AfterContentInit {
  readonly mask = input.required<string>();
  private readonly control = inject(NgControl);
  private readonly host = inject<ElementRef<HTMLIonInputElement>>(ElementRef).nativeElement;
  private readonly screen = inject(Screen);
  private readonly end = inject(DestroyRef);

  ngAfterContentInit() {
    const { control } = this.control;
    let before = '';
    control?.valueChanges.pipe(startWith(null), takeUntilDestroyed(this.end)).subscribe(() => {
      const value = String(control.value ?? '');
      if (value === before) return;
      const text = control.dirty ? this.withoutDdi(value) : value;
      const laid = mascara(text, this.mask());
      const warning = misfit(text, this.mask());
      if (warning && control.dirty) void this.screen.toast(warning);
      // The copied end of a pattern has to give way to the key that deletes.
      const deleted = before.startsWith(text) && laid.startsWith(text);
      const stays = warning || (control.dirty ? deleted : !saysTheSame(text, laid));
      before = stays ? text : laid;
      if (before === value) return;
      rewrite(this.host, before);
      control.setValue(before);
    });
  }

  /** A Brazilian number copied from a chat begins with its country's code, for which the pattern has no room. */
  private withoutDdi(text: string) {
    return this.mask().startsWith('(99)') ? text.replace(/^[^\p{L}\d]*\+55\D*/u, '') : text;
  }

  /** Keys type only digits, and none into a full field. Not by `maxlength`, which would cut a pasted text before it is laid out. */
  protected limit(event: InputEvent) {
    if (!this.mask() || !isKey(event)) return;
    const { selectionStart, selectionEnd, value } = event.target as HTMLInputElement;
    const full = selectionStart === selectionEnd && value.length >= this.mask().length;
    if (full || /\D/.test(event.data!)) event.preventDefault();
    const warning = misfit(event.data!, this.mask());
    if (warning) void this.screen.toast(warning);
  }
}
