// The demonstration platform: one small world in memory, new at every start.
import type { Layout } from '../src/app/services/aplicativo.ts';
import { Api } from './api.ts';
import { aplicativo } from './aplicativo.ts';
import { cadastro } from './cadastro.ts';
import { criarProfissoes } from './cadastro-dados.ts';
import { endereco } from './endereco.ts';
import { evento } from './evento.ts';
import { criarEventos } from './evento-dados.ts';
import { fora } from './fora.ts';
import { fotoTipo } from './foto-tipo.ts';
import { criarParticipacoes, type Historico } from './foto-tipo-dados.ts';
import { imagens } from './imagens.ts';
import { instituicao } from './instituicao.ts';
import { criarInstituicoes } from './instituicao-dados.ts';
import { mapa } from './mapa.ts';
import { midia } from './midia.ts';
import { criarNoticias } from './noticia-dados.ts';
import { pessoa } from './pessoa.ts';
import { criarPessoas, type PessoaDemo, tokenAnonimo } from './pessoa-dados.ts';
import { portal } from './portal.ts';
import { privacidade } from './privacidade.ts';
import { sessao } from './sessao.ts';
import { textos } from './textos.ts';

/** What the domains share, so that every page shows what another one saved. */
export type Dados = ReturnType<typeof criarDados>;

function criarDados() {
  const pessoas = criarPessoas();
  return {
    instituicoes: criarInstituicoes(),
    pessoas,
    participacoes: criarParticipacoes(pessoas),
    historicos: [] as Historico[],
    eventos: criarEventos(),
    noticias: criarNoticias(),
    profissoes: criarProfissoes(),
    /** The home screen that a test chooses, in place of the institutions' own. */
    layout: undefined as Layout | undefined,
    /** The logins whose record is due for an update. */
    cadastrosAntigos: new Set(['outra']),
  };
}

const dominios = {
  aplicativo,
  cadastro,
  endereco,
  evento,
  fora,
  fotoTipo,
  instituicao,
  mapa,
  midia,
  pessoa,
  portal,
  privacidade,
  sessao,
  textos,
  // Draws a picture for every file that nobody before it has.
  imagens,
};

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
  for (const dominio of Object.values(dominios)) dominio(api, dados);
  // By hand: curl -d '[{"modo":"falhar","caminho":"/configuracao"}]' localhost:8100/demo/modos
  api.fora('POST', '/demo/modos', ({ body }) => (api.modos = body));
  return { api, dados };
}
