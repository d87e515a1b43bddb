import { inject, Injectable } from '@angular/core';
import { ServiceClient } from './service-client';
import { UserProvider } from './user';
import type { Id } from './values';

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

  private get config() {
    return this.userProvider.loggedUser?.config;
  }

  /** The institution's own word for a term, or the term itself. */
  async getNomenclatura(termo: string): Promise<string> {
    await this.userProvider.ready;
    return this.instituicao?.nomenclatura?.[termo.toLowerCase()] || termo;
  }

  async getCurrencySymbol() {
    await this.userProvider.ready;
    const { currencySymbol: currency, currencyDecimal, currencyThousands } = this.config ?? {};
    return { currency, currencyDecimal, currencyThousands };
  }

  async getMaskTelApp() {
    await this.userProvider.ready;
    return this.config?.maskTelApp;
  }

  getDateFormat() {
    return this.config?.masks?.DATA?.mask || 'DD/MM/YYYY';
  }

  getConfiguracoes() {
    return this.get<Configuracoes>('/configuracao');
  }

  setConfiguracao(id: Id | undefined, status: boolean) {
    return this.postReply<unknown>('/configuracao', { id, status });
  }
}
