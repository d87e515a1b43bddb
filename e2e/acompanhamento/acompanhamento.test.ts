import assert from 'node:assert/strict';
import { test } from 'node:test';
import { pages } from '../../src/app/shell/pages.ts';
import { becomes, choose, homeButton, homeWith, phone, uncovered } from '../harness.ts';
import { naTela, noTopo } from '../passos.ts';

const it = phone();
const api = (operation: string) => `/acompanhamento/${operation}`;
const { modo, responder } = naTela(it);
const { botao, topo } = noTopo(it);
const card = (text: string) => topo().locator('acompanhamento-card', { hasText: text });
const field = (label: string) => topo().locator('app-field', { hasText: new RegExp(`^\\s*${label}`) });
const descricao = () => topo().getByRole('textbox', { name: 'Descrição' });
const gone = (page: string) => it.page.locator(`page-acompanhamento-${page}`).waitFor({ state: 'detached' });
const enviado = async (operation: string, nth?: number) => (await it.request(api(operation), nth)).body;

/** The demonstration's today, and the days around it. */
function dia(daquiA = 0) {
  const hoje = it.platform.dados.acompanhamentos[2]!.datahora.slice(0, 10);
  return new Date(Date.parse(hoje) + daquiA * 86_400_000).toISOString().slice(0, 10);
}

async function arrive(page: string) {
  await it.page.locator(`page-${page}`).waitFor();
  await uncovered(it.page);
}

async function board() {
  await it.page.clock.setSystemTime(`${dia()}T12:00:00-03:00`);
  await it.open('AcompanhamentoPage', null, 'equipe');
  await card('Visita no lar').waitFor();
}

async function go(name: string, page: string, from = topo()) {
  await from.getByRole('button', { name, exact: true }).click();
  await arrive(`acompanhamento-${page}`);
}

async function back(from: string) {
  await botao('Voltar').click();
  await gone(from);
}

async function hora(label: string, time: string) {
  await field(label).locator('[field]').click();
  await it.page.waitForFunction(() => document.activeElement?.closest('ion-modal.dialogo'));
  for (const [i, name] of ['Hora', 'Minuto'].entries()) {
    await it.page.getByRole('slider', { name }).focus();
    await it.page.keyboard.type(time.split(':')[i]!);
  }
  await botao('Confirmar').click();
  await it.page.locator('wheels-dialog').waitFor({ state: 'detached' });
}

async function data(label: string, daquiA: number) {
  await field(label).getByRole('button', { name: 'Calendário' }).click();
  await it.page.locator('calendar-dialog').waitFor();
  if (dia(daquiA).slice(0, 7) !== dia().slice(0, 7)) await botao('Próximo mês').click();
  const name = new Date(dia(daquiA)).toLocaleDateString('pt-BR', { dateStyle: 'long', timeZone: 'UTC' });
  await topo()
    .getByLabel(new RegExp(`^${name}$`, 'i'))
    .click();
  await botao('Confirmar').click();
  await it.page.locator('calendar-dialog').waitFor({ state: 'detached' });
}

async function pick(add: string, nome: string) {
  await botao(add).click();
  const picker = it.page.locator('page-buscar-pessoa');
  await picker.getByRole('searchbox').fill(nome);
  await picker.locator('app-pessoa').nth(1).waitFor({ state: 'detached' });
  await picker.getByText(nome).click();
  await picker.waitFor({ state: 'detached' });
}

/** A save that is refused, and then lost, leaves its page open; the third goes through. Gives its body. */
async function insist(name: string, operation: string, page: string) {
  const before = it.sent(api(operation)).length;
  it.platform.api.modos = [{ modo: 'recusar', caminho: api(operation) }];
  await botao(name).click();
  await it.page.getByText('Operação recusada pela demonstração').waitFor();
  await responder('OK');
  it.platform.api.modos = [{ modo: 'falhar', caminho: api(operation) }];
  await botao(name).click();
  await it.request(api(operation), before + 2);
  await it.page.getByText('Conexão perdida').first().waitFor();
  await uncovered(it.page);
  it.platform.api.modos = [];
  await botao(name).click();
  await gone(page);
  assert.deepEqual(await enviado(operation, before + 3), await enviado(operation, before + 1));
  return enviado(operation, before + 3);
}

