import { inject, Pipe, type PipeTransform } from '@angular/core';
import { ConfigProvider } from '../services/config';

/** An amount in whole cents, with the session's currency. */
@Pipe({ name: 'moeda' })
export class MoedaPipe implements PipeTransform {
  private readonly configProvider = inject(ConfigProvider);

  async transform(centavos: number | string | null | undefined, decimais = 2, milhar = '.', decimal = ',', grupo = 3) {
    const { currency = '' } = await this.configProvider.getCurrencySymbol();
    const valor = typeof centavos === 'string' ? parseInt(centavos, 10) : centavos;
    if (valor == null || Number.isNaN(valor)) return '';
    const [inteiro = '', fracao] = currency === 'CLP' ? [String(valor)] : (valor / 100).toFixed(decimais).split('.');
    const grupos = inteiro.replace(new RegExp(`\\B(?=(\\d{${grupo}})+$)`, 'g'), milhar);
    return `${currency} ${[grupos, fracao].filter(Boolean).join(decimal)}`.trim();
  }
}
