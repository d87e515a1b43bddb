import type { Endereco } from './endereco';
import type { Id } from './values';

export interface Contato {
  email?: string | null;
  telCelular?: string | null;
  ddiTelCelular?: string | null;
  telResidencial?: string | null;
  ddiTelResidencial?: string | null;
  idOperadora?: Id | null;
}

/** A person. `idPessoaTipo` 1 is a member, 5 a visitor, dependant or newly signed-up person. */
export interface Pessoa {
  id: Id;
  codigo?: Id;
  nome: string;
  apelido?: string | null;
  foto?: string | null;
  nascimento?: string | null;
  sexo?: string | null;
  idSexo?: Id | null;
  estadoCivil?: string | null;
  cpf?: string | null;
  tipoPessoa?: string;
  subTipoPessoa?: string | null;
  idPessoaTipo: Id;
  idInstituicao: Id;
  podeEditar?: unknown;
  uuid?: string;
  anotacoes?: string | null;
  contato?: Contato | null;
  endereco?: Endereco | null;
  hasMda?: { numDiscipuladores: number } | null;
  qtdministerios?: number;
  qtdgrupos?: number;
  apiKey?: string;
  instituicao?: { id: Id; nome: string };
}
