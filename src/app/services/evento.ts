import { Injectable } from '@angular/core';
import { ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

/** An event or teaching that a person took part in. */
export interface Participacao {
  id: Id;
  tema: string;
  dataInicio?: string | null;
  tipo?: string | null;
}

export interface Participacoes {
  projetos?: Participacao[];
  ensinos?: Participacao[];
}

/** A row goes back whole in the certificate's address. */
export interface Certificado {
  tema?: string | null;
  [outros: string]: unknown;
}

@Injectable({ providedIn: 'root' })
export class EventoProvider extends ServiceClient {
  projetosPessoa(idPessoa: Id) {
    return this.post<Participacoes>('/evento/projetos-pessoa', { idPessoa });
  }

  getEventosEnsinosCertificados(idPessoa: Id) {
    return this.getList<Certificado>('/evento-api/get-eventos-ensinos-certificados', { idPessoa });
  }

  /** A record as part of an address: its JSON in plain ASCII, in Base64. */
  encodeObjToUrl(registro: object) {
    const ascii = JSON.stringify(registro).replace(
      /[\u007f-\uffff]/g,
      (letra) => `\\u${letra.charCodeAt(0).toString(16).padStart(4, '0')}`,
    );
    return encodeURIComponent(btoa(ascii));
  }
}