test('a follow-up is created with two participants, in spite of a clash', async () => {
  const { page } = it;
  await board();
  await go('Novo', 'add');
  await botao('Próximo').click();
  await topo().getByRole('alert').nth(4).waitFor();
  await choose(page, 'Categoria', 'Aconselhamento');
  await choose(page, 'Ação', 'Conversa pastoral');
  await choose(page, 'Categoria', 'Visitação');
  await choose(page, 'Status', 'Agendado');
  await hora('Hora Inicio', '10:30');
  await botao('Próximo').click();
  // The action of the former category has gone.
  await field('Ação').getByRole('alert').waitFor();
  await choose(page, 'Ação', 'Visita no lar');
  await hora('Hora Inicio', '10:15');
  await descricao().fill('Primeira visita');
  await go('Próximo', 'add-part');
  await botao('Próximo').click();
  await page.getByText('no mínimo um participante').waitFor();
  for (const nome of ['Henrique', 'Priscila', 'Henrique']) await pick('Adicionar Participante', `${nome} Teixeira`);
  await go('Próximo', 'add-resp');

  await pick('Adicionar Responsável', 'Vera Barbosa');
  await responder('Não');
  await pick('Adicionar Responsável', 'Renata Almeida');
  await page.getByText('já possui um acompanhamento nesse horário').waitFor();
  await responder('Sim');
  await pick('Adicionar Responsável', 'Marcos Souza');
  await botao('Opções: Marcos Souza').waitFor();
  const [inicio, fim] = [`${dia()} 10:15:00`, `${dia()} 11:15:00`];
  const { idPessoa, ...periodo } = await enviado('validar-horario-responsavel');
  assert.deepEqual([Number(idPessoa), periodo], [25, { inicio, fim }]);
  assert.equal(it.sent('/pessoa/buscar').at(-1)!.query['idOperacao'], '1');

  const { acompanhamento, participantes, responsaveis } = await insist('Finalizar', 'salvar-acompanhamento', 'add');
  assert.deepEqual([participantes.join(), responsaveis.join()], ['46,47', '9,5']);
  const { idAcompanhamentoOperacao, idAcompanhamentoStatus, ...resto } = acompanhamento;
  assert.deepEqual([idAcompanhamentoOperacao, idAcompanhamentoStatus].map(Number), [1, 1]);
  assert.deepEqual(resto, {
    ...{ acompanhamento: 'Primeira visita', titulo: '', restrito: '0' },
    ...{ datahora: inicio, dataHoraFim: fim, idAcompanhamentoPai: null },
  });
  await card('Priscila Teixeira').waitFor();
});

test('an edit keeps what rescheduling has saved, and finishing closes the record', async () => {
  const { page } = it;
  await board();
  const [datahora, dataHoraFim] = [`${dia()} 23:30:00`, `${dia(1)} 00:30:00`];
  await go('Gerenciar', 'gerenciar', card('Visita no lar'));
  await go('Reagendar', 'reagendar');
  await hora('Nova Hora Inicio', '23:30');
  await choose(page, 'Motivo', 'Remarcado a pedido');
  const { acompanhamento: movido } = await insist('Reagendar', 'reagendar-acompanhamento', 'reagendar');
  assert.deepEqual([Number(movido.id), movido.datahora, movido.dataHoraFim], [3, datahora, dataHoraFim]);

  await go('Editar Acompanhamento', 'add');
  await botao('Status, Remarcado a pedido').waitFor();
  await descricao().fill('Levar a ceia e o hinário.');
  const { acompanhamento: editado } = await insist('Salvar', 'salvar-acompanhamento-detalhes', 'add');
  assert.deepEqual(
    [editado.datahora, editado.dataHoraFim, Number(editado.idAcompanhamentoStatus), editado.idAcompanhamentoPai],
    [datahora, dataHoraFim, 3, null],
  );

  await go('Finalizar', 'finalizar');
  await choose(page, 'Status', 'Concluído');
  const fim = await insist('Finalizar', 'finalizar-acompanhamento', 'finalizar');
  assert.deepEqual([Number(fim.idAcompanhamentoStatus), fim.descricao], [5, 'Levar a ceia e o hinário.']);
  await topo().locator('.green', { hasText: 'Concluído' }).waitFor();
  assert.equal(
    await topo()
      .getByRole('button', { name: /Editar|Finalizar|Reagendar/ })
      .count(),
    0,
  );

  // The board shows it even when it cannot be read again.
  it.platform.api.modos = [{ modo: 'falhar' }];
  await back('gerenciar');
  await botao('Tentar novamente').waitFor();
  await card('Concluído').getByText('23:30').waitFor();
});

