// The phone was locked for hours, and the platform has gone on.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from '../harness.ts';
import { naTela, noTopo } from '../passos.ts';

const it = phone();
const { fechada, modo, responder } = naTela(it);
const { botao, topo } = noTopo(it);

async function bloqueado(minutos: number) {
  for (const hidden of [true, false]) {
    await it.page.evaluate((hidden) => {
      Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
      document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
    }, hidden);
    if (hidden) await it.page.clock.fastForward(minutos * 60_000);
  }
}

test('an attendance sheet that was left open takes no marks for the next meeting', async () => {
  await it.page.clock.install();
  await it.open('GrupoDetalhesPage', { id: 1, tipo: '1', aba: 'gerenciar' }, 'lider');
  await botao('Presença Participantes').click();
  await it.page.getByRole('switch').first().waitFor();
  await bloqueado(50);
  assert.equal(await it.page.locator('folha-presenca').count(), 1);
  await bloqueado(70);
  await fechada('folha-presenca');
});

test('a note that was being typed over the sheet is saved before the sheet closes', async () => {
  await it.page.clock.install();
  await it.open('EventoGerenciarPresencaPage', { idEvento: 11, idEncontro: 25 }, 'equipe');
  const observacao = topo().getByRole('button', { name: 'Observação' }).first();
  await observacao.click();
  await topo().getByRole('textbox').fill('Chegou tarde');
  await bloqueado(70);
  modo('recusar', '/evento/salvar-presenca');
  await botao('Salvar').click();
  await fechada('page-evento-gerenciar-observacao');
  await it.request('/evento/salvar-presenca');
  await it.page.locator('ion-toast', { hasText: 'Operação recusada' }).waitFor();
  modo();
  await observacao.click();
  assert.equal(await topo().getByRole('textbox').inputValue(), 'Chegou tarde');
  await botao('Salvar').click();
  await fechada('page-evento-gerenciar-presenca');
  assert.equal((await it.request('/evento/salvar-presenca', 2)).body.observacao, 'Chegou tarde');
});

test('a sheet closes once the choice that lies over it has been made', async () => {
  await it.page.clock.install();
  const avaliacao = { id: 120, nota: '10' };
  await it.open('EventoGerenciarAvaliacaoPage', { idEvento: 5, idEncontro: 12, avaliacao }, 'equipe');
  await topo().getByRole('combobox', { name: 'Nota' }).first().click();
  await it.page.getByRole('radio', { name: '7', exact: true }).click();
  await bloqueado(70);
  await it.page.waitForTimeout(500);
  assert.equal(await it.page.locator('page-evento-gerenciar-avaliacao').count(), 1);
  await responder('Confirmar');
  await fechada('page-evento-gerenciar-avaliacao');
  assert.equal((await it.request('/evento/salvar-presenca')).body.nota_avaliacao, 7);
});

test('an answer to a meeting that is being read anew holds nobody up for long', async () => {
  await it.page.clock.install();
  await it.open('GrupoDetalhesPage', { id: 1, tipo: '1' });
  await it.page.locator('ion-segment-button', { hasText: 'Reunião' }).click();
  const confirmar = botao('Confirmar Presença');
  await confirmar.waitFor();
  await it.page.clock.fastForward('02:00');
  const soltar = it.hold('/grupo/1');
  await confirmar.click();
  await it.page.locator('ion-loading').waitFor();
  await it.page.clock.fastForward('00:30');
  await fechada('ion-loading');
  await botao('Voltar').click();
  await fechada('page-grupo-detalhes');
  soltar();
});
