import { inject, Pipe, type PipeTransform } from '@angular/core';
import type { CountryCode } from 'libphonenumber-js/min';
import { objDddi } from '../services/telefones';
import { Translator } from '../base/translator';

/** A phone number as its country writes it. */
@Pipe({ name: 'telefone' })
export class TelefonePipe implements PipeTransform {
  private readonly translator = inject(Translator);

  async transform(numero: string | null | undefined, ddi?: string | null) {
    if (!numero) return this.translator.instant('Não Informado');
    const codigo = ddi || '+55';
    // The library's tables are large: they come with the first number. Lost on their way, they cost only the format.
    const library = await import('libphonenumber-js/min').catch(() => undefined);
    const pais = objDddi[codigo]?.toUpperCase() as CountryCode | undefined;
    const telefone = library?.parsePhoneNumberFromString(numero, pais);
    if (!telefone) return codigo + numero;
    return codigo === '+55' ? `+55 ${telefone.formatNational()}` : telefone.formatInternational();
  }
}
