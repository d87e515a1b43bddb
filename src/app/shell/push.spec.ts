import { TestBed } from '@angular/core/testing';
import { Store } from '../device/store';
import { UserProvider } from '../services/user';
import { Push, pushPlugin } from './push';
import { Door } from '../services/door';
import { Translator } from '../base/translator';

type Listener = (event: unknown) => Promise<void>;

describe('push notifications', () => {
  const listeners: Record<string, Listener> = {};
  const plugin = {
    removeAllListeners: async () => Object.keys(listeners).forEach((name) => delete listeners[name]),
    addListener: async (name: string, listener: Listener) => (listeners[name] = listener),
    requestPermissions: async () => ({ receive: 'granted' }),
    register: vi.fn(),
  };
  const userProvider = {
    usuario: undefined as object | undefined,
    getDados: async () => userProvider.usuario,
    getBuildVersion: async () => '7.3.6',
    setTokenPush: vi.fn(),
  };
  const door = { open: vi.fn() };
  let push: Push;
  let store: Store;

  beforeEach(() => {
    vi.clearAllMocks();
    localStorage.clear();
    TestBed.configureTestingModule({
      providers: [
        { provide: pushPlugin, useValue: plugin },
        { provide: UserProvider, useValue: userProvider },
        { provide: Door, useValue: door },
        { provide: Translator, useValue: { instant: (key: string) => key } },
      ],
    });
    push = TestBed.inject(Push);
    store = TestBed.inject(Store);
  });

  const notification = (dadosApp: unknown) => ({ id: '1', title: 'Oi', body: 'Novidade', data: { dadosApp } });
  const tap = (dadosApp: unknown) =>
    listeners['pushNotificationActionPerformed']!({ actionId: 'tap', notification: notification(dadosApp) });

  it('registers the phone only with a session', async () => {
    await push.initPushNotification(Promise.resolve());
    expect(plugin.register).not.toHaveBeenCalled();
    await listeners['registration']!({ value: 'aparelho' });
    expect(userProvider.setTokenPush).not.toHaveBeenCalled();
    const firstScreen = Promise.resolve().then(() => (userProvider.usuario = { instituicao: { id: 4 } }));
    await push.initPushNotification(firstScreen);
    expect(plugin.register).toHaveBeenCalledOnce();
    await listeners['registration']!({ value: 'aparelho' });
    expect(userProvider.setTokenPush).toHaveBeenCalledExactlyOnceWith('aparelho', '', '7.3.6', 4);
  });

  const extras = { dataInicio: '2026-01-05', idCulto: 7, aba: 'mensagem', equipe: '1' };
  it.each([
    ['culto', extras, 'CultoDetalhesPage', { idCulto: 3, dataInicio: '2026-01-05', idCultoAgenda: 0 }],
    ['cultoagenda', extras, 'CultoDetalhesPage', { idCulto: 7, dataInicio: '2026-01-05', idCultoAgenda: 3 }],
    ['grupo', extras, 'GrupoDetalhesPage', { id: 3, tipo: '1', aba: 'mensagem' }],
    ['ministerio', extras, 'GrupoDetalhesPage', { id: 3, tipo: '2', aba: 'mensagem' }],
    ['oracao', extras, 'OracaoAdmPage'],
    ['oracao', { equipe: 0 }, 'OracaoPage'],
    ['noticia', undefined, 'NoticiaDetalhesPage', { id: 3 }],
    ['ensino', undefined, 'EventoDetalhesPage', { id: 3 }],
    ['enquete', undefined, 'EnqueteListaPage'],
  ])('a tap about "%s" with %o opens %s', async (entidade, extras, nome, params?: object) => {
    await push.initPushNotification(Promise.resolve());
    await tap({ entidade, idEntidade: 3, extras });
    expect(door.open).toHaveBeenCalledExactlyOnceWith(nome, params, { invited: true });
    expect(await store.get('lastNotification')).toBeNull();
  });

  it.each([undefined, { entidade: 'outra' }, { entidade: 'grupo', idEntidade: 3 }, { entidade: 'toString' }, '{'])(
    'a tap about %o opens nothing',
    async (dadosApp) => {
      vi.spyOn(console, 'error').mockReturnValue();
      await push.initPushNotification(Promise.resolve());
      await tap(dadosApp);
      expect(door.open).not.toHaveBeenCalled();
    },
  );

  it('a tap that comes twice opens one page, and a later notification with its id another', async () => {
    await push.initPushNotification(Promise.resolve());
    const mensagem = { entidade: 'mensagem', idEntidade: 3 };
    await Promise.all([tap(mensagem), tap(mensagem)]);
    expect(door.open).toHaveBeenCalledOnce();
    vi.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 60_000);
    await tap({ ...mensagem, idEntidade: 4 });
    expect(door.open).toHaveBeenLastCalledWith('MensagemDetailPage', { id: 4 }, { invited: true });
  });

  it('the tap that starts the application waits for the first screen', async () => {
    let stands!: () => void;
    void push.initPushNotification(new Promise<void>((done) => (stands = done)));
    await vi.waitFor(() => expect(listeners).toHaveProperty('pushNotificationActionPerformed'));
    const tapped = tap(JSON.stringify({ entidade: 'evento', idEntidade: 3 }));
    await Promise.resolve();
    expect(door.open).not.toHaveBeenCalled();
    stands();
    await tapped;
    expect(door.open).toHaveBeenCalledExactlyOnceWith('EventoDetalhesPage', { id: 3 }, { invited: true });
    expect(await store.get('lastNotification')).toMatchObject({ additionalData: { coldstart: true } });
  });
});
