/*
 * Drives the prayer pages in a browser against a demo platform and checks both what the person
 * sees and what was sent. Tests sign in through mural or moderar, or open a page directly, then
 * act through the helpers that passos binds to one shared phone. Results are read from the screen,
 * from it.sent and it.request, or from it.platform.dados. Faults come in two ways:
 * it.platform.api.modos makes requests be refused or get lost, and it.reply puts a given answer in
 * place of one path. Much of the checking is done by waiting, so a card that never turns up fails
 * the test by timeout.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { tokenAnonimo } from '../../demo/pessoa/dados.ts';
import { barriers } from '../audit.ts';
import { becomes, buildWith, choose, homeButton, homeWith, phone } from '../harness.ts';
import { passos } from './passos.ts';

const it = phone();
const { aba, botao, cartao, cartoes, entrar, escolher, rolarAte, sair, toast, topo } = passos(it);
/**
 * The lists are read from the same path, so other methods are dropped here. The bodies stay in the
 * order of sending: criados()[1] is the second thing posted.
 */
const criados = () => it.sent('/oracao').flatMap(({ metodo, body }) => (metodo === 'POST' ? [body] : []));
/**
 * Matches the tile by how its name begins, because a number can follow, as in 'Oração 6'.
 */
const mural = (login: string) => entrar(login, /^Oração/);
const texto = () => topo().getByRole('textbox');

async function moderar() {
  await mural('equipe');
  await botao('Gerenciar').click();
  // Names the page, because the wall it was opened from shows pedido-card elements too.
  await it.page.locator('page-oracao-adm pedido-card').first().waitFor();
}

/**
 * Returns once the confirming alert has closed, not once the card is gone. Callers look at the
 * card themselves, since in some tests it has to stay.
 */
async function retirar(trecho: string) {
  await botao(/^Opções/, cartao(trecho)).click();
  await escolher('Cancelar Oração', 'ion-action-sheet');
  await it.page.getByText('Deseja excluir a Oração selecionada?').waitFor();
  await escolher('Excluir');
}

