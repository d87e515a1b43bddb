import { inject, Pipe, type PipeTransform } from '@angular/core';
import { ConfigProvider } from '../services/config';

/** An amount in whole cents without its currency: a Chilean peso has none. */
export function quantia(centavos: number, currency: string, decimais = 2, milhar = '.', decimal = ',', grupo = 3) {
  const [inteiro = '', fracao] =
    currency === 'CLP' ? [String(centavos)] : (centavos / 100).toFixed(decimais).split('.');
  const grupos = inteiro.replace(new RegExp(`\\B(?=(\\d{${grupo}})+$)`, 'g'), milhar);
  return [grupos, fracao].filter(Boolean).join(decimal);
}

/** An amount in whole cents, with the session's currency. */
@Pipe({ name: 'moeda' })
export class MoedaPipe implements PipeTransform {
  private readonly configProvider = inject(ConfigProvider);

  async transform(centavos: number | string | null | undefined, decimais = 2, milhar = '.', decimal = ',', grupo = 3) {
    const { currency = '' } = await this.configProvider.getCurrencySymbol();
    const valor = typeof centavos === 'string' ? parseInt(centavos, 10) : centavos;
    if (valor == null || Number.isNaN(valor)) return '';
    return `${currency} ${quantia(valor, currency, decimais, milhar, decimal, grupo)}`.trim();
  }
}
