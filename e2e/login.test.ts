/*
 * Signs in through the form with a wrong password, and checks that the error line appears and the
 * password field still holds its text.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone, uncovered } from './harness.ts';

const it = phone();

test('a wrong password shows the error line and keeps what was typed', async () => {
  const { page } = it;
  await page.goto('/');
  await page.getByLabel('Usuário').fill('membro');
  await page.getByLabel('Senha', { exact: true }).fill('errada');
  await page.getByText('ENTRAR', { exact: true }).click();
  await page.getByText('Usuário ou Senha Inválida').waitFor();
  // A loading overlay still on the screen would cover the button.
  await uncovered(page);
  await page.getByRole('button', { name: 'Mostrar senha' }).click();
  assert.equal(await page.getByLabel('Senha', { exact: true }).inputValue(), 'errada');
});
