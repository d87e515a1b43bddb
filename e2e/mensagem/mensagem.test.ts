/*
 * Exercises the inbox through the browser: reading, choosing by long press, deleting, searching,
 * paging and the unread badge. `abrirCaixa` brings the member to a first page of twenty rows,
 * `segurar` starts a choice and `ateOFim` scrolls until the oldest message is there. Outcomes are
 * compared with `caixa`, the platform's own view of the same inbox, and with the requests that
 * were sent. Slow, refused and lost replies are set up through `it.reply` and
 * `platform.api.modos`, after the inbox is open unless its first load is what is being tested.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { barriers } from '../audit.ts';
import { becomes, phone, uncovered } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const linhas = () => it.page.locator('page-mensagem ion-item');
const linha = (titulo: string) => linhas().filter({ hasText: titulo }).first();
const escolhidas = () => it.page.locator('page-mensagem .selecionado h2');
const botao = (dentro: string, name: string) => it.page.locator(dentro).getByRole('button', { name, exact: true });
/**
 * The inbox of person 1, computed on each call, so it reflects deletions made since. Tests that
 * need the earlier size must keep it beforehand.
 */
const caixa = () => it.platform.dados.mensagens.filter(({ caixas }) => caixas.includes(1));

const { responder } = naTela(it);

async function abrirCaixa() {
  await it.start('membro');
  await it.page.getByRole('button', { name: 'Mensagens 6' }).click();
  // Index 19 is the twentieth row, so a full first page has arrived before a test goes on.
  await linhas().nth(19).waitFor();
  await uncovered(it.page);
}

/** With a finger, which stays until the row is chosen. */
async function segurar(titulo: string) {
  await linha(titulo).hover();
  // `boundingBox` gives a position but does not scroll. The hover before it brings the row into
  // view, so the coordinates fit what is on screen.
  const { x, y } = (await linha(titulo).boundingBox())!;
  // Playwright's own touchscreen offers a tap but no hold, so the touch is sent through the
  // browser's debugging protocol, with start and end apart.
  const touch = await it.page.context().newCDPSession(it.page);
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 100, y: y + 30 }] });
  // Lifting the finger earlier would make this a short touch, and the row might not be chosen.
  await escolhidas().getByText(titulo).waitFor();
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

async function ateOFim() {
  // Ends when the oldest message is listed. With a pause of 50 ms a round, 600 rounds give at
  // least 30 seconds before the test fails with a message of its own.
  for (let tries = 0; !(await linha('Boletim nº 101').count()); tries++) {
    assert.ok(tries < 600, 'the last message never came');
    await linhas().last().scrollIntoViewIfNeeded();
    await it.page.waitForTimeout(50);
  }
}

test('a message is read, heard and deleted, and the badge follows', async () => {
  const { page } = it;
  await abrirCaixa();
  assert.deepEqual(it.sent('/mensagem')[0]!.query, {
    page: '1',
    'per-page': '20',
    expand: 'mensagemBasic, entidade',
    q: '',
  });
  assert.match(await linha('Sua inscrição').innerText(), /MENSAGEM AUTOMÁTICA/);
  await linha('Casais da Consolação').waitFor();

  await linha('Uma palavra').click();
  await page.getByText('descansar também é um ato de fé').waitFor();
  assert.equal(it.sent('/mensagem/1001')[0]!.query['expand'], 'links,criador,perguntas,respondida,exibirResultado');
  // Routed on the context, not the page, because the link opens in a new window, which a route on
  // the page would not cover. The answer is local, so no outside site is needed.
  await page.context().route('https://vidanova.example/**', (route) => route.fulfill({ body: 'ok' }));
  // Waiting starts before the tap. Started after it, the wait could miss a window that had already
  // opened.
  const aberta = page.context().waitForEvent('page');
  await page.getByRole('button', { name: 'Plano de leitura' }).click();
  await (await aberta).waitForURL('https://vidanova.example/leitura');
  await (await aberta).close();
  await page.getByRole('button', { name: 'Áudios 2' }).click();
  await page.getByText('Oração da noite').waitFor();
  await botao('page-noticia-audios', 'Voltar').click();
  await botao('page-mensagem-detail', 'Voltar').click();
  await page.locator('page-mensagem-detail').waitFor({ state: 'detached' });
  // The badge began at 6 and one message was read, so five rows are still marked as new.
  assert.equal(await page.locator('page-mensagem .nova').count(), 5);

  await linha('Sua inscrição').click();
  await botao('page-mensagem-detail', 'Excluir').click();
  await responder('Excluir');
  await linha('Sua inscrição').waitFor({ state: 'detached' });
  // Ids are compared as numbers, so it makes no difference whether they were sent as strings.
  assert.deepEqual(it.sent('/mensagem/excluir')[0]!.body.ids.map(Number), [1002]);
  await botao('page-mensagem', 'Voltar').click();
  await page.getByRole('button', { name: 'Mensagens 4' }).waitFor();
  // The badge went from 6 to 4 by one message read and another opened and deleted, yet the unread
  // count was asked for once. The app keeps it up to date itself.
  assert.equal(it.sent('/mensagem/nao-lidas').length, 1);
});

