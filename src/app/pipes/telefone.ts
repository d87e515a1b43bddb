import { inject, Pipe, type PipeTransform } from '@angular/core';
import { objDddi } from '../services/telefones';
import { Translator } from '../shell/translator';

/** A phone number as its country writes it. */
@Pipe({ name: 'telefone' })
export class TelefonePipe implements PipeTransform {
  private readonly translator = inject(Translator);

  async transform(numero: string | null | undefined, ddi?: string | null) {
    if (!numero) return this.translator.instant('Não Informado');
    const codigo = ddi || '+55';
    // The library's tables are large: they come with the first number.
    const { parsePhoneNumberFromString } = await import('libphonenumber-js/min');
    const pais = objDddi[codigo]?.toUpperCase() as Parameters<typeof parsePhoneNumberFromString>[1];
    const telefone = parsePhoneNumberFromString(numero, pais);
    if (!telefone) return codigo + numero;
    return codigo === '+55' ? `+55 ${telefone.formatNational()}` : telefone.formatInternational();
  }
}