test('a request is posted, released and answered, prayed for, and becomes a testimony', async () => {
  const { page } = it;
  await mural('membro');
  await botao('Envie Seu Pedido de Oração').click();
  assert.equal(await botao('Gerenciar', page.locator('page-oracao')).count(), 0);
  // The space at the end must arrive untouched: the posted body is compared with it below.
  await texto().fill('Pela mudança ');
  await page.getByText('Pedido Público', { exact: true }).click();
  await page.getByText('outras pessoas poderão ver').waitFor();
  await sair('page-oracao-add', 'Enviar');
  await toast('Oração cadastrada com sucesso!');
  // Comparing the whole list also shows that a single POST went out. The comparison is strict
  // about types: idOracao and idPessoa are the number 0, while isTestemunho is the text '0'.
  assert.deepEqual(criados(), [
    { pedido: 'Pela mudança ', publico: true, idOracao: 0, isTestemunho: '0', idPessoa: 0 },
  ]);
  const { id } = it.platform.dados.oracoes.at(-1)!;

  await moderar();
  assert.equal(await page.locator('botao-moderacao ion-badge').innerText(), '4');
  const { query, body } = await it.request('/oracao/adm-list');
  const expand = 'status,liberado,privacidade,idPessoa';
  // Before any filter is used, paging and kind travel in the query and the body stays empty.
  assert.deepEqual([query, body], [{ page: '1', 'per-page': '5', expand, isTestemunho: '0' }, {}]);
  await botao('Responder', cartao('Pela mudança')).click();
  await texto().fill('Estamos orando');
  await sair('page-oracao-resposta', 'Salvar');
  const resposta = it.sent('/oracao/enviar-resposta')[0]!.body;
  // The id may travel as text, so it is made a number before the strict comparison. The other two
  // fields must match in type as well.
  assert.deepEqual({ ...resposta, id: Number(resposta.id) }, { id, liberado: true, resposta: 'Estamos orando' });
  await botao('Respondido', cartao('Pela mudança')).waitFor();
  await cartao('Pela mudança').getByRole('switch', { checked: true }).waitFor();

  // The number is part of the check: the tile says 6 on arrival, and 5 once one request has been
  // prayed for and the page left.
  await entrar('lider', 'Oração 6');
  await botao('Orei por Você', cartao('Pela mudança')).click();
  await cartao('Pela mudança').getByRole('button', { pressed: true }).waitFor();
  await sair('page-oracao');
  await page.getByRole('button', { name: 'Oração 5' }).waitFor();

  await mural('membro');
  await aba('Minhas Orações');
  await botao('1 pessoa(s) orando por você!', cartao('Pela mudança')).click();
  await topo().locator('app-pessoa', { hasText: 'Marcos Souza' }).waitFor();
  await sair('page-oracao-pessoas');
  await botao('Visualizar resposta', cartao('Pela mudança')).click();
  await cartao('Estamos orando').getByText('Renata Almeida').waitFor();
  await sair('page-oracao-resposta');
  await botao('Testemunhar', cartao('Pela mudança')).click();
  await texto().fill('Deu certo');
  await sair('page-oracao-add', 'Enviar');
  // The second POST is the testimony. It points back to the request by its id, and is private
  // because the public option wasn't chosen this time.
  assert.deepEqual([Number(criados()[1].idOracao), criados()[1].isTestemunho, criados()[1].publico], [id, '1', false]);
  await botao('Testemunho Realizado', cartao('Pela mudança')).waitFor();
  assert.deepEqual(await barriers(page), []);

  await retirar('opera o joelho');
  await cartao('opera o joelho').waitFor({ state: 'detached' });
  await botao('Alterar Privacidade', cartao('Pela mudança')).click();
  await page.getByText('Deseja alterar a Oração para privado?').waitFor();
  await escolher('Alterar');
  await cartao('Pela mudança').getByText('Privado').waitFor();
  await aba('Todas Orações');
  // A card that belongs on this list has to be there first. The next check is for absence, and
  // would also pass on a list that is still empty.
  await cartao('Pelo meu neto').waitFor();
  // One of these has just been withdrawn and another made private, so neither may show here any
  // longer.
  assert.doesNotMatch(await topo().innerText(), /opera o joelho|Pela mudança|conversa difícil|As contas|entrevista/);

  await aba('Testemunhos');
  await botao('Oração', cartao('está grávida')).click();
  await cartao('Sonhamos com um filho').waitFor();
});

for (const modo of ['recusar', 'falhar'] as const) {
  /** The person has been told. */
  const avisado = () => (modo === 'recusar' ? escolher('OK') : toast('Conexão perdida'));

  test(`nothing of a member's is shown as done that wasn't (${modo})`, async () => {
    await mural('membro');
    await cartao('Pelo meu neto').waitFor();
    await aba('Minhas Orações');
    await cartao('conversa difícil').waitFor();
    // No caminho is given, so the fault isn't tied to one path. That is why both lists were loaded
    // before it is set.
    it.platform.api.modos = [{ modo }];

    await retirar('opera o joelho');
    await avisado();
    await botao('Alterar Privacidade', cartao('opera o joelho')).click();
    await escolher('Alterar');
    await it.request('/oracao/alterar-privacidade');
    await avisado();
    await cartao('opera o joelho').getByText('Público').waitFor();

    // No card is named, and Playwright refuses to click when several elements match, so this needs
    // exactly one such button on the page.
    await botao('Visualizar resposta').click();
    await botao('Tentar novamente').waitFor();
    assert.equal(await texto().count(), 0);
    await sair('page-oracao-resposta');

    await botao('Envie Seu Pedido de Oração').click();
    await texto().fill('Por paz');
    await botao('Enviar').click();
    // Polls for a POST instead of awaiting the path, because reading a list uses /oracao as well
    // and would count as a request.
    while (!criados().length) await it.page.waitForTimeout(20);
    await avisado();
    // The text isn't typed again: the form must still hold it after the failure, or the second
    // sending would have nothing to send.
    it.platform.api.modos = [];
    await sair('page-oracao-add', 'Enviar');
    await cartao('Por paz').getByText('Privado').waitFor();
  });

  test(`the release switch goes back, and a failed page is asked for again (${modo})`, async () => {
    await moderar();
    // The first page holds five. The fault has to come after it and before the scrolling that asks
    // for the next page.
    await rolarAte(5);
    it.platform.api.modos = [{ modo }];
    await cartao('opera o joelho').getByText('Liberar para listagem').click();
    // The card is released at first, so the tap asks for false. Once that has failed, the switch
    // must be back at checked.
    assert.equal((await it.request('/oracao/set-liberado')).body.liberado, false);
    await toast(modo === 'recusar' ? 'Operação recusada' : 'Conexão perdida');
    await cartao('opera o joelho').getByRole('switch', { checked: true }).waitFor();
    await cartoes().last().scrollIntoViewIfNeeded();
    await botao('Tentar novamente').waitFor();
    it.platform.api.modos = [];
    // Fires the event directly, without the checks for visibility, stillness and cover that
    // click() makes first.
    await botao('Tentar novamente').dispatchEvent('click');
    await rolarAte(21);
    // Counts distinct texts, so a page loaded twice would show: 21 cards of which five are repeats
    // give a set of 16.
    assert.equal(new Set(await cartoes().allInnerTexts()).size, 21);
  });
}

