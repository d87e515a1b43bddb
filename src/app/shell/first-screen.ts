// Which screen the application starts with.
import { novoCadastro, type Usuario } from '../services/user';
import { type PageName, pages, segment } from './pages';

export type FirstScreen =
  | { page: PageName; params?: object }
  /** The build's anonymous visitor goes to the home screen. */
  | { visitor: string }
  /** A link to the giving page, with its person's session token and perhaps a plan. */
  | { giver: string; plan: string };

/** What a link to the web build carries decides first, then the stored session. */
export function firstScreen(address: string, usuario: Usuario | null): FirstScreen {
  const { IS_PWA, TOKEN_ANONIMO } = instituicaoConstants;
  const { t, c, n, u, pc } = IS_PWA ? linkValues(address) : linkValues('');
  const form = { '0': 'APP_EXT_OVEL', '1': 'APP_CAD_INICIO' }[c];

  if (t && form && (!usuario || usuario.isAnonimo)) {
    const params = { ...novoCadastro, form, idInstituicao: t, encrypt: true, hideBack: true };
    return { page: 'FormGeradorPage', params };
  }
  if (n) return { page: 'NoticiaCompartilharPage', params: { id: n } };
  if (u) return { giver: u, plan: pc };
  if (usuario) return { page: checkIsContribua(address) ? 'ContribuaPage' : 'HomeCustomPage' };
  if (TOKEN_ANONIMO) return { visitor: TOKEN_ANONIMO };
  return { page: route(address) === 'login-catholic' ? 'LoginCatholicPage' : 'LoginPage' };
}

/**
 * Links come from many hands, so the address is searched as plain text: a value follows the last "name=", wherever that
 * stands, and nothing is decoded.
 */
export function linkValues(address: string) {
  const value = (name: string) => {
    const [, ...after] = address.split(`${name}=`);
    return (after.at(-1) ?? '').split(/[&#]/)[0]!;
  };
  // A plan's token may run straight into the person's.
  if (value('pc')) address = address.replace('u=', '&u=');
  return { t: value('t'), c: value('c'), n: value('n'), u: value('u'), pc: value('pc') };
}

const route = (address: string) => address.split('/#/').slice(1).at(-1);

const checkIsContribua = (address: string) => route(address) === 'contribua';

/** These only ever stand alone: nothing closes them. */
const roots: PageName[] = [
  'AceitePrivacidadePage',
  'ContribuaPage',
  'HomeCustomPage',
  'LoginCatholicPage',
  'LoginPage',
];

/** The page that the address names, which opens over the first screen. */
export function routedPage(address: string) {
  const names = Object.keys(pages) as PageName[];
  return names.find((name) => segment(name) === route(address) && !roots.includes(name));
}
