// The native builds' side of the application, with the phone's plugins played.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { becomes, buildWith, phone, uncovered } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const { botao, texto, ver } = naTela(it);

/** What the test and the played phone share. */
interface Played {
  calls: { name: string; options?: Record<string, unknown> }[];
  /** Ends the call of that name which waits for the person. */
  waiting: Record<string, { resolve(answer: unknown): void; reject(error: unknown): void }>;
  listeners: Record<string, (event: unknown) => void>;
}
declare const played: Played;

async function play(system: 'android' | 'ios') {
  await buildWith(it.page, { IS_PWA: false });
  await it.page.addInitScript((system) => {
    if (window !== top) return;
    const plugins = {
      AppLauncher: ['openUrl'],
      Badge: ['clear'],
      Browser: ['open'],
      Camera: ['takePhoto', 'chooseFromGallery'],
      Preferences: ['get', 'set', 'remove'],
      PushNotifications: [
        'addListener',
        'removeAllListeners',
        'requestPermissions',
        'register',
        'unregister',
        'removeAllDeliveredNotifications',
      ],
      SplashScreen: ['hide'],
      StatusBar: ['setStyle', 'setBackgroundColor'],
      SystemBars: ['setStyle'],
    };
    const played: Played = { calls: [], waiting: {}, listeners: {} };
    const Capacitor = {
      isNativePlatform: () => true,
      PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
        name,
        methods: methods.map((name) => ({ name, rtype: name === 'addListener' ? 'callback' : 'promise' })),
      })),
      nativeCallback(_: string, __: string, { eventName }: { eventName: string }, listener: () => void) {
        played.listeners[eventName] = listener;
      },
      async nativePromise(plugin: string, method: string, options: Record<string, string>) {
        if (plugin === 'Preferences') {
          const key = `CapacitorStorage.${options['key']}`;
          if (method === 'set') localStorage.setItem(key, options['value']!);
          if (method === 'remove') localStorage.removeItem(key);
          return { value: localStorage.getItem(key) };
        }
        played.calls.push({ name: `${plugin}.${method}`, options });
        if (method === 'register') played.listeners['registration']!({ value: 'aparelho' });
        // A phone that never answers keeps nobody signed in.
        if (method === 'unregister') return new Promise(() => {});
        if (plugin !== 'Camera' && method !== 'requestPermissions') return {};
        return new Promise((resolve, reject) => (played.waiting[method] = { resolve, reject }));
      },
    };
    // Android's bridge, too, learns in this way that the application takes the back button.
    const listen = document.addEventListener.bind(document);
    document.addEventListener = (...args: Parameters<typeof listen>) => {
      if (args[0] === 'backbutton') played.calls.push({ name: 'backbutton' });
      listen(...args);
    };
    const bridge = system === 'ios' ? { webkit: { messageHandlers: { bridge: {} } } } : { androidBridge: {} };
    // As iOS does once the tap is past.
    Object.assign(window, { Capacitor, played, open: () => null, ...bridge });
  }, system);
}

const calls = (name: string) =>
  it.page.evaluate((name) => played.calls.filter((call) => call.name === name).map(({ options }) => options), name);

/** The options of a plugin's call, once it has been made so often. */
async function called(name: string, times = 1) {
  await becomes(async () => (await calls(name)).length, times);
  return (await calls(name)).at(-1);
}

test('the badge waits for the answer about notifications, and the platform takes the token', async () => {
  await play('ios');
  await it.start();
  await called('PushNotifications.requestPermissions');
  await it.page.locator('page-home-custom main').waitFor();
  assert.deepEqual(await calls('Badge.clear'), []);
  await it.page.evaluate(() => played.waiting['requestPermissions']!.resolve({ receive: 'granted' }));
  await called('Badge.clear');
  assert.equal((await it.request('/pessoa/push-notification')).body.pushTokenType, 'IOS');
  await becomes(() => it.page.evaluate(() => localStorage['CapacitorStorage.tokenpush']), '"aparelho"');
});

test('who signs out gets no more notifications, and the next person’s phone is registered anew', async () => {
  await play('ios');
  await it.start();
  const permitir = async (times: number) => {
    await called('PushNotifications.requestPermissions', times);
    await it.page.evaluate(() => played.waiting['requestPermissions']!.resolve({ receive: 'granted' }));
    await called('PushNotifications.register', times);
  };
  await permitir(1);
  await botao('Meu Cadastro').click();
  await botao('Sair').first().click();
  await it.page.getByRole('alertdialog').getByRole('button', { name: 'Sair' }).click();
  await called('PushNotifications.unregister');
  await called('PushNotifications.removeAllDeliveredNotifications');
  await it.page.getByLabel('Usuário').fill('lider');
  await it.page.getByLabel('Senha', { exact: true }).fill('demonstracao');
  await texto('ENTRAR').click();
  await permitir(2);
  await it.request('/pessoa/push-notification', 2);
});