/** Saves, and goes back twice before the answer: the cover closes, then the page. */
async function leaveSaving(name: string, operation: string, page: string) {
  const release = it.hold(api(operation));
  await botao(name).click();
  await it.request(api(operation));
  await it.page.locator('ion-loading').waitFor();
  await it.page.keyboard.press('Escape');
  await uncovered(it.page);
  await it.page.keyboard.press('Escape');
  await gone(page);
  return release;
}

test('an edit keeps a rescheduling that ended after the way back', async () => {
  await board();
  await go('Gerenciar', 'gerenciar', card('Visita no lar'));
  await go('Reagendar', 'reagendar');
  await hora('Nova Hora Inicio', '17:00');
  await choose(it.page, 'Motivo', 'Remarcado a pedido');
  (await leaveSaving('Reagendar', 'reagendar-acompanhamento', 'reagendar'))();
  await go('Editar Acompanhamento', 'add');
  await botao('Salvar').click();
  assert.equal((await enviado('salvar-acompanhamento-detalhes')).acompanhamento.datahora, `${dia()} 17:00:00`);
});

test('a creation that ends after two steps were left closes the form, and the board shows it', async () => {
  await board();
  await go('Gerenciar', 'gerenciar', card('Visita no lar'));
  await go('Encaminhar', 'add');
  await hora('Hora Inicio', '16:00');
  await go('Próximo', 'add-part');
  await go('Próximo', 'add-resp');
  await pick('Adicionar Responsável', 'Marcos Souza');
  await botao('Opções: Marcos Souza').waitFor();
  const release = await leaveSaving('Finalizar', 'salvar-acompanhamento', 'add-resp');
  await back('add-part');
  release();
  await gone('gerenciar');
  await card('Visita no lar').getByRole('button', { name: 'Visualizar' }).waitFor();
});

test('a forwarded follow-up joins its chain and the person’s history', async () => {
  await board();
  await go('Gerenciar', 'gerenciar', card('Visita no lar'));
  await go('Encaminhar', 'add');
  await hora('Hora Inicio', '16:00');
  await go('Próximo', 'add-part');
  await topo().getByText('Rosa Dias').waitFor();
  assert.equal(
    await topo()
      .getByRole('button', { name: /Adicionar|Opções/ })
      .count(),
    0,
  );
  await go('Próximo', 'add-resp');
  await pick('Adicionar Responsável', 'Marcos Souza');
  await botao('Opções: Marcos Souza').waitFor();
  const { acompanhamento, participantes } = await insist('Finalizar', 'salvar-acompanhamento', 'gerenciar');
  assert.deepEqual([Number(acompanhamento.idAcompanhamentoPai), participantes.join()], [1, '54,55']);

  await go('Visualizar', 'filhos-historico', card('Visita no lar'));
  // The page offers a responsible's actions; the platform knows better.
  await go('Gerenciar', 'gerenciar', card('Marcos Souza'));
  await go('Editar Acompanhamento', 'add');
  await botao('Salvar').click();
  await it.page.getByText('Somente os responsáveis podem alterar').waitFor();
  await responder('OK');
  await back('add');
  await back('gerenciar');
  await card('Marcos Souza').getByText('Rosa Dias').click();
  await topo().getByRole('button', { name: 'Acompanhamentos' }).click();
  await arrive('acompanhamento-pessoa');
  await card('16:00').first().waitFor();
  await becomes(() => card('Visita').count(), 4);
});

test('a follow-up of nobody is taken on only when the platform agrees, and its people change only when saved', async () => {
  const { page } = it;
  await board();
  await topo().locator('ion-segment-button', { hasText: 'Equipe' }).click();
  await go('Detalhes', 'gerenciar', card('Nenhum Responsável Informado'));
  it.platform.api.modos = [{ modo: 'recusar' }];
  await botao('Assumir Acompanhamento').click();
  await page.getByRole('button', { name: 'Sim' }).click();
  await page.getByText('Deseja realmente assumir').waitFor({ state: 'detached' });
  await responder('OK');
  assert.equal(await botao('Encaminhar').count(), 0);
  it.platform.api.modos = [];
  await botao('Assumir Acompanhamento').click();
  await responder('Sim');

  await go('Editar Participantes', 'add-part');
  await pick('Adicionar Participante', 'Lúcia Moreira');
  await back('add-part');
  await go('Editar Participantes', 'add-part');
  await pick('Adicionar Participante', 'Rosa Dias');
  await botao('Opções: Wagner Moreira').click();
  await page.getByRole('button', { name: 'Remover Pessoa' }).click();
  await responder('Sim');
  const { pessoas, isResponsavel } = await insist('Salvar', 'salvar-pessoas-acompanhamento', 'add-part');
  assert.deepEqual([pessoas.join(), isResponsavel], ['55', false]);
  await topo().getByText('Rosa Dias').click();
  await arrive('acompanhamento-part-det');
  assert.match(
    (await topo().getByRole('link', { name: 'Como Chegar?' }).getAttribute('href'))!,
    /q=Rua%20Frei%20Caneca/,
  );
});

