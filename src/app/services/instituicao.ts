import { Injectable } from '@angular/core';
import { ServiceClient } from './service-client';
import type { Id } from './values';

@Injectable({ providedIn: 'root' })
export class InstituicaoProvider extends ServiceClient {
  /** The institution that a sign-up goes to. */
  getInstituicaoCadastro(id: Id) {
    return this.post<{ id: Id }>('/cadastro/get-instituicao', { id });
  }
}
