/*
 * Registers the demonstration's routes for weekly services: the calendar, the detail of an
 * occurrence, attendance, and the answers of the people on the roster. A service and a date are
 * turned into an occurrence, which has id 0 until a first save of attendance stores it through
 * `gravar`. Requests about one occurrence go through `achar`, which also keeps callers within
 * their own institution. What they may do next depends on their duties on that occurrence, the
 * groups they lead or the day. The handlers change the rows of `dados` in place, so later requests
 * see the result.
 */
import type { Culto, CultoAgenda, Liderado, Notificacao, Ocorrencia } from '../../src/app/services/culto.ts';
import { type Api, Recusa } from '../api.ts';
import { dia } from '../datas.ts';
import {
  acharEncarregado,
  encarregadosDe,
  exigirAdmEscala,
  funcaoDe,
  linhaDoEncarregado,
  paginaDeEncarregados,
  removerEncarregado,
} from '../escala/encarregados.ts';
import { lidera } from '../grupo/direitos.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { type CultoAgendaDemo, type CultoDemo, tipos } from './dados.ts';

export { criarCultos as criarDados } from './dados.ts';
export { textos } from './textos.ts';

const DIA_MS = 86_400_000;
const semAcesso = () => new Recusa('Você não possui acesso a essa funcionalidade');

