import { inject, Pipe, type PipeTransform, signal } from '@angular/core';
import type * as phones from 'libphonenumber-js/min';
import { objDddi } from '../services/telefones';
import { Translator } from '../base/translator';

/** Its tables are large: they come with the first number. Lost on their way, they cost only the format. */
const library = signal<typeof phones | undefined>(undefined);

/** A phone number as its country writes it. Not pure: it follows the language and the library's arrival. */
@Pipe({ name: 'telefone', pure: false })
export class TelefonePipe implements PipeTransform {
  private readonly translator = inject(Translator);
  private loading?: Promise<void>;
  private last?: { plain: string; text: string };

  transform(numero: string | null | undefined, ddi?: string | null) {
    if (!numero) return this.translator.instant('Não Informado');
    const codigo = ddi || '+55';
    const plain = codigo + numero;
    if (!library()) {
      this.loading ??= import('libphonenumber-js/min').then(library.set, console.log);
      return plain;
    }
    if (this.last?.plain !== plain) this.last = { plain, text: format(String(numero), codigo) ?? plain };
    return this.last.text;
  }
}

function format(numero: string, codigo: string) {
  const pais = objDddi[codigo]?.toUpperCase() as phones.CountryCode | undefined;
  const telefone = library()?.parsePhoneNumberFromString(numero, pais);
  return telefone && (codigo === '+55' ? `+55 ${telefone.formatNational()}` : telefone.formatInternational());
}
