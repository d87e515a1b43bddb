import { Injectable } from '@angular/core';
import { type Paginacao, ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

/** A role that still has free places. Without a roster nothing is counted. */
export interface FuncaoEscala {
  id: Id;
  funcao: string;
  qtd?: Id | null;
  qtdDisponivel?: Id | null;
}

/** A role that a person holds. */
export interface EscalaFuncaoPessoa {
  idEscalaFuncaoPessoa: Id;
  funcao: string;
}

export interface PessoaEscala {
  id: Id;
  nome: string;
  foto?: string | null;
  /** The roles already held, as one text. */
  funcoes?: string | null;
  /** The application's own mark on a row that was chosen by a long press. */
  selecionado?: boolean;
}

export interface GrupoEscala {
  id: Id;
  nome: string;
  grupoTipo?: string | null;
  cargo?: string | null;
}

/** A roster belongs to a service's occurrence ("cultoagenda") or to an encounter ("eventoencontro"). */
@Injectable({ providedIn: 'root' })
export class EscalaProvider extends ServiceClient {
  getFuncoesSemPessoa(entidade: string, idEntidade: Id, paginacao: Paginacao, filtro: string, tipo = '') {
    const query = { filtro, entidade, idEntidade, tipo };
    return this.page<'funcoes', FuncaoEscala>('/escala/funcoes-sem-pessoa', 'funcoes', paginacao, query);
  }

  getFuncoesPessoa(entidade: string, idEntidade: Id, idPessoa: Id) {
    return this.postList<EscalaFuncaoPessoa>('/escala/funcoes-pessoa', { entidade, idEntidade, idPessoa });
  }

  removerPessoaFuncao(id: Id) {
    return this.postReply('/escala/remover-pessoa-funcao', { id });
  }

  addPessoaFuncao(entidade: string, idEntidade: Id, idPessoa: Id, idFuncao: Id, idEscala?: Id | null) {
    return this.postReply('/escala/add-pessoa-funcao', { entidade, idEntidade, idPessoa, idFuncao, idEscala });
  }

  addPessoaFuncoes(entidade: string, idEntidade: Id, pessoas: PessoaEscala[], idFuncao: Id, idEscala?: Id | null) {
    return this.postReply('/escala/add-pessoa-funcoes', { entidade, idEntidade, pessoas, idFuncao, idEscala });
  }

  getGrupos(filtro: string, tipoGrupo: Id, regiao: Id, dia: Id, tipo: Id, paginacao: Paginacao) {
    const query = { filtro, tipoGrupo, regiao, dia, tipo };
    return this.page<'grupos', GrupoEscala>('/escala/get-grupos-escala', 'grupos', paginacao, query);
  }

  getPessoas(filtro: string, grupo: Id = '', entidade: string, idEntidade: Id, idFuncao: Id, paginacao: Paginacao) {
    const query = { filtro, idFuncao, grupo, entidade, idEntidade };
    return this.page<'pessoas', PessoaEscala>('/escala/get-pessoas', 'pessoas', paginacao, query);
  }
}
