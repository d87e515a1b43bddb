// What people do with their own account, on their own record.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { tokenAnonimo } from '../../demo/pessoa/dados.ts';
import { phone } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const meu = { idPessoa: 1, meuCadastro: true };

const { botao, texto } = naTela(it);

test('a member reads their record and signs out: nothing of them is left', async () => {
  const { page, platform } = it;
  // Emptied before the record opens, so that the page has a missing number to deal with. The check
  // further down wants no link made from the text that stands in for it.
  platform.dados.pessoas[0]!.contato.telResidencial = '';
  await it.open('ModalPessoaPage', meu);
  await page.getByRole('heading', { name: 'Beatriz Ferreira Lima' }).waitFor();
  await page.getByText('Rua das Acácias, 128 Apto 42 - Jardim Paulista - 01420-001 - São Paulo, SP').waitFor();
  await page.getByRole('link', { name: '+55 (11) 98100-1117' }).waitFor();
  assert.equal(await page.getByRole('link', { name: 'Não Informado' }).count(), 0);
  await page.getByRole('button', { name: 'Exclusão de perfil' }).waitFor();

  await botao('Sair').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sair' }).click();
  await texto('ENTRAR').waitFor();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  // Keys and values are joined into one text, so a leftover key such as "usuario" is caught as
  // well as a name inside a value. The modal has to be gone first, or the storage might be read
  // too early.
  const left = await page.evaluate(() => Object.entries(localStorage).flat().join());
  assert.doesNotMatch(left, /Beatriz|sessao-|token|usuario|instituicao/);
});

test('where visitors are welcome, who signs out stays as one', async () => {
  const { page, platform } = it;
  await it.open('ModalPessoaPage', meu);
  platform.dados.layout = undefined;
  // The page's global object is changed in place once the record is open and before "Sair" is
  // pressed. With an anonymous token to fall back on, signing out ends at the visitor's greeting
  // and not at "ENTRAR", as it does in the test above.
  await page.evaluate((token) => Object.assign(instituicaoConstants, { TOKEN_ANONIMO: token }), tokenAnonimo);
  await botao('Sair').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sair' }).click();
  await page.getByRole('heading', { name: 'Que bom ter você por aqui!' }).waitFor();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  const usuario = await page.evaluate(() => localStorage.getItem('usuario'));
  assert.match(usuario ?? '', /Visitante/);
});

test('the profile goes only with the right password', async () => {
  const { page, platform } = it;
  await it.open('ModalPessoaPage', meu);
  for (const [senha, resposta, fechar] of [
    ['errada', 'Senha incorreta', 'Fechar'],
    ['demonstracao', 'Seu perfil foi excluído', 'OK'],
  ] as const) {
    // Checked at the start of both rounds: in the second it proves that the wrong password removed
    // nothing.
    assert(platform.dados.pessoas.some(({ id }) => id === 1));
    await botao('Exclusão de perfil').click();
    await page.getByRole('alertdialog').getByPlaceholder('Senha').fill(senha);
    await botao('Confirmar').click();
    await texto(resposta).waitFor();
    await botao(fechar).click();
  }
  await texto('ENTRAR').waitFor();
  assert(!platform.dados.pessoas.some(({ id }) => id === 1));
});

test('a Facebook is unlinked when the platform says so, and linked again by whoever goes through with it', async () => {
  const { page, platform } = it;
  await it.open('ModalPessoaPage', meu);
  // Refused first, then accepted. The second round needs the same button again, which shows that
  // the refusal left the account linked. Just the refusal has a message to close with "OK".
  for (const modos of [[{ modo: 'recusar' as const, caminho: '/pessoa/desvincular-facebook' }], []]) {
    platform.api.modos = modos;
    await botao('Desvincular Facebook').click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Sim' }).click();
    if (modos.length) await botao('OK').click();
  }
  // Cancelling must leave the account unlinked, as the second round looks for "Vincular Facebook"
  // again.
  for (const escolha of ['Cancelar', 'Beatriz Ferreira Lima']) {
    // The wait starts before the click and is awaited after it; a popup that opened in between
    // would otherwise be missed.
    const dialog = page.waitForEvent('popup');
    await botao('Vincular Facebook').click();
    await (await dialog).getByText(escolha).click();
  }
  await botao('Desvincular Facebook').waitFor();
});
