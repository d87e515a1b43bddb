/*
 * Drives the forms with which a leader administers a group: its data, address, meeting times,
 * roles and charts. Most tests open a form, change fields, save, and then compare both the request
 * body and what the group page or the platform's data shows afterwards. `insistir` does the saving
 * and hands back the body that was sent, while `salvarEVoltar` leaves the form with the answer
 * still held and hands back the function that releases it. Forms that load data or look up a
 * postcode are covered meanwhile, so the tests wait for them to be uncovered before typing.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { becomes, choose, phone, uncovered } from '../harness.ts';
import { passos } from './passos-administracao.ts';

const it = phone();
const { topo, texto, botao, fechada, responder, insistir, salvarEVoltar, abrirCasais, gerenciar } = passos(it);
/**
 * Without `exact`, a label would also match as part of a longer one.
 */
const campo = (nome: string) => topo().getByLabel(nome, { exact: true });
/**
 * Looks the group up in the platform's data on each call, so a call after a save sees the saved
 * values.
 */
const grupo = (id = 1) => it.platform.dados.grupos.find((um) => um.id === id)!;
const noGrupo = (nome: string | RegExp) => it.page.locator('page-grupo-detalhes').getByText(nome).first().waitFor();

test('a leader changes the data of a group, and keeps what was not touched', async () => {
  // Seeds a nine-digit foreign number and a missing landline, to see what the form makes of values
  // it did not write itself.
  Object.assign(grupo(), { telCelular: '912345678', ddiTelCelular: '+351', telResidencial: null });
  const { dataCriacao } = grupo();
  await abrirCasais();
  it.platform.api.modos = [{ modo: 'falhar', caminho: '/grupo/buscar-grupo' }];
  await botao(/^Editar/)
    .first()
    .click();
  await botao('Tentar novamente').waitFor();
  // Without the stored data there is nothing to save, since an empty form would overwrite the
  // group.
  assert.equal(await botao('Salvar').count(), 0);
  it.platform.api.modos = [];
  await botao('Tentar novamente').click();
  await campo('Nome').fill('Casais em Missão');
  // The field shows 912345678 with separators, yet the body checked below carries the bare digits
  // again.
  assert.equal(await campo('Celular').inputValue(), '91-234-5678');
  await campo('E-mail').fill('casais');
  await texto('E-mail inválido').waitFor();
  // An empty address is accepted where an incomplete one is not.
  await campo('E-mail').fill('');
  await choose(it.page, 'Ciclo', 'Multiplicação');
  const body = await insistir('/grupo/salvar-grupo', 'page-grupo-adm-dados');
  // Ids may arrive as numbers or as text, so they are converted before the strict comparison.
  const ids = ['id', 'tipo', 'idStatus', 'idGrupoHierarquia', 'idGrupoCiclo'].map((chave) => [
    chave,
    Number(body[chave]),
  ]);
  // The converted ids override those in the body. The landline that was `null` goes out as empty
  // text with the prefix +55, and the untouched limit of 20 and creation date go back unchanged.
  assert.deepEqual(
    { ...body, ...Object.fromEntries(ids) },
    {
      ...{ id: 1, tipo: 1, idStatus: 1, idGrupoHierarquia: 3, idGrupoCiclo: 3 },
      ...{ nome: 'Casais em Missão', dataCriacao, limitePessoas: 20, email: '' },
      ...{ telCelular: '912345678', ddiCelular: '+351', telResidencial: '', ddiResidencial: '+55' },
    },
  );
  await noGrupo('Casais em Missão');
});

test('the group shows a change that was left while it was slow', async () => {
  await abrirCasais();
  await botao(/^Editar/)
    .first()
    .click();
  await campo('Nome').fill('Casais sem Pressa');
  const soltar = await salvarEVoltar('/grupo/salvar-grupo', 'page-grupo-adm-dados');
  // The answer is released after the form is gone, so the group page itself has to pick up the new
  // name.
  soltar();
  await noGrupo('Casais sem Pressa');
});

