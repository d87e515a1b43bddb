// What lies over a page: it comes once, says that it is on its way, and leaves the person where they were.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { becomes, homeButton, homeWith, phone, saveData, uncovered, watch } from '../harness.ts';

/**
 * One phone serves all the tests here, and each takes `page` from it anew. With animations left
 * on, covers and pages need time to come and go, so the tests wait for a state and seldom check at
 * once.
 */
const it = phone({ animations: true });

test('a page whose file is long on its way says so', async () => {
  const { page } = it;
  // Who saves data gets nothing fetched ahead, as a later test shows, so the page's file is still
  // to come when its button is tapped.
  await saveData(page);
  await it.start('membro');
  await page.getByRole('button', { name: 'Meu Cadastro' }).waitFor();
  await page.waitForLoadState('networkidle');
  // Set only once the network is idle, so the start is not slowed: just the chunks that the tap
  // asks for wait a second, long enough for the words to be seen.
  await page.route('**/chunk-*.js', async (route) => {
    await new Promise((done) => setTimeout(done, 1000));
    await route.continue();
  });
  await page.getByRole('button', { name: 'Meu Cadastro' }).click();
  await page.locator('ion-loading').getByText('Carregando').waitFor();
  // Checked at once, without waiting: while the words stand, no empty page may lie under them.
  assert.equal(await page.locator('ion-modal').count(), 0);
  await page.getByRole('heading', { name: 'Dados Gerais' }).waitFor();
  await uncovered(page);
});

test('a page whose file was lost on its way opens with the next tap', async () => {
  const { page } = it;
  const tap = (name: string) => page.getByRole('button', { name }).click();
  await saveData(page);
  await it.start('membro');
  // Opened and closed while chunks still arrive, so what this page loads is already there when the
  // route below begins to drop them.
  await tap('Configurações');
  await tap('Voltar');
  await page.route('**/chunk-*.js', (route) => route.abort());
  await tap('Meu Cadastro');
  await page.getByText('Conexão perdida, tente mais tarde.').waitFor();
  // From here chunks arrive again. The second tap must ask for the file anew; were the first
  // failure remembered, the heading would never come.
  await page.unroute('**/chunk-*.js');
  await tap('Meu Cadastro');
  await page.getByRole('heading', { name: 'Dados Gerais' }).waitFor();
});

/** The home screen is there, and the file of toasts and covers is not: `meet` decides what becomes of it. */
async function withoutOverlays(meet: () => Promise<'lost' | void>) {
  // Set before the start, so that no chunk slips by. Each is fetched in full and known by its
  // content, not by its address.
  await it.page.route('**/chunk-*.js', async (route) => {
    const response = await route.fetch();
    // `meet` is called just for a chunk that holds 'toast-wrapper'. While its promise is open that
    // chunk is held back; 'lost' then aborts it, and nothing lets the response already fetched go
    // through.
    const lost = (await response.text()).includes('toast-wrapper') && (await meet());
    await (lost ? route.abort() : route.fulfill({ response }));
  });
  await it.start('membro');
  await it.page.getByRole('button', { name: 'Meu Cadastro' }).click();
}

test('a tap says that it waits, even before the file of the covers has come', async () => {
  const { page } = it;
  // The `!` is needed because the compiler can't see that the executor of the promise runs at once
  // and assigns `release`.
  let release!: () => void;
  const released = new Promise<void>((done) => (release = done));
  await withoutOverlays(() => released);
  // Gives false until the shield is fully opaque, then the text of its `::after`. A computed
  // `content` keeps its quotes, hence the doubled ones in the expected '"Carregando"'.
  const shown = () =>
    page.locator('.escudo').evaluate((shield) => {
      const { opacity } = getComputedStyle(shield);
      return opacity === '1' && getComputedStyle(shield, '::after').content;
    });
  await becomes(shown, '"Carregando"');
  release();
  await page.getByRole('heading', { name: 'Dados Gerais' }).waitFor();
  await uncovered(page);
  // Being unseen is not enough: the shield must have left the document once the page is there.
  assert.equal(await page.locator('.escudo').count(), 0);
});

