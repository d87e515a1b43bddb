// One encounter: its lesson, grades and stewards, and who is checked in at its door.
import type { AtividadeEncontro, AtividadeNota, EstadoCheckIn } from '../../src/app/services/evento.ts';
import { type Api, type Pedido, Recusa } from '../api.ts';
import { dia } from '../datas.ts';
import { paginaDeEncarregados } from '../escala/encarregados.ts';
import type { Dados } from '../platform.ts';
import { encontroGerido, inscritosDe, presencaEm } from './inscritos.ts';
import { acharEvento, administra, agora, inscricaoDe, pagamentoDe, presencaDe } from './registros.ts';
import type { EncontroDemo, Passagem } from './tipos.ts';

/**
 * True if any part of the encounter falls on today, even when it has already ended or has not
 * begun yet. It is the same span that the desk calls 'H'.
 */
const hoje = ({ dataInicio, dataFim }: EncontroDemo) => dataInicio < dia(1) && dataFim >= dia();

/** What the desk noted stays, as long as the time does. */
function passagem(antes: Passagem | null, data: string | null | undefined) {
  // An empty or missing time erases the passage, together with its relative and note.
  if (!data) return null;
  // The same time returns the old object with its relative and note. A different time makes a new
  // passage without them, since they belonged to the other one.
  return antes?.data === data ? antes : { data, idFamiliar: null, observacao: null };
}

/**
 * Registers the routes on a single encounter. `achar` serves what callers ask about themselves and
 * pairs the encounter with their own registration; `participante` serves managers acting on
 * somebody else. Both read the shared `dados`, where the desk's check-ins are also kept.
 */
