// What lies over a page: it comes once, says that it is on its way, and leaves the person where they were.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone, uncovered } from '../harness.ts';

const it = phone({ animations: true });

test('a page whose file is long on its way says so', async () => {
  const { page } = it;
  await it.start('membro');
  await page.getByRole('button', { name: 'Meu Cadastro' }).waitFor();
  await page.waitForLoadState('networkidle');
  await page.route('**/chunk-*.js', async (route) => {
    await new Promise((done) => setTimeout(done, 1000));
    await route.continue();
  });
  await page.getByRole('button', { name: 'Meu Cadastro' }).click();
  await page.locator('ion-loading').getByText('Carregando').waitFor();
  assert.equal(await page.locator('ion-modal').count(), 0);
  await page.getByRole('heading', { name: 'Dados Gerais' }).waitFor();
  await uncovered(page);
});

test('a page whose file was lost on its way opens with the next tap', async () => {
  const { page } = it;
  const tap = (name: string) => page.getByRole('button', { name }).click();
  await it.start('membro');
  await tap('Configurações');
  await tap('Voltar');
  await page.route('**/chunk-*.js', (route) => route.abort());
  await tap('Meu Cadastro');
  await page.getByText('Conexão perdida, tente mais tarde.').waitFor();
  await page.unroute('**/chunk-*.js');
  await tap('Meu Cadastro');
  await page.getByRole('heading', { name: 'Dados Gerais' }).waitFor();
});

test('a double tap asks once', async () => {
  await it.open('ModalPessoaPage', { idPessoa: 1, meuCadastro: true });
  await it.page.getByRole('button', { name: 'Sair' }).dblclick();
  await it.page.getByRole('alertdialog').getByRole('button', { name: 'Cancelar' }).click();
  await it.page.locator('ion-alert').waitFor({ state: 'detached' });
});

test('by keyboard and screen reader, only what lies in front is there, and closing it leads back', async () => {
  const { page } = it;
  const press = (name: string) => page.getByRole('button', { name }).press('Enter');
  const focused = (name: string) => page.locator(':focus').and(page.getByRole('button', { name })).waitFor();
  await it.start('membro');
  await press('Meu Cadastro');
  await page.getByRole('dialog', { name: 'Dados Pessoais' }).waitFor();
  await focused('Voltar');
  assert.equal(await page.getByRole('button', { name: 'Meu Cadastro' }).count(), 0);
  await press('Editar Dados Gerais');
  await page.getByRole('dialog', { name: 'Editar Meu Cadastro' }).waitFor();
  await uncovered(page);
  await focused('Voltar');
  assert.equal(await page.getByRole('dialog').count(), 1);
  await press('Voltar');
  await focused('Editar Dados Gerais');
  await press('Voltar');
  await focused('Meu Cadastro');
});

test('under the cover of a reading that never ends, the arrow and the back gesture lead back', async () => {
  const { page } = it;
  await page.route('**/pessoa/get-by-id?*', () => {});
  await it.signIn('membro');
  // A browser takes Escape for the gesture.
  for (const back of [
    () => page.getByRole('button', { name: 'Voltar' }).click(),
    () => page.keyboard.press('Escape'),
  ]) {
    await page.getByRole('button', { name: 'Meu Cadastro' }).click();
    await page.locator('page-cover').getByText('Carregando').waitFor();
    await page.getByRole('button', { name: 'Voltar' }).click({ trial: true });
    await back();
    await page.locator('ion-modal').waitFor({ state: 'detached' });
    await uncovered(page);
  }
});
