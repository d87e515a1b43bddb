/*
 * Walks through the children's pages as a guardian, as staff and as a new user, against a demo
 * platform. Pages are reached by signing in and tapping, by it.open with the data a page would be
 * given, or by address. Small helpers find a page, tap in it, wait for a text or read the body of
 * the nth request to an operation. platform sets or lifts one fault at a time, it.reply and
 * it.hold govern single answers, and showCode puts a code before the camera. The recurring
 * question is whether the screen claims something that the platform hasn't agreed to.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { barriers } from '../audit.ts';
import { cameraOff, showCode } from '../camera.ts';
import { choose, phone, uncovered } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const estacao = 'estacao:recepcao:instituicao-1:1';
const reuniao = { id: 3, id_ovelhinhas: 3 };

/**
 * An empty name stands for the main page: '' gives page-ovelhinhas, and 'familiares' gives
 * page-ovelhinhas-familiares.
 */
const em = (pagina: string) => it.page.locator(`page-ovelhinhas${pagina && '-'}${pagina}`);
const tocar = (pagina: string, nome: string | RegExp) =>
  em(pagina).getByRole('button', { name: nome, exact: true }).click();
/**
 * exact applies to plain strings only. A regular expression may match part of a text, which suits
 * notices whose full wording isn't spelled out.
 */
const ver = (texto: string | RegExp) => it.page.getByText(texto, { exact: true }).first().waitFor();
const fechou = (pagina: string) => em(pagina).waitFor({ state: 'detached' });
/**
 * nth starts at 1 and counts requests to the same operation, so a test that tries again must ask
 * for the later one.
 */
const corpo = async (operacao: string, nth = 1) => (await it.request(`/ovelhinhas/${operacao}`, nth)).body;
const linha = (nome: string) => it.page.locator('linha-participante', { hasText: nome });
const escolher = (nome: string) => it.page.locator('page-buscar-pessoa app-pessoa', { hasText: nome }).click();

/**
 * Replaces the whole list of faults, so a new one ends the one before, and a call without
 * arguments lifts whatever was set. It can only name paths below /ovelhinhas/.
 */
function platform(modo?: 'recusar' | 'falhar', operacao = '') {
  it.platform.api.modos = modo ? [{ modo, caminho: `/ovelhinhas/${operacao}` }] : [];
}

const { responder } = naTela(it);

async function entrar(login: string) {
  await it.start(login);
  await it.page.getByText('Comunidade', { exact: true }).first().click();
  await it.page.getByRole('button', { name: 'Ovelhinhas' }).click();
  await ver('Um lugar seguro para os pequenos.');
}

async function acao(nome: string) {
  await tocar('', 'Opções');
  await tocar('', nome);
}

/** Fills in a child born today. */
async function preencher(nome: string) {
  await em('editar-familiar').getByRole('textbox', { name: 'Nome' }).fill(nome);
  await choose(it.page, 'Parentesco', 'Filho(a)');
  // The dialog is confirmed as it opens, with no day chosen, which gives today's date. A later
  // test relies on this when it expects '0 Anos'.
  await em('editar-familiar').locator('date-field [field]').click();
  await it.page.locator('.dialogo').getByText('Confirmar', { exact: true }).click();
  // The dialog must be gone before the caller goes on, or it would lie over the next button.
  await it.page.locator('.dialogo').waitFor({ state: 'detached' });
}

