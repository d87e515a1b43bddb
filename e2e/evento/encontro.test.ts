import assert from 'node:assert/strict';
import { test } from 'node:test';
import { barriers } from '../audit.ts';
import { cameraOff, noCamera, showCode } from '../camera.ts';
import { becomes, choose, phone } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const botao = (name: string | RegExp) => it.page.getByRole('button', { name, exact: true }).last();
const { responder, ver } = naTela(it);
const aba = (nome: string) => it.page.locator('ion-segment-button', { hasText: nome }).last().click();
const linha = (nome: string) => it.page.locator('sliding-row', { hasText: nome }).last();
const marca = (name: string, checked?: boolean) => it.page.getByRole('checkbox', { name, checked }).last();
const busca = () => it.page.getByRole('searchbox').last();
const modo = (modo?: 'recusar' | 'falhar', operacao?: string) =>
  (it.platform.api.modos = modo ? [{ modo, caminho: `/evento-api/${operacao}` }] : []);
const pedido = (operacao: string, nth?: number) => it.request(`/evento-api/${operacao}`, nth);
const enviados = (operacao: string) => it.sent(`/evento-api/${operacao}`);
const numeros = (corpo: object) => Object.fromEntries(Object.entries(corpo).map(([k, v]) => [k, Number(v)]));
const salvar = 'salvar-presenca-participante';
const momento = /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/;
const deHoje = { id: 13, idEvento: 5, idEnsinoAula: 8, idEnsinoModulo: 4 };

/** From the home screen. The phone's today may be the platform's yesterday, so check-in may come early. */
async function abrir(login: string, lista: string, tema: RegExp, materia: RegExp) {
  for (const evento of it.platform.dados.eventos) evento.checkInAntecipado = true;
  await it.start(login);
  if (lista === 'Cursos') await botao('Comunidade').click();
  await botao(lista).click();
  await it.page.locator('page-evento').getByText(tema).first().click();
  await botao(materia).click();
}
const abrirAula = (login: string) => abrir(login, 'Cursos', /^\s*Criação de Filhos\s*$/, /Conversas difíceis/);

async function deslizar(nome: string, pixels: number) {
  await linha(nome).hover();
  const { x, y, width, height } = (await linha(nome).boundingBox())!;
  await it.page.mouse.down();
  await it.page.mouse.move(x + width / 2 + pixels, y + height / 2, { steps: 8 });
  await it.page.mouse.up();
}

test('a member reads the lesson and their grades, and checks in by code', async () => {
  it.reply('/evento-api/get-notas-encontro', async (_, own) => {
    const [uma, outra] = await own();
    return [{ ...uma, notaPessoa: '850' }, outra];
  });
  await abrirAula('membro');
  await ver('Leia o capítulo 8');
  await ver('Clique para ver mais');
  assert.deepEqual(numeros((await pedido('get-layout-aula')).body), { idAula: 8, idEvento: 5 });
  assert.equal(await it.page.getByText('Gerenciar').count(), 0);
  await aba('Notas');
  await ver('Sua nota: 8.5');
  await ver('Sua nota: Não avaliado');
  await botao('Ler Mais').click();
  await responder('Fechar');

  await noCamera(it.page);
  await botao('Check-in').click();
  await ver('Não foi possível abrir a câmera');
  await responder('Fechar');
  await showCode(it.page, null);
  await botao('Check-in').click();
  await it.page.locator('scanner-view').getByRole('button').first().click();
  await cameraOff(it.page);
  await showCode(it.page, 'encontro-12');
  await botao('Check-in').click();
  await ver('Código inválido');
  await responder('Fechar');
  await showCode(it.page, 'encontro-13');
  await botao('Check-in').click();
  await ver('Check-in realizado com sucesso!');
  await responder('Fechar');
  await botao('Check-in').waitFor({ state: 'detached' });
  assert.deepEqual(
    enviados('salvar-presenca-code').map(({ body }) => body.uuid),
    ['encontro-12', 'encontro-13'],
  );
});

test('an outsider sees no lesson, and finds the way back from a search for no steward', async () => {
  modo('falhar', 'verifica-admin');
  await it.open('EncontroPage', { encontro: deHoje, isEnsino: true }, 'lider');
  await ver('Nenhum Responsável');
  modo();
  await botao('Tentar novamente').click();
  await pedido('verifica-admin', 2);
  await aba('Escala');
  await ver('Renata Almeida');
  assert.equal(await it.page.locator('page-encontro ion-segment-button').count(), 2);
  await busca().fill('ninguém');
  await ver('Nenhum Encarregado Localizado');
  await aba('Aula');
  await ver('Nenhum Responsável');
  assert.equal(await it.page.getByText('Leia o capítulo').count(), 0);
  await aba('Escala');
  await busca().fill('');
  await ver('Marcos Souza');
});

