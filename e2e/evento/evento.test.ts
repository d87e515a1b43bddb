/*
 * Walks through the event pages in a browser: the agenda, an event's details, the registration
 * form, courses and a person's history. The tests share one `it` handle: its page is clicked and
 * read, its platform data, replies and failures can be set, and its record of requests shows what
 * the app asked for. Replies, failure modes and page scripts have to be in place before the step
 * they should affect. Registration happens in a second browser page, so several tests close that
 * page and then check that the first one has caught up.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import ICAL from 'ical.js';
import { tokenAnonimo } from '../../demo/pessoa/dados.ts';
import { buildWith, choose, phone, uncovered } from '../harness.ts';
import { naTela } from '../passos.ts';

const it = phone();
const botao = (name: string | RegExp) => it.page.getByRole('button', { name });
const { aba, ver } = naTela(it);
const voltar = (pagina: string) => it.page.locator(pagina).getByRole('button', { name: 'Voltar' }).click();

/**
 * The wait for the new page starts before the click, because a page that opened first would be
 * missed. Waiting for `main` means callers get a form that has already rendered.
 */
async function janela(name: string) {
  const aberta = it.page.context().waitForEvent('page');
  await botao(name).click();
  const form = await aberta;
  await form.locator('main').waitFor();
  return form;
}

test('a member finds an event in the agenda, registers, and the footer changes', async () => {
  await it.start('membro');
  await botao('Agenda').click();
  // The `s` flag lets the dots cross line breaks in the button's name.
  await botao(/Acampamento de Famílias.*Dia \d\d - 19:30 às 12:00/s).click();
  assert.deepEqual((await it.request('/evento-api/get-eventos')).body, {});
  await ver(/^1\d Dias \d\d:\d\d:\d\d$/);
  for (const bloco of ['Três dias na serra', 'Programação própria', 'DATA E HORA']) await ver(bloco);
  await it.page.locator('#player3 iframe').waitFor();
  // These counts do not wait, so they come after the waits above; on a page still loading they
  // would be zero for the wrong reason.
  assert.equal(
    (await botao(/Lembrar-me|Inscrever Pessoas/).count()) + (await it.page.getByText('5 inscritos').count()),
    0,
  );

  const form = await janela('Realizar Inscrição');
  // The form must hold no handle back to the app's page.
  assert.equal(await form.evaluate(() => window.opener), null);
  await form.getByLabel('Chalé').check();
  await form.getByLabel('Ônibus').check();
  await form.getByRole('button', { name: 'Confirmar inscrição' }).click();
  await form.getByText('R$ 360,00').waitFor();
  await form.close();
  // The same place now offers the details instead of the registration, which shows that the app
  // noticed the change once the form was closed.
  await (await janela('Detalhes da Inscrição')).getByText('Inscrição confirmada').waitFor();
  assert.equal(it.sent('/evento-api/quantidade-inscritos').length, 1);

  await voltar('page-evento-detalhes');
  await aba('Inscrito');
  await botao(/Retiro de Famílias/).waitFor();
  await botao(/Acampamento de Famílias/).waitFor();
});

for (const [modo, aviso] of [
  ['recusar', 'Operação recusada pela demonstração'],
  ['falhar', 'Conexão perdida'],
] as const) {
  test(`no file comes, and the event is shown or can be asked for, when the platform answers with "${modo}"`, async () => {
    await it.open('EventoDetalhesPage', { id: 1 }, 'equipe');
    await ver('5 inscritos');
    // Listening from before the click makes a download at any later point of the test count.
    it.page.on('download', () => assert.fail('a file came'));
    it.platform.api.modos = [{ modo }];
    await botao('Lembrar-me').click();
    await ver(aviso);
    // Nobody registers here. Opening and closing the form is enough to make the app load the event
    // again, and that load meets the same failure mode.
    await (await janela('Realizar Inscrição')).close();
    await botao('Tentar novamente').waitFor();
    // After a refusal the event's text is gone until a retry succeeds, so the mode is lifted
    // first. After a lost connection the text already shown stays, next to the retry button.
    if (modo === 'recusar') {
      assert.equal(await it.page.getByText('Três dias na serra').count(), 0);
      it.platform.api.modos = [];
      await botao('Tentar novamente').click();
    }
    await ver('Três dias na serra');
    await botao('Realizar Inscrição').waitFor();
  });
}