test('a tap tells of a lost network, even when the file of the toasts is lost with it', async () => {
  const { page } = it;
  let losing = true;
  // `losing` is read at each request, so setting it to false below changes the fate of the next
  // one without another route.
  await withoutOverlays(async () => (losing ? 'lost' : undefined));
  const words = page.getByText('Conexão perdida, tente mais tarde.');
  await words.waitFor();
  // The message must also leave by itself, before the second tap, so that it can't be mistaken for
  // a new one.
  await words.waitFor({ state: 'detached' });
  losing = false;
  await page.getByRole('button', { name: 'Meu Cadastro' }).click();
  await page.getByRole('heading', { name: 'Dados Gerais' }).waitFor();
  // The lost file is reported to the console.
  for (const error of it.errors()) assert.match(error, /Failed to fetch/);
});

test('what the home screen could not fetch ahead comes with the page that needs it', async () => {
  const { page } = it;
  // Listening starts before the app does and is awaited after it; begun later, it could miss a
  // failure during the start.
  const lost = page.waitForEvent('requestfailed', (request) => request.url().includes('chunk-'));
  let losing = true;
  await page.route('**/chunk-*.js', async (route) => {
    const response = await route.fetch();
    // The flag is read after the body has arrived, so what counts is its value at that moment, not
    // when the request was made.
    const lose = (await response.text()).includes('list-end') && losing;
    await (lose ? route.abort() : route.fulfill({ response }));
  });
  await it.start('membro');
  await lost;
  losing = false;
  // A tap joins what is still on its way, also in being lost.
  await watch(page)();
  await page.getByRole('button', { name: 'Meu Cadastro' }).click();
  await page.getByRole('heading', { name: 'Dados Gerais' }).waitFor();
});

