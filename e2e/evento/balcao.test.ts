import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Route } from 'playwright-core';
import type { PresencaEncontro } from '../../src/app/services/evento.ts';
import { barriers } from '../audit.ts';
import { becomes, buildWith, choose, phone } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const em = (pagina: string) => it.page.locator(`page-evento-gerenciar${pagina && '-'}${pagina}`);
const botao = (name: string | RegExp) => it.page.getByRole('button', { name }).last();
const { modo, ver } = naTela(it);
const buscar = (texto: string) => it.page.getByRole('searchbox').last().fill(texto);
const linha = (name: string) => it.page.getByRole('group', { name });
const inscricaoDe = (id: number) =>
  it.platform.dados.inscricoes.find(({ idEvento, idPessoa }) => idEvento === 11 && idPessoa === id)!.id;
const presencaDe = (id: number) =>
  it.platform.dados.presencas.find((uma) => uma.idEncontro === 26 && uma.idInscricao === inscricaoDe(id));
const salva = async (nth: number) => (await it.request('/evento/salvar-presenca', nth)).body;
const [davi, rafael, lucas] = [3, 2, 7];

async function daEquipe(nome: string) {
  await it.start('equipe');
  await it.page.getByText('Equipe', { exact: true }).click();
  await botao(nome).click();
}

async function voltar(pagina: string) {
  await em(pagina).getByRole('button', { name: 'Voltar' }).click();
  await em(pagina).waitFor({ state: 'detached' });
}

test('a child comes with one relative and leaves with another; a refused or lost check is not done', async () => {
  await daEquipe('Recepção');
  await ver('Nenhuma Inscrito Localizado.');
  assert.equal(await botao('Leitor de Códigos').count(), 0);
  assert.equal(it.sent('/evento/lista-inscritos-filtro').length, 0);
  await buscar('davi f');
  await botao('Davi Ferreira Lima').click();
  await botao(/Plenárias.*Check-in não realizado/s).click();
  await ver('Check-in de Criança');
  assert.equal(await botao('Confirmar').count(), 0);
  await botao(/Beatriz/).click();
  await it.page.getByLabel('Observação').fill('x'.repeat(151));
  await ver('no máximo 150 caracteres');
  await becomes(() => botao('Confirmar').isDisabled());
  await it.page.getByLabel('Observação').fill(' Sem lactose');
  await botao(/Beatriz/).click();
  await botao(/Rafael/).click();

  modo('recusar', '/evento/check-in');
  await botao('Confirmar').click();
  await ver('Operação recusada');
  await botao('OK').click();
  modo('falhar', '/evento/check-in');
  await botao('Confirmar').click();
  await ver('Conexão perdida');
  assert.equal(await it.page.getByText('com sucesso').count(), 0);
  modo();
  const soltar = it.hold('/evento/check-in');
  await botao('Confirmar').click();
  // What is typed now would not be sent.
  await it.page.getByLabel('Observação').press('!');
  assert.equal(await it.page.getByLabel('Observação').inputValue(), ' Sem lactose');
  soltar();
  await ver('Check-in realizado com sucesso!');
  const quem = { idEncontro: 26, idInscricao: inscricaoDe(davi), idPessoa: davi };
  const enviado = (corpo: Record<string, unknown>) =>
    Object.fromEntries(Object.entries(corpo).map(([chave, valor]) => [chave, Number(valor) || valor]));
  assert.deepEqual(
    it.sent('/evento/check-in').map(({ body }) => enviado(body)),
    Array(3).fill({ ...quem, idPessoaFamiliarCheckIn: rafael, idPresenca: '', obsCheckIn: ' Sem lactose' }),
  );

  await botao(/Plenárias.*Check-in realizado.*Check-out não/s).click();
  await ver('Sem lactose');
  assert.match((await em('check').getByRole('link').first().getAttribute('href'))!, /\/send\?phone=5511981002234$/);
  await botao('Realizar check-out').click();
  await botao(/Beatriz/).click();
  await botao('Confirmar').click();
  const idPresenca = it.platform.dados.presencas.at(-1)!.id;
  assert.deepEqual(enviado((await it.request('/evento/check-out')).body), {
    ...quem,
    idPessoaFamiliarCheckOut: 1,
    idPresenca,
    obsCheckOut: '',
  });
  await botao(/Plenárias.*Check-out realizado/s).click();
  await em('check').getByText('Beatriz Ferreira Lima').waitFor();
  assert.equal(await botao(/Confirmar|Realizar/).count(), 0);
  await voltar('check');
  for (const [aba, texto] of [
    ['Serviços', 'Inicio às 12:00 até 13:30'],
    ['Familiares', 'Mãe'],
  ] as const) {
    await it.page.locator('ion-segment-button', { hasText: aba }).click();
    await ver(texto);
  }

  await daEquipe('Chamada');
  await buscar('Davi F');
  await linha('Davi Ferreira Lima').getByRole('switch', { checked: true }).waitFor();
});

