// What an institution's folder must hold, and what becomes of its colour.
import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { appendFileSync, cpSync, globSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, describe, test } from 'node:test';
import demo from '../../institutions/demo/institution.ts';
import { root, type Institution } from '../../tools/institution.ts';
import { nativeSettings } from '../../tools/native/settings.ts';
import { legibleShade } from '../../tools/shade.ts';
import { unfinished } from '../../tools/stand-ins.ts';
import { barriers } from '../audit.ts';
import { phone, uncovered } from '../harness.ts';

/**
 * Sets up an institution's folder that differs from the demonstration's and checks which faults
 * unfinished() returns after one change or another. The temporary folder and the settings in own
 * are shared by the first group's tests, so the test that deletes a picture and overwrites
 * theme.css has to come after those that expect no fault in the files. The builds are started as
 * child processes, because there the exit status and the printed list are what counts. The last
 * two groups open pages through phone() and look at the result in the browser: the primary colour
 * used for letters, and a title's text.
 */
const demoFolder = join(root, 'institutions/demo');
/**
 * Keeps what stands before the first space, so a fault is compared by the setting or file it names
 * and its wording may change freely.
 */
const names = (faults: string[]) => faults.map((fault) => fault.split(' ')[0]);

describe("an institution's folder", () => {
  const folder = mkdtempSync(join(tmpdir(), 'instituicao-'));
  after(() => rmSync(folder, { recursive: true }));
  // This runs while the group is being set up, before its first test, so the tests find the folder
  // filled.
  cpSync(demoFolder, folder, { recursive: true });
  for (const file of globSync(join(folder, '*/*'))) appendFileSync(file, '\n');
  // A key such as MAPA_URL gets an https address and one such as PLACES_KEY gets '1', so no value
  // equals the demonstration's.
  const servicos = Object.fromEntries(
    Object.keys(demo.servicos).map((key) => [key, key.endsWith('_URL') ? 'https://servico.test' : '1']),
  ) as typeof demo.servicos;
  const own: Institution = {
    ...demo,
    nome: 'Igreja do Sol',
    constants: { ...demo.constants, ZANTHE_FIREBASE: '' },
    hosts: { portal: 'https://portal.test', legado: '/gestao', inscricoes: 'https://inscricoes.test' },
    servicos,
  };
  // The change is spread last and wins. A key set to undefined hides the value beneath it, which
  // is how a deleted line is imitated.
  const withServices = (change: object) => ({ ...own, servicos: { ...servicos, ...change } });

  test('a bare copy of the demonstration stops both builds, which name every stand-in', (t) => {
    // The copy lies inside institutions/ because the builds are given a folder's name, not a path.
    const copy = mkdtempSync(join(root, 'institutions/copia-'));
    t.after(() => rmSync(copy, { recursive: true }));
    cpSync(demoFolder, copy, { recursive: true });
    function named(tool: string) {
      // Cuts the full path down to its last part, the name that begins with copia-.
      const env = { ...process.env, INSTITUTION: copy.slice(copy.lastIndexOf('copia-')) };
      const { status, stderr } = spawnSync(process.execPath, [join(root, 'tools', tool)], { env, encoding: 'utf8' });
      assert.equal(status, 1);
      // Each fault is printed on a line of its own after a dash. The first piece of the split is
      // what precedes the list, so it is dropped.
      return names(stderr.split('\n  - ').slice(1)).sort();
    }
    // VERSAO is left out because the demonstration's own value for it is accepted.
    const web = [
      ...['nome', 'hosts.portal', 'hosts.legado', 'hosts.inscricoes', 'constants.ZANTHE_FIREBASE'],
      ...Object.keys(demo.servicos).flatMap((key) => (key === 'VERSAO' ? [] : `servicos.${key}`)),
      ...['icones/logo.png', 'icones/login.png'],
    ];
    // '.id' becomes nativo.id and '/logo.png' becomes nativo/logo.png. The native build names
    // these on top of everything that the web build names.
    const native = ['.id', '.site', '/logo.png', '/notificacao.png', '/google-services.json'].map((s) => `nativo${s}`);
    assert.deepEqual(named('build.ts'), web.toSorted());
    assert.deepEqual(named('native.ts'), [...web, ...native].sort());
  });

  // An empty string says that the institution does without the service. Leaving the key undefined
  // is a fault, as the case of the deleted line shows.
  const unused = { BIBLIA_URL: '', PLACES_URL: '', PLACES_KEY: '', GEOCODING_URL: '', GEOCODING_KEY: '', IUGU_URL: '' };
  const noFacebook = { FACEBOOK_APP_ID: undefined, FACEBOOK_CLIENT_TOKEN: undefined, FACEBOOK_GRAPH_URL: undefined };
  // Title, change to the services, and the faults expected. The three Facebook keys may be absent
  // together, but with two of them filled an empty third one is named.
  const cases: [string, object, string[]][] = [
    ['all its own', {}, []],
    ['services that it does without', { ...unused, TRILHO_URL: '', ...noFacebook }, []],
    ['one key forgotten', { PLACES_KEY: 'demonstracao' }, ['servicos.PLACES_KEY']],
    ['another address of the demonstration', { MAPA_URL: '/fora/video' }, ['servicos.MAPA_URL']],
    ['a line deleted', { BIBLIA_URL: undefined }, ['servicos.BIBLIA_URL']],
    ['a service that all need', { YOUTUBE_URL: '' }, ['servicos.YOUTUBE_URL']],
    ['half a Facebook login', { FACEBOOK_GRAPH_URL: '' }, ['servicos.FACEBOOK_GRAPH_URL']],
  ];
  for (const [name, change, faults] of cases) {
    test(name, () => assert.deepEqual(names(unfinished(withServices(change), folder, false)), faults));
  }

  test('an address without https, or with a slash at its end', () => {
    // The portal lacks its scheme and the other two end in a slash. The path /gestao without that
    // slash passes in the tests above.
    const hosts = { portal: 'portal.test', legado: '/gestao/', inscricoes: 'https://inscricoes.test/' };
    const faults = unfinished({ ...withServices({ CHAT_URL: 'http://conversa.test' }), hosts }, folder, false);
    assert.deepEqual(names(faults), ['hosts.portal', 'hosts.legado', 'hosts.inscricoes', 'servicos.CHAT_URL']);
  });

  test('numbers that lack their quotes', () => {
    const numbers = { ...withServices({ VERSAO: 1.2 }), build: 12 as unknown as string };
    assert.deepEqual(names(unfinished(numbers, folder, false)), ['build', 'servicos.VERSAO']);
  });

  test('a native build does without those services too', () => {
    const settings = nativeSettings({ ...demo, servicos: { ...demo.servicos, ...unused } }, demoFolder);
    assert.equal(settings.servicos.IUGU_URL, '');
  });

  test('a missing picture, and a colour of which no shade can be worked out', () => {
    rmSync(join(folder, 'icones/login.png'));
    // The colour inside the CSS comment must not count: if it were read, #3a2f8f would pass and
    // theme.css would not be named.
    writeFileSync(join(folder, 'theme.css'), ':root { /* --ion-color-primary: #3a2f8f; */ --ion-color-primary: gold }');
    assert.deepEqual(names(unfinished(own, folder, false)), ['icones/login.png', 'theme.css']);
  });

  test('the guide names every setting and file', () => {
    const guide = readFileSync(join(root, 'docs/institution.md'), 'utf8');
    // A plain setting gives its own key, and a group such as hosts gives the keys within it.
    const keys = Object.entries(demo).flatMap(([key, value]) => (typeof value === 'string' ? key : Object.keys(value)));
    // On Windows the paths found have a backslash, while the guide is searched for a forward one.
    const files = globSync('*/*', { cwd: demoFolder }).map((file) => file.replace('\\', '/'));
    // A name counts only with a backtick right behind it, so a mention in running text or as the
    // start of a longer name is not enough.
    assert.deepEqual(
      [...keys, ...files].filter((name) => !guide.includes(`${name}\``)),
      [],
    );
  });
});

