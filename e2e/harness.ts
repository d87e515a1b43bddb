// A phone with the application in it, and a demonstration platform of its own.
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach } from 'node:test';
import type { Browser, BrowserContextOptions, LaunchOptions, Page } from 'playwright-core';
import type { Recebido, Troca } from '../demo/api.ts';
import { sessaoDe } from '../demo/sessao/sessao.ts';
import type { Layout } from '../src/app/services/aplicativo.ts';
import type { InstituicaoConstants } from '../src/app/base/constants.ts';
import { launch } from '../tools/browser.ts';
import { serve } from '../tools/server.ts';

export interface PhoneOptions extends BrowserContextOptions {
  /** Pages and overlays slide as they do for a person, which takes three times as long, and quick touches are double taps. */
  animations?: boolean;
}

export interface Phone {
  page: Page;
  platform: Awaited<ReturnType<typeof serve>>;
  /** Starts the application with the stored session of one of the demonstration's people. */
  start(login?: string, address?: string): Promise<void>;
  /** Goes through the sign-in page, for tests of signing in. */
  signIn(login: string): Promise<void>;
  /** Starts with a stored session, and opens a page by its name from the home screen. */
  open(name: string, params?: object | null, login?: string): Promise<void>;
  /** From now on the operation ("/grupo/get-grupos") gives this reply, or what this function gives. */
  reply(operation: string, reply: Troca | object | string | number | boolean | null): void;
  /** Keeps the operation waiting; gives the function that lets it go on. */
  hold(operation: string): () => void;
  /** The requests that the platform has got so far, oldest first: all, or those for one operation. */
  sent(operation?: string): Recebido[];
  /** Waits until the operation has been asked for so many times, and gives that request. */
  request(operation: string, nth?: number): Promise<Recebido>;
  /** Gives the errors that nobody caught so far, and forgets them. */
  errors(): string[];
  close(): Promise<void>;
}

/** Gives every test of a file a new phone and a new platform; an uncaught error fails the test. */
export function phone(options: PhoneOptions = {}, browserOptions: LaunchOptions = {}): Phone {
  const it = {} as Phone;
  let browser: Browser;

  before(async () => {
    browser = await launch(browserOptions);
  });
  after(() => browser.close());

  beforeEach(async () => Object.assign(it, await newPhone(browser, options)));
  afterEach(async (test) => {
    // What fails once in a hundred runs must tell all it can that once.
    if ('passed' in test && !test.passed) test.diagnostic(await lastSight(it));
    await it.close();
    assert.deepEqual(it.errors(), []);
  });
  return it;
}

async function lastSight({ page, sent }: Phone) {
  const screen = await page.locator('body').ariaSnapshot({ timeout: 2000 }).catch(String);
  const requests = sent().map(({ caminho }) => caminho);
  return `The last requests: ${requests.slice(-10).join(' ')}\n${screen.slice(0, 2000)}`;
}

/** A phone for tests that need several at once. */
export async function newPhone(browser: Browser, { animations, ...options }: PhoneOptions = {}): Promise<Phone> {
  const errors: string[] = [];
  const platform = await serve();
  const received: Recebido[] = [];
  platform.api.ouvinte = (request) => received.push(request);
  const sent = (operation?: string) => received.filter(({ caminho }) => !operation || caminho === operation);
  // Nobody is asked for an update of their record in the middle of a test.
  platform.dados.cadastrosAntigos.clear();
  const context = await browser.newContext({
    viewport: { width: 360, height: 740 },
    hasTouch: true,
    isMobile: true,
    locale: 'pt-BR',
    timezoneId: 'America/Sao_Paulo',
    baseURL: platform.address,
    serviceWorkers: 'block',
    ...options,
  });
  // A busy machine looks late: a toast waits for it.
  await context.addInitScript(() =>
    addEventListener('ionToastWillPresent', ({ target }) => ((target as HTMLIonToastElement).duration! *= 5)),
  );
  const page = await context.newPage();
  if (!animations) {
    await page.addInitScript((origin) => {
      if (window === top && location.origin === origin)
        sessionStorage.setItem('ionic-persist-config', '{"animated":false}');
    }, platform.address);
  }
  // No person clicks as quickly as a test: to the application each click begins a second later, and is no double tap.
  await context.addInitScript((animations) => {
    function later(event: PointerEvent) {
      if (animations && event.pointerType === 'touch') return;
      Object.defineProperty(event, 'timeStamp', { value: event.timeStamp + 1000 });
    }
    addEventListener('pointerdown', later, { capture: true });
  }, animations);
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  // The application reports what nobody caught to the console, the icon library what is no icon.
  page.on('console', (message) => {
    if (/^(ERROR|\[Ionicons Warning\])/.test(message.text())) errors.push(message.text());
  });

  async function start(login = 'membro', address = '/') {
    const person = platform.dados.pessoas.find(({ conta }) => conta?.login === login);
    assert.ok(person, `nobody signs in as ${login}`);
    const { user, instituicao, config, status } = sessaoDe(platform.dados, person);
    const usuario = { ...user, instituicao, config };
    const records = { token: user.apiKey, user: usuario, usuario, instituicao, config, inativa: status };
    await page.addInitScript(
      ([origin, once, prefix, stored]) => {
        // Only once: a reload finds what the application left.
        if (window !== top || location.origin !== origin || sessionStorage.getItem(once)) return;
        sessionStorage.setItem(once, 'done');
        for (const [key, value] of Object.entries(stored)) localStorage.setItem(prefix + key, JSON.stringify(value));
      },
      [platform.address, crypto.randomUUID(), nativeBuilds.has(page) ? 'CapacitorStorage.' : '', records] as const,
    );
    // Another hash alone would not start the application again.
    if (page.url() !== 'about:blank') await page.goto('about:blank');
    await page.goto(address);
  }

  async function signIn(login: string) {
    await page.goto('/');
    await page.getByLabel('Usuário').fill(login);
    await page.getByLabel('Senha', { exact: true }).fill('demonstracao');
    await page.getByText('ENTRAR', { exact: true }).click();
  }

  return {
    page,
    platform,
    start,
    signIn,
    async open(name, params = null, login = 'membro') {
      platform.dados.layout = homeWith([[name, params]]);
      await start(login);
      await homeButton(page, name).click();
    },
    reply(operation, reply) {
      platform.api.trocas.set(operation, typeof reply === 'function' ? (reply as Troca) : () => reply);
    },
    hold(operation) {
      let release!: () => void;
      const released = new Promise<void>((done) => (release = done));
      platform.api.trocas.set(operation, (_, own) => released.then(own));
      return release;
    },
    sent,
    async request(operation, nth = 1) {
      for (let tries = 0; sent(operation).length < nth; tries++) {
        assert.ok(tries < 1500, `request ${nth} for ${operation} never came`);
        await new Promise((done) => setTimeout(done, 20));
      }
      return sent(operation)[nth - 1]!;
    },
    errors: () => errors.splice(0),
    async close() {
      // The idle home screen fetches ahead, so a test's route may be in the middle of a file.
      await page.unrouteAll({ behavior: 'ignoreErrors' });
      await context.close();
      await platform.close();
    },
  };
}

