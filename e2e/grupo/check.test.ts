import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { InscritoReuniao } from '../../src/app/services/grupo.ts';
import { showCode } from '../camera.ts';
import { becomes, phone, uncovered } from '../harness.ts';
import { naTela, noTopo } from '../passos.ts';

const it = phone();
const geral = '/grupo/get-participantes-geral';

const { texto } = naTela(it);
const { botao, topo } = noTopo(it);

/** The desk of today's meeting of the children's class. */
async function abrir() {
  const { grupos, reunioes } = it.platform.dados;
  const classe = grupos.find(({ nome }) => nome === 'Cordeirinhos')!;
  const idReuniao = reunioes.find(({ idGrupo, status }) => idGrupo === classe.id && status === 0)!.id;
  await it.open('GrupoCheckListaPage', { idReuniao }, 'lider');
  await botao(/Alice/).waitFor();
  return idReuniao;
}

async function ler(codigo: string, leitor: string | RegExp = 'QR Code') {
  await showCode(it.page, codigo);
  await botao(leitor).click();
}

async function verAlerta(mensagem: string | RegExp) {
  await it.page.locator('ion-alert', { hasText: mensagem }).getByText('OK').click();
  await it.page.locator('ion-alert').waitFor({ state: 'detached' });
}

test('a child is checked in by its code, and out by its guardian’s', async () => {
  const idReuniao = await abrir();
  // Neither a search nor an apostrophe hides whoever is scanned.
  await topo().getByRole('searchbox').fill('Ali');
  await botao(/Davi/).waitFor({ state: 'detached' });
  await ler(JSON.stringify({ C: 14, N: "Noah D'Ávila" }));
  await texto('Menor de Idade').waitFor();
  const busca = {
    page: '1',
    'per-page': '10',
    filtro: '',
    pessoa: '14',
    isResponsavel: '0',
    idReuniao: `${idReuniao}`,
  };
  assert.deepEqual(it.sent(geral).at(-1)!.query, busca);
  await botao('Realizar Check-in').click();
  await botao(/Camila.*Mãe/).click();
  await topo().getByLabel('Observação').fill('Alergia a leite');
  it.platform.api.modos = [{ modo: 'recusar', caminho: '/grupo/realizar-check' }];
  await botao('Realizar Checkin').click();
  await verAlerta('Operação recusada');
  it.platform.api.modos = [];
  await botao('Realizar Checkin').click();
  await texto('Checkin realizado com sucesso!').waitFor();

  await it.page.locator('ion-segment-button', { hasText: 'Responsável' }).click();
  await ler("{'C': '12'}", 'Ler Código');
  await botao(/Noah.*Check-in realizado/).click();
  await topo().getByText('Alergia a leite').waitFor();
  await topo().getByText("Camila D'Ávila").waitFor();
  await botao('Realizar Check-out').click();
  await botao(/João.*Pai/).click();
  await botao('Realizar Checkout').click();
  await botao(/Noah.*Check-out realizado/).click();
  await botao('Finalizado').waitFor();
  assert.deepEqual(
    it
      .sent('/grupo/realizar-check')
      .slice(1)
      .map(({ body }) => [
        Number(body.idPessoa),
        body.entidade,
        body.observacao,
        Number(body.idResponsavel),
        body.isCheckin,
      ]),
    [
      [14, 'grupoxpessoa', 'Alergia a leite', 13, true],
      [14, 'grupoxpessoa', '', 12, false],
    ],
  );
});

test('a lost look-up never shows one guardian’s children under another’s code', async () => {
  await abrir();
  await it.page.locator('ion-segment-button', { hasText: 'Responsável' }).click();
  await ler('{"C": 12}', 'Ler Código');
  await botao(/Noah/).waitFor();
  it.platform.api.modos = [{ modo: 'falhar', caminho: geral }];
  await ler('{"C": 9}', 'Ler Outro Código');
  await texto('Não foi possível carregar os dados.').waitFor();
  assert.equal(await botao(/Noah/).count(), 0);
  it.platform.api.modos = [];
  await botao('Tentar novamente').click();
  await texto(/Nenhuma Dependente Localizado/).waitFor();
});

