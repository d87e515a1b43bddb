// The home screen: its layout, its news, and the counts on its tiles.
import type { CadastroAntigo, Layout } from '../src/app/services/aplicativo.ts';
import { type Api, Arquivo } from './api.ts';
import { criarLayouts } from './aplicativo-dados.ts';
import type { Dados } from './platform.ts';

/**
 * Registers the operations on `api`; they share `dados`, so a layout posted to `/demo/layout`
 * changes what the next request for the home screen gets.
 */
export function aplicativo(api: Api, dados: Dados) {
  api.post('/aplicativo/informacoes-aplicativo', ({ pessoa, origem }): Layout => {
    // A layout set by hand goes to everyone, anonymous visitors included, until an empty body
    // clears it.
    if (dados.layout) return dados.layout;
    // Built on every request, so the screens carry the current news and suit the person who asks.
    const layouts = criarLayouts(dados.noticias, `${origem}/portal`, pessoa);
    if (pessoa.isAnonimo) return layouts.visitante;
    return pessoa.idInstituicao === 2 ? layouts.camino : layouts.vidaNova;
  });
  // By hand: curl -d '{"tabs":[...]}' localhost:8100/demo/layout; an empty body brings the institutions' own back.
  api.fora('POST', '/demo/layout', ({ body }) => (dados.layout = body.tabs && body));

  // Answers a bare false unless the login is in `cadastrosAntigos`; the `&&` gives the record's
  // ids only then.
  api.post(
    '/aplicativo/atualizar-cadastro',
    ({ pessoa }): CadastroAntigo | false =>
      dados.cadastrosAntigos.has(pessoa.conta?.login ?? '') && {
        id: pessoa.id,
        tipo: pessoa.idPessoaTipo!,
        idInstituicao: pessoa.idInstituicao,
      },
  );

  // A branch reads the news of its headquarters.
  const daInstituicao = (id: number) =>
    dados.noticias.filter(({ idInstituicao }) => idInstituicao === (id === 2 ? 2 : 1));
  // With `destaque` in the filter only the highlighted news pass; without it, or without a filter,
  // all of the institution's do.
  api.post('/noticia/get-noticias', ({ body, pessoa }) =>
    daInstituicao(pessoa.idInstituicao).filter(({ destaque }) => destaque || !body.filtro?.destaque),
  );
  // Answers a bare number: the news whose `lidaPor` lacks this person.
  api.get(
    '/noticia/get-nao-lidas',
    ({ pessoa }) => daInstituicao(pessoa.idInstituicao).filter(({ lidaPor }) => !lidaPor.includes(pessoa.id)).length,
  );
  // A fixed count, with 0 for anonymous visitors, who have no messages of their own to read.
  api.get('/mensagem/nao-lidas', ({ pessoa }) => (pessoa.isAnonimo ? 0 : 3));
  api.get('/oracao/get-nao-orados', ({ pessoa }) => (pessoa.isAnonimo ? 0 : 5));
  api.get('/contribuicao/registrar-token', ({ pessoa }) => ({ token: pessoa.apiKey }));

  // Wrapped in `Arquivo` so that `Api.handle` sends it as HTML; a plain string would go out as
  // JSON, in quotes.
  const web = (titulo: string, texto: string) =>
    new Arquivo(
      'text/html',
      `<!doctype html><html lang="pt-BR"><meta name="viewport" content="width=device-width"><title>${titulo}</title>
      <body style="margin:0;font:17px/1.6 system-ui;color:#33235c;background:#fff8ec">
      <img src="/legado/public/download/igreja-historia.svg" alt="" style="width:100%"><main style="padding:8px 24px">
      <h1>${titulo}</h1><p>${texto}</p></main>`,
    );
  // Registered through `fora` because the path lies outside the API's prefix and a browser opens
  // it without a session.
  api.fora('GET', '/portal/frontend/historia', () =>
    web(
      'Nossa história',
      'Começamos em 1987, com doze pessoas e uma garagem emprestada. Hoje somos muitas famílias, e a porta continua aberta.',
    ),
  );
  api.fora('GET', '/portal/frontend/contribuicao/listar', () =>
    web('Contribua', 'Escolha um plano de contribuição no portal da sua igreja.'),
  );
}