test('on a phone a scanned code finds an adult, apostrophe and all, who is checked in without a relative', async () => {
  await buildWith(it.page, { IS_PWA: false });
  await it.page.addInitScript(() => {
    const lidos = ['nada', JSON.stringify({ C: 12, N: "João D'Ávila" })];
    const PluginHeaders = [{ name: 'CapacitorBarcodeScanner', methods: [{ name: 'scanBarcode', rtype: 'promise' }] }];
    Object.assign(window, { Capacitor: { PluginHeaders, nativePromise: async () => ({ ScanResult: lidos.shift() }) } });
  });
  await daEquipe('Recepção');
  const ilegivel = it.page.waitForEvent('console', (message) => message.text().includes('unreadable'));
  await botao('Leitor de Códigos').click();
  await ilegivel;
  await botao('Leitor de Códigos').click();
  await botao("João D'Ávila").click();
  assert.deepEqual(
    it.sent('/evento/lista-inscritos-filtro').map(({ query }) => query),
    [{ expand: 'encontroBasic', page: '1', 'per-page': '10', q: '12', s: 'true', idEvento: '11' }],
  );
  await botao(/Plenárias/).click();
  await botao('Confirmar').dblclick();
  await ver('Check-in realizado com sucesso!');
  assert.deepEqual(
    it.sent('/evento/check-in').map(({ body }) => Object.keys(body)),
    [['idEncontro', 'idInscricao', 'idPessoa', 'idPresenca', 'obsCheckIn']],
  );
});

test('a slow check leaves the way back open and shows once it is recorded; an empty reply is no success', async () => {
  await it.open('EventoGerenciarInscritoPage', { idInscricao: inscricaoDe(lucas) }, 'equipe');
  it.reply('/evento/check-in', null);
  await botao(/Plenárias/).click();
  await botao('Confirmar').click();
  await it.request('/evento/dados-inscricao', 2);
  await em('check').waitFor({ state: 'detached' });
  assert.equal(await it.page.getByText('com sucesso').count(), 0);

  const soltar = it.hold('/evento/check-in');
  await botao(/Plenárias.*Check-in não realizado/s).click();
  await botao('Confirmar').click();
  await it.request('/evento/check-in', 2);
  await voltar('check');
  soltar();
  await botao(/Plenárias.*Check-in realizado/s).waitFor();
});

test('a recorded check whose registration could not be read again is not offered once more', async () => {
  await it.open('EventoGerenciarInscritoPage', { idInscricao: inscricaoDe(lucas) }, 'equipe');
  await botao(/Plenárias/).click();
  modo('falhar', '/evento/dados-inscricao');
  await botao('Confirmar').click();
  await botao('Tentar novamente').waitFor();
  modo();
  await botao(/Plenárias.*Check-in não realizado/s).click();
  await botao('Realizar check-out').waitFor();
});

test('all 300 show exactly once, also when a page is lost on the way; a search takes three characters', async () => {
  await daEquipe('Recepção');
  await botao(/Check-in no/).click();
  const nomes = em('inscrito-list').locator('app-pessoa h2');
  const descer = () =>
    em('inscrito-list')
      .locator('list-end')
      .evaluate((fim) => fim.scrollIntoView());
  await nomes.first().waitFor();
  await buscar('Si');
  modo('falhar');
  await descer();
  await botao('Tentar novamente').waitFor();
  modo();
  await botao('Tentar novamente').dispatchEvent('click');
  for (let vistos; (vistos = await nomes.count()) < 300; await nomes.nth(vistos).waitFor()) await descer();
  const todos = await nomes.allTextContents();
  assert.deepEqual([todos.length, new Set(todos).size], [300, 300]);
  assert.ok(it.sent('/evento/lista-inscritos').every(({ query }) => !query['q']));
  await buscar('Smi');
  await nomes.nth(3).waitFor({ state: 'detached' });
  await botao('Oliver Smith').waitFor();
});

async function editar(editor: string, preencher: () => Promise<unknown>) {
  await linha('Lucas Souza').getByRole('button', { name: editor }).click();
  await preencher();
  await botao('Salvar').click();
  await it.page.locator('editor-presenca').waitFor({ state: 'detached' });
}

