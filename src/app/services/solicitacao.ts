import { Injectable } from '@angular/core';
import { type FiltroPedidos, type Pedido, PedidosClient, type Resposta } from './pedidos';
import type { Paginacao } from '../base/service-client';

/** A request to the institution. */
export type Solicitacao = Pedido;

/** Its text is markup. */
export type SolicitacaoResposta = Resposta;

@Injectable({ providedIn: 'root' })
export class SolicitacaoProvider extends PedidosClient<Solicitacao, SolicitacaoResposta> {
  protected readonly area = '/solicitacao';

  /** The platform keeps no count of requests for the home screen. */
  getInicioOracaoAdmin() {
    return 0;
  }

  getAdminTotal() {
    return 0;
  }

  getSolicitacoes(paginacao: Paginacao, meusPedidos: 0 | 1) {
    return this.lista(paginacao, { meusPedidos });
  }

  getAdmSolicitacoes(paginacao: Paginacao, filtro: FiltroPedidos) {
    return this.listaAdm(paginacao, filtro);
  }

  criarSolicitacao(pedido: string, publico = false) {
    return this.enviar('', { pedido, publico });
  }
}
