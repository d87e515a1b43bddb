import { TestBed } from '@angular/core/testing';
import { Capacitor, registerPlugin } from '@capacitor/core';
import { Screen } from '../screen/screen';
import { SocialLogin } from './social-login';

describe('the social login of a native build', () => {
  const plugin = { initialize: vi.fn(), providerSpecificCall: vi.fn(), login: vi.fn(), getAuthorizationCode: vi.fn() };
  registerPlugin('SocialLogin', { web: plugin });
  const screen = { alert: vi.fn() };
  const graph = vi.fn(async (address: string) =>
    new URL(address).searchParams.get('access_token') === 'acesso'
      ? Response.json({ id: '7', name: 'Ana', email: 'ana@example.org' })
      : Response.error(),
  );

  function profile(platform: string) {
    vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(platform);
    return TestBed.inject(SocialLogin).profile();
  }

  beforeEach(() => {
    vi.clearAllMocks();
    vi.stubGlobal('fetch', graph);
    vi.stubGlobal('instituicaoConstants', { ...instituicaoConstants, IS_PWA: false });
    TestBed.configureTestingModule({ providers: [{ provide: Screen, useValue: screen }] });
  });
  afterEach(() => {
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
  });

  it.each([
    ['android', 0],
    ['ios', 1],
  ])('reads the profile with the token that %s gives', async (platform, permissionsAsked) => {
    plugin.login.mockResolvedValue({ result: { accessToken: { token: 'acesso' } } });
    expect(await profile(platform)).toMatchObject({ id: '7', nome: 'Ana', token: 'acesso' });
    expect(plugin.providerSpecificCall).toHaveBeenCalledTimes(permissionsAsked);
    expect(screen.alert).not.toHaveBeenCalled();
  });

  it('asks Android for the token that its answer left out', async () => {
    plugin.login.mockResolvedValue({ result: { idToken: 'identidade', isLimitedLogin: true } });
    plugin.getAuthorizationCode.mockResolvedValue({ accessToken: 'acesso' });
    expect(await profile('android')).toMatchObject({ id: '7', token: 'acesso' });
  });

  it.each([
    { accessToken: null, idToken: 'identidade' },
    { accessToken: { token: 'limitado' }, isLimitedLogin: true },
  ])('tells of a withheld token and sends nothing: %j', async (result) => {
    plugin.login.mockResolvedValue({ result });
    expect(await profile('ios')).toBeUndefined();
    expect(screen.alert).toHaveBeenCalledWith('Erro', 'A rede social não confirmou o acesso');
    expect(graph).not.toHaveBeenCalled();
  });

  it('says nothing to whoever gives up', async () => {
    plugin.login.mockRejectedValue(new Error('Login cancelled'));
    expect(await profile('ios')).toBeUndefined();
    expect(screen.alert).not.toHaveBeenCalled();
  });
});
