// Pages that open outside the application.
import { type Api, Arquivo } from '../api.ts';
import type { Dados } from '../platform.ts';

export function portal(api: Api, dados: Dados) {
  const pagina = (titulo: string, texto = 'Esta página não faz parte do aplicativo.') =>
    new Arquivo(
      'text/html',
      `<!doctype html><html lang="pt-BR"><meta name="viewport" content="width=device-width"><title>${titulo}</title>
<body style="font-family:system-ui;margin:10vh auto;max-width:30em;padding:0 1em"><h1>${titulo}</h1><p>${texto}</p>`,
    );
  // A key that nobody holds gives undefined. The pages that ask for a name then show "Acesso
  // negado" in its place, and still open as ordinary pages.
  const dono = (chave: string | undefined) => dados.pessoas.find(({ apiKey }) => apiKey === chave)?.nome;

  api.fora('GET', '/portal/inicio', ({ query }) => pagina('Relatórios', dono(query['appKey']) ?? 'Acesso negado'));
  api.fora('GET', '/legado/frontend/carteirinha/buscar-carteirinhas-usuario', ({ query }) =>
    pagina('Carteirinhas', dono(query['p']) ?? 'Acesso negado'),
  );
  // The uuid belongs to the path but is not read: whatever its value, the same page opens.
  api.fora('GET', '/fora/trilho/trilho-externo/:uuid', () => pagina('Trilho de Crescimento'));
  api.fora('GET', '/fora/conversa/send', () => pagina('Conversa'));
}
