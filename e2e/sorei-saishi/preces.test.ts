/*
 * Exercises the petitions page and its form: filing, removing, and what remains after a refusal or
 * a lost connection. openForm waits until the form can be filled and fill enters the fields, while
 * naTela supplies the helpers that press buttons and answer questions. What was sent is compared
 * with it.sent, and what was kept with platform.dados. The last test goes round the page and asks
 * the platform directly.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { tokenAnonimo } from '../../demo/pessoa/dados.ts';
import { becomes, choose, phone, uncovered } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const api = '/pessoa-linhagem-espirito-api';
const { botao, responder } = naTela(it);
const name = () => it.page.getByRole('textbox', { name: 'Nome da Pessoa' });

async function openForm() {
  await it.open('PedidoPreceGracaPage');
  await botao('Formulário de pedido de graça').click();
  // The options must be in the document before choose can pick one. They are awaited as attached,
  // since they need not be visible while the select is closed.
  await it.page.locator('ion-select-option', { hasText: 'Luto' }).waitFor({ state: 'attached' });
}

async function fill(nome: string) {
  await name().fill(nome);
  await choose(it.page, 'Tipo de Relação', 'Amizade');
  await choose(it.page, 'Tipo de Purificação', 'Luto');
}

test('a member files two petitions in a row and removes one', async () => {
  const { page, platform } = it;
  await openForm();
  await fill('Olga');
  // A double tap, although the list of requests below expects Olga only once.
  await botao('Salvar').dblclick();
  // "Sim" keeps the form open for another petition, emptied and with Salvar disabled; "Não", after
  // Ivo, closes it.
  await responder('Sim');
  await becomes(() => name().inputValue(), '');
  await becomes(() => botao('Salvar').isDisabled());
  await fill('Ivo');
  await page.getByRole('spinbutton', { name: 'Idade' }).fill('71');
  await botao('Salvar').click();
  await responder('Não');
  await page.locator('page-pedido-prece-cadastrar').waitFor({ state: 'detached' });
  // The two choices are turned into numbers, so the comparison holds whether they were sent as 3
  // or as '3'.
  const sent = it
    .sent(`${api}/save-pedido-prece`)
    .map(({ body: { dados } }) => ({ ...dados, relacao: +dados.relacao, purificacao: +dados.purificacao }));
  // Both petitions were filled with Amizade and Luto, so they share these ids. The age is not part
  // of it: left alone it goes out as '', and typed as 71 it goes out as a number.
  const same = { relacao: 3, purificacao: 4, descricao: '' };
  assert.deepEqual(sent, [
    { nome: 'Olga', idade: '', ...same },
    { nome: 'Ivo', idade: 71, ...same },
  ]);

  await botao('Excluir Ivo').waitFor();
  await botao('Excluir Olga').click();
  await responder('Sim');
  await page.getByText('Excluido com sucesso').waitFor();
  await botao('Excluir Olga').waitFor({ state: 'detached' });
  // Of the two petitions added, Ivo alone may remain after the 23 that come before them.
  assert.deepEqual(
    platform.dados.preces.slice(23).map(({ nome }) => nome),
    ['Ivo'],
  );
  assert.deepEqual(it.sent(`${api}/get-busca-prece`)[0]!.query, { page: '0', 'per-page': '10', expand: 'total' });
});

test('a refused or lost petition stays typed; one that was filed shows also after the way back', async () => {
  const { page, platform } = it;
  await openForm();
  await fill('Olga');
  // The form is not filled again between the rounds, so each Salvar, including the last one that
  // succeeds, depends on the values having stayed.
  for (const [modo, words] of [
    ['recusar', 'Operação recusada'],
    ['falhar', 'Conexão perdida'],
  ] as const) {
    platform.api.modos = [{ modo }];
    await botao('Salvar').click();
    await page.locator('ion-toast', { hasText: words }).waitFor();
  }
  platform.api.modos = [];
  await botao('Salvar').click();
  await responder('Sim');
  await page.locator('page-pedido-prece-cadastrar').getByRole('button', { name: 'Voltar' }).click();
  await botao('Excluir Olga').waitFor();
});

test('a refused removal says why and keeps the row', async () => {
  const { page, platform } = it;
  await it.open('PedidoPreceGracaPage');
  const first = botao('Excluir Neusa Teixeira');
  await first.waitFor();
  await uncovered(page);
  platform.api.modos = [{ modo: 'recusar' }];
  await first.click();
  await responder('Sim');
  await page.locator('ion-toast', { hasText: 'Operação recusada' }).waitFor();
  assert.ok(await first.isVisible());
});

test('a refused list says why, in the platform’s words', async () => {
  it.reply(`${api}/get-busca-prece`, { error: true, message: 'É necessário fazer login' });
  await it.open('PedidoPreceGracaPage');
  await it.page.locator('list-end').getByText('É necessário fazer login').waitFor();
});

test('the platform keeps petitions from visitors and from other people', async () => {
  const {
    address,
    api: { atual },
    dados,
  } = it.platform;
  // Calls the platform without the browser, so the answer cannot come from a check in the page.
  const ask = async (method: string, path: string, token: string) =>
    (await fetch(address + atual + api + path, { method, headers: { Authorization: `Bearer ${token}` } })).json();
  assert.ok((await ask('GET', '/get-busca-prece', tokenAnonimo)).error);
  assert.ok((await ask('DELETE', '/remover-prece/1', dados.pessoas[1]!.apiKey)).error);
});