test('attendance, a donation, a note and a grade are saved as the whole row', async () => {
  await daEquipe('Chamada');
  await buscar('Lucas');
  await linha('Lucas Souza').getByRole('switch').click();
  await editar('Doação', () => it.page.getByLabel('Valor da Doação').fill('50'));
  await ver('Doação salva sucesso!');
  await editar('Observação', () => it.page.getByRole('textbox').fill('Chegou cedo'));
  await ver('Observação salva sucesso!');
  await editar('Nota', () => choose(it.page, 'Nota', '0'));
  await ver('Nota salva sucesso!');
  const { idPessoa, idEventoEncontro, idEncontro, idEventoInscricao, idEvento, ...campos } = await salva(4);
  assert.deepEqual([idPessoa, idEventoEncontro, idEncontro, idEventoInscricao, idEvento].map(Number), [
    lucas,
    26,
    26,
    inscricaoDe(lucas),
    11,
  ]);
  assert.deepEqual(campos, {
    idEventoEncontroPresenca: presencaDe(lucas)!.id,
    valor: 50,
    aproveitamento: 0,
    presenca: '1',
    observacao: 'Chegou cedo',
  });
  assert.deepEqual(await it.page.locator('.preenchido').allInnerTexts(), ['Doação', 'Observação']);

  await editar('Nota', () => choose(it.page, 'Nota', 'S/N'));
  await editar('Doação', () => it.page.getByLabel('Valor da Doação').fill('0'));
  const { aproveitamento, valor } = await salva(6);
  assert.deepEqual([aproveitamento, valor], [null, '000']);
  assert.deepEqual(await it.page.locator('.preenchido').allInnerTexts(), ['Observação']);
  assert.deepEqual(await barriers(it.page), []);
});

for (const falha of [undefined, 'recusar', 'falhar'] as const)
  test(`a mark keeps the donation that a colleague has entered meanwhile${falha ? `, though one’s own failed (${falha})` : ''}`, async () => {
    await daEquipe('Chamada');
    await buscar('Lucas');
    const chave = linha('Lucas Souza').getByRole('switch');
    await chave.click();
    await becomes(async () => presencaDe(lucas)?.presente);
    if (falha) {
      modo(falha, '/evento/salvar-presenca');
      await editar('Doação', () => it.page.getByLabel('Valor da Doação').fill('500'));
      await linha('Lucas Souza').getByText('Não foi salvo').waitFor();
      modo();
    }
    presencaDe(lucas)!.doacao = 5000;
    await chave.click();
    await becomes(async () => presencaDe(lucas)!.presente, false);
    assert.equal(presencaDe(lucas)!.doacao, 5000);
  });

test('a note that follows a mark at once doesn’t bring the row back as it was before', async () => {
  const soltar = it.hold('/evento/salvar-presenca');
  await daEquipe('Chamada');
  await buscar('Lucas');
  const chave = linha('Lucas Souza').getByRole('switch');
  await chave.click();
  await salva(1);
  it.reply('/evento-api/get-presencas', async (_: unknown, own: () => Promise<unknown>) => {
    const lida = await own();
    await becomes(async () => presencaDe(lucas)?.presente);
    await it.page.waitForTimeout(200);
    return lida;
  });
  await botao('Observação').click();
  await it.page.waitForTimeout(200);
  soltar();
  await it.page.locator('editor-presenca').waitFor();
  await voltar('observacao');
  assert.equal(await chave.isChecked(), true);
});

test('a note begins with what a colleague has written meanwhile', async () => {
  await daEquipe('Chamada');
  await buscar('Lucas');
  const chave = linha('Lucas Souza').getByRole('switch');
  await chave.click();
  await becomes(async () => presencaDe(lucas)?.presente);
  presencaDe(lucas)!.observacao = 'Não come amendoim';
  await botao('Observação').click();
  await becomes(() => it.page.getByRole('textbox').last().inputValue(), 'Não come amendoim');
});

test('a mark that is taken back at once stays off, though the answer to the first was lost', async () => {
  await daEquipe('Chamada');
  await buscar('Lucas');
  const chave = linha('Lucas Souza').getByRole('switch');
  for (const presente of [true, false]) {
    await chave.click();
    await becomes(async () => presencaDe(lucas)?.presente, presente);
  }
  const perderUma = async (route: Route) => {
    await route.fetch();
    await chave.click();
    await route.abort();
  };
  await it.page.route('**/evento/salvar-presenca', perderUma, { times: 1 });
  await chave.click();
  await salva(4);
  await becomes(async () => presencaDe(lucas)!.presente, false);
  assert.equal(await chave.isChecked(), false);
});

