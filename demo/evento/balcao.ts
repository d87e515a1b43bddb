// An event's check-in desk.
import type { EncontroDaInscricao, InscricaoEvento, InscritoLinha } from '../../src/app/services/evento.ts';
import { type Api, paginar, type Pedido, Recusa } from '../api.ts';
import { dia } from '../datas.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import { menor, responsaveisPor } from '../pessoa/responsaveis.ts';
import type { Dados } from '../platform.ts';
import { encontroGerido, eventoGerido, inscricaoEm, inscritosDe, presencaEm } from './inscritos.ts';
import {
  acharInscricao,
  agora,
  encontrosDe,
  escolhas,
  linhaDoEncontro,
  pagamentoDe,
  pessoaDe,
  presencaDe,
} from './registros.ts';
import type { EncontroDemo, EventoDemo, InscricaoDemo, Passagem } from './tipos.ts';

/**
 * Picks three fields by name, so apiKey, contato and the rest of a PessoaDemo stay out of whatever
 * is built with it.
 */
const basico = ({ id, nome, foto }: PessoaDemo) => ({ id, nome, foto });

/**
 * Compares at the precision of a day. An encounter that ended earlier today is still 'H', and so
 * is one that began before today and ends later. The past is tested first, so 'H' and 'F' are
 * chosen among encounters that are not over.
 */
function statusData({ dataInicio, dataFim }: EncontroDemo) {
  if (dataFim < dia()) return 'P';
  return dataInicio < dia(1) ? 'H' : 'F';
}

/**
 * A withdrawn registration is refused under any payment rule. Status 3, overdue, blocks just where
 * regraPagamento is '1'; under another rule, or none, the debt does not keep the person out.
 */
const liberado = (evento: EventoDemo, inscricao: InscricaoDemo) =>
  !inscricao.desistente && !(evento.regraPagamento === '1' && pagamentoDe(evento, inscricao).status === 3);

/** 1 free, 2 open, 3 paid; what is overdue comes as the list of its instalments. */
function situacaoPagamento(evento: EventoDemo, inscricao: InscricaoDemo) {
  // The array is a table indexed by status: 0 gives null, 1 gives '3' when there was something to
  // pay and 1 when valorTotal is zero, 2 gives 2. Status 3 gives a list with one instalment,
  // counted from 1: with parcelaAtual 1 it is [{ parcela: 2 }]. The paid code is text and the
  // others are numbers.
  const { status, valorTotal, parcelaAtual } = pagamentoDe(evento, inscricao);
  return [null, valorTotal ? '3' : 1, 2, [{ parcela: parcelaAtual + 1 }]][status];
}

/**
 * Registers the desk's routes on `api`. They all work on the same `dados`, so a check-in shows in
 * the next read. The client first reads a registration, which carries the encounter ids and any
 * presence id, then checks in, and sends that presence id back to check out.
 */
