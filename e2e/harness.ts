// A phone with the application in it, and a demonstration platform of its own.
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach } from 'node:test';
import type { Browser, BrowserContextOptions, LaunchOptions, Page } from 'playwright-core';
import { launch } from '../tools/browser.ts';
import { serve } from '../tools/server.ts';

export interface Phone {
  page: Page;
  platform: Awaited<ReturnType<typeof serve>>;
  /** Signs in as one of the demonstration's people. */
  signIn(login: string): Promise<void>;
}

/** Gives every test of a file a new phone and a new platform; an uncaught error fails the test. */
export function phone(options: BrowserContextOptions = {}, browserOptions: LaunchOptions = {}): Phone {
  const errors: Error[] = [];
  const it = {} as Phone;
  let browser: Browser;

  before(async () => {
    browser = await launch(browserOptions);
  });
  after(() => browser.close());

  beforeEach(async () => {
    it.platform = await serve();
    const context = await browser.newContext({
      viewport: { width: 360, height: 740 },
      hasTouch: true,
      isMobile: true,
      locale: 'pt-BR',
      timezoneId: 'America/Sao_Paulo',
      baseURL: it.platform.address,
      serviceWorkers: 'block',
      ...options,
    });
    context.setDefaultTimeout(10_000);
    it.page = await context.newPage();
    it.page.on('pageerror', (error) => errors.push(error));
  });
  afterEach(async () => {
    await it.page.context().close();
    await it.platform.close();
    assert.deepEqual(errors.splice(0), []);
  });

  it.signIn = async (login) => {
    await it.page.goto('/');
    await it.page.getByLabel('Usuário').fill(login);
    await it.page.getByLabel('Senha', { exact: true }).fill('demonstracao');
    await it.page.getByText('ENTRAR', { exact: true }).click();
  };
  return it;
}

/** Nothing covers the screen. */
export async function uncovered(page: Page) {
  await page.locator('ion-loading').waitFor({ state: 'detached' });
}
