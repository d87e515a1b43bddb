// Going back while a save is on its way.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { homeButton, phone, uncovered } from '../harness.ts';
import { naTela, noTopo } from '../passos.ts';

const it = phone();
const { fechada, responder, texto } = naTela(it);
const { botao, topo } = noTopo(it);
/**
 * The cover has to be a direct child of the page named, so a cover inside another page cannot
 * satisfy the wait.
 */
const espera = (pagina: string) => it.page.locator(`page-${pagina} > page-cover`, { hasText: 'Salvando' });

/** The phone's way back, which closes what lies in front. */
async function voltar(frente: string) {
  await it.page.keyboard.press('Escape');
  await fechada(frente);
}

/**
 * Leaves the test with the removal sent but not answered, and the participants' page still in
 * front. The caller gets the function that lets the answer through.
 */
async function removerDevagar() {
  // The id is looked up in the platform's own data, so the held path is the one that the removal
  // will use.
  const { id } = it.platform.dados.pessoas.find(({ nome }) => nome.startsWith('Rafael'))!;
  const caminho = `/grupo/1/participante/${id}`;
  // Held before the page opens, so that the request cannot slip through.
  const soltar = it.hold(caminho);
  await it.open('GrupoDetalhesPage', { id: 1, tipo: '1' }, 'lider');
  await botao('Editar Participantes').click();
  await botao(/Opções: Rafael/).click();
  await responder('Remover');
  await responder('Sim');
  await it.request(caminho);
  return soltar;
}

test('a removal that ends after the phone’s way back reaches the opener, which offers nothing meanwhile', async () => {
  const soltar = await removerDevagar();
  // While the removal is pending, the same button brings a notice that it is saving.
  await botao(/Opções: Rafael/).click();
  await it.page.locator('ion-toast', { hasText: 'Salvando' }).waitFor();
  await voltar('page-grupo-gerenciar-participantes');
  await espera('grupo-detalhes').waitFor();
  const rafael = it.page.locator('pessoas-do-grupo app-pessoa', { hasText: 'Rafael' });
  // He must be on the opener's list before the answer is let go, or his absence afterwards would
  // prove nothing.
  await rafael.waitFor();
  soltar();
  await rafael.waitFor({ state: 'detached' });
  await uncovered(it.page);
});

/** Gives what lets the report go on; the rating page lies in front. */
async function reportarDevagar() {
  const soltar = it.hold('/mda/salvar-reporte-discipulo');
  await it.open('MdaDetalhesPage', { id: 1 });
  await botao('Mostrar mais 2 Encontro(s)').click();
  await botao(/^Realizado Não Avaliado/).click();
  await botao('Reportar Inconsistência').click();
  await topo().getByRole('textbox').fill('Foi em outro dia');
  await botao('Reportar').click();
  await it.request('/mda/salvar-reporte-discipulo');
  // The report's page closes while its save is still held, and the wait moves to the rating page
  // beneath.
  await voltar('page-mda-encontro-reporte');
  await espera('mda-encontro-avaliacao').waitFor();
  return soltar;
}

test('the wait goes down a chain of pages that are left, and the last one reads only after the save', async () => {
  const soltar = await reportarDevagar();
  await botao('Voltar').click();
  await espera('mda-detalhes').waitFor();
  // Still the one read from opening the page. A second one now would fetch the encounters as they
  // were before the report.
  assert.equal(it.sent('/mda/1').length, 1);
  soltar();
  // The second read may start only once the save has ended.
  await it.request('/mda/1', 2);
  await uncovered(it.page);
});

test('a save that hangs frees the opener in the end, and its page opens again', async () => {
  // The page's clock is replaced before anything starts a timer, so 20 seconds can pass at once.
  // The function that would release the save is dropped, so only time can free the opener.
  await it.page.clock.install();
  await reportarDevagar();
  await it.page.clock.fastForward(20_000);
  await uncovered(it.page);
  await botao('Reportar Inconsistência').click();
  await it.page.locator('page-mda-encontro-reporte').waitFor();
});

for (const aceita of [true, false]) {
  test(`a late deletion ${aceita ? 'takes its row out' : 'that is refused says why, and keeps its row'}`, async () => {
    let responde!: () => void;
    // A promise runs its executor at once, so responde is set before the reply below can need it.
    const vez = new Promise<void>((done) => (responde = done));
    // The request waits for its turn, then gets either the platform's own answer or a refusal with
    // a message.
    it.reply('/mensagem/excluir', (_, own) => vez.then(aceita ? own : () => ({ error: true, message: 'Agora não' })));
    await it.open('MensagemPage');
    const linha = it.page.locator('page-mensagem ion-item', { hasText: 'Carona' });
    await linha.click();
    await it.page.locator('page-mensagem-detail').getByRole('button', { name: 'Excluir' }).click();
    await responder('Excluir');
    await it.request('/mensagem/excluir');
    await voltar('page-mensagem-detail');
    await espera('mensagem').waitFor();
    // Answers only after the message has been left and its list is waiting, which is what makes
    // the deletion late.
    responde();
    await uncovered(it.page);
    if (!aceita) await texto('Agora não').waitFor();
    assert.equal(await linha.count(), aceita ? 0 : 1);
  });
}