/** Takes on the follow-up of nobody, whose notes are restricted. */
async function assumirRestrito(antes = () => {}) {
  const registro = it.platform.dados.acompanhamentos.find(({ responsaveis }) => !responsaveis.length)!;
  Object.assign(registro, { restrito: true, descricao: 'Em sigilo' });
  await board();
  await topo().locator('ion-segment-button', { hasText: 'Equipe' }).click();
  await go('Detalhes', 'gerenciar', card('Nenhum Responsável Informado'));
  antes();
  await botao('Assumir Acompanhamento').click();
  await responder('Sim');
  await it.page.getByText('assumido com sucesso').waitFor();
  return registro;
}

test('the restricted notes of a follow-up that was taken on outlast its edit', async () => {
  const registro = await assumirRestrito();
  await go('Editar Acompanhamento', 'add');
  await choose(it.page, 'Status', 'Em andamento');
  await botao('Salvar').click();
  await gone('add');
  assert.deepEqual([registro.idStatus, registro.descricao], [2, 'Em sigilo']);
});

test('nothing that replaces restricted notes opens until they have been read', async () => {
  await assumirRestrito(() => modo('falhar', api('get-acompanhamentos')));
  for (const name of ['Editar Acompanhamento', 'Finalizar']) {
    const lidas = it.sent(api('get-acompanhamentos')).length;
    await botao(name).click();
    await it.request(api('get-acompanhamentos'), lidas + 1);
    await uncovered(it.page);
  }
  modo();
  await go('Finalizar', 'finalizar');
  assert.equal(await descricao().inputValue(), 'Em sigilo');
  assert.equal(await it.page.locator('page-acompanhamento-add').count(), 0);
});

test('somebody else’s restricted follow-up is not edited, whatever the opener claims', async () => {
  const acompanhamento = { id: 6, isCompromisso: 0, tipo: 1, restrito: 1, descricao: null, responsaveis: [] };
  await it.open('AcompanhamentoGerenciarPage', { acompanhamento, isResponsavel: true }, 'equipe');
  await botao('Editar Acompanhamento').click();
  await it.page.getByText('somente para responsáveis').waitFor();
  await responder('OK');
  assert.equal(await it.page.locator('page-acompanhamento-add').count(), 0);
});

test('what is forwarded after finishing starts with the former status', async () => {
  await board();
  await go('Gerenciar', 'gerenciar', card('Visita no lar'));
  await go('Finalizar', 'finalizar');
  await choose(it.page, 'Status', 'Concluído');
  await botao('Finalizar').click();
  await gone('finalizar');
  await go('Encaminhar', 'add');
  await hora('Hora Inicio', '16:00');
  await go('Próximo', 'add-part');
  await go('Próximo', 'add-resp');
  await pick('Adicionar Responsável', 'Marcos Souza');
  await botao('Opções: Marcos Souza').waitFor();
  await botao('Finalizar').click();
  assert.equal(Number((await enviado('salvar-acompanhamento')).acompanhamento.idAcompanhamentoStatus), 1);
});

