/*
 * Covers signing in through a Facebook profile: a linked one, an unlinked one, a dialog that is
 * cancelled, and a build without keys. The choice is made by choose, in the popup that the sign-in
 * page opens.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone, uncovered, withoutFacebook } from '../harness.ts';

const it = phone();

async function choose(profile: string) {
  const { page } = it;
  await page.goto('/');
  // Not awaited yet: the listener must stand before the click that opens the popup.
  const dialog = page.waitForEvent('popup');
  await page.getByText('Entrar com o Facebook').click();
  await (await dialog).getByText(profile).click();
}

test('a linked profile signs in', async () => {
  await choose('Beatriz Ferreira Lima');
  await it.page.locator('page-home-custom main').waitFor();
  assert.equal(await it.page.evaluate(() => JSON.parse(localStorage['usuario']).login), 'membro');
});

test('a profile that nobody has linked is told so', async () => {
  await choose('Joana Prado');
  await it.page.getByText('Nenhum usuário encontrado vinculado a esse facebook').waitFor();
  await uncovered(it.page);
});

test('a build without keys offers no sign-in and no link, but undoes a link that stands', async () => {
  const { page } = it;
  await withoutFacebook(page);
  const allowed = page.waitForResponse('**/login/fb-zanthe');
  await page.goto('/');
  // The absence of Facebook is only worth checking once this answer is in, since count() does not
  // wait for a button that might still appear.
  await allowed;
  await page.getByText('Cadastrar', { exact: true }).waitFor();
  await page.getByText('ENTRAR', { exact: true }).click();
  await page.getByText('Usuário ou Senha Inválida').waitFor();
  assert.equal(await page.getByText('Facebook').count(), 0);

  await it.open('ModalPessoaPage', { idPessoa: 1, meuCadastro: true });
  await page.getByText('Desvincular Facebook').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sim' }).click();
  await page.getByText('Desvincular Facebook').waitFor({ state: 'detached' });
  // getByText ignores case and accepts part of a text, so this would also find "Desvincular
  // Facebook". It can be zero only because that text has been waited away first.
  assert.equal(await page.getByText('Vincular Facebook').count(), 0);
});

test('who gives up is back where they were', async () => {
  await choose('Cancelar');
  await uncovered(it.page);
  await it.page.getByText('ENTRAR', { exact: true }).click();
  await it.page.getByText('Usuário ou Senha Inválida').waitFor();
});
