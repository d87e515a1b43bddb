import assert from 'node:assert/strict';
import { test } from 'node:test';
import { catalogo, formularios } from '../../demo/cadastro/dados.ts';
import { homeWith, phone, uncovered } from '../harness.ts';

const it = phone();
const cadastro = (form: string, idPessoa?: number) => ({ form, idPessoa, idInstituicao: 1, titulo: 'Cadastro' });
const form = () => it.page.locator('page-form-gerador');
const salvar = () => form().getByRole('button', { name: 'Cadastrar', exact: true }).click();
const salvo = async () => {
  await it.page.getByText('Cadastro realizado com sucesso!').waitFor();
  await form().waitFor({ state: 'detached' });
};

test('a member corrects a refused form, saves it, and finds it so again', async () => {
  const { page, platform } = it;
  await it.open('FormGeradorPage', cadastro('APP_CAD_MEU', 1));
  const nome = page.getByLabel('Nome Completo');
  const email = page.getByLabel('E-mail');
  await nome.fill('Beatriz Lima Prado');
  await email.fill('marcos5@exemplo.org');
  await salvar();
  await page.getByText('Já há um cadastro com este e-mail').waitFor();
  await uncovered(page);
  assert.equal(await nome.inputValue(), 'Beatriz Lima Prado');
  await email.fill('bia@exemplo.org');
  await page.getByText('Já fui batizado').click();
  await page.getByLabel('Alterar Endereço').click();
  await page.getByLabel('Número').fill('999');
  await page.getByRole('button', { name: 'Salvar', exact: true }).press('Enter');
  await page.locator('page-pessoa-edit-endereco').waitFor({ state: 'detached' });
  await salvar();
  await salvo();
  const { contato, endereco } = platform.dados.pessoas[0]!;
  assert.deepEqual(
    [contato.telCelular, endereco.logradouro, endereco.numero],
    ['11981001117', 'Rua das Acácias', '999'],
  );

  await page.getByRole('button', { name: 'FormGeradorPage' }).click();
  await nome.waitFor();
  assert.deepEqual([await nome.inputValue(), await email.inputValue()], ['Beatriz Lima Prado', 'bia@exemplo.org']);
  assert.equal(await form().getByRole('switch').getAttribute('aria-checked'), 'true');
});

test('every kind of form registers somebody', async () => {
  const { page, platform } = it;
  const kinds = Object.keys(formularios).filter((kind) => !/_(INICIO|OVEL|MEU|CON_MEMBRO)/.test(kind));
  platform.dados.layout = homeWith(kinds.map((kind) => ['FormGeradorPage', cadastro(kind)]));
  await page.addInitScript(() => sessionStorage.setItem('ionic-persist-config', '{"animated":false}'));
  await it.start('equipe');
  for (const [i, kind] of kinds.entries()) {
    await page.getByRole('button', { name: 'FormGeradorPage' }).nth(i).click();
    await page.getByLabel('Nome Completo').fill(`Pessoa ${kind}`);
    for (const [, nome] of formularios[kind]!.matchAll(/(\w+)\*/g)) {
      const { type, label } = catalogo[nome!]!;
      const field = form().getByLabel(label!, { exact: true });
      if (type === 'inputmask') await field.fill('11987654321');
      if (type !== 'select' && type !== 'date') continue;
      await field.press('Enter');
      if (type === 'select') await page.locator('ion-alert [role=radio]').first().click();
      await page.getByText('Confirmar', { exact: true }).click();
      await page.locator('ion-alert, ion-modal.dialogo').waitFor({ state: 'detached' });
    }
    await salvar();
    await form().waitFor({ state: 'detached' });
    assert.ok(platform.dados.pessoas.some(({ nome }) => nome === `Pessoa ${kind}`));
  }
});

test('a form that cannot be had says so, and is asked for again', async () => {
  const { page, platform } = it;
  platform.api.modos = [{ modo: 'falhar', caminho: '/cadastro/buscar-campos' }];
  await it.open('FormGeradorPage', cadastro('APP_CAD_MEMBRO', 5));
  const again = page.getByText('Tentar novamente');
  await again.waitFor();
  await uncovered(page);
  platform.api.modos = [];
  // Another family's record is not the member's to change.
  await again.click();
  await uncovered(page);
  await again.waitFor();
  assert.equal(await page.getByLabel('Nome Completo').count(), 0);
});
