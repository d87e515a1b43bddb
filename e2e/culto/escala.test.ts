import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from '../harness.ts';
import { passos } from './passos.ts';

const it = phone();
const { topo, botao, corpo, abrirCultos, abrirCulto, responder, voltar } = passos(it);
const pessoa = (nome: string) => it.page.locator('page-escala-pessoa app-pessoa', { hasText: nome });
const funcao = (texto: string) =>
  it.page.locator('page-escala-pessoa-funcao funcoes-livres ion-item', { hasText: texto });

test('staff fill a role with several people at once', async () => {
  const { page, platform } = it;
  await abrirCultos('equipe');
  await abrirCulto();
  await botao('Escala').click();
  await topo().getByText('Recepção (2/6)').click();
  const { query } = await it.request('/escala/get-pessoas');
  const dono = { entidade: 'cultoagenda', idEntidade: '1' };
  assert.deepEqual(query, { page: '0', 'per-page': '10', filtro: '', idFuncao: '2', grupo: '', ...dono });
  await pessoa('Alexandre').click({ delay: 700 });
  await pessoa('Adriana').click();
  await botao('Confirmar').click();

  await funcao('Som (1/2)').click();
  await page.getByText('Quantidade de vagas insuficiente.').waitFor();
  await responder('Entendi');
  for (const [modo, texto] of [
    ['recusar', 'Operação recusada'],
    ['falhar', 'Conexão perdida'],
  ] as const) {
    platform.api.modos = [{ modo, caminho: '/escala/add-pessoa-funcoes' }];
    await funcao('Recepção').click();
    await page.getByText(texto).waitFor();
  }
  platform.api.modos = [];
  await funcao('Recepção').click();
  await pessoa('Adriana').waitFor({ state: 'detached' });
  const { pessoas } = await corpo('/escala/add-pessoa-funcoes', 3);
  assert.deepEqual(
    pessoas.map(({ nome, selecionado }: { nome: string; selecionado: boolean }) => [nome, selecionado]),
    [
      ['Alexandre Martins', true],
      ['Adriana Nascimento', true],
    ],
  );
  assert.equal(it.sent('/escala/funcoes-pessoa').length, 0);

  await pessoa('Alice').click({ delay: 700 });
  await botao('Confirmar').waitFor();
  await topo().getByRole('searchbox').fill('Alice');
  await botao('Confirmar').waitFor({ state: 'detached' });
  await voltar('page-escala-pessoa');
  await topo().getByText('Recepção').waitFor({ state: 'detached' });
  await voltar('page-escala');
  await topo().locator('app-pessoa', { hasText: 'Adriana' }).getByText('Recepção').waitFor();
});

test('an encounter’s page leads to its roster, and shows who was put on it', async () => {
  const encontro = { id: 13, idEvento: 5, idEnsinoAula: 8, idEscala: 2, materia: 'A fé' };
  await it.open('EncontroPage', { encontro, isEnsino: true }, 'equipe');
  await topo().locator('ion-segment-button', { hasText: 'Escala' }).click();
  await botao('Escala').click();
  await topo().getByText('Monitoria (3/3)').click();
  await pessoa('Adriana').click();
  await funcao('Monitoria').click();
  await pessoa('Adriana').waitFor({ state: 'detached' });
  assert.equal(it.sent('/escala/funcoes-sem-pessoa')[1]?.query['tipo'], 'ensino');
  await voltar('page-escala-pessoa');
  await voltar('page-escala');
  await topo().locator('app-pessoa', { hasText: 'Adriana' }).getByText('Monitoria').waitFor();
});

test('an encounter without a roster takes any role, found by group, and a role is taken away', async () => {
  await it.open('EscalaPage', { entidade: 'eventoencontro', idEntidade: 1, idEscala: null }, 'equipe');
  await botao(/Buscar por\s+Grupo/).click();
  assert.equal(await it.page.getByText('Funções Sem Responsável').count(), 0);
  await topo().getByText('Casais da Consolação').click();
  await pessoa('Beatriz').click();
  assert.equal((await funcao('Café').innerText()).trim(), 'Café');
  await funcao('Café').click();
  assert.equal(it.sent('/escala/funcoes-sem-pessoa')[1]?.query['tipo'], 'projeto');
  await pessoa('Beatriz').getByText('Café').click();
  assert.equal((await corpo('/escala/add-pessoa-funcoes')).idEscala, null);
  await botao('Remover: Café').click();
  // The role goes also when the roles are then refused.
  it.platform.api.modos = [{ modo: 'recusar', caminho: '/escala/funcoes-pessoa' }];
  await responder('Sim');
  await topo().getByText('Operação recusada pela demonstração').waitFor();
  assert.equal(await topo().getByText('Funções da Pessoa').count(), 0);
  it.platform.api.modos = [];
  await botao('Tentar novamente').click();
  await botao('Tentar novamente').waitFor({ state: 'detached' });
  await it.request('/escala/funcoes-pessoa', 4);
  assert.equal(await topo().getByText('Funções da Pessoa').count(), 0);
  assert.equal(it.sent('/escala/remover-pessoa-funcao').length, 1);
});
