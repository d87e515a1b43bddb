// The demonstration platform: one small world in memory, new at every start.
import { Api } from './api.ts';
import * as dominios from './dominios.ts';
import { type PessoaDemo, tokenAnonimo } from './pessoa/dados.ts';
import { traducoes } from './textos.ts';

type Dominio = (typeof dominios)[keyof typeof dominios];
type Together<D> = (D extends { criarDados(): infer Own } ? (own: Own) => void : never) extends (all: infer All) => void
  ? All
  : never;

/** The data of all domains, so that every page shows what another one saved. */
export type Dados = Together<Dominio>;

export function criarPlataforma() {
  const todos = Object.values(dominios);
  const dados: Dados = Object.assign({}, ...todos.map((dominio) => 'criarDados' in dominio && dominio.criarDados()));
  const visitante = {
    id: 0,
    nome: 'Visitante',
    apiKey: tokenAnonimo,
    idInstituicao: 1,
    isAnonimo: 1,
    contato: {},
  } as PessoaDemo;
  const api = new Api((token) =>
    token === tokenAnonimo ? visitante : dados.pessoas.find(({ apiKey }) => apiKey === token),
  );
  for (const { operacoes } of todos) operacoes(api, dados);
  traducoes(api);
  // By hand: curl -d '[{"modo":"falhar","caminho":"/configuracao"}]' localhost:8100/demo/modos
  api.fora('POST', '/demo/modos', ({ body }) => (api.modos = [body].flat().filter((modo) => modo?.modo)));
  return { api, dados };
}
