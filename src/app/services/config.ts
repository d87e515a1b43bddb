import { inject, Injectable } from '@angular/core';
import { ServiceClient } from '../base/service-client';
import { UserProvider } from './user';
import type { Id } from '../base/values';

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

/** The session's words, currency and formats. It follows the session: nothing is kept from an earlier one. */
@Injectable({ providedIn: 'root' })
export class ConfigProvider extends ServiceClient {
  private readonly userProvider = inject(UserProvider);

  get instituicao() {
    return this.userProvider.loggedUser?.instituicao;
  }

  async getUsuario() {
    await this.userProvider.ready;
    return this.userProvider.loggedUser;
  }

  async getInstituicao() {
    return (await this.getUsuario())?.instituicao;
  }

  async getConfig() {
    return (await this.getUsuario())?.config;
  }

  /** The institution's own word for a term, or the term itself. */
  async getNomenclatura(termo: string): Promise<string> {
    return (await this.getInstituicao())?.nomenclatura?.[termo.toLowerCase()] || termo;
  }

  async getCurrencySymbol() {
    const { currencySymbol: currency, currencyDecimal, currencyThousands } = (await this.getConfig()) ?? {};
    return { currency, currencyDecimal, currencyThousands };
  }

  async getMaskTelApp() {
    return (await this.getConfig())?.maskTelApp;
  }

  getDateFormat() {
    return this.userProvider.loggedUser?.config?.masks?.DATA?.mask || 'DD/MM/YYYY';
  }

  async getConfiguracao() {
    return (await this.getInstituicao())?.configPortalAplicativo;
  }

  async hasConfiguracao(numero: Id) {
    return Boolean((await this.getConfiguracao())?.[numero]);
  }

  async getPermissao() {
    return (await this.getUsuario())?.perm;
  }

  async hasPermissao(chave: string) {
    return Boolean((await this.getPermissao())?.[chave]);
  }

  /** The entry itself, not whether it is on. */
  async hasMenu(chave: string) {
    return (await this.getUsuario())?.menu?.[chave] ?? false;
  }

  getConfiguracoes() {
    return this.get<Configuracoes>('/configuracao');
  }

  setConfiguracao(id: Id | undefined, status: boolean) {
    return this.postReply<unknown>('/configuracao', { id, status });
  }
}
