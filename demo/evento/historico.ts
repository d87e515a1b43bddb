// What people took part in: their registrations, marks and certificates.
import type {
  Lote,
  Media,
  ModuloBoletim,
  Participacao,
  PerguntaRespondida,
  ResumoInscricao,
  ServicoEscolhido,
} from '../../src/app/services/evento.ts';
import { type Api, type Pedido, Recusa } from '../api.ts';
import { dia } from '../datas.ts';
import { pdf } from '../midia/pdf.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import { acharPessoa } from '../pessoa/direitos.ts';
import type { Dados } from '../platform.ts';
import { tiposDeEvento } from './dados.ts';
import { preco } from './inscricao.ts';
import { acharEvento, acharInscricao, encontrosDe, escolhas, inscricaoDe, pagamentoDe, pessoaDe } from './registros.ts';
import type { EventoDemo, InscricaoDemo } from './tipos.ts';

/**
 * Nulls are left out instead of counting as zero: 800, null and 650 average 725. With no values
 * left the result is null, which also keeps reduce from running on an empty array, where it would
 * throw.
 */
function media(valores: (number | null)[]) {
  const dados = valores.filter((valor) => valor !== null);
  return dados.length ? Math.round(dados.reduce((soma, valor) => soma + valor) / dados.length) : null;
}

function linha({ id, tema, dataInicio, idTipo }: EventoDemo): Participacao {
  return { id, tema, dataInicio, tipo: tiposDeEvento.find((tipo) => tipo.id === idTipo)?.tipo };
}

/**
 * Report data builds up in steps: presencasDe collects a registration's attendance, boletim
 * arranges it by module and encounter, and medias reduces that to one result per module. The
 * routes reach a registration in two ways: minha takes the caller's own by event, while
 * acharInscricao takes a registration id and also admits those who manage the event.
 */
