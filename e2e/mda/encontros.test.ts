/*
 * Plays the course of a mentoring meeting in the application: scheduling, confirming, moving,
 * finishing, rating and cancelling, and the history beside it. Tests prepare or change the
 * demonstration platform's data directly, work the screen through the steps from passos, and then
 * check the page and the request bodies. Where a form goes through insistir, it is sent three
 * times, so the body compared has also survived a refusal and a lost reply.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { novoEncontro } from '../../demo/mda/dados.ts';
import { incluir } from '../../demo/tabelas.ts';
import { becomes, choose, phone } from '../harness.ts';
import { diaNoTelefone, escrito, passos } from './passos.ts';

const it = phone();
const { aba, botao, daInicial, escolherDia, fechada, girar, insistir, responder, texto, topo } = passos(it);

/**
 * Goes to the pair from the home screen, since the tests that use it need both sides in turn. The
 * mentor first has to turn to the disciples' tab; the disciple finds the mentor without changing
 * tabs. It returns once the next meeting's heading is there, so callers can press the buttons at
 * once.
 */
async function abrirPar(login: 'lider' | 'membro') {
  await daInicial(login, 'Comunidade', 'Discipulado');
  if (login === 'lider') await aba('discípulo');
  await botao(login === 'lider' ? /Beatriz/ : /Marcos/).click();
  await texto('Próximo Encontro').waitFor();
}

test('a meeting is scheduled, and confirmed by the mentor and then by the disciple', async () => {
  const { page, platform } = it;
  const data = diaNoTelefone(2);
  await abrirPar('lider');
  await texto('Rua Das Acácias, 128').waitFor();
  await botao('Agendar Encontro').click();
  await page.locator('page-mda-encontro').waitFor();
  await escolherDia('Data', data);
  await girar('Hora', { Hora: '08', Minuto: '15' });
  // Date and hour alone are not enough: the description is still empty.
  await becomes(() => botao('Salvar').isDisabled());
  await page.getByRole('textbox', { name: 'Descrição' }).fill('Romanos 8');
  assert.deepEqual(await insistir('Salvar', '/mda/salvar-encontro'), {
    data,
    hora: '08:15',
    descricao: 'Romanos 8',
    idMda: 1,
    idMdaEncontroTipo: 1,
  });
  await texto(`Agendado para ${escrito(data)} • 08:15`).waitFor();
  const idEncontro = platform.dados.mdaEncontros.at(-1)!.id;
  assert.deepEqual(await insistir('Confirmar Encontro', '/mda/confirmar-encontro'), { idEncontro });
  await botao('Finalizar Encontro').waitFor();

  // The other person starts on the same platform, and so meets what the mentor has just saved and
  // confirmed.
  await abrirPar('membro');
  await botao('Confirmar Encontro').click();
  await texto('Confirmado pelo discípulo').waitFor();
});

test('a step that was accepted is not taken again after a lost reading', async () => {
  const { platform } = it;
  incluir(platform.dados.mdaEncontros, novoEncontro(1, diaNoTelefone(2), '08:15', 'Romanos 8'));
  await abrirPar('lider');
  // Only the reading of the pair fails. The confirmation has another path and is accepted, so the
  // page is left with a step done and no fresh data.
  platform.api.modos = [{ modo: 'falhar', caminho: '/mda/1' }];
  await botao('Confirmar Encontro').click();
  await botao('Tentar novamente').waitFor();
  platform.api.modos = [];
  await botao('Confirmar Encontro').click();
  await botao('Finalizar Encontro').waitFor();
  // The second press may only read the pair again; repeating the accepted step would make this 2.
  assert.equal(it.sent('/mda/confirmar-encontro').length, 1);
});

test('a meeting that the other side has moved is not confirmed unseen', async () => {
  const { page, platform } = it;
  const encontro = incluir(platform.dados.mdaEncontros, novoEncontro(1, diaNoTelefone(2), '08:15', 'Romanos 8'));
  // The clock must be in place before the application starts, or its timers and dates would not
  // follow the jump below.
  await page.clock.install();
  await abrirPar('lider');
  encontro.data = `${diaNoTelefone(3)} 21:00:00`;
  // This means two minutes, not two hours. The page still shows day 2 at 08:15 while the platform
  // has day 3 at 21:00, and the press must bring up the new time instead of a confirmation.
  await page.clock.fastForward('02:00');
  await botao('Confirmar Encontro').click();
  await page.locator('ion-toast', { hasText: `Agendado para ${escrito(diaNoTelefone(3))} • 21:00` }).waitFor();
  assert.equal(it.sent('/mda/confirmar-encontro').length, 0);
});

