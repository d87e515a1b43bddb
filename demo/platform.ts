// The demonstration platform: one small world in memory, new at every start.
import { Api } from './api.ts';
import { criarInstituicoes } from './instituicao-dados.ts';
import { criarEventos } from './evento-dados.ts';
import { evento } from './evento.ts';
import { pessoa } from './pessoa.ts';
import { criarPessoas, type PessoaDemo, tokenAnonimo } from './pessoa-dados.ts';
import { portal } from './portal.ts';
import { sessao } from './sessao.ts';
import { textos } from './textos.ts';

/** What the domains share, so that every page shows what another one saved. */
export type Dados = ReturnType<typeof criarDados>;

function criarDados() {
  return { instituicoes: criarInstituicoes(), pessoas: criarPessoas(), eventos: criarEventos() };
}

const dominios = [sessao, textos, pessoa, evento, portal];

export function criarPlataforma() {
  const dados = criarDados();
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
  for (const dominio of dominios) dominio(api, dados);
  // By hand: curl -d '[{"modo":"falhar","caminho":"/configuracao"}]' localhost:8100/demo/modos
  api.fora('POST', '/demo/modos', ({ body }) => (api.modos = body));
  return { api, dados };
}
