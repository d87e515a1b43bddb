// Every page is opened from the home screen, with the platform working, refusing and failing: nothing breaks, nothing
// stays in the way, and the way back leads home. "PAGES=Grupo,Foto npm test -- pages" opens only the pages whose names hold one of those words.
import assert from 'node:assert/strict';
import { availableParallelism } from 'node:os';
import { after, before, describe, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import type { Modo } from '../demo/api.ts';
import { type PageName, pages } from '../src/app/shell/pages.ts';
import { launch } from '../tools/browser.ts';
import { barriers, flaws } from './audit.ts';
import { homeButton, homeWith, newPhone, type Phone, watch } from './harness.ts';
import { list } from './page-list.ts';

/** Pages that only ever replace the others. */
const roots: PageName[] = [
  'AceitePrivacidadePage',
  'ContribuaPage',
  'HomeCustomPage',
  'LoginCatholicPage',
  'NoticiaCompartilharPage',
];

/** What the application starts with, and the way there. */
const firstScreens: [name: string, selector: string, reach: (it: Phone) => Promise<unknown>][] = [
  ['LoginPage at the start', 'page-login', (it) => it.page.goto('/')],
  ['LoginCatholicPage', 'page-login-catholic', (it) => it.open('LoginCatholicPage')],
  ['AceitePrivacidadePage', 'page-aceite-privacidade', (it) => it.start('novato')],
  ['NoticiaCompartilharPage', 'noticia-artigo', (it) => it.page.goto('/?n=culto-domingo-504')],
  ['ContribuaPage', 'page-contribua plano-card', (it) => it.start('membro', '/#/contribua')],
  ['HomeCustomPage', 'page-home-custom main', (it) => it.start('membro')],
  ['HomeCustomPage of another institution', 'page-home-custom main', (it) => it.start('outra')],
];

/**
 * Commas become alternatives, so PAGES=Grupo,Foto gives /Grupo|Foto/i: case does not matter, and
 * the words are read as regular expression source.
 */
const wanted = new RegExp((process.env['PAGES'] ?? '').replaceAll(',', '|'), 'i');

/** Colours are measured when nothing is fading. */
const still = { reducedMotion: 'reduce' } as const;

const chosen = list.filter(([name]) => wanted.test(name));
/**
 * The third place of a line is optional, and a line without it belongs to "equipe".
 */
const account = ([, , login = 'equipe']: (typeof list)[number]) => login;

/** How many pages one phone opens: few enough for a busy machine to end in time. */
const share = 12;

// A page added to the table needs a line in the list or a place among the roots, or its name shows
// up here. The list's own names are held to the table by the PageName type.
test('every page is in the list', () => {
  const known: string[] = [...list.map(([name]) => name), ...roots];
  // Without this, a mistyped word would choose nothing and the run would pass with no page opened.
  assert.ok(
    known.some((name) => wanted.test(name)),
    'PAGES names no page',
  );
  assert.deepEqual(
    Object.keys(pages).filter((name) => !known.includes(name)),
    [],
  );
});

// The tests inside run side by side, at most four at once, in one browser; each opens a phone of
// its own, so their states do not mix.
describe('every page opens and closes', { concurrency: Math.min(4, availableParallelism()) }, () => {
  let browser: Browser;
  before(async () => {
    browser = await launch();
  });
  after(() => browser.close());

  // Without any, the sign-in page is a root.
  const bare = (part: typeof list) => part.flatMap(([name]): typeof list => (name === 'LoginPage' ? [] : [[name]]));
  // A phone signs in once, so lines are grouped by account before they are cut into parts.
  for (const login of new Set(chosen.map(account))) {
    const theirs = chosen.filter((line) => account(line) === login);
    // With all 22 lines chosen for one account, this makes two parts, of 12 and 10 lines, and four
    // tests for each.
    for (let first = 0; first < theirs.length; first += share) {
      const part = theirs.slice(first, first + share);
      const names = `${part[0]![0]} to ${part.at(-1)![0]} as ${login}`;
      test(names, () => visit(browser, login, part, { axe: true }));
      test(`${names}, without parameters`, () => visit(browser, login, bare(part)));
      test(`${names}, refused by the platform`, () => visit(browser, login, part, { modo: 'recusar' }));
      test(`${names}, with a failing platform`, () => visit(browser, login, part, { modo: 'falhar' }));
    }
  }

  // Plants three faults in a sound page and expects flaws and barriers to name each. If those
  // checks went blind, the other tests would still pass, and this one would not.
  test('the checks find what is wrong with a page', async (t) => {
    const it = await newPhone(browser, still);
    t.after(it.close);
    await it.open('AlterarSenhaPage');
    await it.page.locator('page-alterar-senha ion-content').evaluate((content) => {
      content.insertAdjacentHTML('afterbegin', '<p style="width: 400px">R$ NaN</p><button></button>');
    });
    await it.page.getByText('R$ NaN').waitFor();
    const found = [...(await flaws(it.page)), ...(await barriers(it.page))].join('\n');
    for (const fault of [/shows "R\$ NaN"/, /ion-content scrolls sideways/, /button-name/]) assert.match(found, fault);
  });

  // These screens are not opened from a home button, so each brings its own way in; the filter
  // goes by the title, as in "LoginPage at the start".
  for (const [name, selector, reach] of firstScreens.filter(([name]) => wanted.test(name))) {
    test(name, async () => {
      const it = await newPhone(browser, still);
      const settled = watch(it.page);
      try {
        await reach(it);
        await it.page.locator(selector).first().waitFor();
        await settled();
        assert.deepEqual([...(await flaws(it.page)), ...(await barriers(it.page)), ...it.errors()], []);
      } finally {
        await it.close();
      }
    });
  }
});

/**
 * Puts a button for each line of the part on the home screen, signs in, then opens, checks and
 * closes the pages one after another. Faults are gathered under the page's name and asserted at
 * the end, so one bad page does not hide the next.
 */
async function visit(
  browser: Browser,
  login: string,
  part: typeof list,
  { modo, axe }: { modo?: Modo['modo']; axe?: boolean } = {},
) {
  const { page, platform, start, errors, close } = await newPhone(browser, still);
  const settled = watch(page);
  const faults: string[] = [];
  try {
    // The layout has to be in place before signing in, because the home screen that follows shows
    // its buttons.
    platform.dados.layout = homeWith(part);
    await start(login);
    await page.locator('page-home-custom main').waitFor();
    await settled();
    // Switched on only now: signing in and loading the home screen need a working platform, and
    // just the pages should meet the refusal or failure.
    if (modo) platform.api.modos = [{ modo }];
    for (const [i, [name]] of part.entries()) {
      // A page may have several lines.
      const nth = part.slice(0, i).filter(([other]) => other === name).length;
      // The second line of the same page has one earlier namesake, so nth is 1 and its own button
      // is pressed, not the first one again.
      await homeButton(page, name).nth(nth).click();
      await page.locator('ion-modal').first().waitFor();
      await settled();
      const seen = [...(await flaws(page)), ...(axe ? await barriers(page) : [])];
      const stuck = await wayHome(page, settled);
      // errors() is read after the way home, so what breaks while closing also counts against this
      // page.
      faults.push(...[...seen, ...errors(), ...stuck].map((fault) => `${name}: ${fault}`));
      // What cannot be closed would cover the next button, so the remaining lines are given up.
      if (stuck.length) break;
    }
    // Catches errors that arrive after the last page has closed; they carry no page name.
    await settled();
    faults.push(...errors());
  } finally {
    await close();
  }
  assert.ok(!faults.length, faults.join('\n'));
}

const overlays = 'ion-alert, ion-action-sheet, ion-popover, ion-modal, ion-loading';

/** Closes whatever lies over the home screen as a person would; gives what cannot be closed. */
async function wayHome(page: Page, settled: () => Promise<void>) {
  // Each pass closes one layer. An alert over a page takes two passes, and the third finds nothing
  // and returns the empty list. The eighth pass must find the screen clear, so seven closings are
  // the limit.
  for (let tries = 0; tries < 8; tries++) {
    // Closing one layer can bring up another or start loading, so the count below waits for rest.
    if (tries && (await page.locator(overlays).count())) await settled();
    const open = await page.locator(overlays).count();
    if (!open) return [];
    const top = page.locator(overlays).last();
    try {
      const back = top.getByRole('button', { name: /^(Voltar|Fechar|Cancelar|Não|Depois|OK)$/i }).first();
      await back.click();
      // This runs inside the browser and cannot see variables of the test, hence the selector and
      // the count as arguments.
      const closed = ([selector, before]: readonly [string, number]) =>
        document.querySelectorAll(selector).length < before;
      // The click alone is not enough: a layer still sliding away would be counted and clicked
      // again in the next pass.
      await page.waitForFunction(closed, [overlays, open] as const);
    } catch {
      // A page may close itself once its alert is answered.
      if ((await page.locator(overlays).count()) < open) continue;
      return [`nothing closes ${await top.evaluate((element) => element.outerHTML.slice(0, 300))}`];
    }
  }
  return ['the way back never ends'];
}
