import { Injectable } from '@angular/core';
import { refuseEmpty } from '../base/replies';
import { type Paginacao, ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

export interface Linhagem {
  id: Id;
  nome: string;
  /** A text to be shown, unlike a spirit's. */
  espirito_tipo?: string | null;
  data_assentamento?: string | null;
  observacao?: string | null;
  espiritos?: Espirito[] | null;
}

/** The periodic memorial service to come, and the days on which it can be requested. */
export interface ProximoNensai {
  data?: string | null;
  periodo?: { ini?: string | null; fim?: string | null } | null;
}

/** Each list brings only the fields that are shown of it. */
export interface Espirito {
  id: Id;
  nome: string;
  /** 0 attended, 1 was a member. */
  espirito_tipo?: Id | null;
  data_falecimento?: string | null;
  /** The last service held. */
  dataUltimo?: { dataCulto?: string | null } | null;
  proximoNensai?: ProximoNensai | null;
  /** Truthy: the rite of the list that the row is in has been requested. */
  solicito?: unknown;
}

export interface DatasEspirito extends Pick<Espirito, 'espirito_tipo' | 'data_falecimento' | 'proximoNensai'> {
  /** Here all the services held. */
  dataUltimo?: { dataCulto?: string | null }[] | null;
  dataProximoIreisai?: string | null;
  dataUltimoIreisai?: { dataIrei?: string | null }[] | null;
}

/** One reply for three questions: the person's lineages, a lineage's spirits, and one spirit's dates. */
export interface Periodo {
  linhagens?: Linhagem[] | null;
  /** Those for whom a Nensai can be requested. */
  espiritos?: Espirito[] | null;
  ireisai?: Espirito[] | null;
  one?: DatasEspirito[] | null;
}

/** A petition for grace. */
export interface Prece {
  id: Id;
  /** Photo and name of whoever filed it. */
  foto?: string | null;
  pessoaNome?: string | null;
  created_at?: string | null;
  /** Whom it is for. */
  nome: string;
  relacaotipo?: string | null;
  puriftipo?: string | null;
  idade?: number | string | null;
  descricao?: string | null;
}

export interface TipoPrece {
  id: Id;
  tipo: string;
}

export interface PedidoPrece {
  nome: string;
  idade: number | '';
  relacao: Id;
  purificacao: Id;
  descricao: string;
}

const api = '/pessoa-linhagem-espirito-api';

/** The memorial rites, and the petitions for grace. */
@Injectable({ providedIn: 'root' })
export class VudurOrovazProvider extends ServiceClient {
  /** An id that is not meant goes as empty text. */
  getPeriodoNensai(id: Id, idEspirito: Id) {
    return this.postSparse<Periodo>(`${api}/periodo-nensai`, { id, idEspirito });
  }

  getSolicitacaoIreisai(id: Id) {
    return this.postReply(`${api}/solicitacao-ireisai`, { id }).then(refuseEmpty);
  }

  /** The date is that of the spirit's next Nensai, as it came. */
  getSolicitacaoCulto(id: Id, data: ProximoNensai['data']) {
    return this.postReply(`${api}/solicitacao-culto`, { id, data }).then(refuseEmpty);
  }

  getBuscaPrece(paginacao: Paginacao) {
    return this.page<'prece', Prece>(`${api}/get-busca-prece`, 'prece', paginacao, { expand: 'total' });
  }

  /** The relations, and the purifications. */
  getBuscaCampos() {
    return this.postSparse<{ preceR?: TipoPrece[] | null; preceP?: TipoPrece[] | null }>(`${api}/busca-campos`);
  }

  savePedidoPrece(dados: PedidoPrece) {
    return this.postReply<{ message?: string }>(`${api}/save-pedido-prece`, { dados });
  }

  removerPrece(id: Id) {
    return this.deleteReply(`${api}/remover-prece/${encodeURIComponent(id)}`).then(refuseEmpty);
  }
}
