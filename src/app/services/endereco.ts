import { Injectable } from '@angular/core';
import { linguagem } from '../base/constants';
import type { Opcao } from './pessoa';
import { ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

/** The address of a person, group, event or institution. Country 27 is Brazil, whose addresses have no `formatado`. */
export interface Endereco {
  id?: Id;
  idPais?: Id | null;
  paisNome?: string | null;
  cep?: string | null;
  logradouro?: string | null;
  numero?: string | null;
  complemento?: string | null;
  bairro?: string | null;
  idEstado?: Id | null;
  estadoNome?: string | null;
  estadoSigla?: string | null;
  idCidade?: Id | null;
  cidadeNome?: string | null;
  idRegiao?: Id | null;
  regiaoNome?: string | null;
  latitude?: Id | null;
  longitude?: Id | null;
  formatado?: string | null;
  latlong?: boolean | null;
}

/** `codigo` is the two-letter code; not every back end sends it. */
export interface Pais extends Opcao {
  codigo?: string;
}

export interface Estado extends Opcao {
  uf: string;
}

/** What a postcode stands for. */
export interface Cep {
  tp_logradouro?: string | null;
  logradouro?: string | null;
  bairro?: string | null;
  idPais: Id;
  estado_id: Id;
  uf: string;
  cidade_id: Id;
  cidade: string;
}

/** What addresses are made of. */
@Injectable({ providedIn: 'root' })
export class EnderecoProvider extends ServiceClient {
  /** Named in the build's language, whatever the person reads. */
  getPaises() {
    return this.getList<Pais>('/endereco-externo/paises', { idioma: linguagem(), fields: 'id,nome' });
  }

  getEstados(idPais: Id) {
    return this.get<{ showEstados: unknown; estadoList: Estado[] }>(`/endereco-externo/dados-pais/${idPais}`);
  }

  getCidades(idEstado: Id) {
    return this.getList<Opcao>(`/endereco-externo/cidade-by-estado/${idEstado}`, { fields: 'id,nome' });
  }

  /** Takes the eight digits. */
  getCEP(cep: string) {
    return this.get<Cep>(`/endereco-externo/cep/${cep}`);
  }

  getAreaRegiao(idInstituicao: Id | null | undefined) {
    return this.getList<Opcao>('/endereco-externo/get-area-regiao', { idInstituicao });
  }
}
