// The agenda, one event, and its calendar file.
import type { Evento, EventoLinha } from '../../src/app/services/evento.ts';
import { type Api, Arquivo, type Pedido } from '../api.ts';
import { dia } from '../datas.ts';
import type { Dados } from '../platform.ts';
import { tiposDeEvento } from './dados.ts';
import { linkInscricao, paginaDeInscricao, preco } from './inscricao.ts';
import { acharEvento, administra, agora, encontrosDe, inscricaoDe, linhaDoEncontro, pessoaDe } from './registros.ts';
import type { EventoDemo } from './tipos.ts';

/**
 * The short form of an event, used in the lists and as the base of the full record.
 */
const linha = ({ id, tema, imagem, dataInicio, dataFim }: EventoDemo): EventoLinha => ({
  id,
  tema,
  imagem,
  dataInicio,
  dataFim,
});

export function agenda(api: Api, dados: Dados) {
  // Type 2 selects teaching; any other value, even a missing one, selects events. `filter` has
  // already made a new array, so sorting leaves `dados.eventos` in its order.
  const doTipo = ({ body, pessoa }: Pedido) =>
    dados.eventos
      .filter(({ idInstituicao }) => idInstituicao === pessoa.idInstituicao)
      .filter(({ entidade }) => entidade === (Number(body.tipoEvento) === 2 ? 'ensino' : 'evento'))
      .sort((a, b) => a.dataInicio.localeCompare(b.dataInicio));

  api.post('/evento-api/get-eventos', (pedido) => {
    // Dates are compared as strings, which works because they start with the year and have fixed
    // widths.
    const abertos = doTipo(pedido).filter(({ dataFim }) => dataFim >= dia());
    // The first seven characters are year and month, such as 2030-05. A Set keeps the order of
    // insertion and the events are sorted by start, so the months come out in order, and none is
    // empty.
    const meses = new Set(abertos.map(({ dataInicio }) => dataInicio.slice(0, 7)));
    return [...meses].map((mes) => ({
      eventos: abertos.filter(({ dataInicio }) => dataInicio.startsWith(mes)).map(linha),
    }));
  });

  // `doTipo` sorts by start, so reversing puts the latest event first.
  api.post('/evento-api/get-eventos-inscrito', (pedido) =>
    doTipo(pedido)
      .filter((evento) => inscricaoDe(dados, evento, pedido.pessoa))
      .reverse()
      .map(linha),
  );

  api.post('/evento-api/get-evento-by-id', (pedido): Evento => {
    const { pessoa, origem } = pedido;
    const evento = acharEvento(dados, pedido, pedido.body.id);
    const { nome, endereco } = dados.instituicoes.find(({ id }) => id === evento.idInstituicao)!;
    const inscricao = inscricaoDe(dados, evento, pessoa);
    // One price other than zero among the lots is enough to set `custo` to 1, while `span` shows
    // them all, joined by slashes.
    const valores = evento.lotes.map(({ valor }) => valor);
    // Ids for which no person is found drop out instead of leaving gaps.
    const responsaveis = evento.responsaveis.flatMap((id) => pessoaDe(dados, id) ?? []);
    // Layout blocks of type 2 hold a path and get the request's origin in front; `ordem` follows
    // the position in the list and replaces any value in the block. Encounters that have already
    // ended are left out here.
    return {
      ...linha(evento),
      uuid: evento.uuid,
      entidade: evento.entidade,
      tipo: { nome: tiposDeEvento.find(({ id }) => id === evento.idTipo)!.tipo },
      custo: Number(valores.some(Boolean)),
      span: `<span>${valores.map((valor) => `<b>${preco(dados, evento, valor)}</b>`).join(' / ')}</span>`,
      formato: evento.online ? '1' : '0',
      observacao: evento.observacao,
      endereco,
      instituicao: { nome },
      configuracao: {
        show_endereco: 1,
        bg_color: evento.cores?.fundo ?? null,
        text_color: evento.cores?.texto ?? null,
        checkInAntecipado: Number(evento.checkInAntecipado),
      },
      config: evento.inscricoes === 'na secretaria' ? { configInscreverApp: '0' } : {},
      layout: evento.layout.map((bloco, i) => ({
        imagem: null,
        ...bloco,
        conteudo: Number(bloco.tipo) === 2 ? origem + bloco.conteudo : bloco.conteudo,
        ordem: i + 1,
      })),
      responsaveis: responsaveis.length ? responsaveis.map(({ id, nome, foto }) => ({ id, nome, foto })) : undefined,
      encontros: encontrosDe(dados, evento)
        .filter(({ dataFim }) => dataFim >= dia())
        .map((encontro) => linhaDoEncontro(dados, encontro)),
      linkInscricao: linkInscricao(origem, evento, pessoa),
      inscricao_avulsa: Number(evento.avulsa),
      isAdmin: administra(pessoa, evento),
      isInscrito: Boolean(inscricao),
      hasInscricao: evento.inscricoes === 'nenhuma' ? '0' : '1',
      idInscricao: inscricao?.id ?? null,
    };
  });

  // The count is sent as a string.
  api.post('/evento-api/quantidade-inscritos', (pedido) => {
    const { id } = acharEvento(dados, pedido, pedido.body.idEvento);
    return String(dados.inscricoes.filter(({ idEvento }) => idEvento === id).length);
  });

  // The test is the exact opposite of the one in `get-evento-by-id`, so an encounter appears in
  // one of the two lists and not in both. This request names the event by `uuid`, not by `id`.
  api.post('/evento-api/get-encontros-passados', (pedido) =>
    encontrosDe(dados, acharEvento(dados, pedido, pedido.body.uuid))
      .filter(({ dataFim }) => dataFim < dia())
      .map((encontro) => linhaDoEncontro(dados, encontro)),
  );

  api.get('/evento/ics/:id', (pedido) => calendario(acharEvento(dados, pedido, pedido.params['id'])));

  paginaDeInscricao(api, dados);
}

function calendario({ uuid, tema, observacao, dataInicio, dataFim }: EventoDemo) {
  // Turns 2030-05-04 19:30:00 into 20300504T193000.
  const hora = (data: string) => data.replace(/[-:]/g, '').replace(' ', 'T');
  // Backslash, semicolon and comma have a meaning in iCalendar text and must be escaped. Line
  // breaks come second: done first, the backslash they add would itself be doubled.
  const texto = (valor: string) => valor.replace(/([\\;,])/g, '\\$1').replaceAll('\n', '\\n');
  const campos = {
    UID: uuid,
    DTSTAMP: hora(agora()),
    DTSTART: hora(dataInicio),
    DTEND: hora(dataFim),
    SUMMARY: texto(tema),
    DESCRIPTION: texto(observacao ?? ''),
  };
  // Folds long lines: after 50 characters comes a line break and a space, which readers join
  // again, so 120 characters become pieces of 50, 50 and 20. The lookahead avoids an empty last
  // piece, and the `u` flag keeps a character outside the basic plane from being cut in two.
  const linhas = Object.entries(campos).map((campo) => campo.join(':').replace(/.{50}(?=.)/gu, '$&\r\n '));
  // iCalendar lines end in CRLF, so the fields are joined with it too.
  return new Arquivo(
    'text/calendar',
    `BEGIN:VCALENDAR\r\nVERSION:2.0\r\nPRODID:-//demonstracao//PT\r\nBEGIN:VEVENT\r\n${linhas.join('\r\n')}\r\nEND:VEVENT\r\nEND:VCALENDAR\r\n`,
  );
}