test('without an id the form registers an active group', async () => {
  await it.open('GrupoAdmDadosPage', { tipo: '2' }, 'lider');
  await campo('Nome').fill('Coral');
  // The options are loaded separately, and `choose` needs the wanted one to exist.
  await topo().locator('ion-select-option', { hasText: 'Celebração' }).waitFor({ state: 'attached' });
  await choose(it.page, 'Tipo', 'Celebração');
  await botao('Salvar').click();
  await texto('Cadastro realizado com sucesso!').waitFor();
  const { id, idStatus, limitePessoas } = (await it.request('/grupo/salvar-grupo')).body;
  // A limit that was left empty is sent as `null`, not as zero or empty text.
  assert.deepEqual([id, idStatus, limitePessoas], [null, 1, null]);
  assert.equal(it.platform.dados.grupos.find(({ nome }) => nome === 'Coral')?.tipo, 2);
});

test('a postcode changes the address and keeps the number', async () => {
  await abrirCasais();
  await noGrupo(/Rua Augusta/);
  await botao('Editar Endereço').click();
  await campo('CEP').waitFor();
  // Typing before the form is uncovered could be overwritten by the values still being loaded.
  await uncovered(it.page);
  await campo('CEP').fill('13010-041');
  await topo().locator('ion-select-option', { hasText: 'Campinas' }).waitFor({ state: 'attached' });
  // The hyphen is dropped for the lookup: 13010-041 is asked for as 13010041.
  await it.request('/endereco-externo/cep/13010041');
  await uncovered(it.page);
  const { idEndereco, idPais, idEstado, idCidade, idRegiao, ...resto } = await insistir(
    '/grupo/endereco',
    'page-grupo-adm-endereco',
  );
  assert.deepEqual([idEndereco, idPais, idEstado, idCidade, idRegiao].map(Number), [
    5001,
    27,
    26,
    grupo().endereco.idCidade,
    1,
  ]);
  // Street, district and city come from the postcode, while number 1508 and the complement are
  // those the address had before.
  assert.deepEqual(resto, {
    ...{ cep: '13010-041', logradouro: 'Rua Barão de Jaguara', numero: '1508', complemento: 'Apto 71' },
    ...{ bairro: 'Centro', cidadeNome: 'Campinas', caixaPostal: '01304-001' },
  });
  await noGrupo(/Rua Barão de Jaguara 1508.*Campinas - SP/);
});

test('an address needs no country, and a postcode without a street leaves it alone', async () => {
  // The lookup knows the city but no street, so its empty `logradouro` must not replace the one in
  // the form.
  it.reply('/endereco-externo/cep/13010041', { logradouro: '', idPais: '27', estado_id: '26', cidade_id: '1' });
  it.reply('/grupo/endereco', true);
  await it.open('GrupoAdmEnderecoPage', { endereco: { id: 5001, logradouro: 'Sítio Novo' } }, 'lider');
  await campo('CEP').waitFor();
  await uncovered(it.page);
  await campo('CEP').fill('13010-041');
  await it.request('/endereco-externo/cep/13010041');
  await uncovered(it.page);
  await botao('Salvar').click();
  await fechada('page-grupo-adm-endereco');
  const { idPais, logradouro } = (await it.request('/grupo/endereco')).body;
  // The country stays `null` even though the lookup named 27.
  assert.deepEqual([idPais, logradouro], [null, 'Sítio Novo']);
});

test('a typed address abroad goes with its line of text', async () => {
  const partes = { complemento: 'Sala 3', logradouro: 'Rua Nova', numero: '12', bairro: '', cidadeNome: 'Vila Alta' };
  it.reply('/endereco-externo/paises', [{ id: 2, nome: 'Terra' }]);
  // The address pairs a foreign country with a state id, which has to be dropped on saving.
  await it.open('GrupoAdmEnderecoPage', { endereco: { id: 5001, idPais: '2', idEstado: 26, ...partes } }, 'lider');
  await campo('Caixa Postal').waitFor();
  await uncovered(it.page);
  await campo('Caixa Postal').fill('987');
  // What was typed as "Caixa Postal" is sent as `cep`. The line of text joins the filled parts
  // with commas and skips the empty `bairro`, giving "Sala 3, Rua Nova, 12, Vila Alta, 987 -
  // Terra".
  assert.deepEqual(await insistir('/grupo/endereco', 'page-grupo-adm-endereco'), {
    ...partes,
    ...{ idEndereco: 5001, idPais: '2', paisNome: 'Terra', cep: '987' },
    ...{ idEstado: null, estadoNome: null, estadoSigla: null, idCidade: null },
    formatado: 'Sala 3, Rua Nova, 12, Vila Alta, 987 - Terra',
  });
});

