import { Injectable } from '@angular/core';
import { Contagem } from './contagem';
import { type FiltroPedidos, type Pedido, PedidosClient, type Privacidade, type Resposta } from './pedidos';
import type { Paginacao } from '../base/service-client';
import type { Id } from '../base/values';

/** A prayer request or a testimony. */
export interface Oracao extends Pedido {
  /** 1 a testimony, 0 a request. */
  isTestemunho?: Id | null;
  /** How many have marked it, and whether the signed-in person has. */
  total?: Id | null;
  userOrei?: boolean | Id | null;
  hasResposta?: unknown;
  /** The testimony that was made from this request. */
  idTestemunho?: Id | null;
  /** The request that this testimony was made from. */
  idOracaoTestemunho?: Id | null;
  formaPedido?: string | null;
}

export type OracaoResposta = Resposta;

@Injectable({ providedIn: 'root' })
export class OracaoProvider extends PedidosClient<Oracao, OracaoResposta[]> {
  protected readonly area = '/oracao';
  /** The requests that nobody has prayed for yet. */
  private readonly totalAdm = new Contagem();

  getInicioOracaoAdmin() {
    return this.totalAdm.keep(this.get<Id>('/oracao/get-nao-orados'));
  }

  getAdminTotal() {
    return this.totalAdm.total();
  }

  getOracoes(paginacao: Paginacao, meusPedidos: 0 | 1, isTestemunho: '0' | '1') {
    return this.lista(paginacao, { meusPedidos, isTestemunho });
  }

  /** `tipo`: 0 both kinds, 1 requests, 2 testimonies. */
  getAdmOracoes(paginacao: Paginacao, filtro: FiltroPedidos, tipo: Id) {
    return this.listaAdm(paginacao, filtro, tipo);
  }

  getOracao(id?: Id) {
    return this.postRecord<Oracao>('/oracao/get-oracao', { id });
  }

  setPrivacidade(idOracao: Id, privacidade: Privacidade) {
    return this.enviar('/alterar-privacidade', { idOracao, privacidade });
  }

  criarOracao(pedido: string, publico = false, idOracao: Id = 0, isTestemunho: '0' | '1' = '0', idPessoa: Id = 0) {
    return this.enviar('', { pedido, publico, idOracao, isTestemunho, idPessoa });
  }
}