test('the pages that a page leads to are fetched while the person looks at it, and no others', async () => {
  const { page } = it;
  // A set drops repeats and keeps the order of arrival, so the comparison below checks the order
  // as well as the names.
  const fetched = new Set<string>();
  page.on('response', async (response) => {
    // Reading a body can fail, for instance when the page moves on; that counts as no code instead
    // of an unhandled rejection.
    const code = response.url().endsWith('.js') ? await response.text().catch(() => '') : '';
    // The dot stands for the quote, whichever kind it is: `selectors:[["page-grupo"` yields
    // 'grupo'. One file may hold several pages.
    for (const [, name] of code.matchAll(/selectors:\[\[.page-([\w-]+)/g)) fetched.add(name!);
  });
  it.platform.dados.layout = homeWith([['GrupoPage', { tipo: '1' }]]);
  await it.start('lider');
  await becomes(async () => fetched.has('configuracao'));
  // That something is not fetched can't be waited for, so unwanted files get a while to show up.
  await page.waitForTimeout(1500);
  assert.deepEqual([...fetched], ['home-custom', 'grupo', 'modal-pessoa', 'login', 'configuracao']);

  await homeButton(page, 'GrupoPage').click();
  await becomes(async () => fetched.has('grupo-detalhes'));
  // Only the list of groups was asked for: fetching the code of a group's page ahead must not read
  // a group's data.
  assert.deepEqual(
    it
      .sent()
      .filter(({ caminho }) => /^\/grupo\//.test(caminho))
      .map(({ caminho }) => caminho),
    ['/grupo/get-grupos'],
  );
});

test('nothing is fetched ahead for who saves data', async () => {
  const { page } = it;
  await saveData(page);
  await it.start('membro');
  // The app's own pieces have begun to load by then. An element that is still undefined after the
  // pause below tells that its code never ran.
  await page.waitForFunction(() => customElements.get('ion-modal'));
  await page.waitForTimeout(2000);
  assert.equal(await page.evaluate(() => Boolean(customElements.get('ion-card'))), false);
});

test('a double tap asks once', async () => {
  await it.open('ModalPessoaPage', { idPessoa: 1, meuCadastro: true });
  await it.page.getByRole('button', { name: 'Sair' }).dblclick();
  // A locator that matches two elements throws on a click, so a second alert would fail here, or
  // else remain and fail the wait below.
  await it.page.getByRole('alertdialog').getByRole('button', { name: 'Cancelar' }).click();
  await it.page.locator('ion-alert').waitFor({ state: 'detached' });
});

test('by keyboard and screen reader, only what lies in front is there, and closing it leads back', async () => {
  const { page } = it;
  const press = (name: string) => page.getByRole('button', { name }).press('Enter');
  // One element must be both the focused one and the button of that name. It waits, as focus moves
  // only once a page has opened or closed.
  const focused = (name: string) => page.locator(':focus').and(page.getByRole('button', { name })).waitFor();
  await it.start('membro');
  await press('Meu Cadastro');
  await page.getByRole('dialog', { name: 'Dados Pessoais' }).waitFor();
  await focused('Voltar');
  // Search by role skips what is hidden from screen readers, so zero means out of their reach, not
  // necessarily out of the document.
  assert.equal(await page.getByRole('button', { name: 'Meu Cadastro' }).count(), 0);
  await press('Editar Dados Gerais');
  await page.getByRole('dialog', { name: 'Editar Meu Cadastro' }).waitFor();
  await uncovered(page);
  await focused('Voltar');
  assert.equal(await page.getByRole('dialog').count(), 1);
  await press('Voltar');
  // Each closing gives the focus back to the button that opened the page, one layer at a time.
  await focused('Editar Dados Gerais');
  await press('Voltar');
  await focused('Meu Cadastro');
});

test('under the cover of a reading that never ends, the arrow and the back gesture lead back', async () => {
  const { page } = it;
  // The handler neither answers nor passes the request on, so the reading stays open and its cover
  // stays up.
  await page.route('**/pessoa/get-by-id?*', () => {});
  await it.signIn('membro');
  // A browser takes Escape for the gesture.
  for (const back of [
    () => page.getByRole('button', { name: 'Voltar' }).click(),
    () => page.keyboard.press('Escape'),
  ]) {
    await page.getByRole('button', { name: 'Meu Cadastro' }).click();
    await page.locator('page-cover').getByText('Carregando').waitFor();
    // A trial click makes all the checks of a real one, also that nothing lies over the button,
    // but doesn't press it. So the arrow is proven free in the round with Escape too.
    await page.getByRole('button', { name: 'Voltar' }).click({ trial: true });
    await back();
    await page.locator('ion-modal').waitFor({ state: 'detached' });
    await uncovered(page);
  }
});

test('under the cover of a reading no key saves the form, though typing goes on', async () => {
  const { page } = it;
  // The answer is held back until `answer()` is called, which keeps the cover up while the keys
  // below are pressed.
  const answer = it.hold('/endereco-externo/paises');
  await it.open('PessoaEditEnderecoPage', { endereco: { id: 1, idPais: 27 } });
  await page.locator('page-cover').waitFor();
  await page.getByLabel('Logradouro').pressSequentially('Rua A');
  await page.keyboard.press('Enter');
  // Enter in a field and either key on the button are separate ways to submit a form, so each is
  // tried.
  for (const key of ['Enter', 'Space']) await page.getByRole('button', { name: 'Salvar' }).press(key);
  answer();
  await uncovered(page);
  await page.getByLabel('Número').fill('7');
  await page.keyboard.press('Enter');
  // The body must hold both the street typed under the cover and the number typed after it. A save
  // by the earlier keys could not contain the 7.
  const { body } = await it.request('/pessoa/endereco');
  assert.match(JSON.stringify(body), /"Rua A","numero":"7"/);
});

test('a church code that is never answered is asked once, and leaves the way back open', async () => {
  const { page } = it;
  let asked = 0;
  // Counts the request and leaves it unanswered, so the second Enter falls while the first search
  // is still running.
  await page.route('**/cadastro/valida-codigo', () => asked++);
  await it.open('CadastroBuscaCodigoPage');
  await page.getByLabel('Código da Igreja').fill('VIDA');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await page.getByText('Buscando').waitFor();
  await page.getByRole('button', { name: 'Voltar' }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  assert.equal(asked, 1);
});
