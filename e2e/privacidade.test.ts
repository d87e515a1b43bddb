/*
 * Signs in as a member without consent and follows the way through the documents to the home
 * screen. The second test loses the acceptance once and repeats it on the same page.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone, uncovered } from './harness.ts';

const it = phone();
const ler = (name: string) => it.page.getByRole('button', { name }).click();

test('a member who has yet to consent reads the documents, accepts, and comes to the home screen', async () => {
  const { page } = it;
  await it.signIn('novato');
  await page.getByText('Alice Carvalho').waitFor();
  await ler('Termos de Uso');
  const link = page.getByRole('link', { name: 'Política de Privacidade' });
  // The link has to lead to the institution's policy and open apart from the app.
  assert.deepEqual(await Promise.all([link.getAttribute('href'), link.getAttribute('target')]), [
    'https://vidanova.example/privacidade',
    '_blank',
  ]);
  await page.getByRole('button', { name: 'Voltar' }).click();
  await ler('ENTENDI E ACEITO');
  await page.locator('page-home-custom').waitFor();
  // Reaching the home screen isn't enough: the platform must have recorded the consent.
  assert.equal(it.platform.dados.pessoas.find(({ conta }) => conta?.login === 'novato')?.conta?.aceite, true);
});

test('a lost acceptance keeps the page, which can be accepted again', async () => {
  const { page } = it;
  await it.signIn('novato');
  await page.getByText('Alice Carvalho').waitFor();
  // Set after the page has come up, so the loss hits the acceptance and not the sign-in.
  it.platform.api.modos = [{ modo: 'falhar', caminho: '/pessoa/realizar-aceite' }];
  await ler('ENTENDI E ACEITO');
  await page.getByText('Conexão perdida, tente mais tarde.').waitFor();
  await uncovered(page);
  it.platform.api.modos = [];
  await ler('ENTENDI E ACEITO');
  // The second press works without signing in again, so the page was still usable.
  await page.locator('page-home-custom').waitFor();
});
