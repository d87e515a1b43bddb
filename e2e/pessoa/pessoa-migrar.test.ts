/*
 * Migrates one visitor to another type of person, directly on the migration page or from the
 * record that leads to it. The tests steer single platform paths into refusing, failing or
 * answering slowly, and then check the screen, her record, her groups and the history. The order
 * of steps counts: a mode is set just before the request it is meant for and cleared before the
 * retry. Waits for a reply are started before the step that causes it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { gruposDe } from '../../demo/grupo/direitos.ts';
import { becomes, choose, phone, uncovered } from '../harness.ts';

const it = phone();

/**
 * Looked up anew at each call, so a check after the migration sees her present type and groups.
 */
const vanessa = () => it.platform.dados.pessoas.find(({ nome }) => nome === 'Vanessa Ribeiro')!;
const gruposDela = () => gruposDe(it.platform.dados, vanessa()).map(({ nome }) => nome);

const abrir = () => it.open('PessoaMigrarPage', { pessoa: vanessa() }, 'equipe');
const tocar = (texto: string) => it.page.getByText(texto, { exact: true }).click();

const escolher = (campo: string, opcao: string) => choose(it.page, campo, opcao);

test('a visitor becomes a member, with a history entry and one of her groups', async () => {
  // She starts in two groups. This makes sure that the single group at the end is the work of the
  // migration.
  assert.deepEqual(gruposDela(), ['Café e Oração', 'Vila Mariana']);
  await it.open('ModalPessoaPage', { idPessoa: vanessa().id }, 'equipe');
  await tocar('Migrar Cadastro');
  await escolher('Novo Tipo', 'Membro');
  await escolher('Novo tipo de Membro', 'Comungante');
  await it.page.getByText('Selecionar Grupos').click();
  await tocar('Vila Mariana');
  await tocar('Selecionar');
  await tocar('Criar histórico de migração?');
  await escolher('Histórico', 'Batismo');
  await it.page.locator('date-field').click();
  await tocar('Confirmar');
  await tocar('Migrar');
  await it.page.getByText('Migração realizada com sucesso!').waitFor();
  // The record beneath must have been refreshed as well, not just the migration page closed.
  await it.page.locator('page-modal-pessoa').getByText('Membro / Comungante').waitFor();
  assert.deepEqual(gruposDela(), ['Vila Mariana']);
  const [historico] = it.platform.dados.historicos;
  assert.deepEqual([historico?.de, historico?.para], ['Visitante', 'Membro']);
  // The date field was confirmed without picking a day, so the form of the date is checked and not
  // its value.
  assert.match(historico!.data, /^\d{4}-\d\d-\d\d$/);
});

test('a refusal is told, and the form stays as it was filled in', async () => {
  await abrir();
  await escolher('Novo Tipo', 'Frequentador');
  it.platform.api.modos = [{ modo: 'recusar', caminho: '/pessoa/migrar-cadastro' }];
  await tocar('Migrar');
  await it.page.getByText('Operação recusada pela demonstração').waitFor();
  await tocar('OK');
  // The refusal must have left her type alone. The second attempt then goes without choosing the
  // type again.
  assert.equal(vanessa().tipoPessoa, 'Visitante');
  it.platform.api.modos = [];
  await tocar('Migrar');
  await it.page.getByText('Migração realizada com sucesso!').waitFor();
  assert.equal(vanessa().tipoPessoa, 'Frequentador');
});

test('the record stays on the hub when it is refused after the change', async () => {
  await it.open('ModalPessoaPage', { idPessoa: vanessa().id }, 'equipe');
  await tocar('Migrar Cadastro');
  await escolher('Novo Tipo', 'Frequentador');
  // The record was already loaded by now. The refusal therefore hits its reading after the
  // migration, which itself goes through.
  it.platform.api.modos = [{ modo: 'recusar', caminho: '/pessoa/get-by-id' }];
  const recusa = it.page.waitForResponse(/\/pessoa\/get-by-id/);
  await tocar('Migrar');
  // Its end, as the browser reports it, can get lost on a busy machine.
  await recusa;
  await it.page.locator('page-pessoa-migrar').waitFor({ state: 'detached' });
  await uncovered(it.page);
  // One frame and one further task give the page time to act on the refusal. Without them the
  // heading might be seen before the page had a chance to leave.
  await it.page.evaluate(() => new Promise((done) => requestAnimationFrame(() => setTimeout(done))));
  assert.ok(await it.page.getByRole('heading', { name: 'Dados Gerais' }).isVisible());
});

test('the subtypes of an earlier choice never show with a later one', async () => {
  await abrir();
  // The subtypes of the first choice take three seconds, long enough for a second choice to
  // overtake them.
  it.platform.api.modos = [{ modo: 'lento', caminho: '/pessoa/get-subtipo-pessoa', demora: 3000 }];
  // Type 1 is the one chosen first. Requests without a body give null here, hence the question
  // mark.
  const late = it.page.waitForResponse((response) => response.request().postDataJSON()?.idTipo === 1);
  await escolher('Novo Tipo', 'Membro');
  // Cleared before the second choice, so that its answer comes at once while the first is still
  // under way.
  it.platform.api.modos = [];
  await escolher('Novo Tipo', 'Frequentador');
  const migrar = it.page.locator('ion-button:not([disabled])', { hasText: /^\s*Migrar\s*$/ });
  await migrar.waitFor();
  await late;
  // That something doesn't appear can't be waited for, so the page gets a moment to handle the
  // late reply.
  await it.page.waitForTimeout(100);
  assert.equal(await it.page.getByText('Novo tipo de').count(), 0);
  // The button must still be enabled, so the late subtypes haven't made the form incomplete again.
  assert.equal(await migrar.count(), 1);
});

test('lists that got lost are asked for again', async () => {
  // Two lists fail at first. The shift below lifts the failure of the types alone, so the groups
  // still fail when they are opened and need a retry of their own.
  it.platform.api.modos = ['get-tipo-pessoa', 'search-pessoa-grupo'].map((lista) => ({
    modo: 'falhar',
    caminho: `/pessoa/${lista}`,
  }));
  await abrir();
  const deNovo = it.page.getByRole('button', { name: 'Tentar novamente' });
  await deNovo.waitFor();
  it.platform.api.modos.shift();
  await deNovo.click();
  await escolher('Novo Tipo', 'Frequentador');
  await it.page.getByText('Selecionar Grupos').click();
  await deNovo.waitFor();
  it.platform.api.modos = [];
  await deNovo.click();
  await it.page.getByText('Vila Mariana').waitFor();
});

test('lost subtypes are asked for again, and nobody is migrated without them', async () => {
  const { page, platform } = it;
  platform.api.modos = [{ modo: 'falhar', caminho: '/pessoa/get-subtipo-pessoa' }];
  await abrir();
  await escolher('Novo Tipo', 'Membro');
  await page.getByText('Tentar novamente').waitFor();
  // A type is chosen, but its subtypes are unknown, so the button must be disabled until they have
  // come.
  await becomes(() => page.getByRole('button', { name: 'Migrar', exact: true }).isEnabled(), false);
  platform.api.modos = [];
  await tocar('Tentar novamente');
  await escolher('Novo tipo de Membro', 'Comungante');
  await tocar('Migrar');
  await page.getByText('Migração realizada com sucesso!').waitFor();
});
