// A phone with the application in it, and a demonstration platform of its own.
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach } from 'node:test';
import type { Browser, BrowserContextOptions, LaunchOptions, Page } from 'playwright-core';
import type { Layout } from '../src/app/services/aplicativo.ts';
import type { InstituicaoConstants } from '../src/app/base/constants.ts';
import { launch } from '../tools/browser.ts';
import { serve } from '../tools/server.ts';

export interface Phone {
  page: Page;
  platform: Awaited<ReturnType<typeof serve>>;
  /** Signs in as one of the demonstration's people. */
  signIn(login: string): Promise<void>;
  /** Signs in, and opens a page by its name from the home screen. */
  open(name: string, params?: object | null, login?: string): Promise<void>;
  /** Gives the errors that nobody caught so far, and forgets them. */
  errors(): string[];
  close(): Promise<void>;
}

/** Gives every test of a file a new phone and a new platform; an uncaught error fails the test. */
export function phone(options: BrowserContextOptions = {}, browserOptions: LaunchOptions = {}): Phone {
  const it = {} as Phone;
  let browser: Browser;

  before(async () => {
    browser = await launch(browserOptions);
  });
  after(() => browser.close());

  beforeEach(async () => Object.assign(it, await newPhone(browser, options)));
  afterEach(async () => {
    await it.close();
    assert.deepEqual(it.errors(), []);
  });
  return it;
}

/** A phone for tests that need several at once. */
export async function newPhone(browser: Browser, options: BrowserContextOptions = {}): Promise<Phone> {
  const errors: string[] = [];
  const platform = await serve();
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
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  // The application reports what nobody caught to the console, the icon library what is no icon.
  page.on('console', (message) => {
    if (/^(ERROR|\[Ionicons Warning\])/.test(message.text())) errors.push(message.text());
  });

  async function signIn(login: string) {
    await page.goto('/');
    await page.getByLabel('Usuário').fill(login);
    await page.getByLabel('Senha', { exact: true }).fill('demonstracao');
    await page.getByText('ENTRAR', { exact: true }).click();
  }

  return {
    page,
    platform,
    signIn,
    async open(name, params = null, login = 'membro') {
      platform.dados.layout = homeWith([[name, params]]);
      await signIn(login);
      await page.getByRole('button', { name, exact: true }).click();
    },
    errors: () => errors.splice(0),
    async close() {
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

/** The page as another institution's build has it. */
export function buildWith(page: Page, constants: Partial<InstituicaoConstants>) {
  return page.addInitScript((others) => {
    let own = {};
    Object.defineProperty(window, 'instituicaoConstants', {
      get: () => own,
      set: (value) => (own = { ...value, ...others }),
    });
  }, constants);
}

/** Nothing covers the screen. */
export async function uncovered(page: Page) {
  await page.locator('ion-loading').waitFor({ state: 'detached' });
}

/** Chooses an option of a form's select. */
export async function choose(page: Page, field: string, option: string) {
  const select = page.locator('app-field', { hasText: new RegExp(`^\\s*${field}`) }).locator('ion-select');
  await select.click();
  await page.getByRole('radio', { name: option, exact: true }).click();
  await page.getByText('Confirmar', { exact: true }).click();
  await page.locator('ion-alert').waitFor({ state: 'detached' });
}