test('where the platform refuses to list the answers, the team answers what is open and nothing else', async () => {
  it.reply('/oracao/resposta', { error: true, message: 'Nenhum Registro Localizado' });
  await moderar();
  // This request already has an answer that can't be read, so the page offers a retry and no text
  // field.
  await botao('Respondido', cartao('opera o joelho')).click();
  await botao('Tentar novamente').waitFor();
  assert.equal(await texto().count(), 0);
  await sair('page-oracao-resposta');
  // The same refusal for a request without an answer must not block the form, so here the text
  // field has to be there.
  await botao('Responder', cartao('entrevista')).click();
  await texto().fill('Estamos orando');
  await sair('page-oracao-resposta', 'Salvar');
  await botao('Respondido', cartao('entrevista')).waitFor();
});

test('who is newer to the team than their session answers too', async () => {
  await it.open('OracaoRespostaPage', { oracao: { id: 2, privacidade: 'PUBLICO', status: '1' } });
  await texto().waitFor();
});

test('a member’s text brings no frame', async () => {
  it.reply('/oracao/get-oracao', { id: 1, pedido: `<b>Curada</b><iframe src="${it.platform.address}/a"></iframe>` });
  await it.open('OracaoTestemunhoPage', { id: 1 });
  // The bold text proves that the markup has been rendered. Without this wait, a page still empty
  // would pass the check for frames.
  await it.page.locator('b', { hasText: 'Curada' }).waitFor();
  assert.equal(await it.page.locator('iframe').count(), 0);
});

test('the release switch goes back also when there is no network at all', async () => {
  await moderar();
  const chave = cartao('opera o joelho').getByRole('switch');
  await chave.waitFor();
  await it.page.context().setOffline(true);
  // Each round depends on the one before. Had the switch stayed off after the first tap, the
  // second would send liberado true and the check would fail.
  for (let vez = 0; vez < 3; vez++) {
    // Listens before the tap so the event can't be missed, and in the browser, because a request
    // made offline doesn't reach the platform.
    const perdido = it.page.waitForEvent('requestfailed', (pedido) => pedido.url().endsWith('/set-liberado'));
    await cartao('opera o joelho').getByText('Liberar para listagem').click();
    assert.equal((await perdido).postDataJSON().liberado, false);
    await cartao('opera o joelho').getByRole('switch', { checked: true }).waitFor();
  }
});

