import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Screen } from '../screen/screen';
import { ConfigProvider } from './config';
import { UserProvider } from './user';

const { API_URL } = ApiConfig;
const credenciais = { usuario: 'ana', senha: 'segredo', instituicao: 1 };
const sessao = (id: number) => ({
  user: { id, nome: `Pessoa ${id}`, apiKey: `chave ${id}`, perm: { PESSOA_EDITAR: '0' }, lider: 1, menu: { a: 7 } },
  instituicao: { id, nomenclatura: { grupo: `Célula ${id}` }, configPortalAplicativo: { 113: true, 114: '' } },
  config: { masks: { DATA: { mask: 'YYYY/MM/DD' } } },
  status: 0,
});

describe('the session', () => {
  let http: HttpTestingController;
  let user: UserProvider;
  let config: ConfigProvider;

  function start() {
    TestBed.resetTestingModule();
    TestBed.configureTestingModule({
      providers: [provideHttpClient(), provideHttpClientTesting(), { provide: Screen, useValue: {} }],
    });
    http = TestBed.inject(HttpTestingController);
    user = TestBed.inject(UserProvider);
    config = TestBed.inject(ConfigProvider);
  }
  const stored = () => Object.keys(localStorage).sort();
  const settled = () => new Promise((done) => setTimeout(done));

  async function login(id: number) {
    const reply = user.login(credenciais);
    http.expectOne(`${API_URL}/login/user`).flush(sessao(id));
    await reply;
  }

  beforeEach(() => {
    localStorage.clear();
    start();
  });

  it('is stored and held at sign-in, and its questions are answered', async () => {
    expect(user.hasConfig(113)).toBe(false);
    await login(1);
    expect(await user.getDados()).toEqual({
      ...sessao(1).user,
      instituicao: sessao(1).instituicao,
      config: sessao(1).config,
    });
    expect(localStorage['user']).toBe(localStorage['usuario']);
    expect([user.hasConfig(113), user.hasConfig('113'), user.hasConfig(114), user.hasConfig(1)]).toEqual([
      true,
      true,
      false,
      false,
    ]);
    expect([user.hasPermissao('PESSOA_EDITAR'), user.isLider(), user.isAnonimo()]).toEqual([true, true, false]);
  });

  it('stays as it was when a sign-in is refused', async () => {
    const reply = user.login(credenciais);
    http.expectOne(`${API_URL}/login/user`).flush({ error: true, message: 'Não' });
    expect(await reply).toEqual({ error: true, message: 'Não' });
    expect([stored(), user.loggedUser]).toEqual([[], null]);
  });

  it('stays as it was when a reply names no user', async () => {
    await login(1);
    const before = { ...localStorage };
    for (const open of [() => user.login(credenciais), () => user.loginByToken('x'), () => user.switchTo('x')]) {
      const reply = open();
      await settled();
      http.expectOne(({ url }) => /\/(login\/.*|pessoa)$/.test(url)).flush({ user: null, status: 0 });
      expect([{ error: true }, false]).toContainEqual(await reply);
    }
    expect([{ ...localStorage }, user.loggedUser?.nome]).toEqual([before, 'Pessoa 1']);
  });

  it('leaves nothing behind at sign-out, not even by a reply that was on its way', async () => {
    await login(1);
    await user.setVersion('1');
    localStorage['contribua_pagando'] = '"1"';
    user.idInstituicao = 1;
    const late = user.atualizarDadosPessoa();
    const request = http.expectOne(({ url }) => url === `${API_URL}/pessoa`);
    await user.logout();
    request.flush(sessao(1));
    await late;
    expect([user.loggedUser, user.idInstituicao]).toEqual([null, null]);
    expect([user.hasConfig(113), user.hasPermissao('PESSOA_EDITAR'), user.isLider()]).toEqual([false, false, false]);
    expect(stored()).toEqual(['inativa', 'version']);
  });

  it('gives its own words and formats after a change of account', async () => {
    expect([config.getNomenclatura('Grupo'), config.getDateFormat()]).toEqual(['Grupo', 'DD/MM/YYYY']);
    await login(1);
    expect([config.getNomenclatura('Grupo'), config.getDateFormat()]).toEqual(['Célula 1', 'YYYY/MM/DD']);
    await login(2);
    expect([config.getNomenclatura('Grupo'), config.getNomenclatura('Culto')]).toEqual(['Célula 2', 'Culto']);
    expect([config.hasMenu('a'), config.hasMenu('b')]).toEqual([7, false]);
  });

  it('is found again at the next start, and refreshed', async () => {
    await login(1);
    start();
    await user.ready;
    expect(user.loggedUser?.nome).toBe('Pessoa 1');
    const nova = { ...sessao(1), user: { ...sessao(1).user, nome: 'Novo nome' } };
    http.expectOne(({ url }) => url === `${API_URL}/pessoa`).flush(nova);
    await settled();
    expect([user.loggedUser?.nome, (await user.getDados())?.nome]).toEqual(['Novo nome', 'Novo nome']);
    expect(JSON.parse(localStorage['user']).nome).toBe('Pessoa 1');
  });

  it('is as the latest refresh found it, whichever answer comes last', async () => {
    await login(1);
    const refreshes = [user.atualizarDadosPessoa(), user.atualizarDadosPessoa()];
    const [old, latest] = http.match(({ url }) => url === `${API_URL}/pessoa`);
    latest!.flush({ ...sessao(1), user: { ...sessao(1).user, nome: 'Novo nome' } });
    old!.flush(sessao(1));
    await Promise.all(refreshes);
    expect([user.loggedUser?.nome, (await user.getDados())?.nome]).toEqual(['Novo nome', 'Novo nome']);
  });

  it('counts as none when its record cannot be read', async () => {
    localStorage['usuario'] = '{"id":';
    start();
    await user.ready;
    expect([await user.isLoggedin(), user.loggedUser]).toEqual([false, null]);
  });
});
