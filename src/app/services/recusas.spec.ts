// The operations that differ from the rule: to a save a bare false says no, and null, 0 and '' are answers.
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { refused } from '../base/service-client';
import { Screen } from '../screen/screen';
import { AcompanhamentoProvider } from './acompanhamento';
import { CadastroProvider } from './cadastro';
import { ConfigProvider } from './config';
import { ContribuaProvider } from './contribua';
import { CultpProvider } from './culto';
import { EnqueteProvider } from './enquete';
import { EventoProvider } from './evento';
import { GrupoProvider } from './grupo';
import { InstituicaoProvider } from './instituicao';
import { MensagemProvider } from './mensagem';
import { NoticiaProvider } from './noticia';
import { OracaoProvider } from './oracao';
import { OvelhinhasProvider } from './ovelhinhas';
import { PessoaProvider } from './pessoa';
import { VudurOrovazProvider } from './sorei-saishi';
import { UserProvider } from './user';

type Operation = () => Promise<unknown>;

beforeEach(() => {
  const screen = { provide: Screen, useValue: { during: (_: string, work: unknown) => work } };
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting(), screen] });
});

/** Rows of a table: each operation by its name, called without arguments. */
function of<C>(client: Type<C>, ...names: (keyof C & string)[]) {
  // The client is injected inside the closure because the tables below are built while the file
  // loads, before beforeEach has configured TestBed. Parameters arrive as undefined, so only the
  // handling of the reply can be tested this way.
  return names.map((name): [string, Operation] => [name, () => (TestBed.inject(client)[name] as Operation)()]);
}

/**
 * Starts the operation, answers its request and returns the still pending promise. Awaiting before
 * the flush would hang, and `expectOne` throws unless exactly one request is open, so an operation
 * has to send its request synchronously and calls of `answer` must be awaited one after another.
 */
function answer(operation: Operation, body: object | string | number | boolean | null) {
  const reply = operation();
  TestBed.inject(HttpTestingController)
    .expectOne(() => true)
    .flush(body);
  return reply;
}

/**
 * Sent with HTTP status 200: the refusal is in the body, not in the status.
 */
const refusal = { error: true, message: 'Não' };

// For these, false is data and comes through untouched, while a refusal stays a whole object with
// its message, so a caller can tell the two apart.
it.each([
  ...of(AcompanhamentoProvider, 'validarHorarioResponsavel'),
  ...of(ConfigProvider, 'setConfiguracao'),
  ...of(EnqueteProvider, 'iniciarEnquete', 'responderPergunta', 'pularPergunta', 'voltarPergunta'),
  ...of(EventoProvider, 'quantidadeInscritos', 'verificaAdmin'),
  ...of(GrupoProvider, 'checkGrupo', 'checkIsMenorIdade', 'getPauta'),
  ...of(InstituicaoProvider, 'compareInstituicoes', 'hasConfigSede'),
  ...of(NoticiaProvider, 'setFavoritos'),
  ...of(OracaoProvider, 'setPublico'),
  ...of(PessoaProvider, 'cpfCadastrado', 'cpfValido', 'cpfValidoNovo', 'getPdf'),
  ...of(UserProvider, 'esconderCadastro', 'esconderFB', 'esconderFBZanthe', 'hasAceite', 'realizarAceite'),
])('false is an answer to %s', async (_, operation) => {
  expect([await answer(operation, false), await answer(operation, refusal)]).toEqual([false, refusal]);
});

// Here an empty reply counts as a refusal: false, null, 0 and '' all become an error without a
// message. In migrarCadastro, for one, `refuseEmpty` does this.
it.each([
  ...of(AcompanhamentoProvider, 'salvarPessoa'),
  ...of(ContribuaProvider, 'cancelaContribuicao'),
  ...of(CultpProvider, 'salvarPermissaoLeituraQrCode', 'salvarPresenca'),
  ...of(EventoProvider, 'checkInAvulso'),
  ...of(GrupoProvider, 'downloadPauta', 'removerHierarquia', 'removerHorario'),
  ...of(MensagemProvider, 'criarMensagem'),
  ...of(
    OvelhinhasProvider,
    'addParticipantesReuniao',
    'saidaParticipante',
    'salvarReuniao',
    'salvarVinculoDependentes',
  ),
  ...of(PessoaProvider, 'migrarCadastro'),
  ...of(VudurOrovazProvider, 'getSolicitacaoCulto', 'getSolicitacaoIreisai', 'removerPrece'),
])('only a reply that says something is a yes to %s', async (_, operation) => {
  for (const body of [false, null, 0, '']) expect(await answer(operation, body)).toEqual({ error: true });
  expect([await answer(operation, true), await answer(operation, refusal)]).toEqual([true, refusal]);
});

// Columns: the body, whether criarParticipante and criarVisitante refuse it, whether
// getValidaRegra does. Joining is refused by an error, a bare false or a status of false, 0 or
// '0'; a missing status lets it pass. A transfer needs the status to be there, so {}, true and
// null forbid it too.
it.each([
  [{ status: true }, false, false],
  [{}, false, true],
  [true, false, true],
  [null, false, true],
  [{ status: false, message: 'Lotado' }, true, true],
  [{ status: 0 }, true, true],
  [{ status: '0' }, true, true],
  [refusal, true, true],
  [false, true, true],
])('a rule’s answer %j forbids joining: %s, a transfer: %s', async (body, joining, transfer) => {
  const replies = [];
  // The order of the names matches the expected triple below.
  for (const [, operation] of of(GrupoProvider, 'criarParticipante', 'criarVisitante', 'getValidaRegra'))
    replies.push(await answer(operation, body));
  expect(replies.map(refused)).toEqual([joining, joining, transfer]);
  // null is of type 'object' as well, and `in` would throw on it, hence the middle test.
  if (typeof body === 'object' && body && 'message' in body)
    for (const reply of replies) expect(reply).toHaveProperty('message', body.message);
});

it('a payment that is answered with false may have gone through', async () => {
  // Wrapped by hand, as `of` passes no arguments.
  const pagar = () => TestBed.inject(ContribuaProvider).pagamento(false);
  expect(await answer(pagar, false)).toEqual({ error: true, incerto: true });
});

it('only a list tells of a guardian’s dependants', async () => {
  const grupo = TestBed.inject(GrupoProvider);
  const dependentes = () => grupo.getParticipantesGeral({ pessoa: 1, isResponsavel: '1' }, { currentPage: 1 }, 7);
  // Without `pessoas` the answer is unknown; an empty `pessoas` means there are none.
  for (const body of [false, null, {}]) expect(await answer(dependentes, body)).not.toHaveProperty('pessoas');
  expect(await answer(dependentes, [])).toHaveProperty('pessoas', []);
});

it('a list without fields is no form', async () => {
  const buscarCampos = () => TestBed.inject(CadastroProvider).buscarCampos(1, 'APP_CON_MEMBRO');
  expect([await answer(buscarCampos, []), await answer(buscarCampos, [{ name: 'cpf' }])]).toEqual([
    false,
    [{ name: 'cpf' }],
  ]);
});