test('a place abroad is named by its position, and does not outlast its country', async () => {
  const { page } = it;
  const buscas: (string | null)[] = [];
  // A search restricted by `result_type` gets no results, which forces the app to its second,
  // unrestricted search. That one goes through, and `buscas` records the order of both.
  await page.route('**/geocode/json*', (route) => {
    const restrita = new URL(route.request().url()).searchParams.get('result_type');
    buscas.push(restrita);
    return restrita ? route.fulfill({ json: { status: 'ZERO_RESULTS', results: [] } }) : route.continue();
  });
  // The submit button is enabled once a place has been taken over, so its state tells when the
  // position has been resolved.
  const pronto = () => topo().locator('ion-button[type=submit]:not(.button-disabled)');
  async function escolherLugar() {
    await campo('Endereço').fill('abbey road');
    await botao(/Abbey Road, 3/).click();
    await pronto().waitFor();
  }
  await it.open('GrupoAdmEnderecoPage', { endereco: grupo().endereco }, 'lider');
  await campo('CEP').waitFor();
  await uncovered(page);
  await choose(page, 'Pais', 'PORTUGAL');
  await escolherLugar();
  // First the restricted search, then the one without a type, recorded as `null`.
  assert.deepEqual(buscas, ['street_address', null]);
  await choose(page, 'Pais', 'REINO UNIDO');
  // A new country discards the chosen place, which disables the button until another one is
  // picked.
  await pronto().waitFor({ state: 'detached' });
  await escolherLugar();
  await botao('Salvar').click();
  await fechada('page-grupo-adm-endereco');
  const { idEndereco, idPais, formatado, objEndereco } = (await it.request('/grupo/endereco-google')).body;
  assert.deepEqual(
    [idEndereco, Number(idPais), objEndereco.route, objEndereco.latitude],
    [5001, 71, 'Abbey Road', 51.532],
  );
  assert.match(formatado, /^Abbey Road, 3, /);
  assert.equal(grupo().endereco.formatado, formatado);
});

test('meeting times are added, changed and removed', async () => {
  await abrirCasais();
  await botao('Editar Horários de Encontro').click();
  await botao('Novo Horário').click();
  // A fifth digit is ignored: 22305 ends up as 2230 in the body below.
  await campo('Horário Início').pressSequentially('22305');
  await campo('Horário Fim').pressSequentially('2570');
  await texto('Horário inválido').waitFor();
  // The end lies before the start on the clock, so 22:30 to 00:15 must be accepted as running past
  // midnight.
  await campo('Horário Fim').fill('0015');
  await choose(it.page, 'Dia da Semana', 'Sábado');
  await choose(it.page, 'Acontece a Cada', '2 Semana');
  const { idGrupo, ...novo } = await insistir('/grupo/salvar-horario', 'page-grupo-adm-horario-add');
  assert.equal(Number(idGrupo), 1);
  // Saturday is day 7, counting from Sunday as 1, and two weeks become 14 days.
  assert.deepEqual(novo, { horarioInicio: '2230', horarioFim: '0015', diaSemana: 7, frequenciaDias: 14, id: null });

  await texto('Das 22:30 até 00:15 a cada duas semanas').click();
  await responder('Editar');
  await choose(it.page, 'Acontece a Cada', '1 Mês');
  await botao('Salvar').click();
  await texto('Das 22:30 até 00:15 mensalmente').waitFor();

  await botao('Opções: Quarta-Feira').click();
  await responder('Remover');
  await responder('Sim');
  await texto('Horário removido sucesso!').waitFor();
  await botao('Voltar').click();
  await noGrupo('Das 22:30 até 00:15 mensalmente');
  // The group had its Wednesday time and gained one, so after the removal a single time is left.
  assert.equal(it.platform.dados.gruposHorarios.filter((horario) => horario.idGrupo === 1).length, 1);
});

