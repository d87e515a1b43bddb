/*
 * Follows a request to the church from both sides: a member sends, reads and deletes it, and the
 * team answers it. Both sides use the steps from passos on one shared phone. it.hold keeps an
 * answer of the platform back until the returned function is called, which lets the tests act
 * while a sending is under way.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from '../harness.ts';
import { passos } from './passos.ts';

const it = phone();
const { botao, cartao, cartoes, entrar, escolher, rolarAte, sair, toast, topo } = passos(it);
const texto = () => topo().getByRole('textbox');

async function moderar() {
  await entrar('equipe', 'Fale com a igreja');
  await botao('Gerenciar').click();
  await it.page.locator('page-solicitacao-adm pedido-card').first().waitFor();
}

test('a request is sent, answered once and read', async () => {
  await entrar('membro', 'Fale com a igreja');
  await botao('Envie Solicitação').click();
  await texto().fill('Uma carta');
  await sair('page-solicitacao-add', 'Salvar');
  assert.deepEqual(it.sent('/solicitacao').find(({ metodo }) => metodo === 'POST')!.body, {
    pedido: 'Uma carta',
    publico: true,
  });
  await botao('Visualizar resposta', cartao('Uma carta')).click();
  await topo().getByText('Não Respondido').waitFor();
  // The member may read the state of the request, but gets no field to answer it.
  assert.equal(await texto().count(), 0);

  await moderar();
  assert.deepEqual(it.sent('/solicitacao/adm-list')[0]!.body, { status: '1' });
  await botao('Responder', cartao('Uma carta')).click();
  await texto().fill('Está pronta');
  it.platform.api.modos = [{ modo: 'recusar' }];
  await botao('Salvar').click();
  await escolher('OK');
  it.platform.api.modos = [];
  // Holding the answer back keeps the first sending open, so the second click of the double click
  // falls into it.
  const resolve = it.hold('/solicitacao/enviar-resposta');
  await botao('Salvar').dblclick();
  resolve();
  await toast('Solicitação respondida com sucesso!');
  await botao('Respondido', cartao('Uma carta')).waitFor();
  const enviadas = it.sent('/solicitacao/enviar-resposta').map(({ body }) => [body.liberado, body.resposta]);
  // Two in all: the refused one and one for the double click. A third entry would mean that both
  // clicks had been sent.
  assert.deepEqual(enviadas, Array(2).fill([0, 'Está pronta']));

  await entrar('membro', 'Fale com a igreja');
  await botao('Visualizar resposta', cartao('Uma carta')).click();
  await cartao('Está pronta').waitFor();
  await sair('page-solicitacao-resposta');
  await botao(/^Opções/, cartao('Uma carta')).click();
  await escolher('Excluir', 'ion-action-sheet');
  await escolher('Excluir');
  await cartao('Uma carta').waitFor({ state: 'detached' });
});

test('answering five and scrolling on skips none', async () => {
  await moderar();
  // Later pages stay away until the five have left the platform's list.
  it.platform.api.modos = [{ modo: 'recusar', caminho: '/solicitacao/adm-list' }];
  for (let i = 0; i < 5; i++) {
    await botao('Responder').first().click();
    await texto().fill('Sim');
    await sair('page-solicitacao-resposta', 'Salvar');
    // Answered cards stay on the screen with a new label. After round i there are i + 1 of them,
    // and the first 'Responder' is the next open one.
    await botao('Respondido').nth(i).waitFor();
  }
  await cartoes().last().scrollIntoViewIfNeeded();
  await botao('Tentar novamente').waitFor();
  it.platform.api.modos = [];
  await botao('Tentar novamente').click();
  await rolarAte(12);
  // Twelve different texts show that no card was loaded twice in reaching that number.
  assert.equal(new Set(await cartoes().allInnerTexts()).size, 12);
});

test('an answer that is saved after the way back still marks its row', async () => {
  await moderar();
  const soltar = it.hold('/solicitacao/enviar-resposta');
  await botao('Responder', cartao('declaração')).click();
  await texto().fill('Sim');
  await botao('Salvar').click();
  // The answer must have left before the page is closed, or there would be nothing to save
  // afterwards.
  await it.request('/solicitacao/enviar-resposta');
  await sair('page-solicitacao-resposta');
  soltar();
  await botao('Respondido', cartao('declaração')).waitFor();
});

test('the form is not offered after a failed read', async () => {
  await moderar();
  it.platform.api.modos = [{ modo: 'falhar' }];
  await botao('Responder').first().click();
  // Looks inside the answer page by name, so a retry button on the list beneath can't be taken for
  // it.
  const tentar = botao('Tentar novamente', it.page.locator('page-solicitacao-resposta'));
  await tentar.waitFor();
  assert.equal(await texto().count(), 0);
  it.platform.api.modos = [];
  await tentar.click();
  await texto().waitFor();
});