test('chosen messages are deleted, and none of the three pages is skipped', async () => {
  const { page } = it;
  await abrirCaixa();
  await segurar('Uma palavra');
  // Once a row is chosen, a plain tap chooses another instead of opening it. The next line does
  // the same from the keyboard.
  await linha('Carona').click();
  await linha('Sua inscrição').locator('button').press('Space');
  // A mouse's long press ends in a click, which must not undo the choice.
  await linha('Obrigado').hover();
  await page.mouse.down();
  // Index 3 stands for four chosen rows. The button is released only after the fourth is marked,
  // so the click that follows the release comes after the choice.
  await escolhidas().nth(3).waitFor();
  await page.mouse.up();
  // Tapping a chosen row takes it out again, which leaves three.
  await linha('Uma palavra').click();
  await escolhidas().nth(3).waitFor({ state: 'detached' });
  assert.deepEqual(await barriers(page), []);
  await botao('page-mensagem', 'Excluir').click();
  await page.getByText('Deseja excluir as mensagens selecionadas?').waitFor();
  await responder('Sim');
  await linha('Carona').waitFor({ state: 'detached' });
  // The ids go in the order in which the rows were chosen, without the one that was taken back.
  assert.deepEqual(it.sent('/mensagem/excluir')[0]!.body.ids.map(Number), [1003, 1002, 1004]);
  // No request for a single message went out, so none of the taps during the choice opened one.
  assert.equal(it.sent().filter(({ caminho }) => /^\/mensagem\/\d/.test(caminho)).length, 0);

  await ateOFim();
  // Guards the comparison below: with twenty to a page, more than 40 messages need a third page,
  // so a skipped one could show.
  assert.ok(caixa().length > 40);
  const titulos = caixa().map(({ titulo }) => titulo);
  // Both lists are sorted because only completeness matters here. A title missing or listed twice
  // on either side makes them differ.
  assert.deepEqual((await linhas().locator('h2').allTextContents()).sort(), titulos.sort());
});

test('chosen messages stay chosen through a search, until they are deleted', async () => {
  const { page } = it;
  await abrirCaixa();
  const antes = caixa().length;
  await page.getByRole('searchbox').fill('nº 10');
  await linha('Boletim nº 101').waitFor();
  await segurar('Boletim nº 109');
  await linha('Boletim nº 108').click();
  await page.getByRole('searchbox').fill('');
  await linha('Carona').waitFor();
  // The two chosen messages are too far down to be among the rows now loaded, so nothing looks
  // chosen. The question asked after 'Excluir' shows that the choice still holds.
  assert.equal(await escolhidas().count(), 0);
  await botao('page-mensagem', 'Excluir').click();
  await page.getByText('Deseja excluir as mensagens selecionadas?').waitFor();
  await responder('Sim');
  // The platform's inbox is polled, since the dialog's answer returns before the deletion needs to
  // have reached it.
  await becomes(async () => caixa().length, antes - 2);
  assert.ok(!caixa().some(({ titulo }) => /nº 10[89]/.test(titulo)));

  // Clearing takes more than a search shows.
  await page.getByRole('searchbox').fill('carona');
  await linhas().nth(1).waitFor({ state: 'detached' });
  await botao('page-mensagem', 'Excluir').click();
  await page.getByText('Deseja limpar a caixa de mensagens?').waitFor();
  // With nothing chosen, 'Excluir' offers to clear the whole inbox. By then the search is emptied
  // and a full page of twenty is back, so the user sees what is at stake.
  assert.deepEqual([await page.locator('page-mensagem input').inputValue(), await linhas().count()], ['', 20]);
});