test('no check starts before the platform has said whether the person is a minor', async () => {
  await abrir();
  const caminho = '/grupo/check-is-menor-idade';
  let resolve!: (reply: object) => void;
  const promise = new Promise((done) => (resolve = done));
  it.reply(caminho, () => promise);
  await botao(/Caio/).click();
  await it.request(caminho);
  await becomes(() => botao('Realizar Check-in').isDisabled());
  resolve({ error: true, message: 'Agora não' });
  await texto('Agora não').waitFor();
  await becomes(() => botao('Realizar Check-in').isDisabled());
  it.platform.api.modos = [{ modo: 'falhar', caminho }];
  await botao('Tentar novamente').click();
  await texto('Não foi possível carregar os dados.').waitFor();
  await becomes(() => botao('Realizar Check-in').isDisabled());

  it.platform.api.trocas.clear();
  it.platform.api.modos = [{ modo: 'falhar', caminho: '/pessoa/get-familiares-autorizados-by-id' }];
  await botao('Tentar novamente').click();
  await botao('Realizar Check-in').click();
  await it.request('/pessoa/get-familiares-autorizados-by-id');
  await uncovered(it.page);
  assert.equal(await it.page.locator('ion-alert, page-grupo-check-pessoa-detalhes').count(), 0);
  // An only guardian needs no choosing.
  it.platform.api.modos = [];
  await botao('Realizar Check-in').click();
  await it.page.locator('page-grupo-check-pessoa-detalhes').getByText('Vanessa Ribeiro').waitFor();
});

test('the desk turns away bad codes, strangers and a child without a guardian; an adult needs none', async () => {
  await abrir();
  await ler('{"N": "Ana"}');
  await verAlerta('Código Inválido');
  await ler('{"C": 9}');
  await verAlerta('A pessoa não está inscrita na reunião');
  await topo().getByRole('searchbox').fill('Oliver');
  await botao(/Alice/).waitFor({ state: 'detached' });
  await botao(/Oliver/).click();
  await botao('Realizar Check-in').click();
  await verAlerta(/não possui nenhum responsável/);
  await botao('Voltar').click();
  await ler('{"C": 6}');
  await botao('Realizar Check-in').click();
  await botao('Realizar Checkin').click();
  assert.equal((await it.request('/grupo/realizar-check')).body.idResponsavel, null);
  await texto('Checkin realizado com sucesso!').waitFor();
});

test('an occasional visitor without an id is not taken for the member whose number is the same', async () => {
  it.reply(geral, async (_: unknown, own: () => Promise<InscritoReuniao[]>) => {
    const [alice, ...outros] = await own();
    const zuleica = { ...alice!, id: null, nome: 'Zuleica', entidade: 'projetoxvisitanteesporadico' };
    return [alice, zuleica, ...outros];
  });
  await abrir();
  await botao(/Zuleica/)
    .first()
    .click();
  await texto('Dados do Check-in').waitFor();
  await topo().getByText('Esporádico').waitFor();
});

test('a guardian’s reply that is no list is told, and the children stay', async () => {
  await abrir();
  await it.page.locator('ion-segment-button', { hasText: 'Responsável' }).click();
  await ler('{"C": 12}', 'Ler Código');
  await botao(/Noah/).waitFor();
  for (const resposta of [false, null, { total: 0 }]) {
    it.reply(geral, resposta);
    await ler('{"C": 9}', 'Ler Outro Código');
    await verAlerta('A responsável não possui nenhum depedente inscrito na reunião');
    assert.equal(await botao(/Noah/).count(), 1);
    assert.equal(await botao('Tentar novamente').count(), 0);
  }
});
