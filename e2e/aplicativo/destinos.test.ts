// Whatever leads to a page by its name gets there: a notification, a button of a home screen, an entry of a person.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { momento } from '../../demo/datas.ts';
import { tokenAnonimo } from '../../demo/pessoa/dados.ts';
import { flaws } from '../audit.ts';
import { buildWith, phone, watch } from '../harness.ts';

const it = phone({ reducedMotion: 'reduce' });

/**
 * What the scripts put on the page's `window`. `notify` is missing until the app registers its
 * listener for taps on notifications.
 */
interface Played {
  notify?: (event: object) => void;
  outside: string[];
}

/**
 * Renewed for each test, as it belongs to that test's page.
 */
let settled: () => Promise<void>;
test.beforeEach(async () => {
  settled = watch(it.page);
  // Runs before the app's own scripts on each load. `window.open` then only notes the address, and
  // returns an object so that the caller takes the window for opened.
  await it.page.addInitScript(() => {
    const outside: string[] = [];
    Object.assign(window, { outside, open: (address: string) => (outside.push(address), {}) });
  });
});

const layers = 'ion-modal, ion-alert, ion-action-sheet';

/** Does something, and tells what came of it: a page, an address outside, or the words that stood in the way. */
async function follow(act: () => Promise<unknown>, shows?: string) {
  const { page } = it;
  // Layers already open don't count. With a person's page open this is 1, and only a second layer
  // shows that the tap did something.
  const before = await page.locator(layers).count();
  await act();
  // Runs inside the browser, where variables of this file don't exist; so the selector and the
  // count are handed over as an argument.
  const came = ([selector, count]: readonly [string, number]) =>
    document.querySelectorAll(selector).length > count || (window as unknown as Played).outside.length;
  // A wait that runs out becomes 'nothing', so a dead button is reported by its label instead of
  // ending the whole test.
  if (!(await page.waitForFunction(came, [layers, before] as const).catch(() => false))) return 'nothing';
  // `splice(0)` also empties the list; an address left in it would be taken for the result of the
  // next tap.
  const [address] = await page.evaluate(() => (window as unknown as Played).outside.splice(0));
  if (address) return (await page.request.get(address)).ok() ? 'outside' : `nothing at ${address}`;

  await settled();
  const top = page.locator('ion-modal').last();
  if (shows) await top.getByText(shows).first().waitFor();
  const told = page
    .locator('ion-alert .alert-title, ion-toast .toast-message')
    .or(top.locator('sem-resposta, [slot=refused]'));
  const faults = [...(await told.allInnerTexts()), ...(await flaws(page))];
  // Words and flaws come first, and the page's name, such as 'page-grupo', only if there are none.
  // So an alert that opens no page is told by its title, and the modal is not asked for its page.
  const end = faults.join('; ') || (await top.evaluate((modal) => modal.querySelector('.ion-page')!.localName));
  // Closes only what this tap opened, the last first: with 1 before and 3 now, the third and then
  // the second. A toast is not among the layers and is removed by hand, or the next call would
  // read it as its own.
  await page.locator(layers).evaluateAll(async (open, count) => {
    for (const layer of open.slice(count).reverse()) await (layer as HTMLIonModalElement).dismiss();
    document.querySelector('ion-toast')?.remove();
  }, before);
  // Counting from zero, `nth(before)` is the first layer beyond the old ones; once it is gone, the
  // next tap starts from the same state.
  await page.locator(layers).nth(before).waitFor({ state: 'detached' });
  return end;
}

/** By their labels, the buttons that lead neither to a page nor outside. */
async function deadEnds(buttons: Locator) {
  const ends: Record<string, string> = {};
  await buttons.first().waitFor();
  // `all()` doesn't wait, hence the wait for the first button above. Its locators go by position,
  // so each call of `follow` must leave the page as it was.
  for (const button of await buttons.all()) {
    const label = (await button.textContent())!.trim();
    // The event goes straight to the button, without the checks of a real click, so one out of
    // view or covered is followed too.
    const end = await follow(() => button.dispatchEvent('click'));
    // The whole text must match: 'page-grupo' passes, while a page that came with a flaw or a
    // message is kept under the label.
    if (!/^(page-[\w-]+|outside)$/.test(end)) ends[label] = end;
  }
  return ends;
}

