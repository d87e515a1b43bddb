// Sign-in, the session, passwords and consent.
import type { Sessao, Usuario } from '../../src/app/services/user.ts';
import { type Api, type Pedido, Recusa } from '../api.ts';
import { perfilDoToken } from '../fora/fora.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';

export { textos } from './textos.ts';

/**
 * Takes config out of the institution, so that it travels beside it and not twice. The person's
 * institution must exist in the data.
 */
export function sessaoDe(dados: Dados, pessoa: PessoaDemo): Sessao {
  const { config, ...instituicao } = dados.instituicoes.find(({ id }) => id === pessoa.idInstituicao)!;
  return { user: usuario(pessoa), instituicao, config, status: 0 };
}

export function operacoes(api: Api, dados: Dados) {
  // Password and token sign-in both end here, so an unknown person gets the same refusal whichever
  // way they came.
  const abrir = (pessoa: PessoaDemo | undefined): Sessao => {
    if (!pessoa) throw new Recusa('Usuário ou senha inválidos');
    return sessaoDe(dados, pessoa);
  };
  // Either the account's login or the contact e-mail will do, but a person without an account is
  // never found.
  const porLogin = (login: unknown) =>
    dados.pessoas.find(({ conta, contato }) => conta && (conta.login === login || contato.email === login));
  const comSenha = ({ usuario: login, senha }: Record<string, unknown>) => {
    const pessoa = porLogin(login);
    // With an unknown login and no password both sides are undefined and equal, yet pessoa is
    // undefined too, so abrir still refuses.
    return pessoa?.conta?.senha === senha ? pessoa : undefined;
  };

  const entrar = ({ body }: Pedido) => {
    if (!body.facebook) return abrir(comSenha(body));
    const perfil = perfilDoToken(body.facebook.token);
    // The profile behind the token must be the one claimed. This also stops a token without a
    // profile; otherwise the undefined id would match accounts that have no Facebook in the search
    // below.
    if (perfil?.id !== String(body.facebook.id)) throw new Recusa('A rede social não confirmou o acesso');
    const pessoa = dados.pessoas.find(({ conta }) => conta?.facebook === perfil?.id);
    // A confirmed profile that no account is linked to gets its own refusal, with a flag that
    // points to registration.
    if (!pessoa) throw new Recusa('Nenhum usuário vinculado', { redirectCadastro: true });
    return abrir(pessoa);
  };
  // The person who signs in as 1 is "1" at the next refresh.
  api.aberta.post('/login/user', entrar).assim({ ids: 'numero' });
  api.get('/pessoa', ({ pessoa }) => abrir(pessoa)).assim({ ids: 'texto' });
  api.aberta.post('/login/user-by-token', ({ body }) => abrir(api.pessoaDoToken(body.token)));
  // The same lookup as above in a flatter shape: the user's fields at the top, the institution
  // inside, and no config.
  api.aberta.post('/login/get-user-by-token', ({ body }) => {
    const { user, instituicao } = abrir(api.pessoaDoToken(body.token));
    return { ...user, instituicao };
  });

  api.aberta.post('/login/esconder-cadastro', () => false);
  api.aberta.post('/login/esconder-cadastrofb', () => false);
  api.aberta.post('/login/fb-zanthe', () => false);

  // Only checks that an account has this e-mail; nothing is sent and the password stays as it was.
  api.aberta.post('/recuperar-senha', ({ body }) => {
    if (!dados.pessoas.some(({ conta, contato }) => conta && contato.email === body.email)) {
      throw new Recusa('Não encontramos um cadastro com esse e-mail');
    }
    return { error: false };
  });
  api.post('/cadastro/alterar-senha', ({ body, pessoa }) => {
    if (body.login !== pessoa.conta?.login || body.senhaatual !== pessoa.conta?.senha)
      throw new Recusa('A senha atual está incorreta');
    // The apiKey does not change, so the token in use goes on working; the new password counts
    // from the next sign-in.
    pessoa.conta!.senha = body.senha;
    return { error: false };
  });
}

/**
 * Copies chosen fields only, which keeps the password out of the session. Someone without an
 * account, such as the anonymous visitor, gets empty permissions and zeros.
 */
function usuario({ id, nome, foto, apiKey, conta, isAnonimo }: PessoaDemo): Usuario {
  const { login, perm, lider = 0, admOracao = 0, admEscala = 0 } = conta ?? {};
  return { id, nome, foto, login, apiKey, perm: perm ?? {}, menu: {}, lider, admOracao, admEscala, isAnonimo };
}
