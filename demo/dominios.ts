// Each domain exports its `operacoes`, and if it has any, `criarDados` and `textos`.
export * as aplicativo from './aplicativo/aplicativo.ts';
export * as cadastro from './cadastro/cadastro.ts';
export * as endereco from './endereco/endereco.ts';
export * as enquete from './enquete/enquete.ts';
export * as evento from './evento/evento.ts';
export * as fora from './fora/fora.ts';
export * as grupo from './grupo/grupo.ts';
export * as instituicao from './instituicao/instituicao.ts';
export * as mensagem from './mensagem/mensagem.ts';
export * as midia from './midia/midia.ts';
export * as noticia from './noticia/noticia.ts';
export * as pessoa from './pessoa/pessoa.ts';
export * as privacidade from './privacidade/privacidade.ts';
export * as sessao from './sessao/sessao.ts';
