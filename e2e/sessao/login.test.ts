/*
 * Signs in from the start page as a person would, once with a hurried double tap and once with a
 * wrong password. The first test counts the requests that leave the browser; the second looks at
 * the message, the focus and the text left in the field.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone, uncovered } from '../harness.ts';

const it = phone();

test('a double tap signs in once', async () => {
  const { page } = it;
  const sent: string[] = [];
  page.on('request', (request) => sent.push(request.url()));
  await page.goto('/');
  await page.getByLabel('Usuário').fill('membro');
  await page.getByLabel('Senha', { exact: true }).fill('demonstracao');
  await page.getByText('ENTRAR', { exact: true }).dblclick();
  await page.locator('page-home-custom main').waitFor();
  await uncovered(page);
  // Counted only after the home page stands uncovered, which gives a second request from the
  // double tap time to show up.
  assert.equal(sent.filter((url) => url.endsWith('/login/user')).length, 1);
});

test('a wrong password shows the error line and keeps what was typed', async () => {
  const { page } = it;
  await page.goto('/');
  await page.getByLabel('Usuário').fill('membro');
  await page.getByLabel('Senha', { exact: true }).fill('errada');
  await page.getByLabel('Senha', { exact: true }).press('Enter');
  await page.getByText('Usuário ou Senha Inválida').waitFor();
  await uncovered(page);
  await page.locator('[aria-label=Senha]:focus').waitFor();
  await page.getByRole('button', { name: 'Mostrar senha' }).click();
  assert.equal(await page.getByLabel('Senha', { exact: true }).inputValue(), 'errada');
});
