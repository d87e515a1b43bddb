// What the application starts with.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { tokenAnonimo } from '../../demo/pessoa/dados.ts';
import { buildWith, homeWith, phone } from '../harness.ts';

const it = phone();
const signInPage = () => it.page.getByText('ENTRAR', { exact: true }).waitFor();
const stored = (key: string) => it.page.evaluate((name) => JSON.parse(localStorage[name] ?? 'null'), key);

/** A giving link leads to a new start, without the link's values. */
const restarted = () =>
  it.page.waitForFunction(() => location.hash === '#/contribua' && document.querySelector('ion-nav > .ion-page'));

/** The session's token of a demonstration account. */
const token = (login: string) => it.platform.dados.pessoas.find(({ conta }) => conta?.login === login)!.apiKey;

test('a stored session that cannot be read shows the sign-in page', async () => {
  await it.page.addInitScript(() => (localStorage['usuario'] = '{"id":'));
  await it.page.goto('/');
  await signInPage();
});

test('a build in another language starts in it, under the institution’s name', async () => {
  await buildWith(it.page, { LINGUAGEM: 'en' });
  await it.page.goto('/');
  await it.page.getByText('SIGN IN', { exact: true }).waitFor();
  assert.equal(await it.page.title(), 'Comunidade Vida Nova');
});

test('the language that was chosen last greets whoever signs in', async () => {
  await it.page.addInitScript(() => (localStorage['idioma'] = '"en"'));
  await it.page.goto('/');
  await it.page.getByText('SIGN IN', { exact: true }).waitFor();
});

test('an address that names a page opens it over the first screen', async () => {
  await it.page.goto('/#/recuperar-senha');
  await it.page.getByLabel('Informe seu e-mail').waitFor();
  await it.page.getByRole('button', { name: 'Voltar' }).click();
  await signInPage();
});

test('a first page whose file is lost on the way comes with the next try', async () => {
  const starts = { ENTRAR: () => it.page.goto('/'), 'Meus grupos': () => it.start('membro') };
  // The route stays: a request that is under way when its route is taken away may never end.
  let lost: boolean;
  await it.page.route(/chunk-/, (route) => (lost ? route.abort() : route.fallback()));
  for (const [shown, start] of Object.entries(starts)) {
    lost = true;
    await start();
    lost = false;
    await it.page.getByText(shown, { exact: true }).waitFor();
  }
  // The framework complains of files of its own that it missed.
  it.errors();
});

test('a giving link with a plan restarts the application for its person', async () => {
  await it.page.goto(`/?pc=reforma-telhadou=${token('membro')}`);
  await restarted();
  assert.equal(await stored('contribua_idPlanoContribuicao'), 'reforma-telhado');
  assert.equal(await stored('contribua_login'), false);
  assert.equal((await stored('usuario')).login, 'membro');
});

test('a giving link leaves a member of the same institution signed in', async () => {
  await it.signIn('lider');
  await it.page.waitForFunction(() => localStorage['usuario']);
  await it.page.goto(`/?pc=reforma-telhado&u=${token('membro')}`);
  await restarted();
  assert.equal(await stored('contribua_login'), true);
  assert.equal((await stored('usuario')).login, 'lider');
});

test('a giving link without a plan signs its person in', async () => {
  await it.page.goto(`/?u=${token('outra')}`);
  await restarted();
  assert.equal(await stored('contribua_login'), true);
  assert.equal((await stored('usuario')).login, 'outra');
});

for (const [answer, login, screen] of [
  ['Não', 'lider', 'page-home-custom'],
  ['Sim', 'outra', 'page-contribua'],
] as const) {
  for (const plan of ['', 'pc=reforma-telhado&']) {
    test(`who is signed in says "${answer}" to the giving link /?${plan}u= of somebody else`, async () => {
      const { page, platform } = it;
      const { nome, apiKey } = platform.dados.pessoas.find(({ conta }) => conta?.login === 'outra')!;
      await it.start('lider', `/?${plan}u=${apiKey}`);
      const question = page.getByRole('alertdialog').filter({ hasText: nome });
      await question.waitFor();
      assert.equal((await stored('usuario')).login, 'lider');
      await question.getByRole('button', { name: answer }).click();
      await page.locator(screen).waitFor();
      assert.equal((await stored('usuario')).login, login);
      assert.equal(await stored('token'), token(login));
      assert.doesNotMatch(page.url(), /u=/);
    });
  }
}

