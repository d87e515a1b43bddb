// Pastoral follow-up: all of it needs the permission, and only a record's responsibles change it.
import type { Cadeia, DadosBasicosAcompanhamento, Quadro } from '../../src/app/services/acompanhamento.ts';
import { type Api, type Pedido, Recusa } from '../api.ts';
import { dia } from '../datas.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import { daInstituicao, pode } from '../pessoa/direitos.ts';
import type { Dados } from '../platform.ts';
import { acoes, type AcompanhamentoDemo, categorias, criarAcompanhamentos, equipes, status } from './dados.ts';
import { acaoDe, linha, responde, responsavel, statusDe } from './linhas.ts';

export { textos } from './textos.ts';

/**
 * Builds the list anew on each call, so two sets of data share no record and a change in one
 * doesn't show in the other.
 */
export const criarDados = () => ({ acompanhamentos: criarAcompanhamentos() });

/**
 * Being open hangs on the status's `tipo`: ids 1 to 4 carry '1' and are open, 5 and 6 don't and
 * are closed. An id outside the table counts as closed too.
 */
const aberto = ({ idStatus }: AcompanhamentoDemo) => statusDe(idStatus)?.tipo === '1';

/** What nobody has taken on is every team's. */
const daEquipe = (quem: PessoaDemo, registro: AcompanhamentoDemo) =>
  !responde(quem, registro) &&
  (!registro.responsaveis.length || registro.responsaveis.some((id) => equipes[quem.id]?.includes(id)));

/**
 * Both bounds are inclusive days, and an absent or empty one sets no limit. Cutting `datahora` to
 * its first ten characters matters for the end: a record at 23:00 on the last day would otherwise
 * sort after the bare date and drop out.
 */
const entre = ({ datahora }: AcompanhamentoDemo, inicio?: string, fim?: string) =>
  (!inicio || datahora.slice(0, 10) >= inicio) && (!fim || datahora.slice(0, 10) <= fim);

/**
 * Refuses whatever is falsy, so 0 and an empty string count as missing too. It hands the value
 * back with its type narrowed, which lets callers check and use it in one expression.
 */
function exigir<T>(valor: T | false | null | undefined): T {
  if (!valor) throw new Recusa('Preencha todos os campos obrigatórios');
  return valor;
}

/**
 * Both moments must have this fixed, zero-padded form, because `entre`, the sort in `daCasa` and
 * the overlap test compare them as plain text, and only then does text order follow time order. An
 * absent moment fails the pattern and is refused.
 */
function periodo({ datahora, dataHoraFim }: any) {
  exigir([datahora, dataHoraFim].every((momento) => /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(momento)));
  return { datahora, dataHoraFim };
}

/**
 * Picks out the fields that may be written, so nothing else in the request reaches a record. It
 * leaves out `idAcao` and `idStatus`: a new appointment takes them from the defaults in `criar`,
 * and an edited record keeps its own. The text arrives as `acompanhamento` but is kept as
 * `descricao`; 1, '1' and true all count as restricted.
 */
const doCompromisso = (enviado: any) => ({
  ...periodo(enviado),
  titulo: enviado.titulo || null,
  descricao: enviado.acompanhamento || null,
  restrito: Number(enviado.restrito) === 1,
});

/**
 * An unknown action or status is refused, since the lookup gives undefined and `exigir` throws.
 * The ids are taken from the tables rather than from the request, so what is stored is a number
 * even when the action came as '2'.
 */
const doAcompanhamento = (enviado: any) => ({
  ...doCompromisso(enviado),
  idAcao: exigir(acaoDe(enviado.idAcompanhamentoOperacao)).id,
  idStatus: exigir(statusDe(enviado.idAcompanhamentoStatus)).id,
});

/**
 * `para` only selects the entries and stays out of what is returned.
 */
const statusPara = (uso: string) =>
  status.filter(({ para }) => para === uso).map(({ id, nome, tipo }) => ({ id, nome, tipo }));

/**
 * Being in the table isn't enough, the status must serve this very use: `escolhido('finalizar',
 * 3)` is refused because 3 is for rescheduling.
 */
