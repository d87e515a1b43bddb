import { Injectable } from '@angular/core';
import { ServiceClient } from '../base/service-client';

@Injectable({ providedIn: 'root' })
export class ContribuicoesProvider extends ServiceClient {
  /** Lets an anonymous visitor give. */
  registrarTokenTemporario() {
    return this.getReply<unknown>('/contribuicao/registrar-token');
  }
}
