/*
 * Checks the plainer sign-in page in one pass: its button is disabled before anything is typed, a
 * wrong password is refused, and the right one, typed over it, closes the modal and shows the home
 * page.
 */
import { test } from 'node:test';
import { becomes, phone } from '../harness.ts';

const it = phone();

test('the plainer sign-in page takes both fields, tells of a refusal, and leads home', async () => {
  const { page } = it;
  await it.open('LoginCatholicPage');
  const acessar = page.getByRole('button', { name: 'Acessar' });
  await becomes(() => acessar.isDisabled());
  await page.getByLabel('Usuário').fill('lider');
  await page.getByLabel('Senha').fill('errada');
  await acessar.click();
  await page.getByText('Usuário e Senha Inválidos').waitFor();
  await page.getByLabel('Senha').fill('demonstracao');
  await acessar.click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await page.locator('page-home-custom').waitFor();
});
