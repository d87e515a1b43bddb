// Stands in for the services outside the platform: the social network and the public map.
import { type Api, Arquivo } from '../api.ts';

/**
 * Answers a login dialog, a profile query, a portrait and a map page out of two fixed profiles.
 * The dialog links each profile back to the caller's redirect address with a token made from its
 * id, and perfilDoToken later turns that token into the profile again, so both must keep the same
 * "acesso-" form.
 */
interface Perfil {
  id: string;
  name: string;
  email: string;
}

/** The first belongs to the account "membro", the second to nobody. */
const perfis: Perfil[] = [
  { id: '100001', name: 'Beatriz Ferreira Lima', email: 'beatriz1@exemplo.org' },
  { id: '100002', name: 'Joana Prado', email: 'joana.prado@exemplo.org' },
];

/** The profile that an access token was given for. */
export const perfilDoToken = (token: unknown) => perfis.find(({ id }) => token === `acesso-${id}`);

/**
 * One pass over the text, so the ampersands it writes are not escaped again: "a&b" becomes
 * "a&#38;b". Single quotes stay, so attributes filled with the result need double quotes.
 */
export const escapar = (texto: string) => texto.replace(/[&<>"]/g, (sinal) => `&#${sinal.charCodeAt(0)};`);

/**
 * Title and body go in as they are; callers escape whatever came from a request.
 */
export const pagina = (titulo: string, corpo: string) =>
  new Arquivo(
    'text/html',
    `<!doctype html>
<html lang="pt-BR">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${titulo}</title>
<style>
  body { margin: 0 auto; max-width: 420px; padding: 32px 20px; font: 1rem/1.5 system-ui, sans-serif; color: #1f2433; background: #f2f4f8 }
  a { display: flex; align-items: center; gap: 14px; margin: 12px 0; padding: 12px 16px; border-radius: 14px; background: #fff; color: inherit; text-decoration: none; box-shadow: 0 1px 3px #1f243326 }
  a.sair { justify-content: center; background: none; box-shadow: none; color: #1459b3 }
  img { border-radius: 50% }
  small { display: block; color: #565d70 }
</style>
<h1>${titulo}</h1>
${corpo}
</html>`,
  );

export function operacoes(api: Api) {
  api.fora('GET', '/fora/facebook/dialog/oauth', ({ query }) => {
    // The values travel after the "#", which a browser does not send to the server. The state goes
    // back unchanged, since the caller compares it with its own. Escaping comes last because the
    // whole address sits in an href.
    const resposta = (valores: Record<string, string>) =>
      escapar(`${query['redirect_uri']}#${new URLSearchParams({ ...valores, state: query['state'] ?? '' })}`);
    const escolhas = perfis.map(
      ({ id, name, email }) =>
        `<a href="${resposta({ access_token: `acesso-${id}`, token_type: 'bearer' })}">
          <img src="/fora/graph/${id}/picture" alt="" width="48" height="48">
          <span>${name}<small>${email}</small></span>
        </a>`,
    );
    return pagina(
      'Entrar na rede social',
      `<p>Esta página faz o papel da rede social. Com quem você quer continuar?</p>
      ${escolhas.join('')}
      <a class="sair" href="${resposta({ error: 'access_denied' })}">Cancelar</a>`,
    );
  });
  api.fora('GET', '/fora/graph/me', ({ query }) => {
    // An unknown token gets an error object as a normal reply, not an exception.
    return perfilDoToken(query['access_token']) ?? { error: { code: 190 } };
  });
  api.fora('GET', '/fora/graph/:id/picture', ({ params }) => {
    // The initial of the name, "B" for 100001; an unknown id still gets a picture, with "?".
    const letra = perfis.find(({ id }) => id === params['id'])?.name[0] ?? '?';
    return new Arquivo(
      'image/svg+xml',
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="100" height="100">
<rect width="100" height="100" fill="#1459b3"/>
<text x="50" y="68" font-family="sans-serif" font-size="52" text-anchor="middle" fill="#fff">${letra}</text>
</svg>`,
    );
  });
  api.fora('GET', '/fora/mapa/', ({ query }) =>
    pagina('Mapa', `<p>Aqui o mapa mostraria:</p><p><strong>${escapar(query['q'] ?? '')}</strong></p>`),
  );
}
