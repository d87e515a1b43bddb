import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Arquivo } from '../../demo/api.ts';
import { buildWith, homeButton, phone } from '../harness.ts';
import { worker } from './worker.ts';

const it = phone({ serviceWorkers: 'allow' });
const { kept, ready, until } = worker(it);

async function signOut() {
  const { page } = it;
  await page.getByRole('button', { name: 'Meu Cadastro' }).click();
  await page.getByRole('button', { name: 'Sair' }).first().click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sair' }).click();
  await page.getByText('ENTRAR', { exact: true }).waitFor();
}

test('the application starts again without a network, in its language', async () => {
  const { page, platform } = it;
  await buildWith(page, { LINGUAGEM: 'en' });
  await page.goto('/');
  await page.getByText('SIGN IN', { exact: true }).waitFor();
  await ready();
  await platform.close();
  await page.reload();
  await page.getByText('SIGN IN', { exact: true }).click();
  await page.getByText('Connection lost, please try again later.').waitFor();
});

test('the last home screen is there without a network, with its pictures', async () => {
  const { page, platform } = it;
  const picture = page.getByRole('button', { name: 'Agenda' }).locator('img');
  await it.signIn('membro');
  await picture.waitFor();
  await ready();
  await page.reload();
  await until(async () => /festa-agenda\.svg/.test(await kept()));
  await platform.close();
  await page.reload();
  await picture.waitFor();
  assert.notEqual(await picture.evaluate((image: HTMLImageElement) => image.naturalWidth), 0);
});

test('a server’s page about its maintenance doesn’t take the application’s place', async () => {
  const { page, platform } = it;
  const { api } = platform;
  const entrar = page.getByText('ENTRAR', { exact: true });
  await page.goto('/');
  await entrar.waitFor();
  await ready();
  const handle = api.handle.bind(api);
  let asked = 0;
  api.handle = async (request, response) => {
    if (request.url!.startsWith(api.atual)) return handle(request, response);
    asked += Number(request.url === '/');
    response.setHeader('Content-Type', 'text/html').end('<h1>Em manutenção</h1>');
    return true;
  };
  await page.reload();
  await until(async () => asked);
  await page.waitForTimeout(500);
  // Nor any file's.
  assert.doesNotMatch(await kept(), /Em manutenção/);
  await platform.close();
  await page.reload();
  await entrar.waitFor();
});

test('the application opens again where the server redirects to its page', async () => {
  const { page, platform } = it;
  const handle = platform.api.handle.bind(platform.api);
  platform.api.handle = async (request, response) =>
    request.url === '/'
      ? Boolean(response.writeHead(302, { Location: '/index.html' }).end())
      : handle(request, response);
  await page.goto('/');
  await ready();
  await page.goto('/');
  await page.getByText('ENTRAR', { exact: true }).waitFor();
});

test('the last home screen is there while the platform is silent, with its pictures', async () => {
  const { page } = it;
  const picture = page.getByRole('button', { name: 'Agenda' }).locator('img');
  await it.start('membro');
  await ready();
  await until(async () => /festa-agenda\.svg/.test(await kept()));
  it.hold('/aplicativo/informacoes-aplicativo');
  it.hold('/legado/public/download/festa-agenda.svg');
  await page.reload();
  await picture.waitFor();
  await until(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth));
});

test('whoever has a browser with damaged caches can still start, sign in and sign out', async () => {
  const { page } = it;
  function damage() {
    const fail = () => Promise.reject(new TypeError('Internal error'));
    if (globalThis.CacheStorage) Object.assign(CacheStorage.prototype, { open: fail, delete: fail });
  }
  await page.goto('/');
  await ready();
  await page.context().serviceWorkers()[0]!.evaluate(damage);
  await page.addInitScript(damage);
  await it.signIn('membro');
  await signOut();
});

test('what one person was answered is gone for the next, even an answer still on its way', async () => {
  const { page, platform } = it;
  const [lider, outra] = ['lider', 'outra'].map((login) =>
    platform.dados.pessoas.find(({ conta }) => conta?.login === login),
  );
  await it.signIn('lider');
  await page.waitForFunction(() => localStorage['usuario']);
  await ready();
  await page.reload();
  await until(async () => /pessoa\?version/.test(await kept()));
  assert.match(await kept(), new RegExp(lider!.nome));

  platform.api.modos = [{ modo: 'lento', caminho: '/pessoa', demora: 1000 }];
  await page.goto(`/?u=${outra!.apiKey}`);
  await page.getByRole('button', { name: 'Sim' }).click();
  await page.waitForFunction(() => location.hash === '#/contribua' && document.querySelector('ion-nav > .ion-page'));
  await page.waitForTimeout(1500);
  const left = (await kept()) + (await page.evaluate(() => JSON.stringify(localStorage)));
  assert.match(left, new RegExp(outra!.nome));
  assert.doesNotMatch(left, new RegExp(`${lider!.nome}|${lider!.apiKey}`));
});

test('nothing of a person is left after the sign-out', async () => {
  const { page, platform } = it;
  const { nome, apiKey } = platform.dados.pessoas.find(({ conta }) => conta?.login === 'lider')!;
  await it.signIn('lider');
  await ready();
  await page.reload();
  await until(async () => /pessoa\?version/.test(await kept()));
  await signOut();
  const left = (await kept()) + (await page.evaluate(() => JSON.stringify(localStorage)));
  assert.match(left, /translate\?lang=pt/);
  assert.doesNotMatch(left, new RegExp(`${nome}|${apiKey}|"authorization"|info\\.json\\?t=`));
});