test('a mother adds a child, once although its link fails twice, and gives it a second guardian', async () => {
  await entrar('membro');
  assert.equal(await em('').getByRole('button', { name: 'Gerenciar' }).count(), 0);
  await acao('Familiares');
  await tocar('familiares', 'Adicionar Novo Dependente');
  await preencher('Teo Lima');
  await it.page.getByRole('checkbox', { name: 'Necessidades Alimenticia' }).click();
  await tocar('editar-familiar', 'Salvar');
  // With the box ticked and nothing written beside it, saving stops at this message.
  await ver('As necessidades alimentícias devem ser informadas');
  await it.page.getByPlaceholder('Digite as necessidades alimentícias').last().fill('Sem glúten');
  for (const [modo, aviso] of [
    ['recusar', /recusada/],
    ['falhar', /Conexão perdida/],
  ] as const) {
    // Only the link between child and guardian fails. The child itself has been created by then,
    // so another try must not create it a second time.
    platform(modo, 'salvar-vinculo-dependentes');
    await tocar('editar-familiar', 'Salvar');
    await ver(aviso);
  }
  platform();
  await tocar('editar-familiar', 'Salvar');
  await ver('Familiar adicionado com sucesso');
  const { pessoa } = await corpo('update-pessoa');
  // The birth date is compared with itself, because it depends on the day the test runs. The
  // remaining fields are fixed, including the nulls for what was left blank.
  assert.deepEqual(pessoa, {
    ...{ nome: 'Teo Lima', idParentesco: 3, nascimento: pessoa.nascimento, especial: null, alimenticia: 'Sem glúten' },
    ...{ email: null, telefone: null, foto: null, cpf: '' },
  });
  // Saving was pressed three times with valid data, yet only one person of this name may exist, so
  // the second place must come out undefined.
  const [teo, outro] = it.platform.dados.pessoas.filter(({ nome }) => nome === 'Teo Lima');
  assert.equal(outro, undefined);

  await tocar('familiares', 'Opções: Teo Lima');
  await responder('Novo responsável');
  await tocar('add-responsavel', 'Selecionar Responsável');
  await it.page.getByRole('searchbox').fill('Rafael');
  await escolher('Rafael');
  await tocar('add-responsavel', 'Salvar');
  await ver('O parentesco deve ser informado');
  await choose(it.page, 'Parentesco', 'Pai');
  await tocar('add-responsavel', 'Salvar');
  await ver('Responsável adicionado com sucesso');
  // The keys are the guardians. The mother's entry, 1, is still there, and the second guardian has
  // been added beside it.
  assert.deepEqual(teo!.autorizados, { 1: 3, 2: 3 });
});

test('the first child is linked to whoever adds it, also where the platform refuses to list no family', async () => {
  platform('falhar', 'get-familiares');
  await it.open('OvelhinhasFamiliaresPage');
  await tocar('familiares', 'Adicionar Novo Dependente');
  // The page asked for the family when it opened, and the button asks again. With that answer lost
  // nobody can tell whether there is a family, so the form must not open.
  await it.request('/ovelhinhas/get-familiares', 2);
  await uncovered(it.page);
  assert.equal(await em('editar-familiar').count(), 0);
  // A refusal, unlike a lost connection, is taken as having no family yet. The form opens, and the
  // child is linked to the person who adds it.
  platform('recusar', 'get-familiares');
  await tocar('familiares', 'Adicionar Novo Dependente');
  await preencher('Teo Lima');
  await tocar('editar-familiar', 'Salvar');
  await ver('Familiar adicionado com sucesso');
  const teo = it.platform.dados.pessoas.find(({ nome }) => nome === 'Teo Lima');
  assert.deepEqual(teo!.autorizados, { 1: 3 });
});

test('an edit keeps the number that the form does not ask for', async () => {
  const pessoa = { id: 4, nome: 'Júlia', idParentesco: '3', nascimento: '2020-01-05 00:00:00', cpf: '52998224725' };
  await it.open('OvelhinhasEditarFamiliarPage', { pessoa });
  await tocar('editar-familiar', 'Salvar');
  const enviada = (await corpo('update-pessoa')).pessoa;
  // Spreading enviada first lets it carry further fields. Those of pessoa must come back
  // unchanged, including the cpf that the form doesn't show, and only the birth date loses its
  // time.
  assert.deepEqual(enviada, { ...enviada, ...pessoa, nascimento: '2020-01-05' });
});

