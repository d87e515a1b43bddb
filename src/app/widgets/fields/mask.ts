import { type AfterContentInit, DestroyRef, Directive, ElementRef, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NgControl } from '@angular/forms';
import { startWith } from 'rxjs';
import { simples, soDigitos } from '../../base/values';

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

/** Keeps an input in a pattern: <ion-input mask="99999-999" formControlName="cep" />. A stored value that doesn't fit stays. */
@Directive({ selector: 'ion-input[mask]', host: { inputmode: 'numeric', '(beforeinput)': 'limit($event)' } })
export class MaskDirective implements AfterContentInit {
  readonly mask = input.required<string>();
  private readonly control = inject(NgControl);
  private readonly host = inject<ElementRef<HTMLIonInputElement>>(ElementRef).nativeElement;
  private readonly end = inject(DestroyRef);

  ngAfterContentInit() {
    const { control } = this.control;
    let before = '';
    control?.valueChanges.pipe(startWith(null), takeUntilDestroyed(this.end)).subscribe(() => {
      const text = String(control.value ?? '');
      const laid = mascara(text, this.mask());
      // The copied end of a pattern has to give way to the key that deletes.
      const deleted = before.startsWith(text) && laid.startsWith(text);
      const stays = control.dirty ? deleted : !saysTheSame(text, laid);
      before = stays ? text : laid;
      if (before === text) return;
      rewrite(this.host, laid);
      control.setValue(laid);
    });
  }

  /** A full field takes no further key. Not by `maxlength`, which would cut a pasted text before it is laid out. */
  protected limit(event: InputEvent) {
    if (!this.mask() || event.inputType !== 'insertText' || event.data?.length !== 1) return;
    const { selectionStart, selectionEnd, value } = event.target as HTMLInputElement;
    if (selectionStart === selectionEnd && value.length >= this.mask().length) event.preventDefault();
  }
}