test('a search starts at three characters, and one without hits is no dead end', async () => {
  const { page } = it;
  await abrirCaixa();
  const campo = page.getByRole('searchbox', { name: 'Buscar Mensagem' });
  // Typed key by key, so the app passes through 'c' and 'ca'. Filling the field at once would not
  // show that those two are not searched for.
  await campo.pressSequentially('car');
  await linhas().nth(19).waitFor({ state: 'detached' });
  await linha('Carona').waitFor();
  await campo.fill('xyz');
  await page.getByText('Nenhuma mensagem localizada.').waitFor();
  await campo.fill('');
  await linhas().nth(19).waitFor();
  // The whole sequence is compared, so an extra request for a shorter text, or a missing one after
  // clearing, fails the test.
  assert.deepEqual(
    it.sent('/mensagem').map(({ query }) => query['q']),
    ['', 'car', 'xyz', ''],
  );
});

test('a refused search does not pass the old rows off as its hits', async () => {
  const { page, platform } = it;
  await abrirCaixa();
  // Set after the inbox is open, so there are old rows on screen that could wrongly remain.
  platform.api.modos = [{ modo: 'recusar', caminho: '/mensagem' }];
  await page.getByRole('searchbox').fill('carona');
  await botao('page-mensagem', 'Tentar novamente').waitFor();
  assert.equal(await linhas().count(), 0);
  platform.api.modos = [];
  await botao('page-mensagem', 'Tentar novamente').click();
  await linha('Carona').waitFor();
});

test('scrolling on while a deletion is slow to be confirmed skips nothing', async () => {
  await abrirCaixa();
  // The `!` tells TypeScript that the variable is set before use. It is, because a promise runs
  // its executor at once.
  let confirmar!: () => void;
  const confirmada = new Promise<void>((done) => (confirmar = done));
  // The platform handles the deletion first and only its answer is held back, so for a while the
  // app still lists a row that the platform no longer has. A page asked for now would skip one:
  // with 20 rows shown and one deleted, page 2 starts at what used to be the 22nd message, and the
  // 21st is never shown.
  it.reply('/mensagem/excluir', async (_, own) => {
    const reply = await own();
    await confirmada;
    return reply;
  });
  await segurar('Carona');
  await botao('page-mensagem', 'Excluir').click();
  await responder('Sim');
  // Waits until the deletion has been sent, so the scrolling really falls into the gap before its
  // confirmation.
  await it.request('/mensagem/excluir');
  await linhas().last().scrollIntoViewIfNeeded();
  // Time for a next page to be asked for, if it were.
  await it.page.waitForTimeout(300);
  confirmar();
  await linha('Carona').waitFor({ state: 'detached' });
  await ateOFim();
  // Equal counts after scrolling to the end show that no message fell between two pages.
  assert.equal(await linhas().count(), caixa().length);
});

test('what a leader types to one person reaches only that person, with its lines', async () => {
  const { page, platform } = it;
  const data = { titulo: 'Para o lanche', conteudo: 'Traga:\n\npão\nleite', entidade: 'pessoa', idEntidade: 1 };
  const headers = { Authorization: `Bearer ${platform.dados.pessoas[4]!.apiKey}` };
  // Sent straight to the platform with the sender's key, because this test is about what arrives,
  // not about the form for writing.
  await page.request.post(`${platform.api.atual}/mensagem`, { data, headers });
  // `caixas` lists the inboxes that hold the message. Exactly one entry means that nobody else
  // received it.
  assert.deepEqual(platform.dados.mensagens.at(-1)!.caixas, [1]);
  await it.open('MensagemPage');
  await linha(data.titulo).click();
  // `innerText` follows the rendered layout, so line breaks collapsed on screen would make this
  // differ from the text that was sent.
  assert.equal(await page.locator('page-mensagem-detail .conteudo').innerText(), data.conteudo);
});