test('a bare false has withdrawn nothing, hidden nothing and sent nothing', async () => {
  await mural('membro');
  await aba('Minhas Orações');
  await cartao('conversa difícil').waitFor();
  // Set only after the own list has loaded, since /oracao serves the lists as well as the sending.
  for (const caminho of ['/oracao', '/oracao/excluir', '/oracao/alterar-privacidade']) it.reply(caminho, false);
  await retirar('opera o joelho');
  await escolher('OK');
  await botao('Alterar Privacidade', cartao('opera o joelho')).click();
  await escolher('Alterar');
  await escolher('OK');
  await cartao('opera o joelho').getByText('Público').waitFor();
  await botao('Envie Seu Pedido de Oração').click();
  await texto().fill('Por paz');
  await botao('Enviar').click();
  await escolher('OK');
  assert.equal(await texto().inputValue(), 'Por paz');
});

test('the filter keeps its edits, and what is released from among the unreleased makes no page skip', async () => {
  for (const oracao of it.platform.dados.oracoes) oracao.liberado = false;
  await moderar();
  await botao('Filtrar').click();
  await topo().getByText('Liberado', { exact: true }).click();
  await topo().getByText('Privado', { exact: true }).click();
  // Leaves by the back button, not by 'Filtrar'. The edit must still be there when the filter is
  // opened again.
  await sair('page-oracao-adm-filtro');
  await botao('Filtrar').click();
  await topo().getByRole('switch', { name: 'Privado', checked: false }).waitFor();
  await sair('page-oracao-adm-filtro', 'Filtrar');
  // The first adm-list request came from opening the page, the second from the filter. The two
  // dates are taken out and checked by their distance alone.
  const { dtI, dtF, ...resto } = (await it.request('/oracao/adm-list', 2)).body;
  assert.deepEqual(resto, { privacidade: 'PUBLICO', liberado: '1', ordenacao: '2' });
  assert.equal((Date.parse(dtF) - Date.parse(dtI)) / 86_400_000, 30);

  // Releasing one can take it off the list that the platform pages through. With five to a page,
  // the sixth item then becomes the fifth, and simply asking for page 2 would begin at the former
  // seventh.
  await cartao('opera o joelho').getByText('Liberar para listagem').click();
  await it.request('/oracao/set-liberado');
  await rolarAte(10);
  await cartao('pela primeira vez').waitFor();
  await cartao('Pelos 40 anos').waitFor();
});

test('the team posts in somebody’s name, starting from an item', async () => {
  await moderar();
  await botao(/^Opções/, cartao('entrevista')).click();
  await escolher('Usar como base para criar Oração/Testemunho', 'ion-action-sheet');
  await topo().getByRole('heading', { name: "João D'Ávila" }).waitFor();
  await choose(it.page, 'Tipo', 'Testemunho');
  await sair('page-oracao-adm-add', 'Enviar');
  await toast('Testemunho cadastrada com sucesso!');
  const { pedido, idPessoa } = it.platform.dados.oracoes[1]!;
  const [criado] = criados();
  assert.deepEqual(
    { ...criado, idPessoa: Number(criado.idPessoa) },
    { pedido, publico: true, idOracao: 0, isTestemunho: '1', idPessoa },
  );
  // The new card has the same text as the one it was based on, so 'Sistema' is needed to tell them
  // apart.
  await cartao('entrevista').filter({ hasText: 'Sistema' }).waitFor();

  await botao('Enviar Pedido de Oração/Testemunho').click();
  await texto().fill('Por saúde');
  // Text alone isn't enough: until a person is picked, the button must be disabled.
  await becomes(() => botao('Enviar').isDisabled());
  await botao('Selecionar Pessoa').click();
  await it.page.locator('page-buscar-pessoa').getByRole('searchbox').fill('Irene');
  await topo().getByText('Irene Nascimento').click();
  await sair('page-oracao-adm-add', 'Enviar');
  await cartao('Por saúde').filter({ hasText: 'Irene' }).getByText('Privado').waitFor();
});