test('staff check in, grade, check out and withdraw; a refused or lost save goes back and keeps its record', async () => {
  const rafael = 'Rafael Ferreira Lima';
  await abrirAula('equipe');
  await aba('Gerenciar');
  await ver('0/5 check-in realizado');
  assert.equal((await pedido('get-presencas')).query['page'], '0');
  await linha("João D'Ávila").getByText('Vencido').waitFor();
  assert.equal(await marca("João D'Ávila").count(), 0);
  await marca('Beatriz').click();
  await showCode(it.page, JSON.stringify({ C: 2, N: "Rafael D'Lima" }));
  await botao('QR Code').click();
  await linha('Beatriz').waitFor({ state: 'detached' });
  await cameraOff(it.page);
  assert.equal(await busca().inputValue(), '2');
  await marca(rafael).click();
  await ver('2/5 check-ins realizados');
  assert.deepEqual(await barriers(it.page), []);
  const { pessoa } = (await pedido(salvar, 2)).body;
  assert.deepEqual([pessoa.nome, pessoa.presenca, pessoa.idEventoEncontroPresenca], [rafael, '1', null]);
  assert.match(pessoa.data_check_in, momento);

  for (const falha of ['recusar', 'falhar'] as const) {
    modo(falha, salvar);
    await marca(rafael).click();
    await responder('Sim');
    await ver(falha === 'recusar' ? 'Operação recusada' : 'Conexão perdida');
    await linha(rafael).getByText('Não foi salvo').waitFor();
    await marca(rafael, true).waitFor();
  }
  modo();
  const retirada = (await pedido(salvar, 4)).body.pessoa;
  const registro = it.platform.dados.presencas.at(-1)!;
  assert.deepEqual([retirada.presenca, retirada.data_check_in], ['0', '']);
  assert.equal(Number(retirada.idEventoEncontroPresenca), registro.id);

  await linha(rafael).getByRole('button', { name: 'Opções' }).press('Enter');
  await it.page.locator('ion-action-sheet').getByText('Saída').click();
  const saida = (await pedido(salvar, 5)).body.pessoa;
  assert.deepEqual([saida.saida, saida.presenca, saida.data_check_in], ['1', '1', pessoa.data_check_in]);
  assert.match(saida.data_check_out, momento);
  await linha(rafael).getByText('Saída').waitFor({ state: 'detached' });
  assert.equal(enviados('quantidade-checkin').length, 3);

  registro.notas[130] = { nota: 750, data: null };
  await linha(rafael).click();
  await botao('Dar Notas').click();
  await it.page.getByRole('group', { name: 'Tarefa de casa' }).locator('ion-select').click();
  await it.page.getByRole('radio', { name: '3', exact: true }).click();
  await responder('Confirmar');
  modo('recusar', 'salvar-notas-participante');
  await botao('Salvar').click();
  await responder('OK');
  modo();
  await botao('Salvar').click();
  await ver('Notas salvas com sucesso');
  const { atividades, ...quem } = (await pedido('salvar-notas-participante', 2)).body;
  assert.deepEqual(numeros(quem), { idEncontro: 13, idPessoa: 2 });
  assert.deepEqual(
    atividades.map(({ nota }: { nota: number }) => nota),
    [7.5, 3],
  );
  assert.deepEqual([registro.notas[130].nota, registro.notas[131]?.nota], [750, 300]);
  assert.equal((await pedido('get-presencas', 3)).query['q'], '2');
});

test('no check-in before the day, and no grades are saved before they have come', async () => {
  await it.open(
    'EncontroPage',
    { encontro: { ...deHoje, dataInicio: '2999-01-01 20:00:00' }, isEnsino: true },
    'equipe',
  );
  await aba('Gerenciar');
  await marca('Beatriz').click();
  await ver('Check-in antecipado desabilitado, verifique as configurações do ensino');
  await responder('Ok');
  modo('recusar', 'get-notas-participante');
  await linha('Beatriz').click();
  await botao('Dar Notas').click();
  await botao('Tentar novamente').waitFor();
  await becomes(() => botao('Salvar').isDisabled());
  assert.deepEqual(enviados(salvar), []);
});