test('an encounter’s sheet that is opened again during a slow save shows that mark', async () => {
  const soltar = it.hold('/evento/salvar-presenca');
  await it.open('EventoGerenciarPresencaPage', { idEvento: 11, idEncontro: 25 }, 'equipe');
  const linha = topo().locator('linha-presenca').first();
  // The switch was on, so the mark being saved is off. That is what the sheet has to show when it
  // is opened again.
  await linha.getByRole('switch', { checked: true }).click();
  await it.request('/evento/salvar-presenca');
  await voltar('page-evento-gerenciar-presenca');
  await homeButton(it.page, 'EventoGerenciarPresencaPage').click();
  // The new sheet stays covered while the old one's save runs, so it cannot offer the switch as it
  // was before.
  await topo().locator('page-cover').waitFor();
  soltar();
  await linha.getByRole('switch', { checked: false }).waitFor();
});

test('the attendance leads on to its next step though a mark hangs', async () => {
  await it.page.clock.install();
  await it.open('GrupoDetalhesPage', { id: 1, tipo: '1' }, 'lider');
  await it.page.locator('ion-segment-button', { hasText: 'Gerenciar' }).click();
  await botao('Presença Participantes').click();
  // Nothing keeps the release, so the mark never gets an answer and only the clock moves the page
  // on.
  it.hold('/grupo/presenca');
  await topo()
    .getByRole('switch', { name: /Beatriz/ })
    .click();
  await it.request('/grupo/presenca');
  await botao('Próximo').click();
  await it.page.locator('page-cover', { hasText: 'Salvando' }).waitFor();
  await it.page.clock.fastForward(20_000);
  // After 20 seconds the wait turns into a question, and the person may go on without the answer.
  await responder('Continuar');
  await it.page.locator('page-grupo-visitantes-presenca').waitFor();
});

test('a page that was left opens no further one', async () => {
  const soltar = it.hold('/enquete/iniciar-enquete');
  await it.open('EnqueteListaPage');
  await botao(/Retiro de famílias/).click();
  await botao('INICIAR ENQUETE').click();
  await it.request('/enquete/iniciar-enquete');
  await voltar('page-enquete-iniciar');
  soltar();
  // The changed row shows that the start was saved and that its result has arrived. Only then does
  // a single open page, the list, prove that nothing further was opened.
  await botao(/Retiro de famílias.*Em Andamento/).waitFor();
  assert.equal(await it.page.locator('ion-modal').count(), 1);
});

test('a late result opens no page over the one that the person has opened since', async () => {
  await it.page.clock.install();
  it.reply('/cadastro/buscar-campos', [{ name: 'nome', type: 'input', label: 'Nome' }]);
  let responde!: (pessoa: object) => void;
  // Here responde is set only when the request arrives, so the test must have seen the request
  // before it calls it.
  it.reply('/cadastro-form/salvar-cadastro', () => new Promise((done) => (responde = done)));
  await it.open('PessoaPage', null, 'equipe');
  await botao(/Cadastrar/)
    .first()
    .click();
  await it.page.locator('page-form-gerador').getByRole('textbox').fill('Lia Lenta');
  await it.page.locator('page-form-gerador ion-content ion-button').last().click();
  await it.request('/cadastro-form/salvar-cadastro');
  await it.page.locator('ion-loading').waitFor();
  // The loading sign takes the first way back and the form the second.
  await voltar('ion-loading');
  await voltar('page-form-gerador');
  await espera('pessoa').waitFor();
  // Lets the opener's wait run out with the save still open, so that the person can go on to the
  // search.
  await it.page.clock.fastForward(20_000);
  await botao(/Buscar/)
    .first()
    .click();
  await it.page.locator('page-buscar-pessoa').waitFor();
  responde({ id: 2 });
  await texto('Cadastro realizado com sucesso!').waitFor();
  // The notice comes and goes first, which gives a page opened by the late result time to appear
  // before the count.
  await it.page.locator('ion-toast').waitFor({ state: 'detached' });
  assert.equal(await it.page.locator('page-modal-pessoa').count(), 0);
});
