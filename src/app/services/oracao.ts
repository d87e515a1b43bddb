import { Injectable } from '@angular/core';
import { Contagem } from './contagem';
import { ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

@Injectable({ providedIn: 'root' })
export class OracaoProvider extends ServiceClient {
  /** The requests that nobody has prayed for yet. */
  private readonly naoOrados = new Contagem();

  getInicioOracaoAdmin() {
    return this.naoOrados.keep(this.get<Id>('/oracao/get-nao-orados'));
  }

  getAdminTotal() {
    return this.naoOrados.total();
  }
}
