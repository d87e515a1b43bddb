// Every page is opened from the home screen, with the platform working, refusing and failing: nothing breaks, nothing
// stays in the way, and the way back leads home.
import assert from 'node:assert/strict';
import { availableParallelism } from 'node:os';
import { after, before, describe, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import type { Modo } from '../demo/api.ts';
import { type PageName, pages } from '../src/app/shell/pages.ts';
import { launch } from '../tools/browser.ts';
import { homeWith, newPhone } from './harness.ts';
import { list } from './page-list.ts';

/** Pages that only ever replace the others. */
const roots: PageName[] = ['AceitePrivacidadePage', 'HomeCustomPage', 'LoginCatholicPage'];

/** A page that is still to be built waits for its turn. */
const built = list.filter(([name]) => pages[name]);

/** How many pages one phone opens: few enough for a busy machine to end in time. */
const share = 12;

test('every page that is built is in the list', () => {
  const known: string[] = [...list.map(([name]) => name), ...roots];
  assert.deepEqual(
    Object.entries(pages).flatMap(([name, load]) => (load && !known.includes(name) ? [name] : [])),
    [],
  );
});

describe('every page opens and closes', { concurrency: Math.min(6, availableParallelism()) }, () => {
  let browser: Browser;
  before(async () => {
    browser = await launch();
  });
  after(() => browser.close());

  // Without any, the sign-in page is a root.
  const bare = (part: typeof built) => part.flatMap(([name]): typeof built => (name === 'LoginPage' ? [] : [[name]]));
  for (let first = 0; first < built.length; first += share) {
    const part = built.slice(first, first + share);
    const names = `${part[0]![0]} to ${part.at(-1)![0]}`;
    test(names, () => visit(browser, part, []));
    test(`${names}, without parameters`, () => visit(browser, bare(part), []));
    test(`${names}, refused by the platform`, () => visit(browser, part, [{ modo: 'recusar' }]));
    test(`${names}, with a failing platform`, () => visit(browser, part, [{ modo: 'falhar' }]));
  }
});

async function visit(browser: Browser, part: typeof built, modos: Modo[]) {
  const { page, platform, signIn, errors, close } = await newPhone(browser);
  // Without animations a page opens and closes in a third of the time.
  await page.addInitScript(() => {
    if (window === top) sessionStorage.setItem('ionic-persist-config', '{"animated":false}');
  });
  const settled = watch(page);
  const faults: string[] = [];
  try {
    platform.dados.layout = homeWith(part);
    await signIn('equipe');
    await page.locator('page-home-custom main').waitFor();
    platform.api.modos = modos;
    for (const [name] of part) {
      await page.getByRole('button', { name, exact: true }).click();
      await page.locator('ion-modal').first().waitFor();
      await settled();
      const stuck = await wayHome(page, settled);
      faults.push(...[...errors(), ...stuck].map((fault) => `${name}: ${fault}`));
      if (stuck.length) break;
    }
    await settled();
    faults.push(...errors());
  } finally {
    await close();
  }
  assert.deepEqual(faults, []);
}

/** Gives a function that waits until the page has asked for all it needs and has uncovered the screen. */
function watch(page: Page) {
  const underWay = new Set<unknown>();
  page.on('request', (request) => underWay.add(request));
  page.on('requestfinished', (request) => underWay.delete(request));
  page.on('requestfailed', (request) => underWay.delete(request));
  return async () => {
    for (let calm = 0, waited = 0; calm < 3 && waited < 200; waited++) {
      calm = underWay.size || (await page.locator('ion-loading').count()) ? 0 : calm + 1;
      await page.waitForTimeout(20);
    }
  };
}

const overlays = 'ion-alert, ion-action-sheet, ion-popover, ion-modal, ion-loading';

/** Closes whatever lies over the home screen as a person would; gives what cannot be closed. */
async function wayHome(page: Page, settled: () => Promise<void>) {
  for (let tries = 0; tries < 8; tries++) {
    const open = await page.locator(overlays).count();
    if (!open) return [];
    if (tries) await settled();
    const top = page.locator(overlays).last();
    try {
      const back = top.getByRole('button', { name: /^(Voltar|Fechar|Cancelar|Não|Depois|OK)$/i }).first();
      await back.click();
      const closed = ([selector, before]: readonly [string, number]) =>
        document.querySelectorAll(selector).length < before;
      await page.waitForFunction(closed, [overlays, open] as const);
    } catch {
      return [`nothing closes ${await top.evaluate((element) => element.outerHTML.slice(0, 300))}`];
    }
  }
  return ['the way back never ends'];
}
