// The home screen: its layout, and the pages that it links to.
import type { CadastroAntigo, Layout } from '../../src/app/services/aplicativo.ts';
import { type Api, Arquivo } from '../api.ts';
import { criarLayouts } from './dados.ts';
import type { Dados } from '../platform.ts';

export { textos } from './textos.ts';

export const criarDados = () => ({
  /** The home screen that a test chooses, in place of the institutions' own. */
  layout: undefined as Layout | undefined,
  /** The logins whose record is due for an update. */
  cadastrosAntigos: new Set(['outra']),
});

export function operacoes(api: Api, dados: Dados) {
  api.post('/aplicativo/informacoes-aplicativo', ({ pessoa, origem }): Layout => {
    if (dados.layout) return JSON.parse(JSON.stringify(dados.layout).replaceAll('{origem}', origem));
    const layouts = criarLayouts(dados.noticias, `${origem}/portal`, pessoa);
    if (pessoa.isAnonimo) return layouts.visitante;
    return pessoa.idInstituicao === 2 ? layouts.camino : layouts.vidaNova;
  });
  // By hand: curl -d '{"tabs":[...]}' localhost:8100/demo/layout; an empty body brings the institutions' own back.
  api.fora('POST', '/demo/layout', ({ body }) => (dados.layout = body.tabs && body));

  api.post(
    '/aplicativo/atualizar-cadastro',
    ({ pessoa }): CadastroAntigo | false =>
      dados.cadastrosAntigos.has(pessoa.conta?.login ?? '') && {
        id: pessoa.id,
        tipo: pessoa.idPessoaTipo!,
        idInstituicao: pessoa.idInstituicao,
      },
  );

  const web = (titulo: string, texto: string) =>
    new Arquivo(
      'text/html',
      `<!doctype html><html lang="pt-BR"><meta name="viewport" content="width=device-width"><title>${titulo}</title>
      <body style="margin:0;font:17px/1.6 system-ui;color:#33235c;background:#fff8ec">
      <img src="/legado/public/download/igreja-historia.svg" alt="" style="width:100%"><main style="padding:8px 24px">
      <h1>${titulo}</h1><p>${texto}</p></main>`,
    );
  api.fora('GET', '/portal/frontend/historia', () =>
    web(
      'Nossa história',
      'Começamos em 1987, com doze pessoas e uma garagem emprestada. Hoje somos muitas famílias, e a porta continua aberta.',
    ),
  );
}