test('nothing leaves the inbox until the platform has agreed', async () => {
  const { page, platform } = it;
  await abrirCaixa();
  // The refusal is limited to the deletion, so the message itself can still be opened. The second
  // half loses the connection instead, and there the choice must survive along with the row.
  platform.api.modos = [{ modo: 'recusar', caminho: '/mensagem/excluir' }];
  await linha('Carona').click();
  await botao('page-mensagem-detail', 'Excluir').click();
  await responder('Excluir');
  await page.getByText('Operação recusada pela demonstração').waitFor();
  await responder('OK');
  await botao('page-mensagem-detail', 'Voltar').click();

  platform.api.modos = [{ modo: 'falhar' }];
  await segurar('Carona');
  await botao('page-mensagem', 'Excluir').click();
  await responder('Sim');
  await page.getByText('Conexão perdida').waitFor();
  assert.deepEqual(await escolhidas().allTextContents(), ["Carona com os D'Ávila"]);

  platform.api.modos = [];
  // The row is still chosen, so this tap takes the choice back. Without it, 'Excluir' would ask
  // about the chosen message and not about the whole inbox.
  await linha('Carona').click();
  await botao('page-mensagem', 'Excluir').click();
  await page.getByText('Deseja limpar a caixa de mensagens?').waitFor();
  await responder('Sim');
  await page.getByText('Nenhuma mensagem localizada.').waitFor();
  assert.deepEqual([it.sent('/mensagem/excluir-caixa')[0]!.body, caixa()], [{}, []]);
  await botao('page-mensagem', 'Voltar').click();
  // The name must match exactly, so a badge number after 'Mensagens' would fail here: an empty
  // inbox shows none.
  await botao('page-home-custom', 'Mensagens').waitFor();
});

test('a reply without the count leaves the badge as it was', async () => {
  // An empty array carries no unread count. The badge has to stay at 6 and not fall to zero or
  // vanish.
  it.reply('/mensagem', []);
  await it.start('membro');
  await it.page.getByRole('button', { name: 'Mensagens 6' }).click();
  await it.page.getByText('Nenhuma mensagem localizada.').waitFor();
  await botao('page-mensagem', 'Voltar').click();
  await it.page.getByRole('button', { name: 'Mensagens 6' }).waitFor();
});

test('what a leader sends to a group is one message, on its page and in the members’ inboxes', async () => {
  const { page, platform } = it;
  // Ids start at 1 and the array at 0, hence the subtraction. This holds while the people in the
  // demo data are in order of id.
  const como = (id: number) => ({ Authorization: `Bearer ${platform.dados.pessoas[id - 1]!.apiKey}` });
  const data = { titulo: 'Mudança de endereço', conteudo: 'Hoje é lá em casa.', entidade: 'grupo', idEntidade: 1 };
  const enviar = async (id: number) =>
    (await page.request.post(`${platform.api.atual}/mensagem`, { data, headers: como(id) })).json();
  // Reads the group as person 1, so `dataLido` can be followed from null to a date as that person
  // opens the message.
  const noGrupo = async () =>
    (await (await page.request.get(`${platform.api.legada}/grupo/1`, { headers: como(1) })).json()).mensagens[0];
  // Person 1 may not write to the group. The later badge of 7, one above the usual 6, shows that
  // only the second attempt was delivered.
  assert.ok((await enviar(1)).error);
  await enviar(5);
  assert.equal((await noGrupo()).dataLido, null);

  await it.start('membro');
  await page.getByRole('button', { name: 'Mensagens 7' }).click();
  await page.getByRole('button', { name: /Mudança de endereço.*Marcos Souza.*Casais da Consolação/ }).click();
  await botao('page-mensagem-detail', 'Excluir').click();
  await responder('Excluir');
  await linha(data.titulo).waitFor({ state: 'detached' });
  // Deleting from the inbox takes away that person's copy alone: the group still has the message,
  // now marked as read.
  const { titulo, dataLido } = await noGrupo();
  assert.deepEqual([titulo, Boolean(dataLido)], [data.titulo, true]);
});
