/*
 * Drives the mentoring screens in a browser through one phone and the step helpers bound to it,
 * then checks both what the screen shows and what was sent to the platform. The tests change
 * `platform.dados` or `platform.api.modos` to set the scene, act by tapping, and read the outcome
 * from the recorded requests. Where a test sets such data before opening a page, the order
 * matters, since the page loads from it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { becomes, choose, phone } from '../harness.ts';
import { passos } from './passos.ts';

const it = phone();
const { aba, botao, campo, daInicial, escolherDia, fechada, girar, insistir, responder, texto, topo } = passos(it);

test('the staff link a participant of a group with a mentor, which group and record then show', async () => {
  const { page } = it;
  // A function rather than a stored locator, because the row is needed twice: once to start the
  // link and again after saving, when the group has to be entered afresh to show its new state.
  const lucas = async () => {
    await daInicial('equipe', 'Início', 'Meus grupos');
    await botao(/Bela Vista/).click();
    return topo().locator('ion-item', { hasText: 'Lucas Souza' });
  };
  const linha = await lucas();
  await linha.getByLabel('Sem discipulador nem discípulo').waitFor();
  await linha.click();
  await responder('Discipulado');
  await botao('Adicionar discípulo/discipulador').click();
  await botao('Selecionar Pessoa').click();
  // The search text stops right after the apostrophe, so the search has to cope with that
  // character to find the person.
  await page.locator('ion-searchbar input').fill("João D'");
  await botao(/João D'Ávila/).click();
  await fechada('page-buscar-pessoa');
  await choose(page, 'A pessoa selecionada é', 'Discipulador');
  await escolherDia('Desde', '2024-03-05');
  await choose(page, 'Tipo Padrão', 'Presencial');
  await girar('Hora', { Hora: '09', Minuto: '30' });
  await choose(page, 'Dia da Semana', 'Sábado');
  // Checked while 'Acontece a Cada' is still unset, the one choice left before saving. Moved below
  // the next line it would test a complete form.
  await becomes(() => botao('Salvar').isDisabled());
  await choose(page, 'Acontece a Cada', '2 Semanas');
  // The two people are taken out because they are sent as whole objects. Their ids are enough
  // here, and the rest can be compared exactly.
  const { pessoaA, pessoaB, ...vinculo } = await insistir('Salvar', '/mda/salvar-vinculo');
  assert.deepEqual([pessoaA.id, pessoaB.id], [7, 12]);
  // The form's words arrive as codes: 09 and 30 become '0930', 'Sábado' becomes '7', and '2
  // Semanas' becomes '14' days.
  assert.deepEqual(vinculo, {
    data: '2024-03-05',
    vinculo: 'DISCIPULADOR',
    observacao: '',
    horarioInicio: '0930',
    diaSemana: '7',
    frequenciaDias: '14',
    idMdaTipo: 1,
    cadastroRealizado: false,
  });
  await botao("Opções: João D'Ávila").waitFor();

  // Without `exact`, a longer label containing the same words would match too.
  await (await lucas()).getByLabel('Tem discipulador', { exact: true }).waitFor();
  await it.open('ModalPessoaPage', { idPessoa: 7 }, 'equipe');
  await botao(/Discipulado\s*Sim/).click();
  await texto("João D'Ávila").waitFor();
  // The person's record shows the link but offers no way to change it, even to the staff.
  assert.equal(await botao(/Opções|Adicionar/).count(), 0);
});

test('a time that came as a number and was never shown goes back as it came', async () => {
  it.reply('/mda/get-encontro-tipo', []);
  // The time is a number here, while the form itself produces strings such as '0930'. The strict
  // comparison below fails if 1930 comes back as '1930'.
  const mda = { id: 1, created_at: '2024-05-10', horarioInicio: 1930, discipuloBasic: { id: 6, nome: 'Ana' } };
  await it.open('MdaPessoaAddPage', { pessoa: { id: 5 }, mda, mdaVinculo: 'DISCIPULO' }, 'equipe');
  await botao('Salvar').click();
  assert.equal((await it.request('/mda/salvar-vinculo')).body.horarioInicio, 1930);
});

test('a link is saved untouched, loses its schedule with its type, and is removed', async () => {
  const { page, platform } = it;
  const opcao = async (nome: string) => {
    await botao('Opções: Beatriz Ferreira Lima').click();
    await responder(nome);
  };
  const salvar = async (vez: number) => {
    await botao('Salvar').click();
    await fechada('page-mda-pessoa-add');
    // `vez` picks which of the saves to read, so the second call must pass 2 or it would look at
    // the first save again.
    const { id, vinculo, data, horarioInicio, diaSemana, frequenciaDias } = (
      await it.request('/mda/salvar-vinculo', vez)
    ).body;
    return [Number(id), vinculo, data, horarioInicio, diaSemana, frequenciaDias];
  };
  const { created_at, diaSemana } = platform.dados.mdas[0]!;
  // The expected values come from the demo data, so they follow it. The date is the first ten
  // characters of the timestamp, as in '2024-05-10'.
  const fixos = [1, 'DISCIPULO', created_at.slice(0, 10)];
  await it.open('MdaPessoaPage', { pessoa: { id: 5 } }, 'equipe');
  await aba('discípulo');
  await opcao('Editar Vinculo');
  await campo('Hora').getByText('19:30').waitFor();
  assert.deepEqual(await salvar(1), [...fixos, '1930', diaSemana, '7']);
  await opcao('Editar Vinculo');
  await campo('Hora').waitFor();
  await choose(page, 'Tipo Padrão', 'Sem dia fixo');
  // With 'Sem dia fixo' the time is sent as an empty string, but day and frequency as null. Id,
  // role and date stay as they were.
  assert.deepEqual(await salvar(2), [...fixos, '', null, null]);

  // The first removal is refused and its alert closed with OK. That the same options button can be
  // tapped again shows the link is still listed.
  platform.api.modos = [{ modo: 'recusar' }];
  await opcao('Remover Vinculo');
  await responder('Sim');
  await responder('OK');
  platform.api.modos = [];
  await opcao('Remover Vinculo');
  await responder('Sim');
  await texto('Beatriz').waitFor({ state: 'detached' });
  await texto('Rafael').waitFor();
  // One load for the whole test: the edits and the removal update the list without asking for it
  // again.
  assert.equal(it.sent('/mda/get-by-id-pessoa/5').length, 1);
});

test('the pairs stay when they are refused on the way back from one', async () => {
  await it.open('MdaPage');
  const par = it.page.locator('page-mda app-pessoa').first();
  await par.click();
  await it.page.locator('page-mda-detalhes ion-card').first().waitFor();
  // Set only once the details are open, so the refusal meets what the list asks for on the way
  // back, not its first load.
  it.platform.api.modos = [{ modo: 'recusar' }];
  await botao('Voltar').click();
  await it.page.locator('page-mda list-end').getByText('Operação recusada').waitFor();
  assert.ok(await par.isVisible());
});

test('who has no link asks once to take part', async () => {
  it.platform.dados.mdas = [];
  await it.open('MdaPage');
  assert.deepEqual(await insistir('Quer participar do Discipulado?', '/mda/solicitacao'), {});
  await texto('Sua solicitação já foi encaminhada').waitFor();
  // Opened a second time to show that the request is remembered and the button does not return.
  await it.open('MdaPage');
  await texto('Sua solicitação já foi encaminhada').waitFor();
  assert.equal(await botao(/Quer participar/).count(), 0);
});