describe('the primary colour as letters', () => {
  const it = phone();

  test('a dark one stays as it is, also in the build', async () => {
    for (const colour of ['#3a2f8f', '#000000', '#c01530']) assert.equal(legibleShade(colour), colour);
    await it.open('GrupoPage', { tipo: '1' });
    const tab = it.page.locator('page-grupo .segment-button-checked');
    // The browser reports colours in decimal: #3a2f8f is 58, 47, 143.
    assert.equal(await tab.evaluate((element) => getComputedStyle(element).color), 'rgb(58, 47, 143)');
  });

  const pages: [string, object, string][] = [
    ['GrupoPage', { tipo: '1' }, '#ffd600'],
    ['GrupoDetalhesPage', { id: 1, tipo: '1' }, '#ffd600'],
    ['OracaoPage', {}, '#7fdbff'],
    ['NoticiaPage', {}, '#ffffff'],
  ];
  for (const [name, params, colour] of pages) {
    test(`${name} can be read with ${colour}`, async () => {
      await it.open(name, params, 'lider');
      // The colours are set in the page already open, so each light one is tried without a build
      // of its own. The shade for letters comes from legibleShade(), the function under test.
      await it.page.addStyleTag({
        content: `:root { --ion-color-primary: ${colour}; --ion-color-primary-tint: ${colour};
          --ion-color-primary-contrast: #000; --primaria-legivel: ${legibleShade(colour)} }`,
      });
      await it.page.locator('ion-modal ion-card').first().waitFor();
      await uncovered(it.page);
      // During a transition the computed colours lie between the old and the new one, and the
      // contrast would be measured on those.
      await it.page.waitForFunction(() => !document.getAnimations().some((each) => each instanceof CSSTransition));
      assert.deepEqual(await barriers(it.page), []);
    });
  }
});

describe("the header's title", () => {
  const it = phone();

  test("begins with a capital in its very text, though the institution's word has none", async () => {
    await it.open('EventoPage', { tipo: '2' });
    // textContent is unaffected by CSS, so a capital made by text-transform would fail here. The
    // pattern takes a single word: one capital, then small letters to the end.
    assert.match((await it.page.locator('ion-modal app-header h1').textContent())!, /^\p{Lu}\p{Ll}+$/u);
  });
});
