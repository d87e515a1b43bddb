/*
 * Edits a member's personal data on the phone page and compares the result with the record that
 * the platform holds. A bad CPF is refused first, then the right one is saved from the same open
 * form.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from '../harness.ts';

const it = phone();

test('personal data go as digits, and a refusal keeps what was typed', async () => {
  const { page } = it;
  const [pessoa] = it.platform.dados.pessoas;
  const { id, nome, nascimento, idSexo, cpf, contato } = pessoa!;
  await it.open('PessoaEditDadosPage', { pessoa: { id, nome, nascimento, idSexo, cpf, contato } });
  await page.getByLabel('Telefone').fill('1130001000');
  await page.getByLabel('CPF').fill('111');
  await page.getByRole('button', { name: 'Salvar' }).click();
  await page.getByText('CPF inválido').waitFor();
  await page.getByText('OK', { exact: true }).click();
  // The ten digits typed, 1130001000, show with their mask, and the refusal hasn't cleared them.
  assert.equal(await page.getByLabel('Telefone').inputValue(), '(11)3000-1000');

  await page.getByLabel('CPF').fill(cpf!);
  await page.getByRole('button', { name: 'Salvar' }).click();
  // The page leaves once the save is through, so the record is read after that and not before.
  await page.locator('page-pessoa-edit-dados').waitFor({ state: 'detached' });
  assert.deepEqual(
    [pessoa!.cpf, pessoa!.contato.telResidencial, pessoa!.contato.telCelular, pessoa!.nascimento],
    [cpf, '1130001000', contato.telCelular, nascimento],
  );
});
