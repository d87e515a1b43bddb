// New records with what is left unsaid, and what follows from the stored ones.
import { type Pedido, Recusa } from '../api.ts';
import { dia } from '../datas.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import type { Encontro } from '../../src/app/services/evento.ts';
import { proximoId } from '../tabelas.ts';
import type { EncontroDemo, EventoDemo, InscricaoDemo, PresencaDemo } from './tipos.ts';

/**
 * Local time: toTimeString begins with hours, minutes and seconds, and its first eight characters
 * leave out the time zone.
 */
export const agora = () => `${dia()} ${new Date().toTimeString().slice(0, 8)}`;

/** Registers a person, by default with one of the event's first ticket. */
export function inscrever(
  inscricoes: InscricaoDemo[],
  evento: EventoDemo,
  idPessoa: number,
  { servicos = [], ...mais }: Partial<Omit<InscricaoDemo, 'servicos'>> & { servicos?: number[] } = {},
) {
  // Taken before the push, since the services' ids below are built from it.
  const id = proximoId(inscricoes);
  // The defaults come first and mais last, so what the caller gives replaces them, such as the
  // tickets chosen in the form. Registration 12 with service 3 gets the chosen-service id 1203,
  // which stays unique while service ids are below 100. One instalment out of one paid makes a new
  // registration settled.
  const inscricao: InscricaoDemo = {
    id,
    idEvento: evento.id,
    idPessoa,
    data: agora(),
    idInscritoPor: null,
    desistente: false,
    pagamento: { forma: null, parcelas: 1, pagas: 1, vencido: false, desconto: 0 },
    lotes: evento.lotes.slice(0, 1).map((lote) => ({ idLote: lote.id, quantidade: 1 })),
    servicos: servicos.map((idServico) => ({ id: id * 100 + idServico, idServico, quantidade: 1, retirada: null })),
    workshops: [],
    respostas: {},
    ...mais,
  };
  inscricoes.push(inscricao);
  return inscricao;
}

/** A registration's record on an encounter, made if there is none. */
export function presencaDe(presencas: PresencaDemo[], idEncontro: number, idInscricao: number) {
  const achada = presencas.find((uma) => uma.idEncontro === idEncontro && uma.idInscricao === idInscricao);
  // The stored object itself is returned, so what callers change on it is kept. Looking first also
  // holds the rule of one record per encounter and registration.
  if (achada) return achada;
  // Creating the record does not mark attendance: presente starts false and there is no check-in
  // or check-out.
  const nova: PresencaDemo = {
    id: proximoId(presencas),
    idEncontro,
    idInscricao,
    presente: false,
    entrada: null,
    saida: null,
    checkInsExtras: 0,
    observacao: null,
    aproveitamento: null,
    doacao: null,
    notas: {},
  };
  presencas.push(nova);
  return nova;
}

export const administra = ({ id }: PessoaDemo, evento: EventoDemo) => evento.administradores.includes(id);

/**
 * People are searched before guests, so a person wins if both lists hold the same id. A null id
 * finds nobody.
 */
export const pessoaDe = ({ pessoas, convidados }: Dados, id: number | null) =>
  pessoas.find((pessoa) => pessoa.id === id) ?? convidados.find((pessoa) => pessoa.id === id);

export const encontrosDe = ({ encontros }: Dados, { id }: EventoDemo) =>
  encontros.filter(({ idEvento }) => idEvento === id);

/**
 * Returns the first match even if it was given up; callers that care must test desistente
 * themselves.
 */
export const inscricaoDe = ({ inscricoes }: Dados, evento: EventoDemo, { id }: PessoaDemo) =>
  inscricoes.find(({ idEvento, idPessoa }) => idEvento === evento.id && idPessoa === id);

/** An event of the caller's institution, by its id or its uuid. */
export function acharEvento({ eventos }: Dados, { pessoa }: Pedido, chave: unknown) {
  // A uuid usually converts to NaN, which equals no id, so one argument can serve for both kinds
  // of key.
  const evento = eventos.find(({ id, uuid }) => id === Number(chave) || uuid === chave);
  // An event of another institution gets the same refusal as one that does not exist.
  if (!evento || evento.idInstituicao !== pessoa.idInstituicao) throw new Recusa('Evento não encontrado');
  return evento;
}

/** The caller's own registration, or one in an event that the caller manages. */
export function acharInscricao(dados: Dados, pedido: Pedido, id: unknown) {
  const inscricao = dados.inscricoes.find((uma) => uma.id === Number(id));
  // Going through acharEvento brings the institution check along, so even a valid registration id
  // is refused outside the caller's institution.
  const evento = inscricao && acharEvento(dados, pedido, inscricao.idEvento);
  if (!evento || (inscricao.idPessoa !== pedido.pessoa.id && !administra(pedido.pessoa, evento)))
    throw new Recusa('Inscrição não encontrada');
  return { inscricao, evento };
}

/** A registration's tickets and services, each with what the event says of it. */
export function escolhas(evento: EventoDemo, inscricao: InscricaoDemo) {
  // The registration's fields are spread last and win over the event's. For a service this means
  // that id is the chosen service's own, not the offer's, and handing it out relies on that. A
  // ticket keeps the event's id, as its choice is stored under idLote.
  return {
    lotes: inscricao.lotes.map((lote) => ({ ...evento.lotes.find(({ id }) => id === lote.idLote)!, ...lote })),
    servicos: inscricao.servicos.map((um) => ({ ...evento.servicos.find(({ id }) => id === um.idServico)!, ...um })),
  };
}

/** `status`: 0 not configured, 1 settled, 2 in instalments, 3 overdue. */
export function pagamentoDe(evento: EventoDemo, inscricao: InscricaoDemo) {
  const { lotes, servicos } = escolhas(evento, inscricao);
  const { parcelas = 1, pagas = 0, vencido, desconto = 0 } = inscricao.pagamento ?? {};
  // Two tickets of 5000 and one service of 1500 with a discount of 500 come to 11000.
  const valorTotal = [...lotes, ...servicos].reduce((soma, um) => soma + um.valor * um.quantidade, 0) - desconto;
  const emAberto = vencido ? 3 : 2;
  // Nothing to pay counts as settled, and so does having paid all instalments, even if vencido is
  // set. With one of three paid, the status is 3 when overdue and 2 otherwise.
  const status = !valorTotal || pagas >= parcelas ? 1 : emAberto;
  // A registration without pagamento reports 0 whatever its total, which is still computed and
  // sent.
  return { status: inscricao.pagamento ? status : 0, valorTotal, parcelaAtual: pagas, totalParcelas: parcelas };
}

/**
 * The module is not stored on the encounter but follows from its lesson, and is null when there is
 * none.
 */
export function linhaDoEncontro(dados: Dados, encontro: EncontroDemo): Encontro {
  const { id, idEvento, materia, dataInicio, dataFim, localFisico, idAula, idEscala } = encontro;
  const responsavel = pessoaDe(dados, encontro.idResponsavel);
  return {
    id,
    idEvento,
    evento_nome: dados.eventos.find((evento) => evento.id === idEvento)?.tema,
    materia,
    dataInicio,
    dataFim,
    localFisico: localFisico ?? undefined,
    idEnsinoAula: idAula,
    idEnsinoModulo: dados.aulas.find((aula) => aula.id === idAula)?.idModulo ?? null,
    idEscala,
    responsavel: responsavel?.nome ?? null,
    foto: responsavel?.foto ?? null,
  };
}