test('the end is on the next day only while its time lies before the start’s, and a chosen date stays', async () => {
  async function editar(mudar: () => Promise<unknown>) {
    await go('Editar Compromisso', 'add');
    await mudar();
    await botao('Salvar').click();
    await gone('add');
    const { datahora, dataHoraFim } = it.sent(api('salvar-compromisso-detalhes')).at(-1)!.body.acompanhamento;
    return [datahora, dataHoraFim];
  }
  await board();
  await go('Gerenciar', 'gerenciar', card('Reunião com os diáconos'));
  assert.deepEqual(await editar(() => hora('Hora Fim', '00:30')), [`${dia()} 18:00:00`, `${dia(1)} 00:30:00`]);
  assert.deepEqual(await editar(() => hora('Hora Fim', '19:00')), [`${dia()} 18:00:00`, `${dia()} 19:00:00`]);
  const escolhida = await editar(async () => {
    await data('Data de Fim', 3);
    await hora('Hora Fim', '12:00');
  });
  assert.equal(escolhida[1], `${dia(3)} 12:00:00`);
  assert.equal((await editar(() => hora('Hora Fim', '19:00')))[1], `${dia(3)} 19:00:00`);
  assert.equal((await editar(() => data('Data de Inicio', 0)))[1], `${dia(3)} 19:00:00`);
  const movido = await editar(async () => {
    await hora('Hora Inicio', '20:00');
    await data('Data de Inicio', 2);
    await hora('Hora Fim', '21:00');
  });
  assert.deepEqual(movido, [`${dia(2)} 20:00:00`, `${dia(2)} 21:00:00`]);
});

test('a record that doesn’t say whether it is restricted is saved as public, though the field is locked', async () => {
  Object.assign(it.platform.dados.instituicoes[0]!.configPortalAplicativo!, { 213: 0 });
  it.reply(api('get-acompanhamentos'), async (_, own) => ({
    meus: (await own()).meus.map((linha: object) => ({ ...linha, restrito: null })),
  }));
  await board();
  await go('Gerenciar', 'gerenciar', card('Visita no lar'));
  await go('Editar Acompanhamento', 'add');
  await botao('Salvar').click();
  assert.equal((await enviado('salvar-acompanhamento-detalhes')).acompanhamento.restrito, '0');
});

test('the next edit sends back what the last one saved, whatever the platform replies to it', async () => {
  const semNomes = { idCategoria: null, categoria: null, acao: null, status: null };
  const respostas = [{ acompanhamento: { id: '12' } }, true, { acompanhamento: { ...semNomes, participantes: null } }];
  await board();
  await go('Gerenciar', 'gerenciar', card('Visita no lar'));
  await go('Editar Acompanhamento', 'add');
  await choose(it.page, 'Categoria', 'Aconselhamento');
  await choose(it.page, 'Ação', 'Conversa pastoral');
  await choose(it.page, 'Status', 'Em andamento');
  await descricao().fill('Primeira conversa');
  for (const resposta of respostas) {
    it.reply(api('salvar-acompanhamento-detalhes'), resposta);
    await botao('Salvar').click();
    await gone('add');
    for (const texto of ['Conversa pastoral', 'Aconselhamento', 'Em andamento', 'Otávio Dias', 'Rosa Dias'])
      await topo().getByText(texto, { exact: true }).waitFor();
    await go('Editar Acompanhamento', 'add');
  }
  const [primeiro, ...outros] = it.sent(api('salvar-acompanhamento-detalhes')).map(({ body }) => body);
  assert.equal(primeiro!.acompanhamento.acompanhamento, 'Primeira conversa');
  assert.deepEqual(outros, [primeiro, primeiro]);
});

for (const passo of ['Editar Acompanhamento', 'Encaminhar'])
  test(`“${passo}” begins with the notes that a colleague has written since the board was read`, async () => {
    await board();
    await go('Gerenciar', 'gerenciar', card('Visita no lar'));
    it.platform.dados.acompanhamentos[2]!.descricao = 'Pediu uma nova visita';
    await go(passo, 'add');
    assert.equal(await descricao().inputValue(), 'Pediu uma nova visita');
  });

test('an appointment needs only its time, and the filter finds it', async () => {
  const { page } = it;
  await board();
  await go('Novo', 'add');
  await choose(page, 'Tipo', 'Compromisso');
  await topo().getByRole('textbox', { name: 'título' }).fill('Ensaio');
  await hora('Hora Inicio', '07:00');
  await hora('Hora Fim', '08:00');
  const { acompanhamento } = await insist('Salvar', 'salvar-compromisso-detalhes', 'add');
  assert.deepEqual(
    [acompanhamento.id, acompanhamento.titulo, acompanhamento.idAcompanhamentoOperacao],
    ['', 'Ensaio', ''],
  );
  await card('Ensaio').waitFor();

  await go('Filtrar', 'filtro');
  await choose(page, 'Categoria', 'Visitação');
  await choose(page, 'Ação', 'Visita no lar');
  await choose(page, 'Categoria', 'Aconselhamento');
  await botao('Filtrar').click();
  const { idCategoria, ...filtro } = (await enviado('get-acompanhamentos', 3)).filtro;
  assert.equal(Number(idCategoria), 2);
  assert.deepEqual(filtro, {
    dataInicio: dia(),
    dataFim: dia(),
    tipo: null,
    idAcompanhamentoOperacao: null,
    pessoa: {},
  });
  await gone('filtro');
  await card('Ensaio').waitFor({ state: 'detached' });
  await card('Conversa pastoral').waitFor();
});