export function historico(api: Api, dados: Dados) {
  // A registration that was given up still counts as taking part, since inscricaoDe does not look
  // at desistente.
  const participacoes = (pessoa: PessoaDemo) => dados.eventos.filter((evento) => inscricaoDe(dados, evento, pessoa));

  /** Its attendance records, each with its encounter: that of another course for a make-up class. */
  const presencasDe = ({ id }: InscricaoDemo) =>
    dados.presencas
      .filter(({ idInscricao }) => idInscricao === id)
      .map((presenca) => ({ ...presenca, encontro: dados.encontros.find((um) => um.id === presenca.idEncontro)! }));

  function boletim(evento: EventoDemo, inscricao: InscricaoDemo) {
    const presencas = presencasDe(inscricao);
    // An encounter reaches a module only through its lesson, so one without a lesson appears in
    // none.
    const doModulo = (id: number) =>
      encontrosDe(dados, evento)
        .filter(({ idAula }) => dados.aulas.some((aula) => aula.id === idAula && aula.idModulo === id))
        .map(({ idAula, materia, dataInicio, dataFim }) => {
          // Matched by lesson and not by encounter. That is what lets a make-up class, attended at
          // another course's encounter, count for this course's encounter on the same lesson.
          const daAula = presencas.filter(({ encontro }) => encontro.idAula === idAula);
          // Gathers the grades of all activities in those records; the ungraded ones are null and
          // media skips them.
          const nota = media(daAula.flatMap(({ notas }) => Object.values(notas).map((uma) => uma.nota)));
          // An absence counts as 0 only from the day after the encounter ends. Until then it is
          // null, so encounters still to come do not lower the attendance average.
          const falta = dataFim < dia() ? 0 : null;
          // One attended record for the lesson is enough for the full 10000, even if another
          // record for it says absent.
          return { materia, dataInicio, dataFim, nota, presenca: daAula.some((uma) => uma.presente) ? 10000 : falta };
        });
    // Modules in which this course has no encounters are dropped.
    return dados.modulos.map((um) => ({ ...um, encontros: doModulo(um.id) })).filter((um) => um.encontros.length);
  }

  function medias(evento: EventoDemo, inscricao: InscricaoDemo): Media[] {
    return boletim(evento, inscricao).map(({ id, nome, encontros }) => {
      // This is an average of encounter averages, so an encounter with three grades weighs as much
      // as one with a single grade.
      const media_nota = media(encontros.map(({ nota }) => nota));
      const media_presenca = media(encontros.map(({ presenca }) => presenca));
      // Both limits are inclusive: presence at three of four past encounters averages 7500 and is
      // enough. A null average counts as 0, so a module without grades ends with '2'.
      const resultado = (media_nota ?? 0) >= 700 && (media_presenca ?? 0) >= 7500 ? '1' : '2';
      const status = evento.finalizado ? resultado : '0';
      // Giving up outranks the rest: '3' replaces the result even when the event is finished.
      // Otherwise an event still running gives '0', whatever the averages are so far.
      return { id, nome, media_nota, media_presenca, status: inscricao.desistente ? '3' : status };
    });
  }

  function minha(pedido: Pedido) {
    const evento = acharEvento(dados, pedido, pedido.body.idEvento);
    const inscricao = inscricaoDe(dados, evento, pedido.pessoa);
    if (!inscricao) throw new Recusa('Inscrição não encontrada');
    return { evento, inscricao };
  }

  api.post('/evento-api/buscar-detalhes-pessoa', (pedido): { detalhes: ResumoInscricao } => {
    const { evento, inscricao } = minha(pedido);
    // Holds the event of each attendance record, the registration's own event included, which is
    // why the search for eventoReposicao below leaves that one out.
    const reposicoes = presencasDe(inscricao).map(({ encontro }) => encontro.idEvento);
    // A registration with no payment set up has no pagamento, so the form of payment falls back to
    // null and the discount to 0.
    const { forma = null, desconto = 0 } = inscricao.pagamento ?? {};
    return {
      detalhes: {
        idInscricao: inscricao.id,
        nome: pedido.pessoa.nome,
        foto: pedido.pessoa.foto,
        dataInscricao: inscricao.data,
        inscricaoPessoa: pessoaDe(dados, inscricao.idInscritoPor)?.nome ?? null,
        ...pagamentoDe(evento, inscricao),
        formaPagamento: forma,
        eventoReposicao: dados.eventos.find(({ id }) => id !== evento.id && reposicoes.includes(id))?.tema ?? null,
        valorDesconto: desconto,
        regraLote: escolhas(evento, inscricao).lotes[0]?.regra ?? null,
        regraServico: null,
        finalizacao: evento.finalizado ? '1' : '0',
        medias: medias(evento, inscricao),
      },
    };
  });

  api.post('/evento-api/get-boletim', (pedido): { content: { modulos: ModuloBoletim[] } } => {
    const { evento, inscricao } = minha(pedido);
    return { content: { modulos: boletim(evento, inscricao) } };
  });

  api.post('/evento-api/get-lotes-by-id-inscricao', (pedido): Lote[] => {
    const { evento, inscricao } = acharInscricao(dados, pedido, pedido.body.idInscricao);
    // A free ticket is sent as a plain '0', without currency; other values go out as formatted
    // text.
    return escolhas(evento, inscricao).lotes.map(({ nome, quantidade, valor, regra = null }) => ({
      nome,
      quantidade,
      mostrarQuantidade: String(quantidade),
      valor: valor ? preco(dados, evento, valor) : '0',
      regra,
    }));
  });

  api.post('/evento-api/buscar-servicos-inscricao', (pedido): ServicoEscolhido[] => {
    const { evento, inscricao } = acharInscricao(dados, pedido, pedido.body.idInscricao);
    return escolhas(evento, inscricao).servicos.map(({ nome, categoria, quantidade }) => ({
      servico: nome,
      categoria,
      quantidade,
    }));
  });

  api.post('/evento-api/resumo-enquete', (pedido): PerguntaRespondida[] => {
    const { evento, inscricao } = acharInscricao(dados, pedido, pedido.body.idInscricao);
    return evento.perguntas.map(({ id, pergunta, alternativas }, i) => {
      const dada = inscricao.respostas[id];
      // An answer to a question with alternatives goes in alternativa and free text in resposta;
      // the other field is null. An unanswered question keeps its place and number, with an empty
      // list.
      const resposta = alternativas.length
        ? { alternativa: dada, resposta: null }
        : { alternativa: null, resposta: dada };
      return { ordem: i + 1, pergunta, respostas: dada ? [resposta] : [] };
    });
  });

  api.get('/evento-api/get-tipos', () => tiposDeEvento);

  api.post('/evento-api/historico', (pedido) => {
    const pessoa = acharPessoa(dados, pedido, pedido.body.idPessoa);
    const { filtroResponsavel, tipoProjeto, dataInicio, dataFim } = pedido.body.filtro ?? {};
    // Number makes '0', an empty text and a missing filter all falsy, and these list what the
    // person took part in. Any other number lists the events that the person is responsible for.
    const dela = Number(filtroResponsavel)
      ? dados.eventos.filter(({ responsaveis }) => responsaveis.includes(pessoa.id))
      : participacoes(pessoa);
    // The two date filters keep events that overlap the period, not just those inside it. The
    // start is cut to its first ten characters so that an event starting at some hour of the last
    // day still compares as that day. Sorting works on the filtered copy, so the stored order of
    // events stays as it is.
    return {
      ensinos: dela
        .filter(({ idTipo }) => !tipoProjeto || idTipo === Number(tipoProjeto))
        .filter((evento) => !dataInicio || evento.dataFim >= dataInicio)
        .filter((evento) => !dataFim || evento.dataInicio.slice(0, 10) <= dataFim)
        .sort((a, b) => b.dataInicio.localeCompare(a.dataInicio))
        .map(linha),
    };
  });

  api.post('/evento/projetos-pessoa', (pedido) => {
    const dela = participacoes(acharPessoa(dados, pedido, pedido.body.idPessoa));
    return {
      projetos: dela.filter(({ entidade }) => entidade === 'evento').map(linha),
      ensinos: dela.filter(({ entidade }) => entidade === 'ensino').map(linha),
    };
  });

  api.get('/evento-api/get-eventos-ensinos-certificados', (pedido) =>
    participacoes(acharPessoa(dados, pedido, pedido.query['idPessoa']))
      .filter(({ certificado }) => certificado)
      .map(({ id: idEvento, tema }) => ({ idEvento, tema })),
  );

  api.fora('GET', '/portal/frontend/evento-api/render-certificado-evento', ({ query }) => {
    // The certificado parameter is base64 text holding JSON with the two ids, which are converted
    // to numbers before the lookups.
    const { idEvento, idPessoa } = JSON.parse(Buffer.from(query['certificado'] ?? '', 'base64').toString());
    const pessoa = pessoaDe(dados, Number(idPessoa));
    const feito = pessoa && participacoes(pessoa).find(({ id }) => id === Number(idEvento));
    // Needs both a registration of that person in the event and an event that gives certificates;
    // either one missing ends in the same refusal.
    if (!pessoa || !feito?.certificado) throw new Recusa('Certificado não encontrado');
    return pdf('Certificado', [`${pessoa.nome} participou de:`, feito.tema]);
  });
}