test('another institution has its own words and one kind at a time; an empty list starts over', async () => {
  await entrar('outra', 'Testimonios');
  await botao('Amén', cartao('Encontré trabajo')).waitFor();
  assert.deepEqual(await topo().getByRole('tab').count(), 2);
  // Counts requests to /oracao, the first being the one made on entry. Choosing the same tab again
  // while it is empty must ask once more, and for page 1 both times.
  for (const vez of [2, 3]) {
    await aba('Meus Testimonios');
    const { query } = await it.request('/oracao', vez);
    assert.deepEqual(query, {
      page: '1',
      'per-page': '10',
      expand: 'total, userOrei',
      meusPedidos: '1',
      isTestemunho: '1',
    });
    await topo().getByText('Nenhum Registro Localizado').waitFor();
  }
  await sair('page-oracao');
  await it.page.getByRole('button', { name: 'Intercesión 2' }).click();
  await cartao('Por mi padre').waitFor();
  assert.equal(await cartoes().count(), 2);
});

test('a visitor sends a prayer and a request, and the shared account’s own lists are never asked for', async () => {
  const { page, platform } = it;
  platform.dados.layout = homeWith([['TestemunhoPage'], ['OracaoAddPage'], ['SolicitacaoAddPage']]);
  await buildWith(page, { TOKEN_ANONIMO: tokenAnonimo });
  await page.goto('/');
  // Each row ends with the platform's own array, not a copy, so its last entry can be read after
  // the sending.
  for (const [tile, pagina, enviar, itens] of [
    ['OracaoAddPage', 'page-oracao-add', 'Enviar', platform.dados.oracoes],
    ['SolicitacaoAddPage', 'page-solicitacao-add', 'Salvar', platform.dados.pedidosInstituicao],
  ] as const) {
    await homeButton(page, tile).click();
    await texto().fill('Um segredo');
    await sair(pagina, enviar);
    assert.equal(itens.at(-1)!.pedido, 'Um segredo');
  }

  await homeButton(page, 'TestemunhoPage').click();
  await aba('Minhas');
  await topo().locator('login-anonimo').waitFor();
  await botao('Envie Seu Pedido de Oração').click();
  await texto().fill('Outro segredo');
  await sair('page-oracao-add', 'Enviar');
  await aba('Testemunhos');
  await cartoes().first().waitFor();
  await aba('Meus');
  await topo().locator('login-anonimo').waitFor();
  // The tab before this one showed cards. None of them may be left standing under the login
  // prompt.
  assert.equal(await cartoes().count(), 0);
  // Looks back over the whole test: opening the own tabs twice and sending a request between them
  // must not have asked for own lists.
  assert.deepEqual(
    it.sent('/oracao').filter(({ query }) => query['meusPedidos'] === '1'),
    [],
  );

  await botao('Fazer Login').click();
  await page.getByLabel('Usuário').fill('membro');
  await page.getByLabel('Senha', { exact: true }).fill('demonstracao');
  await page.getByText('ENTRAR', { exact: true }).click();
  await page.locator('page-oracao').waitFor({ state: 'detached' });
});

test('a refused first page leaves the bars, the own lists and the send button', async () => {
  // Lets own() answer when the person's own lists are asked for, and refuses any other request to
  // this path.
  it.reply('/oracao', ({ query }, own) => (query['meusPedidos'] === '1' ? own() : { error: true, message: 'Fechado' }));
  await mural('membro');
  await topo().getByText('Fechado').waitFor();
  await botao('Envie Seu Pedido de Oração').waitFor();
  assert.equal(await topo().getByRole('tab').count(), 4);
  await aba('Minhas');
  await cartoes().first().waitFor();
});

test('the withdrawal is one key of the table, and the institution’s word is none', async () => {
  // Two of these entries are traps. A label pieced together from 'Cancelar ' and a noun, or a
  // translated 'Testemunho', would read 'Errado'; the sheet must use the whole key and show
  // 'Retirar'.
  it.reply('/translate', { 'Cancelar ': 'Errado ', 'Cancelar Oração': 'Retirar', Testemunho: 'Errado' });
  await mural('membro');
  await aba('Minhas');
  await botao(/^Opções/, cartoes().first()).click();
  await escolher('Retirar', 'ion-action-sheet');
  await escolher('Cancelar');
  await aba('Testemunhos');
  await botao('Envie Seu Testemunho').click();
  await topo().getByRole('textbox', { name: 'Testemunho' }).waitFor();
  assert.doesNotMatch(await topo().innerText(), /Errado/);
});