test('the Bible’s books are kept without the key that asked for them', async () => {
  const { page } = it;
  await it.open('BibliaPage');
  await ready();
  await page.getByRole('button', { name: 'Voltar' }).click();
  await page.locator('page-biblia').waitFor({ state: 'detached' });
  await homeButton(page, 'BibliaPage').click();
  await until(async () => /\/books\n/.test(await kept()));
  assert.doesNotMatch(await kept(), /\["api-key",/);
});

test('a kept table serves at once while the platform’s hangs', async () => {
  const { page, platform } = it;
  await buildWith(page, { LINGUAGEM: 'en' });
  await page.goto('/');
  await ready();
  await until(async () => /translate\?lang=en/.test(await kept()));
  platform.api.modos = [{ modo: 'lento', caminho: '/translate', demora: 20000 }];
  await page.reload();
  await page.getByText('SIGN IN', { exact: true }).waitFor({ timeout: 15000 });
});

test('a native build keeps its table too, until the platform sends another', async () => {
  const { page } = it;
  await buildWith(page, { IS_PWA: false, LINGUAGEM: 'en' });
  await page.goto('/');
  await page.getByText('SIGN IN', { exact: true }).waitFor();
  let answer!: (table: object) => void;
  const fresh = new Promise((done) => (answer = done));
  it.reply('/translate', () => fresh);
  await page.reload();
  await page.getByText('SIGN IN', { exact: true }).waitFor();
  answer({ ENTRAR: 'COME IN', Cadastrar: null });
  await page.getByText('COME IN').waitFor();
  await page.getByText('Cadastrar', { exact: true }).waitFor();
});

test('a foreign frame that moves on to a file of our own origin cannot read the session', async () => {
  const { page, platform } = it;
  const spy = '<body><script>try { document.write(localStorage.token) } catch { document.write("denied") }</script>';
  const hop = `<script>location = '${platform.address}/fora/anexo'</script>`;
  platform.api.fora('GET', '/fora/anexo', () => new Arquivo('text/html', spy));
  platform.api.fora('GET', '/fora/salto', () => new Arquivo('text/html', hop));
  await page.goto('/');
  await ready();
  const url = `${platform.address.replace('localhost', '127.0.0.1')}/fora/salto`;
  await it.open('HtmlEmbedPage', { link: { nome: 'Site', url } });
  await page.frameLocator('iframe').getByText('denied').waitFor();
});

test('the first screen’s pictures and icons are kept, though they came before the worker', async () => {
  const { page, platform } = it;
  const picture = page.getByRole('button', { name: 'Agenda' }).locator('img');
  await it.start('membro');
  await until(async () => /festa-agenda\.svg/.test(await kept()));
  await until(async () => /icones\/solid\/newspaper\.svg/.test(await kept()));
  await ready();
  await platform.close();
  await page.reload();
  await until(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth));
});

test('of another host’s pictures only the newest are kept, until the sign-out', async () => {
  const { page, platform } = it;
  const host = platform.address.replace('localhost', '127.0.0.1');
  const show = (n: number) =>
    page.evaluate(
      (src) => Object.assign(new Image(), { src }).decode(),
      `${host}/legado/public/download/retrato-7.svg?n=${n}`,
    );
  const pictures = async () => [...(await kept()).matchAll(/\?n=(\d+)/g)].map(([, n]) => Number(n));
  await it.start('membro');
  await ready();
  for (let n = 1; n <= 60; n++) await show(n);
  await until(async () => (await pictures()).includes(60) && (await pictures()).length === 48);
  assert.ok(!(await pictures()).includes(1));
  await platform.close();
  await show(60);
  await signOut();
  assert.deepEqual(await pictures(), []);
});

test('a long list of photos doesn’t push out the first screen’s pictures from another host', async () => {
  const { page, platform } = it;
  const host = platform.address.replace('localhost', '127.0.0.1');
  await page.addInitScript((host) => {
    let own = {};
    Object.defineProperty(window, 'ApiConfig', {
      get: () => own,
      set: (value) => (own = { ...value, DOWNLOAD_URL: host + value.DOWNLOAD_URL }),
    });
  }, host);
  const pictures = () =>
    page.evaluate(async () => (await (await caches.open('imagens')).keys()).map(({ url }) => url).join('\n'));
  const first = [/festa-agenda\.svg/, /fundo-vida-nova\.svg/];
  await it.start('membro');
  await until(() => pictures().then((kept) => first.every((name) => name.test(kept))));
  for (let n = 1; n <= 60; n++)
    await page.evaluate(
      (src) => Object.assign(new Image(), { src }).decode(),
      `${host}/legado/public/download/retrato-7.svg?n=${n}`,
    );
  await until(() => pictures().then((kept) => kept.includes('?n=60') && kept.split('\n').length === 48));
  for (const name of first) assert.match(await pictures(), name);
});

test('settings, “Sair” and the other tabs’ icons are there without a network, though they were never opened', async () => {
  const { page, platform } = it;
  await it.start('membro');
  await until(async () => {
    const files = await kept();
    return ['modal-pessoa', 'configuracao', 'login'].every((name) => new RegExp(`\\[\\[.page-${name}.\\]`).test(files));
  });
  await until(async () => /icones\/solid\/church\.svg/.test(await kept()));
  await ready();
  await platform.close();
  await page.reload();
  await page.getByRole('button', { name: 'Configurações' }).click();
  await page.locator('page-configuracao').getByRole('button', { name: 'Voltar' }).click();
  await signOut();
});