test('she registers both children at the print station, whose code is never shown', async () => {
  await entrar('membro');
  await acao('Imprimir');
  await it.page.getByRole('checkbox', { name: /Davi/ }).click();
  await uncovered(it.page);
  await it.page.getByRole('checkbox', { name: /Júlia/ }).click();
  // Júlia's class is asked for when her box is tapped. Going back without choosing one must leave
  // the box unticked, as the next line demands.
  await tocar('imprimir-codigo', 'Voltar');
  await it.page.getByRole('checkbox', { name: /Júlia/, checked: false }).click();
  await uncovered(it.page);
  await it.page.getByRole('radio', { name: 'Jardim' }).click();
  await ver('Selecionar Participantes');
  // A code of the same shape but for another institution. It must be turned down on the phone,
  // before anything is sent.
  await showCode(it.page, 'estacao:recepcao:instituicao-2:1');
  await tocar('imprimir-codigo', 'Imprimir');
  await ver('Codigo inválido');
  await cameraOff(it.page);
  assert.equal(it.sent('/ovelhinhas/inscrever-reuniao').length, 0);

  await showCode(it.page, estacao);
  platform('falhar', 'inscrever-reuniao');
  await tocar('imprimir-codigo', 'Imprimir');
  await ver(/Conexão perdida/);
  platform('recusar', 'inscrever-reuniao');
  await tocar('imprimir-codigo', 'Imprimir');
  await responder('fechar');
  platform();
  await tocar('imprimir-codigo', 'Imprimir');
  await ver(/Retire as etiquetas/);
  // Searches the whole markup, not just the visible text, for a part of the station's code.
  assert.doesNotMatch(await it.page.content(), /instituicao-1/);
  await responder('fechar');
  await fechou('imprimir-codigo');
  // The third sending is the accepted one, after the lost and the refused one. The rejected code
  // before them sent nothing.
  const { familiares, ...resto } = await corpo('inscrever-reuniao', 3);
  assert.deepEqual([Number(resto.idPessoa), resto.apiToken, Number(resto.idInstituicaoFiltro)], [1, estacao, 1]);
  // Each line reads child, class, meeting. The first child goes without a meeting, which the
  // template turns into the word 'undefined'; Júlia, 4, goes to class 2 and meeting 2.
  assert.deepEqual(
    familiares.map((um: Record<string, string>) => `${um.id} ${um.id_ovelhinhas} ${um.id_reuniao}`),
    ['3 3 undefined', '4 2 2'],
  );
  await acao('Imprimir');
  await ver('Pessoa Já Inscrita');
  await it.page.goto('/demo/codigos');
  await ver('Alergia a amendoim');
});

test('staff find a child by its code, reprint its label, and hand it over only when the platform agrees', async () => {
  await entrar('equipe');
  await tocar('', 'Gerenciar');
  await tocar('listagem', 'Opções: Primários');
  await responder('Reuniões');
  await tocar('listagem-reunioes', /A ovelha perdida/);
  await linha('Sofia').waitFor();
  for (const [nome, outra] of [
    ['Sofia Pereira', 'Enzo'],
    ['Enzo Azevedo', 'Sofia'],
  ] as const) {
    const { id } = it.platform.dados.pessoas.find((uma) => uma.nome === nome)!;
    // The code uses single quotes, so JSON.parse would reject it as it stands. The page must still
    // get the child's name out of it, as the search box shows below.
    await showCode(it.page, `{'C':${id},'N':'${nome}'}`);
    await tocar('reuniao', 'QR Code');
    // The other child's row has to disappear, which shows that the list was really narrowed.
    // Running it both ways round rules out a row that was missing anyway.
    await linha(outra).waitFor({ state: 'detached' });
    await cameraOff(it.page);
    assert.equal(await it.page.getByRole('searchbox').inputValue(), nome);
  }

  // Opens the options from the keyboard, where the rows further down are tapped.
  await linha('Enzo')
    .getByRole('button', { name: /Opções/ })
    .press('Enter');
  await responder('Imprimir');
  await showCode(it.page, estacao);
  await responder('Sim');
  await ver('Imprimindo');
  assert.equal(it.platform.dados.etiquetas[0]![0], 'Enzo Azevedo');

  await linha('Enzo').tap();
  await tocar('reuniao', 'Saída');
  await tocar('add-responsavel', 'Saída');
  // Without a guardian the exit stops here with a message.
  await ver('Selecione o Responsável');
  await responder('OK');
  await tocar('add-responsavel', 'Selecionar Responsável');
  await escolher('Tatiane');
  platform('falhar', 'saida-participante');
  await tocar('add-responsavel', 'Saída');
  await ver(/Conexão perdida/);
  platform();
  // A bare false comes as a proper answer and not as a failure, yet it must not count as consent.
  // The row still has to say 'Não Informado' after the way back.
  it.reply('/ovelhinhas/saida-participante', false);
  await tocar('add-responsavel', 'Saída');
  await responder('OK');
  await tocar('add-responsavel', 'Voltar');
  await fechou('add-responsavel');
  assert.match(await linha('Enzo').innerText(), /Não Informado/);

  // Drops the answers set with it.reply, so that the platform itself decides on the exit again.
  it.platform.api.trocas.clear();
  await linha('Enzo').tap();
  await tocar('reuniao', 'Saída');
  await tocar('add-responsavel', 'Selecionar Responsável');
  await escolher('Tatiane');
  // The exit is accepted, but reading the list afterwards fails. The old list would still show the
  // child as present.
  platform('falhar', 'get-participantes-reuniao');
  await tocar('add-responsavel', 'Saída');
  // Whoever has left isn't shown as still there.
  await linha('Enzo').waitFor({ state: 'detached' });
  platform();
  await tocar('reuniao', 'Tentar novamente');
  await linha('Enzo').getByText('Tatiane').waitFor();
  // The time of leaving must be sent as date and time down to the second, as in 2024-05-10
  // 09:30:00.
  assert.match((await corpo('saida-participante', 4)).participante.data_check_out, /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/);
  await fechou('add-responsavel');
  await linha('Enzo').tap();
  await tocar('reuniao', 'Remover');
  await responder('Sim');
  await ver('Nenhum Registro Localizado');
});

