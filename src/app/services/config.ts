import { inject, Injectable } from '@angular/core';
import { ServiceClient } from '../base/service-client';
import { UserProvider } from './user';
import { type Id, quantia } from '../base/values';

/** A personal setting of the signed-in person. */
export interface Configuracao {
  id?: Id;
  status?: unknown;
}

export type NomeConfiguracao =
  'receberAniversario' | 'divulgarAniversario' | 'divulgarContato' | 'profissaoportal' | 'quer_visita';

export type Configuracoes = Record<NomeConfiguracao, Configuracao> & {
  lgpd?: { created_at: string; ip: string } | null;
};

/** The session's words, currency and formats, at once. A template or a `computed` that asks follows the session. */
@Injectable({ providedIn: 'root' })
export class ConfigProvider extends ServiceClient {
  private readonly userProvider = inject(UserProvider);

  get instituicao() {
    return this.userProvider.loggedUser?.instituicao;
  }

  getUsuario() {
    return this.userProvider.loggedUser;
  }

  getInstituicao() {
    return this.getUsuario()?.instituicao;
  }

  getConfig() {
    return this.getUsuario()?.config;
  }

  /** The institution's own word for a term, or the term itself. */
  getNomenclatura(termo: string) {
    return this.getInstituicao()?.nomenclatura?.[termo.toLowerCase()] || termo;
  }

  getCurrencySymbol() {
    const { currencySymbol: currency, currencyDecimal, currencyThousands } = this.getConfig() ?? {};
    return { currency, currencyDecimal, currencyThousands };
  }

  /** An amount in whole cents, with the session's currency. */
  moeda(centavos: number | string | null | undefined, decimais = 2, milhar = '.', decimal = ',', grupo = 3) {
    const currency = this.getCurrencySymbol().currency ?? '';
    const valor = typeof centavos === 'string' ? parseInt(centavos, 10) : centavos;
    if (valor == null || Number.isNaN(valor)) return '';
    return `${currency} ${quantia(valor, currency, decimais, milhar, decimal, grupo)}`.trim();
  }

  getMaskTelApp() {
    return this.getConfig()?.maskTelApp;
  }

  getDateFormat() {
    return this.userProvider.loggedUser?.config?.masks?.DATA?.mask || 'DD/MM/YYYY';
  }

  getConfiguracao() {
    return this.getInstituicao()?.configPortalAplicativo;
  }

  hasConfiguracao(numero: Id) {
    return Boolean(this.getConfiguracao()?.[numero]);
  }

  getPermissao() {
    return this.getUsuario()?.perm;
  }

  hasPermissao(chave: string) {
    return Boolean(this.getPermissao()?.[chave]);
  }

  /** The entry itself, not whether it is on. */
  hasMenu(chave: string) {
    return this.getUsuario()?.menu?.[chave] ?? false;
  }

  getConfiguracoes() {
    return this.get<Configuracoes>('/configuracao');
  }

  /** The reply means nothing: false may just be the new status. */
  setConfiguracao(id: Id | undefined, status: boolean) {
    return this.postRaw<unknown>('/configuracao', { id, status });
  }
}