test('at a walk-in event a check-in leads to the services and the further check-ins', async () => {
  await abrir('equipe', 'Agenda', /Almoço da Comunidade/, /Feijoada/);
  await aba('Gerenciar');
  modo('recusar', salvar);
  await marca('Marcos').click();
  await ver('Não foi salvo');
  modo('recusar', 'retirar-servico');
  await marca('Marcos').click();
  await ver('1/4 Check-ins Realizados');
  assert.equal(enviados('get-detalhes-presenca').length, 1);
  assert.deepEqual(enviados('get-layout-aula'), []);
  await marca('Suco').click();
  await it.page.locator('page-servicos-inscricao').getByText('Não foi salvo').waitFor();
  await marca('Suco', false).waitFor();

  modo('recusar', 'check-in-avulso');
  await marca('Suco').click();
  await choose(it.page, 'Check-ins restantes', '3');
  await botao('Confirmar Check-ins').click();
  await ver('Houve um erro ao tentar salvar check-in');
  await responder('Ok');
  modo();
  await botao('Confirmar Check-ins').evaluate((button: HTMLElement) => [button.click(), button.click()]);
  await ver('Foram feitos 3 check-ins');
  await responder('Ok');
  await ver('Todos check-ins foram realizados');
  const feito = { idPresenca: it.platform.dados.presencas.at(-1)!.id, qntChecks: 3 };
  assert.deepEqual(
    enviados('check-in-avulso').map(({ body }) => numeros(body)),
    [feito, feito],
  );
  await botao('Fechar').click();
  await it.page.locator('page-servicos-inscricao').waitFor({ state: 'detached' });

  await deslizar('Marcos', 130);
  await botao('Retirar Serviços').click();
  await marca('Suco', true).waitFor();
  await botao('Retirar Todos').click();
  await marca('Sobremesa', true).waitFor();
  assert.equal(await botao('Retirar Todos').count(), 0);
});

test('two walk-in check-ins that are answered together each lead to their services', async () => {
  await abrir('equipe', 'Agenda', /Almoço da Comunidade/, /Feijoada/);
  await aba('Gerenciar');
  const soltar = it.hold(`/evento-api/${salvar}`);
  for (const nth of [1, 2]) {
    await it.page.getByRole('checkbox', { checked: false }).first().click();
    await pedido(salvar, nth);
    await becomes(() =>
      it.page
        .getByRole('checkbox', { checked: true })
        .count()
        .then((n) => n >= nth),
    );
  }
  soltar();
  const primeira = await pedido('get-detalhes-presenca');
  await botao('Fechar').click();
  const segunda = await pedido('get-detalhes-presenca', 2);
  assert.notDeepEqual([primeira.query, primeira.body], [segunda.query, segunda.body]);
});

test('a service that is slow to be handed out holds back nobody else’s services', async () => {
  await abrir('equipe', 'Agenda', /Almoço da Comunidade/, /Feijoada/);
  await aba('Gerenciar');
  it.reply('/evento-api/get-detalhes-presenca', { servicos: [{ id: 1, descricao: 'Almoço', nome: 'Almoço' }] });
  it.hold('/evento-api/retirar-servico');
  const servicos = it.page.locator('page-servicos-inscricao');
  await it.page.getByRole('checkbox', { checked: false }).first().click();
  await servicos.getByRole('checkbox', { checked: false }).first().click();
  await pedido('retirar-servico');
  await botao('Fechar').click();
  await servicos.waitFor({ state: 'detached' });
  await it.page.getByRole('checkbox', { checked: false }).first().click();
  await pedido('get-detalhes-presenca', 2);
});

test('a search from far down the list at the door starts at its first row', async () => {
  await it.page.setViewportSize({ width: 360, height: 400 });
  await abrirAula('equipe');
  await aba('Gerenciar');
  const linhas = it.page.locator('sliding-row');
  const escondida = async () => (await linhas.first().boundingBox())!.y < (await busca().boundingBox())!.y;
  await linhas.nth(3).evaluate((row) => row.scrollIntoView());
  await becomes(escondida);
  await busca().fill('a');
  await becomes(escondida, false);
});

