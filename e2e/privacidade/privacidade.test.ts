/*
 * Takes a member without consent through the privacy page: reading and accepting, accepting again
 * after a lost reply, and signing out before the question arrives. The last test holds back the
 * platform's answer by hand, and releases it when the sign-in screen is already showing.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone, uncovered } from '../harness.ts';

const it = phone();
const ler = (name: string) => it.page.getByRole('button', { name }).click();

test('a member who has yet to consent reads the documents, accepts, and comes to the home screen', async () => {
  const { page } = it;
  await it.start('novato');
  await page.getByText('Alice Carvalho').waitFor();
  await ler('Termos de Uso');
  const link = page.getByRole('link', { name: 'Política de Privacidade' });
  assert.deepEqual(await Promise.all([link.getAttribute('href'), link.getAttribute('target')]), [
    'https://vidanova.example/privacidade',
    '_blank',
  ]);
  await page.getByRole('button', { name: 'Voltar' }).click();
  await ler('ENTENDI E ACEITO');
  await page.locator('page-home-custom').waitFor();
  // The consent must stand in the member's account, as the home screen alone doesn't prove that it
  // was stored.
  assert.equal(it.platform.dados.pessoas.find(({ conta }) => conta?.login === 'novato')?.conta?.aceite, true);
});

test('a lost acceptance keeps the page, which can be accepted again', async () => {
  const { page } = it;
  await it.start('novato');
  await page.getByText('Alice Carvalho').waitFor();
  it.platform.api.modos = [{ modo: 'falhar', caminho: '/pessoa/realizar-aceite' }];
  await ler('ENTENDI E ACEITO');
  await page.getByText('Conexão perdida, tente mais tarde.').waitFor();
  await uncovered(page);
  // Lifted before the second press, which must then succeed from the same page.
  it.platform.api.modos = [];
  await ler('ENTENDI E ACEITO');
  await page.locator('page-home-custom').waitFor();
});

test('who signs out before the platform asks for the consent is not asked', async () => {
  const { page } = it;
  let signedOut = () => {};
  // The promise runs its function at once, so signedOut already holds the real release when the
  // route is first used.
  const wait = new Promise<void>((done) => (signedOut = done));
  await page.route('**/pessoa/has-aceite', async (route) => {
    // The answer is fetched while the member is still signed in, and just its delivery waits. It
    // is thus a genuine answer that comes too late.
    const response = await route.fetch();
    await wait;
    await route.fulfill({ response });
  });
  await it.start('novato');
  await page.getByRole('button', { name: 'Meu Cadastro' }).click();
  await page.getByRole('button', { name: 'Sair', exact: true }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sair' }).click();
  await page.getByText('ENTRAR', { exact: true }).waitFor();
  // Listening starts before the release, or the reply could slip by unnoticed.
  const late = page.waitForResponse('**/pessoa/has-aceite');
  signedOut();
  await late;
  // The page gets time to react to the late answer. An absence checked at once would prove
  // nothing.
  await page.waitForTimeout(200);
  assert.equal(await page.locator('page-aceite-privacidade').count(), 0);
});
