/*
 * Drives a group's cash book: entries, exits, transfers and removals, with the balance that must
 * follow them. Amounts are typed as digits without separators, so in reais the last two are cents,
 * and the tests check the signed value sent as well as the balance shown. Several tests hold or
 * lose the answer to a booking, because a repeated request would move the money twice. The order
 * of releasing answers, leaving forms and reading the movements again is therefore part of what is
 * tested.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { choose, phone } from '../harness.ts';
import { passos } from './passos-administracao.ts';

const it = phone();
const { topo, texto, botao, fechada, responder, insistir, salvarEVoltar, abrirCasais, gerenciar, girar } = passos(it);
const saldo = (quantia: string) => it.page.locator('.saldo').getByText(quantia, { exact: true }).waitFor();
const linhas = () => it.page.locator('page-grupo-caixa ion-item');

/**
 * Leaves the form filled but unsaved, so the caller decides how to save. Transfers pass no `tipo`
 * and stop after the date.
 */
async function preencher(acao: string, digitos: string, tipo?: string) {
  await botao(acao).click();
  await topo().getByLabel('Valor', { exact: true }).fill(digitos);
  await girar('Data do Lançamento', { Dia: '05', Mês: '03', Ano: '2040' });
  if (!tipo) return;
  await topo().locator('ion-select-option', { hasText: tipo }).waitFor({ state: 'attached' });
  await choose(it.page, 'Tipo do Lançamento', tipo);
}

/** Ids come now as numbers and now as text. */
const comNumeros = (body: object) =>
  Object.fromEntries(
    Object.entries(body).map(([chave, valor]) => [chave, /^id[A-Z]/.test(chave) && valor ? Number(valor) : valor]),
  );
const comum = { idGrupoCaixa: 701, idPessoaVinculo: null, dataLancamento: '2040-03-05' };

test('a leader books an entry, an exit and a transfer', async () => {
  await abrirCasais();
  await gerenciar();
  await botao('Gerenciar Caixa').click();
  await saldo('R$ 1.117,20');

  await preencher('Entradas', '250', 'Oferta');
  const vincular = () => it.page.getByRole('switch', { name: 'Vincular pessoa' });
  // The search is first left without a choice, and the switch must then open it again.
  await vincular().click();
  await it.page.locator('page-buscar-pessoa').getByRole('button', { name: 'Voltar' }).click();
  await fechada('page-buscar-pessoa');
  await vincular().click();
  await it.page.locator('page-buscar-pessoa').getByText('Beatriz').click();
  await fechada('page-buscar-pessoa');
  const entrada = await insistir('/grupo-caixa/salvar-lancamento', 'page-grupo-caixa-lancamento', 'Sim');
  assert.deepEqual(comNumeros(entrada), {
    ...comum,
    valor: '250',
    idGrupoCaixaItem: 1,
    idPessoaVinculo: 1,
    descricao: '',
  });
  // 250 means R$ 2,50, so 1.117,20 becomes 1.119,70.
  await saldo('R$ 1.119,70');

  await preencher('Saídas', '1999', 'Lanche');
  await topo().getByLabel('Descrição').fill('Bolo');
  const soltar = it.hold('/grupo-caixa/salvar-lancamento');
  // A double click and Enter while the answer is held make three attempts, of which one request
  // may result.
  await botao('Salvar').dblclick();
  await topo().getByLabel('Descrição').press('Enter');
  // What is typed now would not be booked.
  await it.page.keyboard.type(' de fubá');
  assert.equal(await topo().getByLabel('Descrição').inputValue(), 'Bolo');
  soltar();
  await saldo('R$ 1.099,71');
  // `insistir` above accounts for the first two requests to this path, so the slice leaves those
  // of the exit. The value is negative here, and the person linked to the entry is not carried
  // over.
  assert.deepEqual(
    it
      .sent('/grupo-caixa/salvar-lancamento')
      .slice(2)
      .map(({ body }) => comNumeros(body)),
    [{ ...comum, valor: -1999, idGrupoCaixaItem: 4, descricao: 'Bolo' }],
  );

  await fechada('page-grupo-caixa-lancamento');
  // This is the whole balance of R$ 1.099,71, which brings it to exactly zero.
  await preencher('Transferir para Igreja', '109971');
  const transferencia = await insistir('/grupo-caixa/salvar-transferencia', 'page-grupo-caixa-transferencia', 'Sim');
  assert.deepEqual(comNumeros(transferencia), { ...comum, isTransferencia: '1', valor: -109971 });
  await saldo('R$ 0,00');
  await linhas().first().getByText('R$ -1.099,71').waitFor();
});

test('a reconciled movement stays, another one goes, and every page comes', async () => {
  async function remover(quantia: string) {
    await linhas().filter({ hasText: quantia }).first().click();
    await responder('Remover Lançamento');
  }
  await it.open('GrupoCaixaPage', { idGrupo: 1 }, 'lider');
  await remover('R$ -300,00');
  await texto('A transferência já foi conferida por sua igreja').waitFor();
  await responder('Cancelar');
  // A movement already shown as reconciled is refused without asking the platform.
  assert.equal(it.sent('/grupo-caixa/remover-lancamento').length, 0);

  // The institution has reconciled the latest one meanwhile.
  it.platform.dados.gruposLancamentos.findLast(({ idGrupo }) => idGrupo === 1)!.conferido = true;
  // The list on screen was loaded before the change above, so the removal is confirmed first and
  // refused afterwards; then the row gains its icon.
  await remover('R$ 97,05');
  await responder('Sim');
  await responder('OK');
  await linhas().first().locator('.quando ion-icon').waitFor();

  await remover('R$ -860,35');
  await responder('Sim');
  // Removing an exit gives its amount back: 1.117,20 plus 860,35.
  await saldo('R$ 1.977,55');
  // The condition is evaluated repeatedly, and scrolling to the list's end each time brings in
  // further pages until 23 rows are there.
  await it.page.waitForFunction(() => {
    document.querySelector('page-grupo-caixa list-end')!.scrollIntoView();
    return document.querySelectorAll('page-grupo-caixa ion-item').length === 23;
  });
});