test('Android has light status icons, and its back button closes the question that it asked', async () => {
  await play('android');
  await it.start();
  assert.deepEqual(await called('StatusBar.setStyle'), { style: 'DARK' });
  assert.deepEqual(await called('SystemBars.setStyle'), { style: 'DARK', bar: 'StatusBar' });
  await called('SplashScreen.hide');
  await it.page.locator('page-home-custom main').waitFor();
  await uncovered(it.page);
  await called('backbutton');
  for (const state of ['visible', 'detached', 'visible'] as const) {
    await it.page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
    await texto('Deseja sair do aplicativo?').waitFor({ state });
  }
});

const noticiaCom = (mudanca: object) =>
  it.reply('/noticia/get-noticia', async (_, own) => ({ ...(await own()), ...mudanca }));

test('outside addresses go to the system, and those for the own browser to that', async () => {
  await play('ios');
  noticiaCom({
    conteudo: '<a href="https://a.test/texto">Leia</a> <a href="tel:+5511999990000">Ligue</a>',
    links: [{ nome: 'Boleto', target: '_system', url: 'HTTPS://a.test/2ª via?a=%20', principal: 1 }],
  });
  await it.open('NoticiaDetalhesPage', { id: 504 });
  await texto('Boleto').click();
  assert.deepEqual(await called('AppLauncher.openUrl'), { url: 'https://a.test/2%C2%AA%20via?a=%20' });
  await texto('Ligue').click();
  assert.deepEqual(await called('AppLauncher.openUrl', 2), { url: 'tel:+5511999990000' });
  await texto('Leia').click();
  assert.deepEqual(await called('Browser.open'), { url: 'https://a.test/texto' });
});

const quadros = () =>
  ['video/embed/no-texto', 'vimeo-player/video/1'].map(
    (path) => `<iframe src="${it.platform.address}/fora/${path}"></iframe>`,
  );

test("on iOS the video service's players are buttons that open the own browser", async () => {
  await play('ios');
  noticiaCom({ conteudo: `${quadros().join('')}<button data-video="https://a.test">Falso</button>` });
  await it.open('NoticiaDetalhesPage', { id: 504 });
  let times = 0;
  async function assistir(onde: string) {
    await it.page.locator(onde).getByRole('button', { name: 'Assistir ao vídeo' }).click();
    return String((await called('Browser.open', ++times))!['url']).replace(`${it.platform.address}/fora/video`, '');
  }
  assert.equal(await assistir('noticia-capa'), '/watch?v=convite');
  assert.equal(await assistir('.conteudo'), '/watch?v=no-texto');
  assert.equal(await it.page.locator('.conteudo button').count(), 1);
  assert.equal(await it.page.locator('.conteudo iframe[src*=vimeo]').count(), 1);
  await botao('Vídeos 3').click();
  assert.match(await assistir('page-noticia-videos'), /^\/watch\?v=\w/);
  assert.equal(await it.page.locator('iframe[src*="/embed/"]').count(), 0);
});

test('on Android they play in their frames', async () => {
  await play('android');
  noticiaCom({ conteudo: quadros().join('') });
  await it.open('NoticiaDetalhesPage', { id: 504 });
  await it.page.locator('.conteudo iframe[src$="/embed/no-texto"]').waitFor();
  await botao('Vídeos 3').click();
  await it.page.locator('page-noticia-videos iframe[src*="/embed/"]').waitFor();
});

test('a refused camera or library is told, and giving up is not', async () => {
  await play('ios');
  await it.open('PessoaFotoPage', {});
  for (const [nome, method, times, code] of [
    ['Camera', 'takePhoto', 1, '0006'],
    ['Galeria', 'chooseFromGallery', 1, '0020'],
    ['Camera', 'takePhoto', 2, '0003'],
    ['Galeria', 'chooseFromGallery', 2, '0005'],
  ] as const) {
    await botao(nome).click();
    await called(`Camera.${method}`, times);
    if (code === '0003') assert.equal(await it.page.locator('ion-toast').count(), 0);
    await it.page.evaluate(
      ([method, code]) => played.waiting[method]!.reject({ code: `OS-PLUG-CAMR-${code}`, message: code }),
      [method, code] as const,
    );
    if (times === 2) await ver(`Valide as permissões do aplicativo Erro: ${code}`);
  }
});
