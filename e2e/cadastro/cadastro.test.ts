/*
 * Plays the sign-up as a newcomer goes through it: a church is found by code, by search or by
 * link, the generated form is filled in and sent, and the person ends on the home screen or at the
 * sign-in. The helpers act on the page of the shared `it` and wait for no outcome, so a test waits
 * for the message or page it expects before going on. Outcomes are read from the page, from the
 * session in local storage and from the records of `platform`. Where a request must fail, be
 * refused or take long, `platform.api.modos` says so for one path, or a route on the page holds
 * the answer back.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { buildWith, phone, uncovered, withoutFacebook } from '../harness.ts';

const it = phone();

/**
 * Loads the start page afresh and returns once "Continuar" is pressed, without waiting for the
 * answer. That lets the same steps serve a code that is accepted, one that is refused and a
 * request that is still held.
 */
async function escolherIgreja(codigo = 'VIDA') {
  const { page } = it;
  await page.goto('/');
  await page.getByText('Cadastrar', { exact: true }).click();
  await page.getByLabel('Código da Igreja').fill(codigo);
  await page.getByText('Continuar', { exact: true }).click();
}

/**
 * Fills the form without sending it. Fields left out keep their defaults, so a test names only the
 * value that matters to it. It can directly follow `escolherIgreja`, because `fill` waits for its
 * field to appear.
 */
async function preencher({ nome = 'Ana Clara Prado', email = 'ana@exemplo.org', celular = '11987654321' } = {}) {
  const { page } = it;
  await page.getByLabel('Nome Completo').fill(nome);
  await page.getByLabel('E-mail').fill(email);
  // The sign-in has a field labelled "Senha" too, and a locator that matches two elements throws,
  // so the search stays within the form.
  await page.locator('page-form-gerador').getByLabel('Senha').fill('segredo1');
  await page.getByLabel('Celular').fill(celular);
}

const cadastrar = () => it.page.locator('page-form-gerador ion-button[type=submit]').click();

/** The session that is kept on the phone. */
const sessao = () => it.page.evaluate(() => JSON.parse(localStorage.getItem('usuario') ?? 'null'));

test('a newcomer signs up by church code and stands on the home screen', async () => {
  const { page } = it;
  // A refused code leaves the field open: the right one is typed over it without starting again.
  await escolherIgreja('NADA');
  await page.getByText('Código inválido').waitFor();
  await page.getByLabel('Código da Igreja').fill('VIDA');
  await page.getByText('Continuar', { exact: true }).click();
  await preencher();
  await cadastrar();
  await page.getByText('Cadastro realizado com sucesso!').waitFor();
  const usuario = await sessao();
  assert.equal(usuario.instituicao.nome, 'Comunidade Vida Nova');
  await page.getByRole('button', { name: 'Meu Cadastro' }).click();
  await page.getByRole('heading', { name: 'Ana Clara Prado' }).waitFor();
});

test('a double tap asks for the church once', async () => {
  const { page } = it;
  const sent: string[] = [];
  // Listens before the first code goes out, so that the count at the end covers both codes.
  page.on('request', (request) => sent.push(request.url()));
  await escolherIgreja('NADA');
  await page.getByText('Código inválido').waitFor();
  await page.getByLabel('Código da Igreja').fill('VIDA');
  await page.getByText('Continuar', { exact: true }).dblclick();
  await page.getByLabel('Nome Completo').waitFor();
  // One request belongs to "NADA" and one to the double tap on "VIDA". A third would mean that the
  // second tap was sent as well.
  assert.equal(sent.filter((url) => url.endsWith('/cadastro/valida-codigo')).length, 2);
});

