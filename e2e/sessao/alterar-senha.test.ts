/*
 * Takes one member through the change of password: a confirmation that differs, a wrong current
 * password, then a change that succeeds. Each step goes through trocar, which fills all three
 * fields again.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from '../harness.ts';

const it = phone();

/**
 * The confirmation repeats the new password unless a third argument makes it differ, as 'segredo
 * nove' does in the first attempt.
 */
async function trocar(atual: string, nova: string, confirmacao = nova) {
  const { page } = it;
  await page.getByLabel('Senha Atual').fill(atual);
  await page.getByLabel('Nova Senha', { exact: true }).fill(nova);
  await page.getByLabel('Confirmar Nova Senha').fill(confirmacao);
  await page.getByRole('button', { name: 'Alterar', exact: true }).click();
}

test('a member changes the password, after a slip and a refusal that lose nothing', async () => {
  const { page } = it;
  await it.open('AlterarSenhaPage');
  await trocar('esquecida', 'segredo novo', 'segredo nove');
  await page.getByText('As senhas não batem').waitFor();
  await trocar('esquecida', 'segredo novo');
  await page.getByText('A senha atual está incorreta').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  // Read before trocar fills the fields again, since afterwards the value would prove nothing.
  assert.equal(await page.getByLabel('Confirmar Nova Senha').inputValue(), 'segredo novo');
  await trocar('demonstracao', 'segredo novo');
  await page.getByText('Senha alterada com sucesso!').waitFor();
  assert.equal(it.platform.dados.pessoas[0]?.conta?.senha, 'segredo novo');
});
