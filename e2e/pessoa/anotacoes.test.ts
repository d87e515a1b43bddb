/*
 * Follows a note from writing to sharing, then the cases where saving is refused, lost or slow,
 * and the visitor who has not signed in. The tests act through campo and botao, which search the
 * whole screen, and compare what shows with the requests the platform recorded. Replies, modes and
 * the home layout are set before the step they have to affect.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { tokenAnonimo } from '../../demo/pessoa/dados.ts';
import { becomes, buildWith, homeButton, homeWith, phone } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const campo = () => it.page.getByRole('textbox', { name: 'Descrição da Anotação' });
const { botao } = naTela(it);

test('staff write a note, change it and share it', async () => {
  const { page } = it;
  // Stands in for the system's share sheet and keeps the message on window. An init script runs
  // again at each page load, so it must be added before the first start and still holds after the
  // second.
  await page.addInitScript(() => (navigator.share = async (message) => void Object.assign(window, { message })));
  await it.start('equipe');
  await page.getByText('Comunidade', { exact: true }).first().click();
  await botao('Cultos').click();
  await page.getByText('Um coração agradecido').click();
  await botao('Nova Anotação').click();
  await becomes(() => botao('Criar Anotação').isDisabled());
  await campo().fill(' Orar <b>sempre</b> ');
  await botao('Criar Anotação').click();
  await page.getByText('Anotação criado com sucesso!').waitFor();
  // The id is made a number because only its value matters here, not whether it travels as text.
  // The note itself must arrive untouched, with its outer spaces and its tags.
  assert.deepEqual(
    it.sent('/pessoa/criar-anotacao').map(({ body }) => ({ ...body, idEntidade: Number(body.idEntidade) })),
    [{ entidade: 'cultoagenda', idEntidade: 1, anotacao: ' Orar <b>sempre</b> ' }],
  );
  // The note takes the date of the service it was written for, not the moment of writing.
  assert.equal(it.platform.dados.anotacoes.at(-1)?.data, it.platform.dados.cultosAgenda[0]?.dataInicio);

  await it.start('equipe');
  await page.getByText('Comunidade', { exact: true }).first().click();
  await botao('Anotações').click();
  // Finding the tags as words proves that they are shown as text; rendered, the card would read
  // "Orar sempre".
  await page.locator('ion-card', { hasText: 'Orar <b>sempre</b>' }).getByRole('button', { name: 'Editar' }).click();
  assert.equal(await campo().inputValue(), ' Orar <b>sempre</b> ');
  await campo().fill('');
  await page.getByRole('alert').getByText('Campo Obrigatório').waitFor();
  await campo().fill('Orar e agradecer');
  await botao('Salvar Anotação').click();
  await page
    .locator('page-anotacao-list ion-card', { hasText: 'Orar e agradecer' })
    .getByRole('button', { name: 'Compartilhar' })
    .first()
    .click();
  const shared = await page.waitForFunction(() => JSON.stringify((window as { message?: object }).message));
  assert.equal(await shared.jsonValue(), '{"text":"Minha Anotação - Culto - Orar e agradecer"}');
  assert.equal(await page.getByText('Salmo 23').count(), 0);
});

test('a refused or lost note stays as typed and is not reported as saved', async () => {
  const { page } = it;
  await it.open('AnotacaoEditPage', { id: 1, anotacao: 'De outra pessoa' }, 'equipe');
  await campo().fill('Minha');
  await botao('Salvar Anotação').click();
  await page.locator('ion-alert').getByText('Nenhum Registro Localizado').waitFor();
  await botao('OK').click();
  // No operation is named, so from here on all of them fail.
  it.platform.api.modos = [{ modo: 'falhar' }];
  await botao('Salvar Anotação').click();
  await page.getByText('Conexão perdida').waitFor();
  assert.equal(await campo().inputValue(), 'Minha');
  assert.equal(await page.getByText('com sucesso').count(), 0);
  // The second attempt sends the same words, so the refusal did not cost the person the text.
  assert.deepEqual(it.sent('/pessoa/edit-anotacao')[1]!.body, { id: 1, anotacao: 'Minha' });
});

test('the list shows a change whose slow save ends after the editor was left', async () => {
  const { page } = it;
  // The reply is held until answer() is called. It must be called after the editor has gone, or
  // the test would only repeat an ordinary save.
  const answer = it.hold('/pessoa/edit-anotacao');
  await it.open('AnotacaoListPage', null, 'equipe');
  await botao('Editar Anotação').first().click();
  await campo().fill('Chegou depois');
  await botao('Salvar Anotação').click();
  await page.locator('page-anotacao-edit').getByRole('button', { name: 'Voltar' }).click();
  await campo().waitFor({ state: 'detached' });
  answer();
  await page.locator('page-anotacao-list').getByText('Chegou depois').waitFor();
});

test('a visitor is asked to sign in: the shared account’s notes are not asked for, and gain none', async () => {
  it.platform.dados.layout = homeWith([['AnotacaoListPage'], ['AnotacaoAddPage']]);
  // The shared token has to be in the build before the page loads.
  await buildWith(it.page, { TOKEN_ANONIMO: tokenAnonimo });
  await it.page.goto('/');
  await homeButton(it.page, 'AnotacaoListPage').click();
  await it.page.locator('login-anonimo').waitFor();
  // The sign-in request alone would not prove this: the notes could have been fetched behind it.
  assert.deepEqual(it.sent('/pessoa/get-anotacoes'), []);
  await it.page.getByRole('button', { name: 'Voltar' }).click();
  await homeButton(it.page, 'AnotacaoAddPage').click();
  await it.page.locator('page-anotacao-add login-anonimo').waitFor();
  // Without a field to type in, nothing can be written to the shared account from here.
  assert.equal(await campo().count(), 0);
});