test('a meeting is moved within its window only, finished by the mentor and rated by the disciple', async () => {
  const { page, platform } = it;
  // Counted from today, the meeting is on day 2, day 8 is the last to which it can be moved, and
  // day 9 is the first refused.
  const [data, ultimo, fora] = [2, 8, 9].map(diaNoTelefone) as [string, string, string];
  const { id: idEncontro } = incluir(platform.dados.mdaEncontros, novoEncontro(1, data, '08:15', 'Romanos 8'));
  await abrirPar('lider');
  await botao('Remarcar Encontro').click();
  await texto(`Até ${escrito(ultimo)}`).waitFor();
  await escolherDia('Data', fora);
  await botao('Remarcar').click();
  await page
    .locator('ion-alert', { hasText: 'Data Inválida!' })
    .getByText(` até ${escrito(ultimo)}`)
    .waitFor();
  await responder('OK');
  assert.deepEqual(it.sent('/mda/remarcar-encontro'), []);
  await escolherDia('Data', ultimo);
  // The hour was not touched and goes back with its seconds, unlike the "08:15" that the wheels
  // give when scheduling.
  assert.deepEqual(await insistir('Remarcar', '/mda/remarcar-encontro'), {
    idEncontro,
    data: ultimo,
    hora: '08:15:00',
  });

  await botao('Confirmar Encontro').click();
  await botao('Finalizar Encontro').click();
  await page.getByRole('textbox', { name: 'Resumo' }).fill('Boa conversa');
  await escolherDia('Data', ultimo);
  // Summary and date do not suffice, and neither does the status that follows: the rating must be
  // chosen too.
  await becomes(() => botao('Salvar').isDisabled());
  await choose(page, 'Status', 'Realizado');
  await becomes(() => botao('Salvar').isDisabled());
  await choose(page, 'Avaliação do Encontro', 'Insatisfatório');
  await page.getByRole('switch').click();
  await choose(page, 'Ocorrência', 'Luto');
  // Ratings travel as text: "Insatisfatório" is "0" here, "Mediano" is "1" below, and "Excelente"
  // is "2" in a later test. insistir turns only id fields into numbers, so these stay as they were
  // sent.
  assert.deepEqual(await insistir('Salvar', '/mda/salvar-historico'), {
    data: ultimo,
    resumo: 'Boa conversa',
    status: 1,
    vincularOcorrencia: true,
    ocorrencia: { id: 2, nome: 'Luto' },
    qualidadeDiscipulador: '0',
    idMda: 1,
    idMdaEncontro: idEncontro,
  });
  await texto('Nenhum encontro agendado').waitFor();
  await botao('Últimos Encontros').click();
  await texto(`${escrito(ultimo)} 08:15`).waitFor();

  await abrirPar('membro');
  await botao(/Não Avaliado.*08:15/).click();
  await becomes(() => botao('Salvar Avaliação').isDisabled());
  await page.getByRole('radio', { name: 'Mediano' }).check();
  const { id, qualidadeDiscipulo } = await insistir('Salvar Avaliação', '/mda/salvar-avaliacao-discipulo');
  assert.deepEqual([id, qualidadeDiscipulo], [idEncontro, '1']);
  await botao(/Avaliado no dia.*08:15$/).waitFor();
});

test('a disciple cancels with a reason of 10 to 150 characters', async () => {
  await it.open('MdaDetalhesPage', { id: 5 }, 'lider');
  await botao('Desmarcar Encontro').click();
  const motivo = it.page.getByRole('textbox');
  // 9 and 151 lie just outside the limits, and an empty field has a message of its own. "Vou
  // viajar", filled in afterwards, has exactly 10 characters, the shortest reason that passes.
  for (const [tamanho, mensagem] of [
    [9, 'no mínimo 10'],
    [151, 'no máximo 150'],
    [0, 'Necessário informar o motivo'],
  ] as const) {
    await motivo.fill('a'.repeat(tamanho));
    await texto(mensagem).waitFor();
    await becomes(() => botao('Desmarcar').isDisabled());
  }
  await motivo.fill('Vou viajar');
  // Looked up before the cancellation, while the pair's open meeting can still be told by its lack
  // of a status.
  const idEncontro = it.platform.dados.mdaEncontros.find(({ idMda, status }) => idMda === 5 && !status)!.id;
  assert.deepEqual(await insistir('Desmarcar', '/mda/desmarcar-encontro'), {
    idEncontro,
    idMda: 5,
    motivo: 'Vou viajar',
    desmarcadoPor: 1,
  });
  await botao(/^Encontro Desmarcado/).click();
  await texto('Somente encontros que foram realizados podem ser avaliados.').waitFor();
});

