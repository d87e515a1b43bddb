/*
 * Pins down which screen follows from an address together with a stored session, and how the
 * address is taken apart for that. The tables run from whole decisions in firstScreen to
 * linkValues and routedPage by themselves. Some tests change a global settings object that they
 * share with the code under test, so it is put back after each of them.
 */
import type { Usuario } from '../services/user';
import { firstScreen, linkValues, routedPage } from './first-screen';

const membro = { id: 1, nome: 'Ana', apiKey: 'a' } as Usuario;
/**
 * A truthy isAnonimo is what still lets a stored session reach the form.
 */
const visitante = { ...membro, isAnonimo: 1 };
/**
 * The cast only lets the tests write to the object that firstScreen reads afresh at each call.
 */
const constants = instituicaoConstants as { IS_PWA: boolean; TOKEN_ANONIMO: string };

describe('the first screen', () => {
  afterEach(() => Object.assign(constants, { IS_PWA: true, TOKEN_ANONIMO: '' }));

  it.each([
    ['/', null, 'LoginPage'],
    ['/', membro, 'HomeCustomPage'],
    ['/#/login-catholic', null, 'LoginCatholicPage'],
    ['/#/login-catholic', membro, 'HomeCustomPage'],
    ['/#/contribua', membro, 'ContribuaPage'],
    ['/#/contribua/', membro, 'HomeCustomPage'],
    ['/#/contribua', null, 'LoginPage'],
    ['/?t=igreja&c=0', null, { form: 'APP_EXT_OVEL', idInstituicao: 'igreja', encrypt: true, hideBack: true }],
    ['/?t=igreja&c=1', visitante, { form: 'APP_CAD_INICIO', idInstituicao: 'igreja' }],
    ['/?t=igreja&c=1', membro, 'HomeCustomPage'],
    ['/?t=igreja&c=2', null, 'LoginPage'],
    ['/?t=igreja&c=1&n=noticia', membro, 'NoticiaCompartilharPage'],
    ['/?n=noticia#/', null, { id: 'noticia' }],
    ['/?pc=plano', membro, 'HomeCustomPage'],
  ])('of %s for %o is %o', (path, usuario, expected) => {
    // toMatchObject compares just the fields given, so a row may name the page or some params and
    // leave the others out.
    const first = firstScreen(`https://app.test${path}`, usuario);
    expect(first).toMatchObject(typeof expected === 'string' ? { page: expected } : { params: expected });
  });

  it.each([
    ['/?pc=plano&u=pessoa', { giver: 'pessoa', plan: 'plano' }],
    ['/?u=pessoa', { giver: 'pessoa', plan: '' }],
  ])('of the giving link %s is for its person', (path, expected) => {
    expect(firstScreen(`https://app.test${path}`, membro)).toEqual(expected);
  });

  it('is the home screen of the anonymous visitor in a build that has one', () => {
    constants.TOKEN_ANONIMO = 'visita';
    expect(firstScreen('https://app.test/', null)).toEqual({ visitor: 'visita' });
    expect(firstScreen('https://app.test/', membro)).toEqual({ page: 'HomeCustomPage' });
  });

  it('takes no link in a native build, but the giving page', () => {
    constants.IS_PWA = false;
    expect(firstScreen('https://app.test/?n=noticia&u=pessoa', null)).toEqual({ page: 'LoginPage' });
    expect(firstScreen('https://app.test/#/contribua', membro)).toEqual({ page: 'ContribuaPage' });
  });
});

// In the second row "u=" gets its "&" first, which ends the plan at "plano". The last "c=" is then
// the one inside "pc=", so c is "plano" too and not "1".
it.each([
  ['?t=a&c=1', { t: 'a', c: '1' }],
  ['?c=1&pc=planou=pessoa', { c: 'plano', pc: 'plano', u: 'pessoa' }],
  ['?n=a%20b#/contribua', { n: 'a%20b' }],
  ['?t=velho&t=novo', { t: 'novo' }],
  ['', {}],
])('reads the values of %s', (query, values) => {
  const none = { t: '', c: '', n: '', u: '', pc: '' };
  expect(linkValues(`https://app.test/${query}`)).toEqual({ ...none, ...values });
});

it.each([
  ['#/alterar-senha', 'AlterarSenhaPage'],
  ['#/sorei-saishi', 'VudurOrovazPage'],
  ['#/home-custom', undefined],
  ['#/aceite-privacidade', undefined],
  ['#/nada', undefined],
  ['', undefined],
])('finds the page that %s names', (route, page) => {
  expect(routedPage(`https://app.test/${route}`)).toBe(page);
});