test('children gathered for a link that is refused are there for the next try', async () => {
  await it.open('OvelhinhasReuniaoPage', { reuniao, idade: 12 }, 'lider');
  await linha('Sofia').waitFor();
  assert.deepEqual(await barriers(it.page), []);
  await tocar('reuniao', 'Adicionar Criança');
  await tocar('add-responsavel', 'Selecionar Responsável');
  await it.page.locator('page-buscar-pessoa').getByRole('searchbox').fill('Beatriz');
  await escolher('Beatriz');
  await tocar('add-responsavel', 'Proximo');
  await tocar('add-dependentes', 'Selecionar Dependente');
  await escolher('Davi');
  const { query } = it.sent('/pessoa/buscar').at(-1)!;
  // The age that the meeting page was opened with must reach the search two pages further on, as
  // text in the query.
  assert.deepEqual([query['idade'], query['idDependente']], ['12', '1']);
  await tocar('add-dependentes', 'Criar Dependente');
  await preencher('Teo Lima');
  await tocar('editar-familiar', 'Salvar');
  await fechou('editar-familiar');
  platform('recusar', 'salvar-vinculo-dependentes');
  await tocar('add-dependentes', 'Salvar');
  await ver(/recusada/);
  // The link comes first. While it is refused, no child may be entered in the meeting.
  assert.equal(it.sent('/ovelhinhas/add-participantes-reuniao').length, 0);
  platform();
  await fechou('add-dependentes');
  // Nobody is chosen a second time from here on: both children must have been kept while their
  // page was closed.
  await tocar('add-responsavel', 'Proximo');
  await tocar('add-dependentes', 'Salvar');
  await linha('Teo Lima').getByText('0 Anos').waitFor();
  await linha('Davi').waitFor();
  await tocar('reuniao', 'Adicionar Foto');
  assert.deepEqual((await it.request('/grupo/get-fotos')).body, { entidade: 'Ovelhinhas', idReuniao: 3 });
});

test('a guardian whose creation hung does not take the place of the one picked since', async () => {
  const { page } = it;
  // The clock has to be replaced before the page opens, so that the page's timers run on the one
  // this test can move.
  await page.clock.install();
  let criar!: (pessoa: object) => void;
  // Keeps the function that ends the promise, so the creation hangs until criar is called further
  // down.
  it.reply('/ovelhinhas/update-pessoa', () => new Promise((done) => (criar = done)));
  await it.open('OvelhinhasAddResponsavelPage', { idReuniao: 3, isSaida: true }, 'lider');
  await tocar('add-responsavel', 'Criar Pessoa');
  for (const [name, valor] of Object.entries({ Nome: 'Lia Lenta', mail: 'lia@example.org', Celular: '11987654321' }))
    await em('editar-familiar').getByRole('textbox', { name }).fill(valor);
  await em('editar-familiar').locator('date-field [field]').click();
  await page.locator('.dialogo').getByText('Confirmar', { exact: true }).click();
  await page.locator('.dialogo').waitFor({ state: 'detached' });
  await tocar('editar-familiar', 'Salvar');
  // Waits until the creation has been sent. Only then has criar been set, and only then is there
  // something to leave hanging.
  await corpo('update-pessoa');
  await tocar('editar-familiar', 'Voltar');
  await ver('Salvando');
  // Moves the page's clock on by 20 seconds without waiting that long. After this the page must
  // let another guardian be picked.
  await page.clock.fastForward(20_000);
  await tocar('add-responsavel', 'Selecionar Responsável');
  await page.locator('page-buscar-pessoa').getByRole('searchbox').fill('Tatiane');
  await escolher('Tatiane');
  await em('add-responsavel').getByText('Tatiane').waitFor();
  // The late answer arrives now, with an id that would show up in the exit request if it replaced
  // the chosen guardian.
  criar({ id: 999, nome: 'Lia Lenta' });
  // Time for the choice to change, if it did.
  await page.waitForTimeout(500);
  await tocar('add-responsavel', 'Saída');
  assert.notEqual(Number((await corpo('saida-participante')).participante.id_pessoa_saida), 999);
});

