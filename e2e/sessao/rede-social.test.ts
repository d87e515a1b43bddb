import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone, uncovered } from '../harness.ts';

const it = phone();

async function choose(profile: string) {
  const { page } = it;
  await page.goto('/');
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

test('who gives up is back where they were', async () => {
  await choose('Cancelar');
  await uncovered(it.page);
  await it.page.getByText('ENTRAR', { exact: true }).click();
  await it.page.getByText('Usuário ou Senha Inválida').waitFor();
});