test('stored times open as they are, and only whole times of a day are saved', async () => {
  it.reply('/grupo/salvar-horario', true);
  // A number cannot keep a leading zero, so 930 has to open as 09:30. 2400 is a valid time for the
  // end of a day.
  const horario = { id: 9, horarioInicio: 930, horarioFim: '2400', diaSemana: 1, frequenciaDias: 7 };
  await it.open('GrupoAdmHorarioAddPage', { idGrupo: 1, id: 9, horario }, 'lider');
  await becomes(async () => (await campo('Horário Fim').inputValue()) === '24:00');
  assert.equal(await campo('Horário Início').inputValue(), '09:30');
  await becomes(() => botao('Salvar').isEnabled());
  // One is incomplete, one lies past 24:00 and one has 60 minutes. Returning to 0930 after each
  // shows that the value alone disabled the button.
  for (const errado of ['183', '2401', '1960']) {
    await campo('Horário Início').fill(errado);
    await becomes(() => botao('Salvar').isDisabled());
    await campo('Horário Início').fill('0930');
    await becomes(() => botao('Salvar').isEnabled());
  }
  await botao('Salvar').click();
  const { horarioInicio, horarioFim } = (await it.request('/grupo/salvar-horario')).body;
  // The times go out as four digits of text, with the leading zero kept.
  assert.deepEqual([horarioInicio, horarioFim], ['0930', '2400']);
});

test('a role gets a holder and loses one', async () => {
  await abrirCasais();
  await botao(/^Editar Estrutura/).click();
  await botao('Opções: Secretário').click();
  await responder('Vincular Pessoa');
  await botao('Selecionar Pessoa').click();
  await it.page.locator('page-buscar-pessoa').getByText('Beatriz').click();
  await fechada('page-buscar-pessoa');
  await topo().getByRole('switch', { name: 'Exibir no Aplicativo?' }).click();
  const { arrHierarquiaGrupoFuncao: vinculo, idHierarquiaFuncao } = await insistir(
    '/grupo/salvar-estrutura',
    'page-grupo-adm-hierarquia-add',
  );
  // The switches travel as the texts "0" and "1", and `idPessoa` must agree with the person object
  // sent beside it.
  assert.deepEqual(
    [Number(idHierarquiaFuncao), vinculo.mostrarReuniao, vinculo.exibirAppPortal, vinculo.idPessoa],
    [4, '0', '1', vinculo.pessoa.id],
  );
  await topo()
    .getByText(/^\s*Beatriz/)
    .waitFor();

  await botao('Opções: Supervisor').click();
  await responder('Desvincular Pessoa');
  await responder('Sim');
  await topo().getByText('Não Informado').waitFor();
  await botao('Voltar').click();
  await it.page
    .locator('grupo-estrutura')
    .getByText(/Beatriz/)
    .waitFor();
  // A role without a holder is listed in the administration but not on the group page. The count
  // is read after Beatriz has appeared, when the structure is known to be drawn.
  assert.equal(await it.page.locator('grupo-estrutura').getByText('Supervisor').count(), 0);
});

test('both charts are drawn, and their figures can be read', async () => {
  const { page } = it;
  await abrirCasais();
  await gerenciar();
  await botao('Gráficos').click();
  // An undrawn canvas is transparent, with zero in every byte. A chart counts as drawn when the
  // middle row of pixels holds some other value.
  await page.waitForFunction(() => {
    const telas = [...document.querySelectorAll('canvas')];
    const centro = (tela: HTMLCanvasElement) =>
      tela.getContext('2d')!.getImageData(0, tela.height / 2, tela.width, 1).data;
    return telas.length === 2 && telas.every((tela) => centro(tela).some(Boolean));
  });
  // Takes the cell right after each row's header, which holds the figure.
  const coluna = async (name: string) =>
    (await page.getByRole('table', { name }).locator('th + td').allTextContents()).map(Number);
  // Expects one figure per meeting of this group with status 1, in the platform's order.
  const realizadas = it.platform.dados.reunioes.filter(({ idGrupo, status }) => idGrupo === 1 && status === 1);
  assert.deepEqual(
    await coluna('Histórico de Frequência'),
    realizadas.map(({ presentes }) => presentes.membros.length),
  );
  assert.equal(
    (await coluna('Faixa Etária dos Participantes')).reduce((soma, pessoas) => soma + pessoas),
    12,
  );
});