export function encontro(api: Api, dados: Dados) {
  /** An encounter of the caller's institution. */
  function achar(pedido: Pedido, id: unknown = pedido.body.idEncontro) {
    // Number lets the same lookup take an id from the body or, as text, from a query.
    const encontro = dados.encontros.find((um) => um.id === Number(id));
    if (!encontro) throw new Recusa('Encontro não encontrado');
    const evento = acharEvento(dados, pedido, encontro.idEvento);
    const inscricao = inscricaoDe(dados, evento, pedido.pessoa);
    // The caller need not be registered: then both `inscricao` and `presenca` are empty, and each
    // route decides whether that is a refusal.
    return { encontro, evento, inscricao, presenca: inscricao && presencaEm(dados, encontro, inscricao) };
  }

  /** A registrant of an encounter that the caller manages, or somebody who makes its lesson up. */
  function participante(pedido: Pedido, { idEncontro, idPessoa } = pedido.body) {
    const { encontro } = encontroGerido(dados, pedido, idEncontro);
    const suas = dados.inscricoes.filter((uma) => uma.idPessoa === idPessoa);
    // The registration in the encounter's own event wins. Failing that, one from another event
    // counts if it already has a presence here: person 1 is found at encounter 18 through the
    // registration in event 5.
    const inscricao =
      suas.find(({ idEvento }) => idEvento === encontro.idEvento) ??
      suas.find((uma) => presencaEm(dados, encontro, uma));
    if (!inscricao) throw new Recusa('Inscrição não encontrada');
    return { encontro, inscricao };
  }

  api.post('/evento-api/verifica-admin', (pedido) => administra(pedido.pessoa, achar(pedido).evento));

  // Somebody not registered still gets an answer, with a null status; '3' marks a withdrawn
  // registration and '0' any other.
  api.post('/evento-api/verifica-checkin', (pedido): EstadoCheckIn => {
    const { encontro, evento, inscricao, presenca } = achar(pedido);
    return {
      isInscrito: Boolean(inscricao),
      dataValida: hoje(encontro),
      hasConfig: evento.regraPagamento,
      hasCheckIn: Boolean(presenca?.presente),
      statusInscricao: inscricao ? String(inscricao.desistente ? 3 : 0) : null,
    };
  });

  api.post('/evento-api/salvar-presenca-code', (pedido) => {
    const { encontro, evento, inscricao, presenca } = achar(pedido);
    if (!inscricao) throw new Recusa('Inscrição não encontrada');
    // A wrong code and a wrong day give the same message, so the reply does not tell which of them
    // failed.
    if (pedido.body.uuid !== encontro.codigo || !hoje(encontro)) throw new Recusa('Código inválido');
    // The same condition as `liberado` at the desk; a change to one has to be made in the other.
    if (inscricao.desistente || (evento.regraPagamento === '1' && pagamentoDe(evento, inscricao).status === 3))
      throw new Recusa('O check-in não está liberado para esta inscrição');
    // Scanning the code again is answered with a notice and not an error, and the first entry
    // keeps its time.
    if (presenca?.presente) return { title: 'Atenção', message: 'O check-in já foi realizado' };
    const entrada = passagem(null, agora());
    Object.assign(presencaDe(dados.presencas, encontro.id, inscricao.id), { presente: true, entrada });
    return { title: 'Sucesso!', message: 'Check-in realizado com sucesso!' };
  });

  api.post('/evento-api/get-layout-aula', (pedido) => {
    const { id } = acharEvento(dados, pedido, pedido.body.idEvento);
    // A lesson is served through an encounter of the event, so one that the event does not give is
    // not found, even if it exists.
    const dada = dados.encontros.find(({ idEvento, idAula }) => idEvento === id && idAula === pedido.body.idAula);
    const aula = dados.aulas.find((uma) => uma.id === dada?.idAula);
    if (!aula) throw new Recusa('Aula não encontrada');
    // Builds new blocks and leaves the stored lesson alone; changing it in place would put the
    // origin before the path again on each request. Number accepts a type written as 2 or '2'.
    const layout = aula.layout.map((bloco) =>
      Number(bloco.tipo) === 2 ? { ...bloco, conteudo: pedido.origem + bloco.conteudo } : bloco,
    );
    return { layout, linksUteis: aula.linksUteis };
  });

  api.post('/evento-api/get-notas-encontro', (pedido): AtividadeEncontro[] => {
    const { encontro, presenca } = achar(pedido);
    // The two figures differ in scale: an activity worth 10 is sent as '10', while a grade of 8 is
    // sent as 800. No grade gives null, which is not the same as a zero.
    return encontro.atividades.map(({ id, nome, descricao, valor }) => ({
      nome,
      descricao,
      notaAtividade: String(valor),
      notaPessoa: presenca?.notas[id]?.nota ?? null,
    }));
  });

  api.get('/evento-api/buscar-encarregados', (pedido) =>
    paginaDeEncarregados(dados, pedido, 'eventoencontro', achar(pedido, pedido.query['idEventoEncontro']).encontro.id),
  );

  api.post('/evento-api/quantidade-checkin', (pedido) => {
    const { encontro, evento } = achar(pedido);
    const inscritos = inscritosDe(dados, evento);
    // Starts from the event's registrants, so a person who makes the lesson up with a registration
    // from another event is not counted.
    const presentes = inscritos.filter(({ inscricao }) => presencaEm(dados, encontro, inscricao)?.presente);
    return { quantidadeInscritos: String(inscritos.length), qtdCheckInRealizado: String(presentes.length) };
  });

  api.post('/evento-api/salvar-presenca-participante', (pedido) => {
    // The ids and the times come together in one row under `pessoa`, which is why participante is
    // given the row and not the body.
    const linha = pedido.body.pessoa ?? {};
    const { encontro, inscricao } = participante(pedido, linha);
    if (inscricao.desistente) throw new Recusa('O check-in não está liberado para esta inscrição');
    const presenca = presencaDe(dados.presencas, encontro.id, inscricao.id);
    // Presence and times are set independently: unmarking a person does not clear the times, which
    // go when the row sends them empty.
    presenca.presente = Number(linha.presenca) === 1;
    presenca.entrada = passagem(presenca.entrada, linha.data_check_in);
    presenca.saida = passagem(presenca.saida, linha.data_check_out);
    return { id: presenca.id };
  });

  api.post('/evento-api/get-notas-participante', (pedido): AtividadeNota[] => {
    const { encontro, inscricao } = participante(pedido);
    const notas = presencaEm(dados, encontro, inscricao)?.notas ?? {};
    return encontro.atividades.map(({ id, nome, valor }) => ({
      id,
      nome,
      valor: String(valor),
      nota: notas[id]?.nota ?? null,
    }));
  });

  api.post('/evento-api/salvar-notas-participante', (pedido) => {
    const { encontro, inscricao } = participante(pedido);
    if (!Array.isArray(pedido.body.atividades)) throw new Recusa('Atividade não encontrada');
    const dadas: { id: number; nota: number }[] = pedido.body.atividades;
    // Checks every grade before the first is written, so one bad entry refuses the request and
    // leaves none of the others saved.
    for (const { id, nota } of dadas) {
      const atividade = encontro.atividades.find((uma) => uma.id === id);
      if (!atividade) throw new Recusa('Atividade não encontrada');
      if (nota > atividade.valor) throw new Recusa('A nota é maior que a permitida');
    }
    const { notas } = presencaDe(dados.presencas, encontro.id, inscricao.id);
    // A grade of 9.5 is stored as 950, rounded to a whole number. Correcting it later keeps the
    // date on which the activity was first graded.
    for (const { id, nota } of dadas) notas[id] = { nota: Math.round(nota * 100), data: notas[id]?.data ?? dia() };
    return true;
  });
}