test('the exported calendar reads back whole, whether it came as a file or as a JSON string', async () => {
  const { tema, observacao, dataInicio } = it.platform.dados.eventos[6]!;
  // Guards the test data: a comma has to be escaped in iCalendar text, so a title without one
  // would prove less about the round trip.
  assert.match(tema, /#.*,/);
  await it.open('EventoDetalhesPage', { id: 7 }, 'equipe');
  // The first pass takes the platform's own answer; the `it.reply` at the end of it makes the
  // second pass receive the same text as a plain string.
  for (let vez = 0; vez < 2; vez++) {
    const [arquivo] = await Promise.all([it.page.waitForEvent('download'), botao('Lembrar-me').click()]);
    const texto = readFileSync(await arquivo.path(), 'utf8');
    const lido = new ICAL.Event(new ICAL.Component(ICAL.parse(texto)).getFirstSubcomponent('vevent')!);
    // The stored start has a space between date and time where ical.js prints a `T`, hence the
    // replacement.
    assert.deepEqual(
      [lido.summary, lido.description, lido.startDate.toString()],
      [tema, observacao, dataInicio.replace(' ', 'T')],
    );
    it.reply('/evento/ics/7', texto);
  }
  // It is online, and takes no registrations from the application.
  assert.equal(await it.page.getByText(/Ver Mapa|Realizar Inscrição/).count(), 0);
});

test('on an iPhone an administrator who is not registered still registers others, and the count follows', async () => {
  // An init script runs before the page's own scripts, so the app already sees this user agent
  // when it starts. It has to be added before `open`.
  await it.page.addInitScript(() => Object.defineProperty(navigator, 'userAgent', { value: 'iPhone' }));
  await it.open('EventoDetalhesPage', { id: 1 }, 'equipe');
  const form = await janela('Inscrever Pessoas');
  assert.match(form.url(), /\/inscricoes\/evento\/dados-gerais\/[\w-]+\/\?app=1$/);
  await form.getByLabel('E-mail').fill('rafael2@exemplo.org');
  await form.getByRole('button', { name: 'Confirmar inscrição' }).click();
  await form.getByText('Rafael Ferreira Lima').waitFor();
  await form.close();
  await ver('6 inscritos');
});

test('a visitor is asked to sign in, and the markup of an event runs nothing', async () => {
  // If the image were kept as it is, its broken source would fire `onerror` and change the title.
  // The bold word is harmless and marks where the markup ended up.
  const mau = '<img src="x" onerror="document.title = \'invadido\'"><b>limpo</b>';
  // `own()` gives the platform's normal answer, and two fields of it are replaced. The `null`
  // block checks that the page gets past an empty layout entry.
  it.reply('/evento-api/get-evento-by-id', async (_, own) => ({
    ...(await own()),
    span: mau,
    layout: [{ tipo: 1, conteudo: mau }, null],
  }));
  await buildWith(it.page, { TOKEN_ANONIMO: tokenAnonimo });
  await it.page.goto('/');
  await botao('Agenda').click();
  await botao(/Acampamento de Famílias/).click();
  await botao('Realizar Inscrição').click();
  await ver('Necessário Login');
  // Once from `span` and once from `layout`: the text survives in both places while the handler
  // attribute is gone.
  assert.equal(await it.page.getByText('limpo').count(), 2);
  assert.equal(await it.page.locator('[onerror]').count(), 0);
  assert.equal(it.page.context().pages().length, 1);
});

test('a rich text keeps the formats of the editor', async () => {
  const layout = [{ tipo: '1', conteudo: '<p class="ql-align-center">Bem-vindos</p>' }];
  it.reply('/evento-api/get-evento-by-id', async (_, own) => ({ ...(await own()), layout }));
  await it.open('EventoDetalhesPage', { id: 1 });
  // The computed style is read because keeping the class name would not be enough; a stylesheet
  // has to give it its effect.
  assert.equal(await it.page.getByText('Bem-vindos').evaluate((linha) => getComputedStyle(linha).textAlign), 'center');
});

test('a course leads to its organisers and its past encounters', async () => {
  await it.open('EventoPage', { tipo: 2 });
  await botao(/Criação de Filhos\s+Dia/).click();
  assert.deepEqual((await it.request('/evento-api/get-eventos')).body, { tipoEvento: 2 });
  await ver('Detalhes do ensino');
  // The anchors matter: a plain string matches part of a name, so it would also find "Visualizar
  // Encontros".
  await botao(/^Visualizar$/).click();
  await ver('Marcos Souza');
  await voltar('page-evento-organizadores');
  await botao('Visualizar Encontros').click();
  await botao(/Afeto e limites.*\d{4} - 20:00.*sala 2/is).waitFor();
});

test('a member reads their marks, down to each encounter, and filters the history', async () => {
  await it.open('HistoricoEventosPage', { idPessoa: 1 });
  await botao(/Criação de Filhos.* • 20:00/s).click();
  const { filtro, idPessoa } = (await it.request('/evento-api/historico')).body;
  assert.deepEqual([idPessoa, filtro.filtroResponsavel, filtro.tipoProjeto], [1, '0', '']);
  // With no filter chosen, the history spans 120 days, counted here in milliseconds.
  assert.equal(Date.parse(filtro.dataFim) - Date.parse(filtro.dataInicio), 120 * 86_400_000);
  await botao(/Crescendo juntos.*Não avaliado.*Cursando/s).waitFor();
  await it.page.locator('list-end [role=status]').waitFor({ state: 'detached' });
  await botao(/Os primeiros anos.*Media Presença: 100/s).click();
  await ver('A rotina da casa');
  await voltar('page-historico-eventos-media-modulos');
  await aba('Ingressos');
  await ver('Valor: R$ 45,00');
  await voltar('page-historico-eventos-detalhes');

  await botao('Filtrar').click();
  await it.page.locator('ion-select-option', { hasText: 'Curso' }).waitFor({ state: 'attached' });
  await choose(it.page, 'Tipo de projeto', 'Curso');
  await it.page.locator('ion-button[type=submit]').click();
  const depois = (await it.request('/evento-api/historico', 2)).body.filtro;
  // The chosen type may come as text or number, so it is converted. The rest of the filter, dates
  // included, must equal the first request.
  assert.deepEqual({ ...depois, tipoProjeto: Number(depois.tipoProjeto) }, { ...filtro, tipoProjeto: 4 });
  await botao(/Retiro de Famílias/).waitFor({ state: 'detached' });
});

test('the first of its two replies uncovers a course’s marks', async () => {
  const resolve = it.hold('/evento-api/buscar-detalhes-pessoa');
  await it.open('HistoricoEventosDetalhesPage', { evento: { id: 5 } });
  await it.request('/evento-api/get-boletim');
  // The page has to become usable while the other reply is still held, so this must come before
  // `resolve()`.
  await uncovered(it.page);
  resolve();
  await botao(/Os primeiros anos/).click();
  await ver('A rotina da casa');
});

test('the rows of another person’s history lead nowhere', async () => {
  await it.open('HistoricoEventosPage', { idPessoa: 1 }, 'equipe');
  await it.page.getByText('Criação de Filhos').click();
  // A click that does nothing leaves nothing to wait for. Opening the filter and waiting for its
  // request gives a wrong navigation time to show up before the record is checked.
  await botao('Filtrar').click();
  await it.request('/evento-api/get-tipos');
  assert.deepEqual(it.sent('/evento-api/buscar-detalhes-pessoa'), []);
});

test('a registration shows its payment, tickets, services and answers; a lost part can be asked for again', async () => {
  // Naming a path limits the failure to the answers of the questionnaire, so the other parts must
  // still appear.
  it.platform.api.modos = [{ modo: 'falhar', caminho: '/evento-api/resumo-enquete' }];
  await it.open('EventoDetalhesInscricaoPage', { idEvento: 3, idInscricao: 1 });
  for (const texto of [
    'por Rafael Ferreira Lima',
    'R$ 195,00 em 3 vezes.',
    'Parcelas: 1/ 3',
    'x1 Casal',
    'x1 Jantar - Refeições',
  ])
    await ver(texto);
  it.platform.api.modos = [];
  await botao('Tentar novamente').click();
  await ver('Há 14 anos');
});