test('a giving link asks nothing of a visitor, nor of its own person', async () => {
  // That is all that the platform need tell.
  it.reply('/login/get-user-by-token', async (_, own) => ({ instituicao: (await own()).instituicao }));
  for (const link of [tokenAnonimo, token('membro'), token('membro')]) {
    await it.page.goto(`/?u=${link}`);
    await restarted();
    assert.equal(await stored('token'), link);
  }
});

test('who came by a giving link can leave a session that has expired since', async () => {
  const { page, platform } = it;
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await page.goto(`/?u=${token('membro')}`);
  await restarted();
  platform.dados.pessoas.find(({ conta }) => conta?.login === 'membro')!.apiKey = 'nova';
  await page.reload();
  await button('Voltar').click();
  await button('Meu Cadastro').waitFor();
});

for (const [link, told] of [
  ['/?u=ninguem', 'Usuário ou senha inválidos'],
  ['/?pc=reforma-telhado&u=ninguem', 'Link inválido'],
] as const) {
  test(`the giving link ${link}, which nobody knows, says so and shows the sign-in page`, async () => {
    await it.page.goto(link);
    await it.page.getByText(told).waitFor();
    await signInPage();
  });
}

test('a giving link that is lost on its way leaves nothing of its person', async () => {
  it.platform.api.modos = [{ modo: 'falhar', caminho: '/pessoa' }];
  await it.page.goto(`/?pc=reforma-telhado&u=${token('membro')}`);
  await signInPage();
  assert.equal(await stored('token'), null);
});

test('a giving link that is lost on its way leaves the member of another institution signed in', async () => {
  await it.signIn('outra');
  await it.page.waitForFunction(() => localStorage['usuario']);
  await it.page.route(/\/pessoa\?version/, (route) => route.abort());
  await it.page.goto(`/?pc=reforma-telhado&u=${token('membro')}`);
  await it.page.getByRole('button', { name: 'Sim' }).click();
  await it.page.locator('page-home-custom').waitFor();
  assert.equal(await stored('token'), token('outra'));
  assert.equal((await stored('usuario')).login, 'outra');
});

test('a visitor whose refresh is refused gets the home screen all the same', async () => {
  await buildWith(it.page, { TOKEN_ANONIMO: token('membro') });
  it.platform.dados.layout = homeWith([['GrupoPage']]);
  await it.page.route(/\/pessoa\?version/, (route) => route.fulfill({ json: { error: true } }));
  await it.page.goto('/');
  await it.page.getByRole('button', { name: 'GrupoPage' }).click();
  await it.page.getByRole('button', { name: 'Fazer Login' }).waitFor();
});

test('the start asks for its table once, signed when there is a session, and for no other wordings', async () => {
  const asked: unknown[] = [];
  it.page.on('request', (request) => {
    if (/translate|assets\/textos/.test(request.url())) asked.push(request.headers()['authorization']);
  });
  await it.signIn('membro');
  await it.page.locator('page-home-custom').waitFor();
  await it.page.reload();
  await it.page.locator('page-home-custom').waitFor();
  assert.deepEqual(asked, [undefined, `Bearer ${token('membro')}`]);
});

for (const [table, shown] of [
  [{}, 'Show password'],
  [{ 'Mostrar senha': 'Reveal' }, 'Reveal'],
] as const) {
  test(`with the platform’s table ${JSON.stringify(table)}, a text of our own reads "${shown}"`, async () => {
    await buildWith(it.page, { LINGUAGEM: 'en' });
    await it.page.route(/translate\?lang=en/, (route) => route.fulfill({ json: table }));
    await it.page.goto('/');
    await it.page.getByRole('button', { name: shown }).waitFor();
  });
}

test('a new version empties the caches and starts the application again, once', async () => {
  const { page } = it;
  await page.goto('/');
  await page.waitForFunction(() => localStorage['version']);
  await page.evaluate(async () => {
    localStorage['version'] = '"1.0"';
    await caches.open('arquivos');
  });
  let checks = 0;
  const again = page.waitForResponse((response) => response.url().includes('info.json') && ++checks === 2);
  const told = page.getByText('Atualizando').waitFor();
  await page.reload();
  await told;
  await again;
  await signInPage();
  assert.deepEqual(await page.evaluate(() => caches.keys()), []);
  assert.equal(await stored('version'), '7.3.6');
  assert.equal(await page.getByText('Atualizando').count(), 0);
});