/** A home screen with a button for each page, which bears the page's name. */
export function homeWith(pages: (readonly [name: string, params?: object | null, login?: string])[]): Layout {
  const linhas = pages.map(([name, params = null]) => [
    { tipo_botao: 4, label: name, target: 'internal', target_url: name, target_url_params: JSON.stringify(params) },
  ]);
  return { novo_contribua: 1, tabs: [{ label: 'Páginas', linhas }] };
}

/** The button of `homeWith` for a page; a count may follow its name. */
export function homeButton(page: Page, name: string) {
  return page.getByRole('button', { name: new RegExp(`^${name}( \\d+)?$`) });
}

/** Their store is the phone's, which a browser plays under keys of its own. */
const nativeBuilds = new WeakSet<Page>();

/** The page as another institution's build has it. */
export function buildWith(page: Page, constants: Partial<InstituicaoConstants>) {
  if ('IS_PWA' in constants && !constants.IS_PWA) nativeBuilds.add(page);
  return page.addInitScript((others) => {
    let own = {};
    Object.defineProperty(window, 'instituicaoConstants', {
      get: () => own,
      set: (value) => (own = { ...value, ...others }),
    });
  }, constants);
}

/** The page as a build without the social network's keys has it. */
export const withoutFacebook = (page: Page) =>
  page.addInitScript(() => {
    let own = {};
    Object.defineProperty(window, 'servicosExternos', {
      get: () => own,
      set: (value) => (own = { ...value, FACEBOOK_APP_ID: '' }),
    });
  });

/** For a phone that saves data nothing is fetched ahead. */
export const saveData = (page: Page) =>
  page.addInitScript(() => Object.defineProperty(navigator, 'connection', { value: { saveData: true } }));

/** The framework draws a control's state a frame after the page has set it. */
export async function becomes(look: () => Promise<unknown>, expected: unknown = true) {
  const end = Date.now() + 10_000;
  while ((await look()) !== expected && Date.now() < end) await new Promise((done) => setTimeout(done, 20));
  assert.equal(await look(), expected);
}

/** Nothing covers the screen. */
export async function uncovered(page: Page) {
  await page.locator('ion-loading, page-cover').first().waitFor({ state: 'detached' });
}

/** Chooses an option of a form's select. */
export async function choose(page: Page, field: string, option: string) {
  const select = page.locator('app-field', { hasText: new RegExp(`^\\s*${field}`) }).locator('ion-select');
  await select.click();
  await page.getByRole('radio', { name: option, exact: true }).click();
  await page.getByText('Confirmar', { exact: true }).click();
  await page.locator('ion-alert').waitFor({ state: 'detached' });
}

/** Gives a function that waits until the page has asked for all it needs and has uncovered the screen. */
export function watch(page: Page) {
  const underWay = new Set<unknown>();
  page.on('request', (request) => underWay.add(request));
  page.on('requestfinished', (request) => underWay.delete(request));
  page.on('requestfailed', (request) => underWay.delete(request));
  return async () => {
    for (let calm = 0, waited = 0; calm < 3 && waited < 200; waited++) {
      calm = underWay.size || (await page.locator('ion-loading, page-cover').count()) ? 0 : calm + 1;
      await page.waitForTimeout(20);
    }
  };
}