test('a child who was handed over while the staff went back shows so once the platform has agreed', async () => {
  const concordar = it.hold('/ovelhinhas/saida-participante');
  await it.open('OvelhinhasReuniaoPage', { reuniao }, 'lider');
  await linha('Sofia').tap();
  await em('reuniao').getByRole('button', { name: 'Saída' }).waitFor();
  // With a row open, a tap on another one only closes it.
  await linha('Enzo').tap();
  await em('reuniao').getByRole('button', { name: 'Saída' }).waitFor({ state: 'hidden' });
  await linha('Enzo').tap();
  await tocar('reuniao', 'Saída');
  await tocar('add-responsavel', 'Selecionar Responsável');
  await escolher('Tatiane');
  await tocar('add-responsavel', 'Saída');
  await corpo('saida-participante');
  await tocar('add-responsavel', 'Voltar');
  await fechou('add-responsavel');
  // The platform hasn't answered yet, so the row must not name a guardian, even though the request
  // is under way.
  assert.match(await linha('Enzo').innerText(), /Não Informado/);
  // The answer comes after the page that asked for it has closed. The row in the list beneath must
  // change all the same.
  concordar();
  await linha('Enzo').getByText('Não Informado').waitFor({ state: 'detached' });
});

// The fault strikes at either of the two steps of saving: linking the children to the guardian, or
// entering them in the meeting.
for (const [modo, operacao] of [
  ['recusar', 'add-participantes-reuniao'],
  ['recusar', 'salvar-vinculo-dependentes'],
  ['falhar', 'salvar-vinculo-dependentes'],
] as const) {
  test(`one guardian’s children are not offered to the next (${modo} ${operacao})`, async () => {
    async function responsavel(botao: string, nome: string) {
      await tocar('add-responsavel', botao);
      await it.page.locator('page-buscar-pessoa').getByRole('searchbox').fill(nome);
      await escolher(nome);
      await tocar('add-responsavel', 'Proximo');
    }
    platform(modo, operacao);
    await it.open('OvelhinhasAddResponsavelPage', { idReuniao: 3, idOvelhinha: 3, idade: 12 }, 'lider');
    await responsavel('Selecionar Responsável', 'Beatriz');
    await tocar('add-dependentes', 'Selecionar Dependente');
    await escolher('Davi');
    await tocar('add-dependentes', 'Salvar');
    await ver(modo === 'recusar' ? /recusada/ : /Conexão perdida/);
    // The same guardian is picked once more, so the child gathered for her must still be there.
    await responsavel('Alterar Responsável', 'Beatriz');
    await em('add-dependentes').getByText('Davi').waitFor();
    await tocar('add-dependentes', 'Voltar');
    await fechou('add-dependentes');
    // With a different guardian the list has to start empty, or Davi could be linked to someone he
    // was never chosen for.
    await responsavel('Alterar Responsável', 'Tatiane');
    await ver('Nenhum Dependente Cadastrado');
  });
}

test('a station’s code that is scanned for a child’s takes no token into the search', async () => {
  await it.open('OvelhinhasReuniaoPage', { reuniao }, 'lider');
  await linha('Sofia').waitFor();
  await showCode(it.page, '{"estacao":1,"token":"instituicao-1"}');
  await tocar('reuniao', 'QR Code');
  const { query } = await it.request('/ovelhinhas/get-participantes-reuniao', 2);
  // The scanned text is still searched for, but the value of token is replaced with asterisks
  // before it leaves the phone. The first request was the one made on opening.
  assert.equal(query['id'], '{"estacao":1,"token":"***"}');
});