test('check-ins whose answer was lost are not offered again, and a late reload takes no service back', async () => {
  await abrir('equipe', 'Agenda', /Almoço da Comunidade/, /Feijoada/);
  await aba('Gerenciar');
  await marca('Marcos').click();
  await choose(it.page, 'Check-ins restantes', '1');
  await it.page.route('**/check-in-avulso', (route) => route.fetch().then(() => route.abort()));
  let soltar!: () => void;
  const atraso = new Promise<void>((done) => (soltar = done));
  it.reply('/evento-api/get-detalhes-presenca', async (_, own) => {
    const detalhes = await own();
    await atraso;
    return detalhes;
  });
  await botao('Confirmar Check-ins').click();
  await pedido('get-detalhes-presenca', 2);
  const retirada = it.page.waitForResponse('**/retirar-servico');
  await marca('Suco').click();
  await retirada;
  soltar();
  await ver('2/4 Check-ins Realizados');
  await marca('Suco', true).waitFor();
  await botao('Confirmar Check-ins').click();
  await botao('Retirar Todos').click();
  await marca('Sobremesa', true).waitFor();
  assert.equal(enviados('check-in-avulso').length, 1);
});

test('a make-up attendee is added from a course or from the search, and marked present', async () => {
  const procurar = async (nome: string) => {
    await botao('Buscar Pessoa').click();
    await it.page.locator('page-buscar-pessoa').getByRole('searchbox').fill(nome);
    await botao(new RegExp(nome)).click();
    await it.page.locator('page-buscar-pessoa').waitFor({ state: 'detached' });
  };
  await abrirAula('equipe');
  await aba('Gerenciar');
  await botao('Reposição').click();
  await ver('Nenhum Registro Localizado');
  await botao('Adicionar Pessoa').click();
  await choose(it.page, 'Ensinos', 'Criação de Filhos, turma da manhã');
  assert.deepEqual(numeros((await pedido('get-inscritos-ensino')).body), { idEnsino: 5, ensinoReposicao: 8 });
  await becomes(() => botao('Adicionar').isDisabled());
  await choose(it.page, 'Inscritos', 'Sérgio Nascimento');
  modo('recusar', 'salvar-reposicao');
  await botao('Adicionar').click();
  await responder('OK');
  modo('falhar', 'salvar-reposicao');
  await botao('Adicionar').click();
  await ver('Conexão perdida');
  modo();
  await botao('Adicionar').click();
  await marca('Sérgio').click();
  assert.equal((await pedido(salvar)).body.pessoa.presenca, '1');

  await botao('Adicionar Pessoa').click();
  await procurar('Vera Barbosa');
  await ver('não está inscrita em outra turma');
  await becomes(() => botao('Adicionar').isDisabled());
  await procurar('Fernanda Carvalho');
  await botao('Adicionar').click();
  await marca('Fernanda', false).waitFor();
  await marca('Sérgio', true).waitFor();
  assert.deepEqual(
    enviados('salvar-reposicao').map(({ body }) => numeros(body)),
    [16, 16, 16, 21].map((idPessoa) => ({ idEnsino: 8, idPessoa, idEncontro: 13, idAula: 8 })),
  );
  assert.equal(enviados('get-inscritos-ensino').length, 1);
  await linha('Fernanda').click();
  await botao('Dar Notas').click();
  await it.page.getByRole('group', { name: 'Questionário' }).waitFor();
});

test('the door of a large event shows each of its 300 once', async () => {
  await it.open('EncontroPage', { encontro: { id: 26, idEvento: 11 } }, 'equipe');
  await aba('Gerenciar');
  const linhas = it.page.locator('sliding-row h2');
  for (let vistas = 10; vistas < 300; vistas += 10) {
    await linhas.nth(vistas - 1).waitFor();
    await it.page.locator('aba-gerenciar list-end').evaluate((fim) => fim.scrollIntoView());
  }
  await linhas.nth(299).waitFor();
  const nomes = await linhas.allTextContents();
  assert.deepEqual([nomes.length, new Set(nomes).size], [300, 300]);
  assert.equal(await botao('Reposição').count(), 0);
});

test('a freshly loaded row’s attendance record holds over that of an earlier save', async () => {
  const rafael = 'Rafael Ferreira Lima';
  await abrirAula('equipe');
  await aba('Gerenciar');
  await marca(rafael).click();
  await ver('1/5 check-in realizado');
  it.reply('/evento-api/get-presencas', async (_, own) =>
    (await own()).map((row: object) => ({ ...row, idEventoEncontroPresenca: 999, nomeLote: 'Relido' })),
  );
  await busca().fill('Rafael');
  await linha(rafael).getByText('Relido').waitFor();
  await marca(rafael).click();
  await responder('Sim');
  assert.equal(Number((await pedido(salvar, 2)).body.pessoa.idEventoEncontroPresenca), 999);
});
