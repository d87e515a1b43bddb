// The giving hub and what it leads to.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { tokenAnonimo } from '../../demo/pessoa/dados.ts';
import { buildWith, phone } from '../harness.ts';
import { botao, pagarFora } from './passos.ts';

const it = phone({ permissions: ['clipboard-read', 'clipboard-write'] });

test('a transfer key is copied as it came', async () => {
  const { page } = it;
  await it.open('ContribuicoesPage');
  await botao(page, 'Contas Bancárias').click();
  await page.getByText('Tesouraria@vidanova.example').click();
  await page.getByText('Chave Pix copiada com sucesso').waitFor();
  assert.equal(await page.evaluate(() => navigator.clipboard.readText()), 'Tesouraria@vidanova.example');
});

test('a tile that is still to fade in takes no tap', async () => {
  const { page } = it;
  const soltar = it.hold('/contribuicao/get-configs');
  await it.open('ContribuicoesPage');
  await page.addStyleTag({ content: 'page-contribuicoes ion-card { animation-delay: 1h !important }' });
  soltar();
  const cartao = page.locator('page-contribuicoes ion-card').first();
  await cartao.waitFor({ state: 'attached' });
  assert.equal(await cartao.isVisible(), false);
});

test('another institution chooses its accounts’ rows, and lets nobody cancel', async () => {
  const { page } = it;
  await it.start('outra');
  await botao(page, 'Mis ofrendas').click();
  await botao(page, 'Contas Bancárias').click();
  await page.getByText('Transferencia').waitFor();
  assert.deepEqual(await page.locator('contribua-dado > b').allInnerTexts(), ['Titular', 'Tipo', 'Transferencia']);
  await botao(page, 'Voltar').click();
  await botao(page, 'Minhas Contribuições').click();
  await page.getByText('CLP 15.000').waitFor();
  assert.equal(await page.getByText('Cancelar Plano').count(), 0);
});

test('an invoice that the browser blocks is offered as a link', async () => {
  const { page } = it;
  await page.addInitScript(() => (window.open = () => null));
  await it.open('ContribuicoesMinhasPage');
  await page.locator('ion-segment-button', { hasText: 'Parcelas Em Aberto' }).click();
  const vencida = page.locator('ion-card', { hasText: 'VENCIDO' }).getByText('Visualizar Fatura');
  await vencida.click();
  assert.equal(
    await pagarFora(page, () => page.getByRole('link', { name: 'Abrir página' }).click()),
    'Total: R$ 50,00',
  );
  assert.equal(Number((await it.request('/contribuicao/criar-boleto-parcela')).body.idContaReceberParcela), 3003);
  // It is paid now.
  await vencida.click();
  await page.getByText('Ocorreu um erro inesperado').waitFor();
});

test('a plan is cancelled only when the platform agrees', async () => {
  const { page } = it;
  await it.open('ContribuicoesMinhasPage');
  const plano = (nome: string) => page.locator('page-contribuicoes-minhas ion-card', { hasText: nome });
  for (const [nome, dito, status] of [
    ['Som novo', 'Este plano já terminou', 'Finalizado'],
    ['Missões', 'Plano Cancelado com Sucesso', 'Cancelado'],
  ] as const) {
    await plano(nome).getByText('Cancelar Plano').click();
    await botao(page, 'Sim').click();
    await page.getByText(dito).waitFor();
    await plano(nome).getByText(status).waitFor();
  }
  await plano('Missões').getByText('Ver Parcelas').click();
  await page.getByText('6 / 6').waitFor();
  const status = await page.locator('page-contribuicoes-minhas-parcelas contribua-status').allTextContents();
  assert.deepEqual(status, ['Pago', 'Pago', ...Array(4).fill('Cancelado')]);
});

test('a plan that is cancelled while another still is, is cancelled too', async () => {
  const { page } = it;
  const caminho = '/contribuicao/cancelar-contribuicao';
  const responder = it.hold(caminho);
  await it.open('ContribuicoesMinhasPage');
  const plano = (nome: string) => page.locator('page-contribuicoes-minhas ion-card', { hasText: nome });
  for (const nome of ['Som novo', 'Missões']) {
    await plano(nome).getByText('Cancelar Plano').click();
    await botao(page, 'Sim').click();
    await page.locator('ion-alert').waitFor({ state: 'detached' });
  }
  responder();
  await plano('Missões').getByText('Cancelado').waitFor();
});

test('a visitor is asked to sign in for their plans', async () => {
  const { page } = it;
  await buildWith(page, { TOKEN_ANONIMO: tokenAnonimo });
  await page.goto('/');
  await botao(page, 'Contribua').click();
  await botao(page, 'Minhas Contribuições').click();
  await page.getByText('Necessário Login').waitFor();
  assert.deepEqual(it.sent('/contribuicao/get-minhas-contribuicoes'), []);
});

test('the main card changes when the platform agrees, and a refusal leaves the list', async () => {
  const { page, platform } = it;
  const caminho = '/iugu-cartao-pessoa/alterar-cartao-pessoa';
  const principal = (final: string) => page.locator('ion-item', { hasText: final }).getByLabel('Ativo').waitFor();
  const escolher = async () => {
    await page.getByText('4444').click();
    await botao(page, 'Sim').click();
  };
  await it.open('PessoaCartaoPage');
  platform.api.modos = [{ modo: 'recusar', caminho }];
  await escolher();
  await page.getByText('Operação recusada pela demonstração').waitFor();
  await principal('1111');
  platform.api.modos = [];
  await escolher();
  await principal('4444');
  assert.deepEqual((await it.request(caminho, 2)).body, { payment_id: 'pm-4444' });
});