test('the balance follows a booking that was left while it was slow, and one whose answer was lost', async () => {
  const caminho = '/grupo-caixa/salvar-transferencia';
  await it.open('GrupoCaixaPage', { idGrupo: 1 }, 'lider');
  await preencher('Transferir para Igreja', '1720');
  const soltar = await salvarEVoltar(caminho, 'page-grupo-caixa-transferencia');
  // While the answer is held the old balance stays; it drops by 17,20 once the answer is released.
  await saldo('R$ 1.117,20');
  soltar();
  await saldo('R$ 1.100,00');

  // `fetch` lets the request reach the platform before the answer is thrown away, so the amount is
  // booked although the app sees a lost connection.
  await it.page.route(`**${caminho}`, (route) => route.fetch().then(() => route.abort()));
  await preencher('Transferir para Igreja', '10000');
  await botao('Salvar').click();
  await texto('Conexão perdida, tente mais tarde.').waitFor();
  // It may be booked already, and is not booked again without a question.
  await botao('Salvar').click();
  await responder('Não');
  await botao('Voltar').click();
  // A single booking of R$ 100,00 was made, and declining the question added no second one.
  await saldo('R$ 1.000,00');
});

test('a booking without an answer is not repeated by a new form, until the movements have come', async () => {
  const [caminho, leitura] = ['/grupo-caixa/salvar-transferencia', '/grupo-caixa/get-grupo-caixa-lancamento'];
  await it.open('GrupoCaixaPage', { idGrupo: 1 }, 'lider');
  await linhas().first().waitFor();
  // With `times: 1` the first answer alone is lost, and a later transfer goes through normally.
  await it.page.route(`**${caminho}`, (route) => route.fetch().then(() => route.abort()), { times: 1 });
  it.platform.api.modos = [{ modo: 'falhar', caminho: leitura }];
  await preencher('Transferir para Igreja', '1234');
  await botao('Salvar').click();
  // The first reading came with the page and this one follows the lost answer. It fails, so the
  // app still cannot know whether the transfer was booked.
  await it.request(leitura, 2);
  await botao('Voltar').click();
  await fechada('page-grupo-caixa-transferencia');

  await preencher('Transferir para Igreja', '1234');
  await botao('Salvar').click();
  await responder('Não');
  // The question comes from a new form, so the doubt about the earlier transfer outlives the form
  // that sent it.
  assert.equal(it.sent(caminho).length, 1);
  await botao('Voltar').click();
  await fechada('page-grupo-caixa-transferencia');

  it.platform.api.modos = [];
  // Without scrolling to it, which would ask for them by itself.
  await botao('Tentar novamente').dispatchEvent('click');
  await linhas().first().getByText('R$ -12,34').waitFor();
  await preencher('Transferir para Igreja', '1234');
  await botao('Salvar').click();
  // Now that the movement is listed, the same amount is a new booking and goes out without a
  // question.
  await it.request(caminho, 2);
});

test('an amount is taken out of the text around it', async () => {
  await it.open('GrupoCaixaPage', { idGrupo: 1 }, 'lider');
  await botao('Entradas').click();
  const valor = topo().getByLabel('Valor', { exact: true });
  await valor.focus();
  // `insertText` enters the text in one piece, as pasting does, rather than key by key.
  await it.page.keyboard.insertText('Saldo atual R$ 1.500,00');
  assert.equal(await valor.inputValue(), '1.500,00');
});

test("whether zero is an amount is the platform's to say", async () => {
  await it.open('GrupoCaixaPage', { idGrupo: 1 }, 'lider');
  await preencher('Entradas', '1', 'Oferta');
  const valor = topo().getByLabel('Valor', { exact: true });
  await valor.press('End');
  await valor.press('Backspace');
  // Deleting the last digit leaves the field empty instead of at zero, so an untouched amount
  // differs from a typed 0.
  assert.equal(await valor.inputValue(), '');
  await valor.press('0');
  await botao('Salvar').click();
  assert.equal((await it.request('/grupo-caixa/salvar-lancamento')).body.valor, '0');
});

test('pesos are booked as they are typed', async () => {
  await it.start('outra');
  await it.page.getByRole('button', { name: 'Servicios' }).click();
  await botao(/Alabanza/).click();
  await gerenciar();
  await botao('Gerenciar Caixa').click();
  await saldo('CLP 55.860');
  await preencher('Entradas', '5000', 'Oferta');
  // This currency is shown without cents, so 5000 stays five thousand and the balance rises from
  // 55.860 to 60.860.
  assert.equal(await topo().getByLabel('Valor', { exact: true }).inputValue(), '5.000');
  await botao('Salvar').click();
  await saldo('CLP 60.860');
});

test('a member who does not lead sees nothing of the cash book', async () => {
  await it.open('GrupoCaixaPage', { idGrupo: 1 }, 'membro');
  await botao('Tentar novamente').waitFor();
  assert.equal(await botao('Entradas').count(), 0);
  // The movements are not even asked for, and the check waits until the page has settled on its
  // retry button.
  assert.deepEqual(it.sent('/grupo-caixa/get-grupo-caixa-lancamento'), []);
});