const escolhido = (uso: string, idStatus: unknown) => exigir(statusPara(uso).find(({ id }) => id === idStatus)).id;

/**
 * Handlers read and change the records in `dados.acompanhamentos` in place and answer with what
 * `linha` makes of them. A handler finds its record through `achar` when it only reads and through
 * `seu` when it edits, so the checks on who may change what sit in those two.
 */
export function operacoes(api: Api, dados: Dados) {
  function operacao(metodo: 'get' | 'post', caminho: string, responder: (pedido: Pedido) => unknown) {
    api[metodo](`/acompanhamento/${caminho}`, (pedido) => {
      // Runs before the handler, so handlers can take the permission for granted. `Api.handle`
      // turns a `Recusa` into a reply with `error` and the message; any other exception becomes a
      // 500.
      if (!pode(pedido.pessoa, 'ACOMPANHAMENTO')) throw new Recusa('Você não possui acesso a essa funcionalidade');
      return responder(pedido);
    });
  }

  /** The earliest first. */
  const daCasa = (quem: PessoaDemo) =>
    dados.acompanhamentos
      .filter(({ idInstituicao }) => idInstituicao === quem.idInstituicao)
      .sort((a, b) => a.datahora.localeCompare(b.datahora));

  // `serve` judges the stored record, before `linha` blanks a restricted description. The result
  // is a new array, so callers may reverse it without touching the stored order.
  const linhas = (quem: PessoaDemo, serve: (registro: AcompanhamentoDemo) => unknown) =>
    daCasa(quem)
      .filter(serve)
      .map((registro) => linha(dados, quem, registro));

  // Looks only within the person's own institution, so a record of another one is answered as not
  // found. It returns the stored object itself, and that is how the callers' changes last.
  function achar(quem: PessoaDemo, id: unknown) {
    const registro = daCasa(quem).find((um) => um.id === id);
    if (!registro) throw new Recusa('Acompanhamento não encontrado');
    return registro;
  }

  // The gate for edits: the record must exist in the institution, have this person among its
  // responsibles and still be open, checked in that order. Like `achar`, it gives the stored
  // object to be changed in place.
  function seu(quem: PessoaDemo, id: unknown) {
    const registro = achar(quem, id);
    if (!responde(quem, registro)) throw new Recusa('Somente os responsáveis podem alterar este acompanhamento');
    if (!aberto(registro)) throw new Recusa('Este acompanhamento já foi finalizado');
    return registro;
  }

  // Needs a list with at least one id; a length of 0 is falsy and refused. Repeats are dropped
  // once the people are looked up, so [9, 9, 5] becomes [9, 5].
  function pessoas(quem: PessoaDemo, ids: unknown[]) {
    exigir(Array.isArray(ids) && ids.length);
    return [...new Set(ids.map((id) => daInstituicao(dados, quem, id).id))];
  }

  // `proprio` is spread last and wins over the defaults: an appointment brings no `idAcao` and
  // stays at null with its creator responsible, while a follow-up replaces both. The next id is
  // the length plus one, 11 after the ten initial records, which holds only as long as records
  // aren't removed.
  function criar(quem: PessoaDemo, proprio: ReturnType<typeof doCompromisso> & Partial<AcompanhamentoDemo>) {
    const id = dados.acompanhamentos.length + 1;
    const vazio = { idAcao: null, idStatus: 1, idPai: null, participantes: [], responsaveis: [quem.id] };
    const registro = { id, idInstituicao: quem.idInstituicao, ...vazio, ...proprio };
    dados.acompanhamentos.push(registro);
    return registro;
  }

  // Reading

  operacao('post', 'get-acompanhamentos', ({ pessoa: quem, body: { filtro = {} } }): Quadro => {
    // `idPessoa` looks among the participants, not the responsibles. The category is reached
    // through the action, so `idCategoria` 1 finds actions 1 and 2, and an appointment matches no
    // category.
    const { dataInicio, dataFim, tipo, idCategoria, idAcompanhamentoOperacao, idPessoa } = filtro;
    // Only null stands for all.
    const serve = (registro: AcompanhamentoDemo) =>
      entre(registro, dataInicio, dataFim) &&
      (tipo == null || tipo === (registro.idAcao ? 'acompanhamento' : 'compromisso')) &&
      (idCategoria == null || idCategoria === acaoDe(registro.idAcao)?.idCategoria) &&
      (idAcompanhamentoOperacao == null || idAcompanhamentoOperacao === registro.idAcao) &&
      (idPessoa == null || registro.participantes.includes(idPessoa));
    // The two lists can't overlap, since `daEquipe` turns down whatever the person already answers
    // for.
    return {
      meus: linhas(quem, (registro) => serve(registro) && responde(quem, registro)),
      equipe: linhas(quem, (registro) => serve(registro) && daEquipe(quem, registro)),
    };
  });

  operacao('get', 'get-historico-pessoa', ({ pessoa: quem, query: { dataInicio, dataFim, filtro } }) => {
    // '1' leaves only the person's own records and '0' only the team's; any other value, or none,
    // gives both. Records of other teams stay out in every case.
    const deQuem = (registro: AcompanhamentoDemo) =>
      (filtro !== '0' && responde(quem, registro)) || (filtro !== '1' && daEquipe(quem, registro));
    // The test on `idAcao` keeps appointments out of the history. Without a start the window opens
    // at `dia(-30)`, but without an end it has no limit.
    const serve = (registro: AcompanhamentoDemo) =>
      registro.idAcao && deQuem(registro) && entre(registro, dataInicio || dia(-30), dataFim);
    return { historico: linhas(quem, serve).reverse() };
  });

  operacao('post', 'get-acompanhamentos-by-id-pessoa', ({ pessoa: quem, body }) => {
    const { id } = daInstituicao(dados, quem, body.idPessoa);
    // Whoever is responsible, the person's records in this institution all appear; `linha`
    // withholds the restricted descriptions. Reversed to put the latest first.
    return linhas(quem, ({ participantes }) => participantes.includes(id)).reverse();
  });

  operacao('post', 'acompanhamentos-filhos', ({ pessoa: quem, body: { filtro = {} } }): Cadeia => {
    // A record without a parent is taken as the head of its own chain. Asking for record 3, whose
    // parent is 1, brings 1 as the parent and 2 and 3 as its children.
    const pai = achar(quem, filtro.idAcompanhamentoPai || filtro.idAcompanhamento);
    return {
      acompanhamentoPai: linha(dados, quem, pai),
      acompanhamentoFilho: linhas(quem, ({ idPai }) => idPai === pai.id),
    };
  });

  operacao('get', 'get-dados-basicos', (): DadosBasicosAcompanhamento => ({
    categorias: categorias.map(({ id, nome: titulo }) => {
      // A category without actions answers null instead of an empty list, as category 4 does.
      const suas = acoes.filter(({ idCategoria }) => idCategoria === id);
      return {
        id,
        titulo,
        acoes: suas.length ? suas.map(({ id, nome, duracaoPrevista }) => ({ id, nome, duracaoPrevista })) : null,
      };
    }),
    status: statusPara('agendar').map(({ id, nome }) => ({ id, nome })),
  }));
  operacao('get', 'get-status-reagendar', () => statusPara('reagendar'));
  operacao('get', 'get-status-finalizar', () => statusPara('finalizar'));

  operacao('post', 'validar-horario-responsavel', ({ pessoa: quem, body }) => {
    const candidato = daInstituicao(dados, quem, body.idPessoa);
    // The request calls the moments `inicio` and `fim`; they are renamed so that `periodo` can
    // check them.
    const pedido = periodo({ datahora: body.inicio, dataHoraFim: body.fim });
    // Strict comparisons let one slot start when another ends: 10:00 to 11:00 doesn't clash with
    // 11:00 to 12:00, but does with 10:30 to 11:30. Closed records take up no time.
    const ocupa = (registro: AcompanhamentoDemo) =>
      aberto(registro) && registro.datahora < pedido.dataHoraFim && pedido.datahora < registro.dataHoraFim;
    // It is the candidate's agenda that counts, not that of the person asking.
    if (daCasa(quem).some((registro) => responde(candidato, registro) && ocupa(registro)))
      throw new Recusa('Horário ocupado');
    return true;
  });

  // Saving

  operacao('post', 'salvar-acompanhamento', ({ pessoa: quem, body }) => {
    const enviado = exigir(body.acompanhamento);
    // `achar` and not `seu`, because a chain may go on after its first record is closed, as the
    // initial record 1 is.
    const idPai = enviado.idAcompanhamentoPai ? achar(quem, enviado.idAcompanhamentoPai).id : null;
    // Answering for any record of the chain is enough: person 25 isn't responsible for record 1
    // but is for its children 2 and 3, and so may add another. A child can't serve as a parent,
    // since no record's `idPai ?? id` gives a child's id, so chains stay one level deep.
    if (idPai && !daCasa(quem).some((um) => (um.idPai ?? um.id) === idPai && responde(quem, um)))
      throw new Recusa('Somente os responsáveis podem alterar este acompanhamento');
    const participantes = pessoas(quem, body.participantes);
    // Every check runs while the arguments are worked out, so a refusal comes before `criar` has
    // added anything.
    criar(quem, { ...doAcompanhamento(enviado), idPai, participantes, responsaveis: pessoas(quem, body.responsaveis) });
    return true;
  });

  // An edit never takes a follow-up out of its chain.
  operacao('post', 'salvar-acompanhamento-detalhes', ({ pessoa: quem, body }) => {
    const enviado = exigir(body.acompanhamento);
    // `seu` and `doAcompanhamento` both finish before `Object.assign` writes, so a refusal from
    // either leaves the record as it was. The lists of people aren't touched here.
    return { acompanhamento: linha(dados, quem, Object.assign(seu(quem, enviado.id), doAcompanhamento(enviado))) };
  });

  operacao('post', 'salvar-compromisso-detalhes', ({ pessoa: quem, body }) => {
    const enviado = exigir(body.acompanhamento);
    const proprio = doCompromisso(enviado);
    // An id means an edit, with the checks of `seu`; without one a new appointment is made.
    // `proprio` holds neither action nor status, so an edit keeps both.
    const salvo = enviado.id ? Object.assign(seu(quem, enviado.id), proprio) : criar(quem, proprio);
    return { acompanhamento: linha(dados, quem, salvo) };
  });

  operacao('post', 'salvar-pessoas-acompanhamento', ({ pessoa: quem, body }) => {
    const registro = seu(quem, body.idAcompanhamento);
    const lista = body.isResponsavel ? 'responsaveis' : 'participantes';
    // The new list replaces the old one whole. Someone who leaves their own id out of
    // `responsaveis` can no longer change the record afterwards.
    registro[lista] = pessoas(quem, body.pessoas);
    return linha(dados, quem, registro)[lista];
  });

  operacao('post', 'reagendar-acompanhamento', ({ pessoa: quem, body }) => {
    const enviado = exigir(body.acompanhamento);
    // Only statuses 3 and 4 serve here, and both are open, so a rescheduled record can still be
    // edited.
    const idStatus = escolhido('reagendar', enviado.idAcompanhamentoStatus);
    Object.assign(seu(quem, enviado.id), { ...periodo(enviado), idStatus });
    return true;
  });

  operacao('post', 'finalizar-acompanhamento', ({ pessoa: quem, body }) => {
    const idStatus = escolhido('finalizar', body.idAcompanhamentoStatus);
    // Statuses 5 and 6 aren't open, so from here on `seu` refuses every change to the record. The
    // closing words are required and take the place of the earlier description.
    Object.assign(seu(quem, body.idAcompanhamento), { idStatus, descricao: exigir(body.descricao) });
    return true;
  });

  operacao('post', 'assumir-acompanhamento', ({ pessoa: quem, body }) => {
    // `seu` would refuse everyone here, because a record to be taken on has no responsible yet.
    const { responsaveis } = achar(quem, body.idAcompanhamento);
    if (responsaveis.length) throw new Recusa('Este acompanhamento já tem um responsável');
    // The destructured name still points to the record's own array, so the push changes the stored
    // record.
    responsaveis.push(quem.id);
    return responsavel(quem);
  });
}
