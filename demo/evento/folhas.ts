// An encounter's attendance and grading sheets.
import type { PresencaEncontro } from '../../src/app/services/evento.ts';
import { type Api, paginar, type Pedido, Recusa } from '../api.ts';
import type { Dados } from '../platform.ts';
import { encontroGerido, inscricaoEm, inscritosDe, presencaEm } from './inscritos.ts';
import { escolhas, pagamentoDe, pessoaDe, presencaDe } from './registros.ts';
import type { EncontroDemo, InscricaoDemo } from './tipos.ts';

/** A registration's row on an encounter, which for a make-up class is another course's. */
export function linhaDaPresenca(dados: Dados, encontro: EncontroDemo, inscricao: InscricaoDemo): PresencaEncontro {
  // Looked up through the registration and not the encounter: on a make-up class the two belong to
  // different courses, and the payment and ticket below must come from the person's own one.
  const evento = dados.eventos.find(({ id }) => id === inscricao.idEvento)!;
  const { nome, foto } = pessoaDe(dados, inscricao.idPessoa)!;
  const presenca = presencaEm(dados, encontro, inscricao);
  // A missing attendance record gives null in most fields and '' in the check-in and check-out
  // dates, while a stored record of an absent person gives '0' in presenca. That is how the sheet
  // tells "not marked yet" from "absent".
  return {
    idEventoEncontroPresenca: presenca?.id ?? null,
    idPessoa: inscricao.idPessoa,
    idEventoEncontro: encontro.id,
    idEncontro: encontro.id,
    idEventoInscricao: inscricao.id,
    idEvento: evento.id,
    nome,
    foto,
    valor: presenca?.doacao ?? null,
    aproveitamento: presenca?.aproveitamento ?? null,
    presenca: presenca ? String(Number(presenca.presente)) : null,
    observacao: presenca?.observacao ?? null,
    data_check_in: presenca?.entrada?.data ?? '',
    data_check_out: presenca?.saida?.data ?? '',
    saida: presenca ? String(Number(Boolean(presenca.saida))) : null,
    statusInscricao: inscricao.desistente ? '3' : '0',
    ...pagamentoDe(evento, inscricao),
    nomeLote: escolhas(evento, inscricao).lotes[0]?.nome ?? null,
    hasServico: inscricao.servicos.length ? '1' : '0',
    hasAtividade: encontro.atividades.length ? '1' : '0',
  };
}

/** A save names its activity by this id alone, so every registrant has one, graded or not. */
const idDaNota = (atividade: { id: number }, inscricao: InscricaoDemo) => atividade.id * 100_000 + inscricao.id;
/**
 * Grades are stored in hundredths of a point and shown in whole points: 850 becomes 9 and 840
 * becomes 8. Null and undefined stay null, so an ungraded activity does not turn into a zero.
 */
const emPontos = (centesimos?: number | null) => (centesimos == null ? null : Math.round(centesimos / 100));
/**
 * The empty text is caught first because Number('') is 0, which would record a zero where the
 * field was left blank.
 */
const numero = (valor: unknown) => (valor == null || valor === '' ? null : Number(valor));

/**
 * Both sheets start from the event's registrants and look up attendance afterwards, so a person
 * without a record still has a row. Saving takes one row back, creating the record if needed.
 */
export function folhas(api: Api, dados: Dados) {
  function folha(pedido: Pedido) {
    const { encontro, evento } = encontroGerido(dados, pedido, pedido.query['idEncontro']);
    // The encounter decides which event is checked for management; the idEvento of the address
    // must then agree with it.
    if (evento.id !== Number(pedido.query['idEvento'])) throw new Recusa('Encontro não encontrado');
    return { encontro, inscritos: paginar(pedido, inscritosDe(dados, evento, pedido.query['q'])) };
  }

  api.get('/evento-api/get-presencas', (pedido) => {
    const { encontro, inscritos } = folha(pedido);
    return inscritos.map(({ inscricao }) => linhaDaPresenca(dados, encontro, inscricao));
  });

  api.get('/evento/get-presencas-avaliacao', (pedido): PresencaEncontro[] => {
    const { encontro, inscritos } = folha(pedido);
    const atividade = encontro.atividades.find(({ id }) => id === Number(pedido.query['idEnsinoAvaliacao']));
    if (!atividade) throw new Recusa('Atividade não encontrada');
    return inscritos.map(({ inscricao }) => {
      // No entry for the activity gives a null grade, while an entry whose grade was cleared gives
      // '-1'. The save below takes -1 with the same meaning, so the value can make the round trip.
      const avaliada = presencaEm(dados, encontro, inscricao)?.notas[atividade.id];
      return {
        ...linhaDaPresenca(dados, encontro, inscricao),
        nota_avaliacao: avaliada ? String(emPontos(avaliada.nota) ?? -1) : null,
        data_avaliacao: avaliada?.data ?? null,
        idEnsinoAvaliacaoEventoPresenca: idDaNota(atividade, inscricao),
      };
    });
  });

  api.post('/evento/salvar-presenca', (pedido) => {
    const { body } = pedido;
    const { encontro, evento } = encontroGerido(dados, pedido, body.idEncontro);
    // The ids are compared without conversion, so the body has to carry them as numbers.
    const inscricao = inscricaoEm(dados, evento, body.idEventoInscricao, body.idPessoa);
    // Recomputes the combined id for each activity of the encounter instead of splitting the one
    // received. Activity 7 and registration 42 give 700042, which matches only for this same
    // registration.
    const atividade = encontro.atividades.find(
      (uma) => idDaNota(uma, inscricao) === body.idEnsinoAvaliacaoEventoPresenca,
    );
    const nota = numero(body.nota_avaliacao) ?? -1;
    const aproveitamento = numero(body.aproveitamento);
    if (body.idEnsinoAvaliacaoEventoPresenca && !atividade) throw new Recusa('Atividade não encontrada');
    // Without an activity the limit is 0, so a positive grade that belongs to nothing is refused.
    // The grade is compared in points, before its conversion to hundredths; a null aproveitamento
    // counts as 0 here and passes.
    if (nota > (atividade?.valor ?? 0) || Number(aproveitamento) > 100)
      throw new Recusa('A nota é maior que a permitida');

    // Comes after the refusals because presencaDe adds a record when there is none, and a refused
    // save must leave nothing behind. Object.assign changes the stored record itself and replaces
    // all four fields, so a field left out of the body is cleared.
    const presenca = Object.assign(presencaDe(dados.presencas, encontro.id, inscricao.id), {
      presente: Number(body.presenca) === 1,
      observacao: body.observacao || null,
      doacao: numero(body.valor),
      aproveitamento,
    });
    if (atividade) {
      const antes = presenca.notas[atividade.id]?.nota ?? null;
      // This sheet knows only whole points: a grade that it did not change keeps its fraction.
      const centesimos = nota === emPontos(antes) ? antes : nota * 100;
      // A negative grade clears the stored one but keeps the entry and its date.
      presenca.notas[atividade.id] = { nota: nota < 0 ? null : centesimos, data: body.data_avaliacao || null };
    }
    return { id: presenca.id };
  });
}