export function operacoes(api: Api, dados: Dados) {
  const cultosDe = (quem: PessoaDemo) => dados.cultos.filter((um) => um.idInstituicao === quem.idInstituicao);
  const cultoDe = (agenda: CultoAgendaDemo) => dados.cultos.find(({ id }) => id === agenda.idCulto)!;
  // Compares without converting, so an id that arrives as text finds nobody; the route that reads
  // one from the query turns it into a number first.
  const pessoaDe = (id: unknown) => dados.pessoas.find((uma) => uma.id === id);
  const retrato = (id: number) => ({ nome: pessoaDe(id)!.nome, foto: pessoaDe(id)!.foto });
  const escalados = ({ id }: CultoAgendaDemo) => encarregadosDe(dados, 'cultoagenda', id);
  // One person can hold several duties on the same occurrence, so the two permission checks below
  // are met if any one of them grants the right.
  const encargos = (quem: PessoaDemo, agenda: CultoAgendaDemo) =>
    escalados(agenda).filter((um) => um.idPessoa === quem.id);
  const fazChamada = (quem: PessoaDemo, agenda: CultoAgendaDemo) =>
    encargos(quem, agenda).some((um) => funcaoDe(um).chamada);
  const leCodigos = (quem: PessoaDemo, agenda: CultoAgendaDemo) =>
    encargos(quem, agenda).some((um) => um.permissaoLeituraQrCode === '1');
  const deHoje = ({ dataInicio }: CultoAgendaDemo) => dataInicio.startsWith(dia());

  /** The occurrence of that day, recorded or not; none on another weekday. */
  function naData(culto: CultoDemo, data: string): CultoAgendaDemo | undefined {
    // A date without a time is read as midnight UTC, so the UTC weekday is that of the written
    // date in whatever zone the machine is. `getDay` would give the day before in the Americas. An
    // unreadable date gives NaN, which equals no weekday, and so ends here too.
    if (new Date(data).getUTCDay() !== culto.diaSemana) return undefined;
    const dataInicio = `${data} ${culto.inicio}:00`;
    // The start is compared as text, down to the seconds, so a record has to be kept in exactly
    // this form to be found. Without a record the caller gets a new object that is not in `dados`
    // yet.
    const gravada = dados.cultosAgenda.find((uma) => uma.idCulto === culto.id && uma.dataInicio === dataInicio);
    return gravada ?? { id: 0, idCulto: culto.id, dataInicio, idEscala: null, presentes: [] };
  }

  /** By its record, or else by the service and the start. */
  function achar(quem: PessoaDemo, id: unknown, idCulto?: unknown, dataInicio?: unknown) {
    // A nonzero id wins over the service and the date. An occurrence from the calendar that has no
    // record arrives with id 0 and is worked out again from the other two. One that belongs to
    // another institution is refused with the same message as one that does not exist.
    const culto = dados.cultos.find((um) => um.id === Number(idCulto));
    const agenda = Number(id)
      ? dados.cultosAgenda.find((uma) => uma.id === Number(id))
      : culto && naData(culto, String(dataInicio).slice(0, 10));
    if (!agenda || !cultosDe(quem).includes(cultoDe(agenda))) throw new Recusa('Nenhum Registro Localizado');
    return agenda;
  }

  function gravar(agenda: CultoAgendaDemo, presentes: number[]) {
    agenda.presentes = presentes;
    // `push` returns the new length, which becomes the id: with three records stored, the next one
    // gets 4. This holds while ids run from 1 without gaps and no record is removed. `||=` skips
    // the push for an occurrence that already has an id, so it is not stored twice.
    agenda.id ||= dados.cultosAgenda.push(agenda);
    return { error: false, message: 'Presença salva com sucesso!', idCultoAgenda: agenda.id };
  }

  function servico({ id, descricao, idInstituicao, idEscala, idTipo }: CultoDemo): Culto {
    return { id, descricao, idInstituicao, idEscala, eventoTipo: { nome: tipos[idTipo - 1]!.nome } };
  }

  function linha(agenda: CultoAgendaDemo): CultoAgenda {
    const { id, dataInicio, tema = '', imagem = null } = agenda;
    const culto = cultoDe(agenda);
    // The end takes the day of the start, so a service has to finish before midnight. A service
    // without an end time gives null.
    const dataFim = culto.fim && `${dataInicio.slice(0, 10)} ${culto.fim}:00`;
    return { id, culto: servico(culto), tema, imagem, dataInicio, dataFim };
  }

  function liderados(quem: PessoaDemo) {
    if (!quem.conta?.lider) throw semAcesso();
    const grupos = dados.grupos.filter((grupo) => lidera(dados, quem, grupo)).map(({ id }) => id);
    const ids = dados.gruposParticipantes.filter((um) => grupos.includes(um.idGrupo)).map((um) => um.idPessoa);
    // Somebody who takes part in two of the leader's groups is listed once, and leaders are left
    // out of their own list.
    return [...new Set(ids)].filter((id) => id !== quem.id);
  }

  function responder(quem: PessoaDemo, { id, presenca }: { id?: unknown; presenca?: unknown } = {}) {
    const encarregado = acharEncarregado(dados, quem, id);
    // The answer must be the text '0' or '1'; a number or a missing value is refused. People
    // answer for their own duty, and for somebody else's they need a duty with roll call on that
    // same occurrence.
    if (presenca !== '0' && presenca !== '1') throw new Recusa('Campo Obrigatório');
    if (encarregado.idPessoa !== quem.id && !fazChamada(quem, achar(quem, encarregado.idEntidade))) throw semAcesso();
    encarregado.presenca = presenca;
    return true;
  }

  // A function is registered instead of a list, so the services of the day are worked out when it
  // is called. The text of a code is the id of the service, not of the occurrence.
  dados.codigos.push(() =>
    dados.cultos
      .filter((culto) => naData(culto, dia()))
      .map(({ id, descricao, inicio }) => ({
        nome: descricao,
        detalhe: `Check-in de hoje, às ${inicio}`,
        texto: String(id),
      })),
  );

  api.get('/pessoa/verify-if-is-person', ({ query }) => Boolean(pessoaDe(Number(query['id']))));
  api.get('/culto/buscar', ({ pessoa }) => cultosDe(pessoa).map(servico));
  api.get('/culto/culto-tipos', () => tipos);

  api.post('/culto/buscar-filtro', ({ pessoa, body: { dataInicio, dataFim, tipo } }) => {
    const inicio = Date.parse(dataInicio);
    // Both ends count: the same day twice gives 0 + 1 = 1, and a Monday to the next Sunday gives 6
    // + 1 = 7. If either date is unreadable the result is NaN, which the next line refuses.
    const dias = (Date.parse(dataFim) - inicio) / DIA_MS + 1;
    if (Number.isNaN(dias)) throw new Recusa('A data deve ser informada');
    const cultos = cultosDe(pessoa).filter(({ idTipo }) => !Number(tipo) || idTipo === Number(tipo));
    // At most 366 days are expanded, and an end before the start gives an empty list. Each day
    // contributes the services that fall on its weekday, recorded or not. The starts sort
    // correctly as text because they run from year to second.
    return Array.from({ length: Math.min(dias, 366) }, (_, i) =>
      new Date(inicio + i * DIA_MS).toISOString().slice(0, 10),
    )
      .flatMap((data) => cultos.flatMap((culto) => naData(culto, data) ?? []))
      .sort((a, b) => a.dataInicio.localeCompare(b.dataInicio))
      .map(linha);
  });

  api.get('/culto/notificacoes', ({ pessoa }) =>
    dados.cultosAgenda
      .filter(({ dataInicio }) => dataInicio >= dia())
      .sort((a, b) => a.dataInicio.localeCompare(b.dataInicio))
      .flatMap((agenda) =>
        encargos(pessoa, agenda).map((um): Notificacao => {
          // There is one notice for each duty, so a person with two duties on an occurrence gets
          // two.
          const { dataInicio, dataFim, culto } = linha(agenda);
          const encargo = { idCultoEncarregado: um.id, funcao: funcaoDe(um).nome, presenca: um.presenca };
          return { ...encargo, descricao: culto!.descricao, dataInicio, dataFim };
        }),
      ),
  );

  api.get('/culto/get-culto-agenda', ({ pessoa: quem, query, origem }): Ocorrencia => {
    const agenda = achar(quem, query['idCultoAgenda'], query['idCulto'], query['dataInicio']);
    const { idEscala, idPregador, pauta = null, links, programacao = [] } = agenda;
    // The first duty supplies the name and the answer shown, but the roll call permission below
    // looks at all of the person's duties on this occurrence.
    const [meu] = encargos(quem, agenda);
    return {
      agenda: {
        ...linha(agenda),
        idEscala,
        pauta,
        minhaFuncaoCulto: meu
          ? {
              id: meu.id,
              presenca: meu.presenca,
              permissao_presenca: fazChamada(quem, agenda) ? '1' : '0',
              pessoaFuncaoEspec: { nome: funcaoDe(meu).nome },
            }
          : null,
        links: links?.map(([nome, caminho]) => ({ nome, url: origem + caminho, target: '_blank' })) ?? null,
        pessoaPregador: idPregador ? { id: idPregador, ...retrato(idPregador) } : { id: 0, nome: '', foto: null },
        programacao: programacao.map(([descricao, tipo, horaInicio, horaFim, responsaveis]) => ({
          descricao,
          horaInicio,
          horaFim,
          cultoProgramacaoTipo: { descricao: tipo },
          responsaveis: responsaveis.map((id) => ({ pessoa: retrato(id) })),
        })),
        escalaResponsavel: quem.conta?.admEscala ? { permissao: '1' } : null,
      },
      check: !quem.isAnonimo && deHoje(agenda) && !agenda.presentes.includes(quem.id),
      permissaoLeituraQrCode: leCodigos(quem, agenda),
    };
  });

  api.post('/culto/presenca-liderados', ({ pessoa, body }) => {
    // `idCulto` holds the id of an occurrence here, not of a service. Without it nobody is marked
    // as present yet.
    const presentes = body.idCulto ? achar(pessoa, body.idCulto).presentes : [];
    return liderados(pessoa)
      .map((id): Liderado => ({ idPessoa: id, ...retrato(id), presenca: presentes.includes(id) ? '1' : null }))
      .sort((a, b) => a.nome.localeCompare(b.nome));
  });

  api.post('/culto/save-presenca', ({ pessoa: quem, body }) => {
    const agenda = achar(quem, body.id, body.idCulto, body.dataInicio);
    const alvo = pessoaDe(body.pessoa ? body.pessoa.idPessoa : quem.id);
    // A person may be marked from their own institution or from the one that `idSede` of their
    // institution points to. So the head institution can mark people of a branch, but a branch
    // cannot mark people of the head.
    const sede = dados.instituicoes.find(({ id }) => id === alvo?.idInstituicao)?.idSede;
    if (!alvo || ![alvo.idInstituicao, sede].includes(quem.idInstituicao))
      throw new Recusa('Nenhuma Pessoa Localizada');
    // This stays a function because `liderados` throws for whoever is not a leader; calling it up
    // front would refuse ordinary check-ins as well.
    const doLider = () => liderados(quem).includes(alvo.id);
    // There are three ways in: a leader's change needs the person to be in a group they lead, a
    // scanned person needs the permission to read codes, and a check-in of one's own works on the
    // day itself.
    if (!(body.canUpdate ? doLider() : body.pessoa ? leCodigos(quem, agenda) : deHoje(agenda))) throw semAcesso();
    if (!agenda.presentes.includes(alvo.id)) return gravar(agenda, [...agenda.presentes, alvo.id]);
    // A leader's row comes as it was loaded: every save turns what is stored.
    if (!body.canUpdate) throw new Recusa('Presença já registrada');
    return gravar(
      agenda,
      agenda.presentes.filter((id) => id !== alvo.id),
    );
  });

  api.post('/culto/save-presencas', ({ pessoa, body }) => {
    const agenda = achar(pessoa, body.id, body.idCulto, body.dataInicio);
    const seus = liderados(pessoa);
    const vieram = seus.filter((id) => body.vinculados?.some(({ idPessoa }: Liderado) => idPessoa === id));
    // The leader's own people are replaced and everybody else's marks stay. With 6 and 12 present,
    // a leader of 7 and 12 who sends 7 leaves 6 and 7. Ids outside the leader's groups are
    // ignored, and sending no list clears all of the leader's people.
    return gravar(agenda, [...agenda.presentes.filter((id) => !seus.includes(id)), ...vieram]);
  });

  api.get('/culto/buscar-encarregados', (pedido) => {
    if (pedido.pessoa.isAnonimo) throw new Recusa('Necessário Login');
    return paginaDeEncarregados(dados, pedido, 'cultoagenda', achar(pedido.pessoa, pedido.query['idCultoAgenda']).id);
  });
  api.post('/culto/presenca-encarregados', ({ pessoa, body }) => {
    const agenda = achar(pessoa, body.idCulto);
    if (!fazChamada(pessoa, agenda)) throw semAcesso();
    return escalados(agenda).map((um) => linhaDoEncarregado(dados, um));
  });

  api.post('/culto/confirmar-presenca', ({ pessoa, body }) => responder(pessoa, body));
  api.post('/culto/save-encarregado', ({ pessoa, body }) => responder(pessoa, body.encarregado));
  api.post('/culto/presenca-encarregado-barcode', ({ pessoa, body }) => {
    const agenda = achar(pessoa, body.idCultoAgenda);
    if (!fazChamada(pessoa, agenda)) throw semAcesso();
    const seus = escalados(agenda).filter(({ idPessoa }) => idPessoa === body.idPessoa);
    if (!seus.length) throw new Recusa('Esta pessoa não está na escala');
    // One scan confirms all the duties that the person has on this occurrence.
    for (const encarregado of seus) encarregado.presenca = '1';
    return true;
  });

  api.post('/culto/salvar-permissao-leitura-qr-code', ({ pessoa, body }) => {
    exigirAdmEscala(pessoa);
    const encarregado = acharEncarregado(dados, pessoa, body.idEscalaFuncaoPessoa);
    // Kept as text because `leCodigos` compares it with '1'; a boolean here would never grant the
    // permission.
    encarregado.permissaoLeituraQrCode = body.permissaoLeituraQrcode ? '1' : '0';
    return true;
  });
  api.post('/culto/remover-pessoa', ({ pessoa, body }) => removerEncarregado(dados, pessoa, body.pessoa?.id));
}
