/*
 * Lets a reader find a church of the network and open its page. The sector, state and city lists
 * supply the choices for `FiltroIgrejas`, the chosen values narrow the paged list, and a row's id
 * then leads to the church's details and its useful links. Nothing is remembered between calls.
 */
import { Injectable } from '@angular/core';
import { type Paginacao, ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';
import type { Link } from './link';
import type { Contato, Opcao } from './pessoa';

export interface Setor {
  idInstituicaoSetor: Id;
  setor: string;
}

export interface IgrejaListada {
  id?: Id | null;
  nome: string;
  Setor?: string | null;
  cidadeNome?: string | null;
  estadoSigla?: string | null;
}

export interface Igreja extends Contato {
  id?: Id | null;
  logo?: string | null;
  imagem?: string | null;
  /** Markup. */
  sobre?: string | null;
  /** Ready to be shown. */
  endereco?: string | null;
  latitude?: string | number | null;
  longitude?: string | number | null;
}

/** Each an id; 0 for all, and empty text while nothing has been chosen. */
export interface FiltroIgrejas {
  filtrarSetor: Id;
  filtrarEstado: Id;
  filtrarCidade: Id;
}

/**
 * Empty text differs from 0, which would already be a choice of all. Importers share this one
 * object, so change a copy.
 */
export const semFiltro: FiltroIgrejas = { filtrarSetor: '', filtrarEstado: '', filtrarCidade: '' };

/** The churches of the institution's network. */
@Injectable({ providedIn: 'root' })
export class MultiigrejaProvider extends ServiceClient {
  getSetorFiltro() {
    return this.getList<Setor>('/instituicao/setor-filtro');
  }

  getEstado() {
    return this.getList<Opcao>('/instituicao/estado');
  }

  getCidade(idEstado: Id) {
    // Cities are asked for by state, so a new state makes a loaded list of cities stale.
    return this.postList<Opcao>('/instituicao/cidade', { idEstado });
  }

  getInstituicaoList(filtro: string, paginacao: Paginacao, setor: Id, estado: Id, cidade: Id) {
    // The query's keys lack the `filtrar` prefix of `FiltroIgrejas`, so callers pass the three
    // values one by one. All three are `Id`: the compiler will not notice two in the wrong order.
    const query = { filtro, setor, estado, cidade };
    return this.page<'instituicao', IgrejaListada>('/instituicao/instituicao-list', 'instituicao', paginacao, query);
  }

  getInstituicaoFilhas(id: Id | undefined) {
    return this.post<Igreja>('/instituicao/instituicao-filhas', { id });
  }

  getLinksUteis(id: Id | undefined) {
    return this.postList<Link & { id: Id }>('/instituicao/links-uteis', { id });
  }
}
