import { Injectable } from '@angular/core';
import { Contagem } from './contagem';
import { ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

@Injectable({ providedIn: 'root' })
export class MensagemProvider extends ServiceClient {
  private readonly naoLidas = new Contagem();

  getInicioMensagens() {
    return this.naoLidas.keep(this.get<Id>('/mensagem/nao-lidas'));
  }

  getTotalMensagensNaoLidas() {
    return this.naoLidas.total();
  }
}