test('every notification opens the page of its record', async () => {
  const { page, platform } = it;
  await buildWith(page, { IS_PWA: false });
  // The phone's push service, as its bridge presents it.
  await page.addInitScript(() => {
    const methods = ['removeAllListeners', 'requestPermissions'].map((name) => ({ name, rtype: 'promise' }));
    const Capacitor = {
      PluginHeaders: [{ name: 'PushNotifications', methods: [...methods, { name: 'addListener' }] }],
      nativePromise: async () => ({}),
      // Of all the listeners that the app adds, only the one for a performed action is kept, for
      // the test to call later.
      nativeCallback(_: string, __: string, { eventName }: { eventName: string }, notify: Played['notify']) {
        if (eventName === 'pushNotificationActionPerformed') Object.assign(window, { notify });
      },
    };
    Object.assign(window, { Capacitor });
  });
  await it.start('equipe');
  // Before the listener is there, `notify` would be undefined and the first call would throw.
  await page.waitForFunction(() => 'notify' in window);

  const { grupos, mensagens, noticias, pessoas } = platform.dados;
  const ministerio = grupos.find(({ tipo }) => tipo === 2)!;
  const mensagem = mensagens.find(({ id }) => id === 1001)!;
  // Puts the message into a box of the person who is signed in, so that it is theirs to open.
  mensagem.caixas.push(pessoas.find(({ conta }) => conta?.login === 'equipe')!.id);
  const dataInicio = momento(0, '19:00');
  // Lands on a Wednesday, 4 to 10 days ahead: on a Sunday 10 - 0 = 10, on a Wednesday 10 - 3 = 7,
  // on a Saturday 10 - 6 = 4.
  const quarta = momento(10 - new Date().getDay(), '20:00');
  const table: [entidade: string, id: number | null, extras: object | null, page: string, shows?: string][] = [
    ['culto', 2, { dataInicio: quarta }, 'culto-detalhes', 'Quarta de Oração'],
    ['cultoagenda', 1, { idCulto: 4, dataInicio }, 'culto-detalhes', 'Um coração agradecido'],
    ['grupo', 1, { aba: 'mensagem' }, 'grupo-detalhes', 'Lanche do próximo encontro'],
    ['ministerio', ministerio.id, {}, 'grupo-detalhes', ministerio.nome],
    ['mda', 5, null, 'mda-detalhes', 'Marcos Souza'],
    ['mensagem', mensagem.id, null, 'mensagem-detail', mensagem.titulo],
    ['oracao', 1, { equipe: '1' }, 'oracao-adm'],
    ['oracao', 1, { equipe: 0 }, 'oracao'],
    ['noticia', noticias[0]!.id, null, 'noticia-detalhes', noticias[0]!.titulo],
    ['evento', 1, null, 'evento-detalhes', 'Acampamento de Famílias'],
    ['ensino', 5, null, 'evento-detalhes', 'Criação de Filhos'],
    ['aniversariantes', null, null, 'aniversariantes'],
    ['enquete', 1, null, 'enquete-lista', 'Retiro de famílias'],
    ['acompanhamento', 1, null, 'acompanhamento'],
  ];
  for (const [entidade, id, extras, name, shows] of table) {
    // As Android hands it over: all text.
    const dadosApp = JSON.stringify({ entidade, idEntidade: id && `${id}`, extras });
    const tap = { actionId: 'tap', notification: { data: { dadosApp } } };
    // `void` drops what the listener returns, so the call doesn't wait for it; `follow` does the
    // waiting.
    const notify = () => page.evaluate((event) => void (window as unknown as Played).notify!(event), tap);
    assert.equal(await follow(notify, shows), `page-${name}`, entidade);
  }
});

async function homeDeadEnds() {
  const { page } = it;
  await page.locator('page-home-custom main').waitFor();
  const tabs = page.locator('page-home-custom .aba');
  const ends = await deadEnds(page.locator('page-home-custom .acao'));
  // Without tabs the count is 0, yet the lines must be tried once, hence the `Math.max`. The first
  // tab is open already and is not tapped.
  for (let tab = 0; tab < Math.max(1, await tabs.count()); tab++) {
    if (tab) await tabs.nth(tab).click();
    await settled();
    Object.assign(ends, await deadEnds(page.locator('page-home-custom .linha button')));
  }
  return ends;
}

for (const login of ['membro', 'lider', 'equipe', 'outra']) {
  test(`every button on the home screens of ${login} leads somewhere`, async () => {
    await it.start(login);
    assert.deepEqual(await homeDeadEnds(), {});
  });
}

test('every button on a visitor’s home screen leads somewhere, or to the sign-in', async () => {
  // The build's values must be in place before the page loads. Nobody signs in here, so the home
  // screen is the visitor's.
  await buildWith(it.page, { TOKEN_ANONIMO: tokenAnonimo });
  await it.page.goto('/');
  const ends = Object.entries(await homeDeadEnds());
  // Only these exact words are forgiven: together with any other flaw, the end is a longer text
  // and fails.
  assert.deepEqual(
    ends.filter(([, end]) => end !== 'Necessário Login'),
    [],
  );
});

for (const [login, params] of [
  ['membro', { idPessoa: 1, meuCadastro: true }],
  ['outra', { idPessoa: 61, meuCadastro: true }],
  ['lider', { idPessoa: 1, membro: true, permissao: true }],
  ['equipe', { idPessoa: 1 }],
] as const) {
  test(`every entry of the person ${JSON.stringify(params)} leads ${login} somewhere`, async () => {
    await it.open('ModalPessoaPage', params, login);
    await it.page.locator('menu-entry').first().waitFor();
    // The first entry may come before the rest, and `deadEnds` takes only the ones present when it
    // starts.
    await settled();
    // These two act on the account itself, and have their own tests.
    const entries = it.page.locator('page-modal-pessoa menu-entry').filter({ hasNotText: /Facebook|perfil/i });
    assert.deepEqual(await deadEnds(entries), {});
  });
}
