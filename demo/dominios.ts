// Each domain exports its `operacoes`, and if it has any, `criarDados` and `textos`.
export * as aplicativo from './aplicativo/aplicativo.ts';
export * as biblia from './biblia/biblia.ts';
export * as cadastro from './cadastro/cadastro.ts';
export * as endereco from './endereco/endereco.ts';
export * as evento from './evento/evento.ts';
export * as fora from './fora/fora.ts';
export * as grupo from './grupo/grupo.ts';
export * as hinario from './hinario/hinario.ts';
export * as instituicao from './instituicao/instituicao.ts';
export * as midia from './midia/midia.ts';
export * as multiigreja from './multiigreja/multiigreja.ts';
export * as noticia from './noticia/noticia.ts';
export * as pessoa from './pessoa/pessoa.ts';
export * as privacidade from './privacidade/privacidade.ts';
export * as santo from './santo/santo.ts';
export * as sessao from './sessao/sessao.ts';
export * as soreiSaishi from './sorei-saishi/sorei-saishi.ts';