test('a church that is found after the person has gone back opens nothing', async () => {
  const { page } = it;
  // A promise runs its executor at once, so `leave` is set before anything calls it. The compiler
  // can't see that, hence the exclamation mark.
  let leave!: () => void;
  const left = new Promise<void>((done) => (leave = done));
  // Holds the request for the church until `leave` is called. The route has to stand before the
  // code is sent.
  await page.route('**/cadastro/valida-codigo', async (route) => {
    await left;
    await route.continue();
  });
  await escolherIgreja();
  // The request is under way and unanswered here, which is the moment at which the person goes
  // back.
  await page.locator('page-cover').waitFor();
  await page.getByRole('button', { name: 'Voltar' }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  // The wait for the response starts before the request is let go; started afterwards, it could
  // miss the answer.
  const found = page.waitForResponse('**/cadastro/valida-codigo');
  leave();
  await found;
  // That nothing opens can't be waited for, so the page gets a short time to act on the answer
  // before the modals are counted.
  await page.waitForTimeout(300);
  assert.equal(await page.locator('ion-modal').count(), 0);
});

test('an account whose sign-in fails is told to sign in', async () => {
  const { page, platform } = it;
  // Only the sign-in path fails. The save before it goes through, so the account exists although
  // nobody is signed in.
  platform.api.modos = [{ modo: 'falhar', caminho: '/login/user' }];
  await escolherIgreja();
  await preencher();
  await cadastrar();
  await page.getByText('Agora entre com seu usuário e sua senha.').waitFor();
  await page.getByText('OK', { exact: true }).click();
  await page.locator('page-form-gerador').waitFor({ state: 'detached' });
  // The failure is lifted before the person signs in by hand, or this attempt would fail like the
  // first.
  platform.api.modos = [];
  await page.getByLabel('Usuário').fill('ana@exemplo.org');
  await page.getByLabel('Senha', { exact: true }).fill('segredo1');
  await page.getByText('ENTRAR', { exact: true }).click();
  await uncovered(page);
  assert.equal((await sessao()).nome, 'Ana Clara Prado');
});

test('what was typed survives a lost and a refused save, and nothing is sent twice', async () => {
  const { page, platform } = it;
  const salvar = '/cadastro/salvar-cadastro';
  await escolherIgreja();
  await preencher();
  const igual = async () => assert.equal(await page.getByLabel('Nome Completo').inputValue(), 'Ana Clara Prado');
  // First the server refuses the save, then the connection is lost. After both, the name must
  // still be in the form.
  platform.api.modos = [{ modo: 'recusar', caminho: salvar }];
  await cadastrar();
  await page.getByText('Operação recusada pela demonstração').waitFor();
  await page.getByText('OK', { exact: true }).click();
  // The message has to be gone before the form is used again.
  await page.locator('ion-alert').waitFor({ state: 'detached' });
  await igual();
  platform.api.modos = [{ modo: 'falhar', caminho: salvar }];
  await cadastrar();
  await page.getByText('Conexão perdida, tente mais tarde.').waitFor();
  await uncovered(page);
  await igual();
  // Half a second's delay keeps the first save unanswered while the other clicks arrive.
  platform.api.modos = [{ modo: 'lento', caminho: salvar, demora: 500 }];
  // Counted after the two failed saves, so the difference comes from the three clicks alone.
  const before = platform.dados.pessoas.length;
  const botao = page.locator('page-form-gerador ion-button[type=submit]');
  // Clicks three times within one call in the page. Separate Playwright clicks would each wait
  // until the button can be pressed, and so might never meet a save that is under way.
  await botao.evaluate((button: HTMLElement) => [1, 2, 3].forEach(() => button.click()));
  await page.getByText('Cadastro realizado com sucesso!').waitFor();
  assert.equal(platform.dados.pessoas.length, before + 1);
});

test('an e-mail that is registered already leads to the password recovery', async () => {
  const { page } = it;
  await escolherIgreja();
  await preencher({ email: 'beatriz1@exemplo.org' });
  await cadastrar();
  await page.getByText('Identificamos que já há um cadastro com seu e-mail').waitFor();
  // The notice takes the place of the fields. The link for the forgotten password is then found
  // within the same form page.
  assert.equal(await page.getByLabel('Nome Completo').count(), 0);
  await page.locator('page-form-gerador').getByText('Esqueceu sua senha?').click();
  await page.getByText('Informe seu e-mail').waitFor();
});

test('a build without keys offers no Facebook for an e-mail that is taken', async () => {
  // Comes before `escolherIgreja`, which loads the page.
  await withoutFacebook(it.page);
  await escolherIgreja();
  await preencher({ email: 'beatriz1@exemplo.org' });
  await cadastrar();
  // Waiting for the notice gives the count below its meaning: before the notice is there,
  // "Facebook" would be absent in any case.
  await it.page.getByText('Identificamos que já há um cadastro com seu e-mail').waitFor();
  assert.equal(await it.page.getByText('Facebook').count(), 0);
});

test('a newcomer finds the church; the answer to an earlier search comes too late', async () => {
  const { page } = it;
  // With this setting the newcomer picks the church from a searchable list and types no code.
  await buildWith(page, { BUSCAR_INTITUICOES: 2 });
  // Resolves once the answer to "vida" has been handed over, 600 ms late. Other filters are
  // answered without delay, so the answer to "luz" overtakes it. If no request with the filter
  // "vida" went out, the promise would never resolve and the test would hang at `await atrasada`.
  const atrasada = new Promise<void>((chegou) => {
    void page.route('**/cadastro/lista-instituicoes', async (route) => {
      const response = await route.fetch();
      const antiga = route.request().postDataJSON().filtro === 'vida';
      if (antiga) await new Promise((done) => setTimeout(done, 600));
      await route.fulfill({ response });
      if (antiga) chegou();
    });
  });
  await page.goto('/');
  await page.getByText('Cadastrar', { exact: true }).click();
  await page.getByText('Comunidade Vida Nova').waitFor();
  const busca = page.getByRole('searchbox', { name: 'Buscar Igreja' });
  await busca.fill('vida');
  await busca.fill('luz');
  await atrasada;
  // Leaves the page time to draw the late answer, if it were to use it. "Comunidade Vida Nova"
  // would then be back in the list.
  await page.waitForTimeout(100);
  assert.equal(await page.getByText('Comunidade Vida Nova').count(), 0);
  await page.getByText('Iglesia Camino de Luz').click();
  await preencher({ celular: '961000200' });
  await cadastrar();
  await page.getByText('Cadastro realizado com sucesso!').waitFor();
  assert.equal((await sessao()).instituicao.nome, 'Iglesia Camino de Luz');
});

test('a newcomer signs up with the keyboard alone', async () => {
  const { page } = it;
  // Moves on with the Tab key until the field has the focus. It looks before it presses, so a
  // field that is focused already costs no key, and one that lies up to nineteen presses ahead is
  // found. Beyond that it throws, which also ends a focus that goes round in circles.
  const tabTo = async (field: Locator) => {
    await field.waitFor();
    for (let i = 0; i < 20; i++) {
      // Asks the element's own root, because for a field inside a shadow root
      // `document.activeElement` is only the host around it.
      const focused = (element: Element) => (element.getRootNode() as Document).activeElement === element;
      if (await field.evaluate(focused)) return;
      await page.keyboard.press('Tab');
    }
    throw new Error(`Tab does not lead to ${field}`);
  };
  const form = page.locator('page-form-gerador');
  await page.goto('/');
  await tabTo(page.getByRole('button', { name: 'Cadastrar', exact: true }));
  await page.keyboard.press('Enter');
  await tabTo(page.getByLabel('Código da Igreja'));
  await page.keyboard.type('VIDA');
  // Enter presses a button that the framework keeps beside the visible one, a moment behind it.
  await page.locator('page-cadastro-busca-codigo form > button:enabled').waitFor({ state: 'attached' });
  await page.keyboard.press('Enter');
  // Follows the order in which Tab reaches the fields. "Ana" has no surname, so the first attempt
  // to send is refused on purpose.
  for (const [label, text] of [
    ['Nome Completo', 'Ana'],
    ['E-mail', 'ana@exemplo.org'],
    ['Senha', 'segredo1'],
    ['Celular', '11987654321'],
  ] as const) {
    await tabTo(form.getByLabel(label));
    await page.keyboard.type(text);
  }
  await form.locator('form > button:enabled').waitFor({ state: 'attached' });
  await page.keyboard.press('Enter');
  await page.getByText('Nome incorreto, necessário ter pelo menos um sobrenome.').waitFor();
  await tabTo(page.getByRole('button', { name: 'Ok', exact: true }));
  await page.keyboard.press('Enter');
  await page.locator('ion-alert').waitFor({ state: 'detached' });
  await tabTo(form.getByLabel('Nome Completo'));
  // A field entered with Tab has its text selected, and typing would replace it. End drops the
  // selection, so "Ana" becomes "Ana Prado".
  await page.keyboard.press('End');
  await page.keyboard.type(' Prado');
  await page.keyboard.press('Enter');
  await page.getByText('Cadastro realizado com sucesso!').waitFor();
  assert.equal((await sessao()).nome, 'Ana Prado');
});

test('a link leads to the sign-up, and from there home', async () => {
  const { page } = it;
  await page.goto('/?t=instituicao-2&c=1');
  await preencher({ celular: '961000200' });
  // The form is filled by now, so a count of zero means that it has no way back, not that it has
  // yet to appear.
  assert.equal(await page.getByLabel('Voltar').count(), 0);
  await cadastrar();
  await page.getByText('Cadastro realizado com sucesso!').waitFor();
  await page.getByRole('button', { name: 'Meu Cadastro' }).waitFor();
  assert.equal((await sessao()).instituicao.id, 2);
  // The link's parameters are gone from the address once the person is home.
  assert.equal(new URL(page.url()).search, '');
});

test('a link’s form leads whom the church knows to the sign-in, behind the password recovery', async () => {
  const { page } = it;
  await page.goto('/?t=instituicao-1&c=1');
  await preencher({ email: 'beatriz1@exemplo.org' });
  await cadastrar();
  await page.locator('page-form-gerador').getByText('Esqueceu sua senha?').click();
  await page.getByText('Informe seu e-mail').waitFor();
  // Going back from the recovery ends at the sign-in, not at the form that the link had opened.
  await page.getByLabel('Voltar').click();
  await page.getByText('ENTRAR', { exact: true }).waitFor();
});

test('a link that nobody knows leads to the sign-in', async () => {
  await it.page.goto('/?t=nada&c=1');
  // The page may say so too, until it has gone.
  await it.page.getByText('Link inválido').first().waitFor();
  await it.page.getByText('ENTRAR', { exact: true }).waitFor();
});

test('the children’s ministry sends whom it knows to the sign-in', async () => {
  const { page } = it;
  // With `c=0` the answer to a known e-mail is a dialog, and closing it leads to the sign-in. With
  // `c=1` the notice stands in the form itself.
  await page.goto('/?t=instituicao-1&c=0');
  await preencher({ email: 'beatriz1@exemplo.org' });
  await cadastrar();
  await page.getByText("utilize o menu 'Esqueceu sua senha?' para resgatá-la").waitFor();
  await page.getByText('Ok', { exact: true }).click();
  await page.getByText('ENTRAR', { exact: true }).waitFor();
});