export function balcao(api: Api, dados: Dados) {
  for (const caminho of ['/evento/lista-inscritos', '/evento/lista-inscritos-filtro']) {
    api.get(caminho, (pedido): InscritoLinha[] => {
      // The search text goes to inscritosDe before paginar cuts the list, so the pages are made
      // from what was found.
      const inscritos = inscritosDe(dados, eventoGerido(dados, pedido, pedido.query['idEvento']), pedido.query['q']);
      return paginar(pedido, inscritos).map(({ inscricao, pessoa }) => ({ id: inscricao.id, pessoa: basico(pessoa) }));
    });
  }

  // Gives null both when there was no passage and when nobody accompanied the person, because each
  // leaves idFamiliar null.
  function acompanhante(passagem: Passagem | null) {
    const familiar = pessoaDe(dados, passagem?.idFamiliar ?? null);
    return familiar ? { nome: familiar.nome, foto: familiar.foto, contato: familiar.contato } : null;
  }

  // Without a presence record the `presenca` field is empty, and a record without an entry, such
  // as one made to hold grades, has null times and a null presencaDetalhe. presencaEm reads
  // without adding a record, so showing an encounter changes nothing.
  function encontroDe(encontro: EncontroDemo, inscricao: InscricaoDemo): EncontroDaInscricao {
    const presenca = presencaEm(dados, encontro, inscricao);
    return {
      ...linhaDoEncontro(dados, encontro),
      statusData: statusData(encontro),
      presenca: presenca && {
        id: presenca.id,
        dataCheckIn: presenca.entrada?.data ?? null,
        dataCheckOut: presenca.saida?.data ?? null,
        familiarCheckIn: acompanhante(presenca.entrada),
        familiarCheckOut: acompanhante(presenca.saida),
        presencaDetalhe: presenca.entrada && {
          obsCheckIn: presenca.entrada.observacao,
          obsCheckOut: presenca.saida?.observacao ?? null,
        },
      },
    };
  }

  api.get('/evento/dados-inscricao', (pedido): InscricaoEvento => {
    const { inscricao } = acharInscricao(dados, pedido, pedido.query['idInscricao']);
    // The event is taken from the registration and not from the query, so the two cannot disagree.
    const evento = eventoGerido(dados, pedido, inscricao.idEvento);
    const pessoa = pessoaDe(dados, inscricao.idPessoa);
    if (!pessoa) throw new Recusa('Pessoa não encontrada');
    // The flag becomes 1 or 0. It matches conferir, which refuses a future encounter unless
    // checkInAntecipado is set and lets today's and past ones through.
    const futuro = Number(evento.checkInAntecipado);
    return {
      pessoa: {
        ...basico(pessoa),
        tipoPessoa: pessoa.tipoPessoa,
        showFamiliaresAutorizados: menor(pessoa),
        familiaresAutorizados: responsaveisPor(dados, pessoa).map((familiar) => ({
          familiarBasic: basico(familiar),
          parentesco: familiar.papel.replace(/^./, (letra) => letra.toUpperCase()),
        })),
      },
      inscricao: {
        id: inscricao.id,
        situacaoPagamento: situacaoPagamento(evento, inscricao),
        checkinLiberado: liberado(evento, inscricao),
        eventoWorkshop: evento.workshops
          .filter(({ id }) => inscricao.workshops.includes(id))
          .map(({ tema, dataInicio, dataFim }) => ({ workshop: { tema }, dataInicio, dataFim })),
        eventoServicos: escolhas(evento, inscricao).servicos.map(
          ({ categoria, nome, horaInicio = null, horaFim = null }) => ({
            servico: { servicoCategoria: categoria, servicoNome: nome, horaInicio, horaFim },
          }),
        ),
      },
      permissoes: {
        CHECK_IN: 1,
        CHECK_OUT: 1,
        CHECK_IN_PASSADO: 1,
        CHECK_OUT_PASSADO: 1,
        CHECK_IN_FUTURO: futuro,
        CHECK_OUT_FUTURO: futuro,
      },
      encontros: encontrosDe(dados, evento).map((encontro) => encontroDe(encontro, inscricao)),
    };
  });

  /** What both checks ask: a child comes and goes only with an authorised relative. */
  function conferir(pedido: Pedido, idFamiliar: number | undefined, observacao: string | undefined) {
    // The encounter comes first, because the registration is then looked up within its event.
    // Nothing is stored here: conferir builds the passage and the two routes decide where it goes,
    // so a refusal leaves the data as it was.
    const { encontro, evento } = encontroGerido(dados, pedido, pedido.body.idEncontro);
    const inscricao = inscricaoEm(dados, evento, pedido.body.idInscricao, pedido.body.idPessoa);
    const pessoa = pessoaDe(dados, inscricao.idPessoa)!;
    if (statusData(encontro) === 'F' && !evento.checkInAntecipado) throw new Recusa('O encontro ainda não começou');
    // The comparison is strict, so a missing id, or one sent as text, matches no relative and a
    // child is refused. An adult skips the test.
    if (menor(pessoa) && !responsaveisPor(dados, pessoa).some(({ id }) => id === idFamiliar))
      throw new Recusa('Informe um familiar autorizado');
    // An empty note is stored as null by `||`, while the relative's id uses `??` and falls back
    // just when it is missing.
    const passagem = { data: agora(), idFamiliar: idFamiliar ?? null, observacao: observacao || null };
    return { evento, encontro, inscricao, passagem };
  }

  api.post('/evento/check-in', (pedido) => {
    const { body } = pedido;
    const { evento, encontro, inscricao, passagem } = conferir(pedido, body.idPessoaFamiliarCheckIn, body.obsCheckIn);
    // Asked on the way in and not on the way out: somebody already inside can leave even if a
    // payment has become overdue since.
    if (!liberado(evento, inscricao)) throw new Recusa('O check-in não está liberado para esta inscrição');
    // presencaDe adds the record when there is none, so it comes after the other checks. The one
    // refusal below needs an existing entry, and so cannot leave a new empty record behind.
    const presenca = presencaDe(dados.presencas, encontro.id, inscricao.id);
    if (presenca.entrada) throw new Recusa('O check-in já foi realizado');
    // Changes the record in place, which keeps its id and any grades already on it.
    Object.assign(presenca, { presente: true, entrada: passagem, saida: null });
    return { id: presenca.id };
  });

  api.post('/evento/check-out', (pedido) => {
    const { body } = pedido;
    const { encontro, inscricao, passagem } = conferir(pedido, body.idPessoaFamiliarCheckOut, body.obsCheckOut);
    // Uses presencaEm and not presencaDe, so a check-out without a check-in is refused instead of
    // creating a record.
    const presenca = presencaEm(dados, encontro, inscricao);
    // The presence id must be the one the desk was shown for this encounter and registration; the
    // match is strict.
    if (!presenca?.entrada || presenca.id !== body.idPresenca) throw new Recusa('Check-in não realizado');
    // The first exit stays: a repeated request cannot overwrite its time or its relative.
    if (presenca.saida) throw new Recusa('O check-out já foi realizado');
    presenca.saida = passagem;
    return { id: presenca.id };
  });
}