test('a meeting keeps its start when it is edited, and its form stays open on a refusal', async () => {
  // Starts exactly at midnight and has no end. The zeros are a real time here and must survive an
  // edit of another field.
  const semFim = { ...reuniao, tema: 'Noé', limite: 5, status: 'agendado', data_inicio: '2024-05-10 00:00:00' };
  it.reply('/ovelhinhas/get-reunioes', [semFim]);
  platform('falhar', 'get-participantes-por-reuniao');
  await it.open('OvelhinhasGerenciarPage', { ovelhinha: { id_ovelhinhas: 3, nome: 'Primários' } }, 'lider');
  await ver('Patrícia Souza');
  await em('gerenciar').locator('ion-segment-button', { hasText: 'Reunião' }).click();
  await tocar('gerenciar', 'Editar Noé');
  await em('add-reuniao').locator('time-field [field]').last().click();
  await it.page.locator('.dialogo').getByText('Confirmar', { exact: true }).click();
  platform('recusar', 'salvar-reuniao');
  await tocar('add-reuniao', 'Salvar');
  await ver(/recusada/);
  platform();
  // Nothing is filled in again after the refusal, so this works only if the form has stayed open
  // with its values.
  await tocar('add-reuniao', 'Salvar');
  await it.request('/ovelhinhas/get-reunioes', 2);
  const enviada = (await corpo('salvar-reuniao', 2)).reuniao;
  // The id shows that the meeting is changed and not added anew. The start is the same moment,
  // sent without its seconds.
  assert.deepEqual([enviada.id, enviada.data_inicio], [3, '2024-05-10 00:00']);
});

test('the meetings that a class came with don’t stand for a refused reading of them', async () => {
  const reunioes = [{ id: 3, id_ovelhinhas: 3, tema: 'A ovelha perdida', data_inicio: '2024-05-10 09:00:00' }];
  await it.open('OvelhinhasListagemReunioesPage', { ovelhinha: { id_ovelhinhas: 3 }, reunioes }, 'lider');
  await em('listagem-reunioes').getByText('A ovelha perdida').waitFor();
  await tocar('listagem-reunioes', 'Adicionar Reunião');
  await em('add-reuniao').getByRole('textbox', { name: 'Tema' }).fill('Jonas');
  await em('add-reuniao').getByRole('textbox', { name: 'Limite de Pessoas' }).fill('10');
  await choose(it.page, 'Status', 'Agendado');
  // all() takes the fields present at this moment and doesn't wait for more. Each dialog must be
  // gone before the next field is tapped.
  for (const campo of await em('add-reuniao').locator('date-field [field], time-field [field]').all()) {
    await campo.click();
    await it.page.locator('.dialogo').getByText('Confirmar', { exact: true }).click();
    await it.page.locator('.dialogo').waitFor({ state: 'detached' });
  }
  // Set only now, so the saving goes through and the reading after it is refused. The meeting
  // handed over at the start must then no longer be shown.
  platform('recusar', 'get-reunioes');
  await tocar('add-reuniao', 'Salvar');
  await ver(/recusada/);
  assert.equal(await it.page.locator('reuniao-turma').count(), 0);
});

test('the filter brings a branch’s classes and expects its station', async () => {
  await entrar('membro');
  await acao('Instituição');
  await it.page.getByRole('radio', { name: 'Vida Nova Santos' }).click();
  await responder('Confirmar');
  // The first reading came with the page. The second must carry the chosen branch as text.
  assert.equal((await it.request('/ovelhinhas/get-ovelhinhas', 2)).query['idInstituicaoFiltro'], '3');
  await acao('Imprimir');
  await it.page.getByRole('checkbox', { name: /Davi/ }).click();
  // The station has to belong to the chosen branch, 3. Without the filter, the same member needed
  // the code of institution 1.
  await showCode(it.page, 'estacao:recepcao:instituicao-3:1');
  await tocar('imprimir-codigo', 'Imprimir');
  await ver(/Retire as etiquetas/);
  assert.equal(it.platform.dados.etiquetas[0]![1], 'Peixinhos');
});

test('a guardian sees the next meetings, the dependants and their history', async () => {
  await it.open('OvelinhasPage', { token: true });
  await it.page.locator('encontro-infantil', { hasText: 'Cordeirinhos' }).first().waitFor();
  assert.equal(await it.page.evaluate(() => localStorage.getItem('tokenInstituicao')), '""');
  await it.page.getByRole('button', { name: 'Meus Dependentes' }).click();
  await it.page.getByRole('button', { name: /Davi.*Filho\(a\)/ }).click();
  await responder('Histórico');
  await it.page.locator('page-ovelinhas-pessoas-historico encontro-infantil').first().waitFor();
});