for (const aceito of [true, false]) {
  test(`a rating carries ${aceito ? 'the report sent before it' : 'no report that was refused and given up'}`, async () => {
    const { page } = it;
    await it.open('MdaDetalhesPage', { id: 1 });
    await botao('Mostrar mais 2 Encontro(s)').click();
    await botao(/^Realizado Não Avaliado/).click();
    await page.getByRole('radio', { name: 'Excelente' }).check();
    await botao('Reportar Inconsistência').click();
    await page.getByRole('textbox').fill('Foi em outro dia');
    if (!aceito) it.reply('/mda/salvar-reporte-discipulo', { error: true });
    await botao('Reportar').click();
    if (!aceito) {
      await responder('OK');
      await botao('Voltar').click();
    }
    await fechada('page-mda-encontro-reporte');
    // "Excelente" is already checked by now, but the report must not carry it: the rating goes out
    // only with its own button.
    assert.equal((await it.request('/mda/salvar-reporte-discipulo')).body.qualidadeDiscipulo, null);
    await botao('Salvar Avaliação').click();
    const { body } = await it.request('/mda/salvar-avaliacao-discipulo');
    assert.deepEqual(
      [body.qualidadeDiscipulo, body.comentarioQualidadeDiscipulo],
      ['2', aceito ? 'Foi em outro dia' : null],
    );
    await fechada('page-mda-encontro-avaliacao');
    await botao(/^Realizado Não Avaliado/).waitFor({ state: 'detached' });
    // The button had added 2 entries, so 7 shows that the list is still opened out after the
    // rating; closed again it would have 5.
    assert.equal(await topo().locator('encontros-passados ion-item').count(), 7);
  });
}

test('a record added to the history finishes no meeting', async () => {
  await it.open('MdaDetalhesPage', { id: 4 }, 'lider');
  await botao('Lista de Históricos').click();
  await texto('Nenhum registro localizado.').waitFor();
  await botao('Adicionar Histórico').click();
  await it.page.locator('page-historico').waitFor();
  await escolherDia('Data', '2024-03-05');
  await becomes(() => botao('Salvar').isDisabled());
  await it.page.getByRole('textbox').fill('Liguei para ele');
  // The false in idMdaEncontro ties the record to the pair alone, and choices that were not made
  // go as empty text.
  assert.deepEqual(await insistir('Salvar', '/mda/salvar-historico'), {
    data: '2024-03-05',
    resumo: 'Liguei para ele',
    status: '',
    vincularOcorrencia: false,
    ocorrencia: '',
    qualidadeDiscipulador: '',
    idMda: 4,
    idMdaEncontro: false,
  });
  await topo()
    .locator('cartao-datado', { hasText: /05\/03\/2024\s*Liguei para ele/ })
    .waitFor();
});

test('a record that is saved after the way back still shows in the history', async () => {
  await it.open('HistoricoListaPage', { idMda: 4 }, 'lider');
  await botao('Adicionar Histórico').click();
  await it.page.getByRole('textbox').fill('Liguei para ele');
  await escolherDia('Data', '2024-03-05');
  // The reply is held until the form has closed, so the list has to take in a record whose page is
  // already gone.
  const liberar = it.hold('/mda/salvar-historico');
  await botao('Salvar').click();
  await botao('Voltar').click();
  await fechada('page-historico');
  liberar();
  await texto('Liguei para ele').waitFor();
});

test('a reply without a link is told as a failure, and can be asked for again', async () => {
  // The request itself succeeds, so the page must notice by the content that there is no pair in
  // it.
  it.reply('/mda/1', []);
  await it.open('MdaDetalhesPage', { id: 1 });
  await botao('Tentar novamente').waitFor();
  it.platform.api.trocas.delete('/mda/1');
  await botao('Tentar novamente').click();
  await texto('Próximo Encontro').waitFor();
});

// The last id is a piece of a path: appended to "/mda/" it would ask for something other than a
// pair, so it must be told as not found, just like 10.
for (const [id, recusa] of [
  [2, 'Você não possui acesso'],
  [10, 'Vínculo não encontrado'],
  ['1/encontros', 'Vínculo não encontrado'],
] as const) {
  test(`a notification's id ${id} shows nothing of another pair or path`, async () => {
    await it.open('MdaDetalhesPage', { id });
    await texto(recusa).waitFor();
    assert.equal(await topo().locator('ion-card').count(), 0);
  });
}
