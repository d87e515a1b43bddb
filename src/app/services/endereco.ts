import type { Id } from './values';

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