for (const falha of ['recusar', 'falhar'] as const) {
  test(`a row goes back when its save fails (${falha}), and the note need not be typed again, whoever is searched for`, async () => {
    await daEquipe('Chamada');
    await buscar('Lucas');
    modo(falha, '/evento/salvar-presenca');
    await linha('Lucas Souza').getByRole('switch').click();
    await ver(falha === 'recusar' ? 'Operação recusada' : 'Conexão perdida');
    await linha('Lucas Souza').getByRole('switch', { checked: false }).waitFor();
    await editar('Observação', () => it.page.getByRole('textbox').fill('Chegou cedo'));
    await salva(2);
    await linha('Lucas Souza').getByText('Não foi salvo').waitFor();
    assert.equal(await it.page.locator('.preenchido').or(it.page.getByText('sucesso')).count(), 0);
    modo();
    await buscar('Helena');
    await linha('Helena Souza').waitFor();
    await buscar('Lucas');
    await linha('Lucas Souza').getByText('Não foi salvo').waitFor();
    await editar('Observação', async () => undefined);
    await ver('Observação salva sucesso!');
    const { observacao, presenca } = await salva(3);
    assert.deepEqual([observacao, presenca], ['Chegou cedo', null]);
  });
}

test('a lost donation is never shown as stored', async () => {
  const editor = it.page.locator('editor-presenca');
  const valor = it.page.getByLabel('Valor da Doação');
  await daEquipe('Chamada');
  await buscar('Lucas');
  modo('falhar', '/evento/salvar-presenca');
  await editar('Doação', () => valor.fill('5000'));
  await ver('Conexão perdida');
  modo();
  await linha('Lucas Souza').getByRole('switch').click();
  assert.equal((await salva(2)).valor, null);
  await linha('Lucas Souza').getByText('Não foi salvo').waitFor();
  await linha('Lucas Souza').getByRole('button', { name: 'Doação' }).click();
  await editor.getByText('Não foi salvo').waitFor();
  await becomes(() => valor.inputValue(), '50,00');
  await voltar('doacao');
  await linha('Lucas Souza').getByText('Não foi salvo').waitFor({ state: 'detached' });
  await linha('Lucas Souza').getByRole('button', { name: 'Doação' }).click();
  assert.deepEqual([await valor.inputValue(), await editor.getByText('Não foi salvo').count()], ['', 0]);
});

test('a search that overtakes a save does not bring the old row back', async () => {
  const soltar = it.hold('/evento/salvar-presenca');
  await daEquipe('Chamada');
  await buscar('Lucas');
  await linha('Lucas Souza').getByRole('switch').click();
  await buscar('Souza');
  await linha('Helena Souza').waitFor();
  await becomes(() => linha('Lucas Souza').getByRole('switch').isChecked());
  soltar();
});

test('a grade takes today as its day, saves only when it changes, and goes back when refused', async () => {
  const campo = (name: string) => linha('Beatriz Ferreira Lima').getByRole('combobox', { name });
  async function avaliar(name: string) {
    await campo('Nota').click();
    await it.page.getByRole('radio', { name, exact: true }).click();
    assert.equal(await it.page.getByRole('radio').count(), 12);
    await botao('Confirmar').click();
    await it.page.locator('ion-alert').waitFor({ state: 'detached' });
  }
  await it.page.clock.setFixedTime('2026-03-10T23:30:00-03:00');
  await daEquipe('Avaliar');
  await avaliar('8');
  const { nota_avaliacao, data_avaliacao } = await salva(1);
  assert.deepEqual([nota_avaliacao, data_avaliacao], [8, '2026-03-10']);
  await avaliar('8');
  await campo('Recebido Em').click();
  await botao('Confirmar').click();
  modo('recusar', '/evento/salvar-presenca');
  await avaliar('S/N');
  await ver('Operação recusada');
  assert.equal((await salva(2)).nota_avaliacao, -1);
  assert.equal(await campo('Nota').innerText(), '8');
  assert.deepEqual(it.platform.dados.presencas.at(-1)!.notas, { 130: { nota: 800, data: '2026-03-10' } });
});

test('a grade keeps the day that another teacher has entered meanwhile', async () => {
  await daEquipe('Avaliar');
  const nota = it.page.getByRole('combobox', { name: 'Nota' }).last();
  await nota.waitFor();
  let soltar!: () => void;
  const rede = new Promise<void>((done) => (soltar = done));
  it.reply('/evento/get-presencas-avaliacao', async (_: unknown, own: () => Promise<PresencaEncontro[]>) => {
    await rede;
    return (await own()).map((linha) => ({ ...linha, data_avaliacao: '2026-03-01' }));
  });
  await nota.click();
  await it.page.getByRole('radio', { name: '7', exact: true }).click();
  await botao('Confirmar').click();
  // On a slow network the grade shows at once too.
  await becomes(() => nota.innerText(), '7');
  soltar();
  const { nota_avaliacao, data_avaliacao } = await salva(1);
  assert.deepEqual([nota_avaliacao, data_avaliacao], [7, '2026-03-01']);
});