test('a restricted appointment stays restricted when it is edited', async () => {
  const compromisso = it.platform.dados.acompanhamentos.find(({ idAcao }) => !idAcao)!;
  compromisso.restrito = true;
  await board();
  await go('Gerenciar', 'gerenciar', card('Reunião com os diáconos'));
  await go('Editar Compromisso', 'add');
  await descricao().fill('Assunto reservado');
  await botao('Salvar').click();
  await gone('add');
  assert.deepEqual([compromisso.descricao, compromisso.restrito], ['Assunto reservado', true]);
});

test('the history keeps restricted notes from whoever is not responsible', async () => {
  await board();
  let resposta = '';
  it.reply(api('get-historico-pessoa'), async (_, own) => JSON.parse((resposta = JSON.stringify(await own()))));
  await go('Histórico', 'historico');
  await go('Detalhes', 'gerenciar', card('Conversa pastoral'));
  await topo().getByText('Conversa sobre o luto').waitFor();
  assert.doesNotMatch(resposta, /Terceiro encontro/);
  await back('gerenciar');
  await go('Filtrar', 'filtro-historico');
  await choose(it.page, 'Acompanhamentos', 'Equipe');
  await botao('Filtrar').click();
  await it.request(api('get-historico-pessoa'), 3);
  const [primeira, , filtrada] = it.sent(api('get-historico-pessoa')).map(({ query }) => query);
  assert.deepEqual(primeira, { dataInicio: '', dataFim: '', filtro: '' });
  assert.deepEqual(filtrada, { dataInicio: dia(-10), dataFim: dia(), filtro: '0' });
});

test('fields that the switches lock are still checked and sent', async () => {
  Object.assign(it.platform.dados.instituicoes[0]!.configPortalAplicativo!, { 213: 0, 214: 0 });
  await board();
  await go('Gerenciar', 'gerenciar', card('Conversa pastoral'));
  await go('Editar Acompanhamento', 'add');
  assert.equal(await topo().locator('ion-content').locator('button:enabled, textarea:enabled').count(), 0);
  it.reply(api('salvar-acompanhamento-detalhes'), { acompanhamento: { id: 4, dataHoraFim: '' } });
  await botao('Salvar').click();
  await gone('add');
  const { acompanhamento } = await enviado('salvar-acompanhamento-detalhes');
  assert.deepEqual([acompanhamento.restrito, acompanhamento.dataHoraFim], ['1', `${dia()} 14:50:00`]);
  await go('Editar Acompanhamento', 'add');
  await botao('Salvar').click();
  await field('Hora Fim').getByRole('alert').waitFor();
  assert.equal(it.sent(api('salvar-acompanhamento-detalhes')).length, 1);
});

test('a foreign participant’s chat has their own dialling code', async () => {
  const pessoa = { id: 39, nome: 'Emily', telCelular: '7700 900-123', ddiTelCelular: '+44' };
  await it.open('AcompanhamentoPartDetPage', { pessoa }, 'equipe');
  assert.match((await it.page.locator('a.conversa').getAttribute('href'))!, /phone=447700900123$/);
});

test('a member reaches none of the pages, and the platform tells a member nothing', async () => {
  const { page, platform } = it;
  const nomes = Object.keys(pages).filter((nome) => nome.startsWith('Acompanhamento'));
  platform.dados.layout = homeWith(nomes.map((nome) => [nome]));
  await it.start('membro', '/#/acompanhamento-historico');
  await responder('Ok');
  for (const nome of nomes) {
    await homeButton(page, nome).click();
    await page.getByText('Sem Acesso').waitFor();
    await responder('Ok');
  }
  assert.equal(await page.locator('ion-modal').count(), 0);
  const headers = { Authorization: `Bearer ${platform.dados.pessoas[0]!.apiKey}` };
  const reply = await page.request.get(platform.api.atual + api('get-historico-pessoa'), { headers });
  assert.deepEqual(Object.keys(await reply.json()), ['error', 'message']);
});