test('a second check-in tells the platform’s own words, and closes its page only when accepted', async () => {
  await it.open('OvelhinhasAddResponsavelPage', { idReuniao: 3, reCheck: true }, 'lider');
  // The platform turns this code down. The page must stay open, because the next code is read from
  // the same page.
  await showCode(it.page, '{"C":3}');
  await tocar('add-responsavel', 'Re-checkIn');
  await ver('Check-in Não Realizado');
  await responder('Ok');
  // This code is a bare number instead of an object with C, and belongs to a child who is enrolled
  // in meeting 3.
  await showCode(it.page, String(it.platform.dados.turmasInscricoes.find((uma) => uma.idReuniao === 3)!.idCrianca));
  await tocar('add-responsavel', 'Re-checkIn');
  await fechou('add-responsavel');
  await ver('Check-in realizado');
});

test('a guardian can be saved where the CPF is asked for', async () => {
  await it.open(
    'OvelhinhasEditarFamiliarPage',
    { pessoa: { nascimento: '1980-01-05' }, addResponsavel: true },
    'outra',
  );
  const valores = { Nome: 'Ana Paz', CPF: '52998224725', Celular: '11987654321', 'E-mail': 'ana@' };
  for (const [name, valor] of Object.entries(valores)) await it.page.getByRole('textbox', { name }).fill(valor);
  await tocar('editar-familiar', 'Salvar');
  // The unfinished address stops the saving, so the update-pessoa body read below is the one with
  // the corrected address.
  await ver('E-mail inválido');
  await it.page.getByRole('textbox', { name: 'E-mail' }).fill('ana@exemplo.org');
  await tocar('editar-familiar', 'Salvar');
  await fechou('editar-familiar');
  const { pessoa } = await corpo('update-pessoa');
  // One number goes out in two forms: 11987654321 becomes (11)98765-4321 in telefone, and keeps
  // its bare digits in telCelular with the country code beside it.
  const contato = { telefone: '(11)98765-4321', telCelular: '11987654321', ddiTelCelular: '+55' };
  assert.deepEqual(pessoa, { ...pessoa, ...contato, isResponsavel: true, cpf: '52998224725', idParentesco: null });
});

test('the children’s sign-up ends on the guardians’ page', async () => {
  await it.page.goto('/?t=instituicao-1&c=0');
  const valores = { Nome: 'Ana Paz', 'E-mail': 'ana@exemplo.org', Senha: 'segredo1', Celular: '11987654321' };
  // A label's text can match more than the field itself, so the match is narrowed to input
  // elements.
  for (const [nome, valor] of Object.entries(valores))
    await it.page.getByLabel(nome).and(it.page.locator('input')).first().fill(valor);
  await it.page.getByRole('button', { name: /Salvar|Cadastrar/ }).click();
  await it.page.locator('page-ovelinhas').getByText('Nenhum Registro Localizado.').waitFor();
  assert.equal(await it.page.evaluate(() => localStorage.getItem('tokenInstituicao')), '""');
});

test('a row that is tapped again while it closes opens with working actions', async () => {
  await it.open('OvelhinhasReuniaoPage', { reuniao, idade: 12 }, 'lider');
  await linha('Enzo').tap();
  // A trial click waits until the button could be pressed, but doesn't press it. This makes sure
  // the row is fully open first.
  await linha('Enzo').getByRole('button', { name: 'Saída', exact: true }).click({ trial: true });
  // Runs inside the page in one go, so the new tap follows the closing directly. Separate calls
  // from the test could come after the row had settled.
  await linha('Enzo')
    .locator('ion-item-sliding')
    .evaluate(async (row: HTMLIonItemSlidingElement) => {
      await row.closeOpened();
      row.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }));
      row.click();
    });
  await linha('Enzo').getByRole('button', { name: 'Saída', exact: true }).click();
  await em('add-responsavel').waitFor();
});

test('a lost switch is asked for again, and brings the filter', async () => {
  // Set before signing in, because the switch is read on the way to the page. Its path lies
  // outside /ovelhinhas/, so the platform helper can't name it, though it can lift it.
  it.platform.api.modos = [{ modo: 'falhar', caminho: '/instituicao/has-config-sede' }];
  await entrar('membro');
  platform();
  await tocar('', 'Tentar novamente');
  await uncovered(it.page);
  await acao('Instituição');
  await it.page.getByRole('radio', { name: 'Vida Nova Santos' }).waitFor();
});
