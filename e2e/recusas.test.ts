// A "no" without `error` is never told as a success.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from './harness.ts';
import { naTela } from './passos.ts';

const it = phone();
const { botao, ver, responder } = naTela(it);
const ritos = '/pessoa-linhagem-espirito-api';

/**
 * Replaces the modes altogether, so one refusal is in force at a time. The reply is given as it
 * stands: false, null, 0 or an object.
 */
function recusar(caminho: string, resposta: unknown) {
  it.platform.api.modos = [{ modo: 'recusar', caminho, resposta }];
}

/**
 * The message is awaited first. Looking for a success before the reply was handled would find none
 * in any case.
 */
async function recusado() {
  await ver('Não foi possível concluir. Tente novamente.');
  assert.equal(await it.page.getByText(/sucesso/).count(), 0);
}

test('a password that wasn’t changed stays in its form', async () => {
  const { page } = it;
  await it.open('AlterarSenhaPage');
  recusar('/cadastro/alterar-senha', false);
  await page.getByLabel('Senha Atual').fill('demonstracao');
  await page.getByLabel('Nova Senha', { exact: true }).fill('segredo novo');
  await page.getByLabel('Confirmar Nova Senha').fill('segredo novo');
  await botao('Alterar').click();
  await recusado();
  await responder('OK');
  // What was typed is still there after the dialog is closed, so the member can try again at once.
  assert.equal(await page.getByLabel('Confirmar Nova Senha').inputValue(), 'segredo novo');
  // The platform must still hold the old password.
  assert.equal(it.platform.dados.pessoas[0]?.conta?.senha, 'demonstracao');
});

test('a child who wasn’t checked out can still be', async () => {
  const pessoa = { id: 3, nome: 'Davi', entidade: 'grupoxpessoa', idEntidade: 1, checkin: '2024-05-10 09:25:00' };
  const responsavel = { id: 1, nome: 'Beatriz', parentesco: 'Mãe' };
  await it.open('GrupoCheckPessoaDetalhesPage', { pessoa, responsavel, isMenor: true, idReuniao: 7 }, 'lider');
  recusar('/grupo/realizar-check', false);
  await botao('Realizar Checkout').click();
  await recusado();
  await responder('OK');
  // The button is there again, so the refused checkout wasn't taken as done.
  await botao('Realizar Checkout').waitFor();
});

test('a meeting time stays when its removal gets an empty reply', async () => {
  await it.open('GrupoAdmHorarioPage', { id: 1 }, 'lider');
  recusar('/grupo/remover-horario', null);
  // The label goes on after the colon, so just its beginning is matched.
  await botao(/^Opções: /).click();
  await responder('Remover');
  await responder('Sim');
  await recusado();
  await responder('OK');
  // The options belong to the meeting time. If they are still there, it wasn't taken off the
  // screen.
  await botao(/^Opções: /).waitFor();
});

test('a rite that wasn’t requested can still be', async () => {
  await it.open('VudurOrovazPage');
  recusar(`${ritos}/solicitacao-culto`, 0);
  await botao(/Antepassados vindos/).click();
  // Narrowed to a visible card that has a request button and names this one forebear. The locator
  // is resolved at each click, so it serves for both attempts.
  const solicitar = it.page
    .locator('ion-card:has(botao-solicitar):visible', { hasText: 'Antônio' })
    .getByRole('button', { name: 'Solicitar' });
  await solicitar.click();
  await recusado();
  // With the refusal lifted, the same button must lead to a real success.
  it.platform.api.modos = [];
  await solicitar.click();
  await ver('Solicitação enviada com sucesso!');
});

test('a refused chart tells the platform’s reason, though it is held back after its reply', async () => {
  // This reply does carry error and a message, so the platform's own words are expected in place
  // of the general text. It is set before the page opens, ahead of any request for the chart.
  recusar('/ovelhinhas/get-participantes-por-reuniao', { error: true, message: 'Turma encerrada' });
  await it.open('OvelhinhasGerenciarPage', { ovelhinha: { id_ovelhinhas: 3, nome: 'Primários' } }, 'equipe');
  await naTela(it).aba('Graficos');
  await ver('Turma encerrada');
});
