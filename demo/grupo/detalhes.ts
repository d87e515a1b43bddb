// A group's own record, as the signed-in person sees it.
import type { GrupoDetalhes, ProximaReuniao } from '../../src/app/services/grupo.ts';
import type { Api } from '../api.ts';
import type { Dados } from '../platform.ts';
import { grupoVisivel, lidera, participacao } from './direitos.ts';
import { doGrupo, horarios, nomeDoTipo, participantes, proximaReuniao, visitantes } from './linhas.ts';
import { ciclos, type ReuniaoDemo, tiposReuniao } from './tipos.ts';

/**
 * Answers a request for one group with its contacts, cycle, times, people, messages, next meeting
 * and the caller's permissions. grupoVisivel runs first and throws for someone who neither takes
 * part in the group nor manages it, so the rest is gathered for a group the caller may see. The
 * helpers of linhas.ts collect the rows, and proxima reshapes the stored meeting for the reply.
 */
export function detalhes(api: Api, dados: Dados) {
  api.antiga.get('/grupo/:id', ({ pessoa: quem, params }): GrupoDetalhes => {
    const grupo = grupoVisivel(dados, quem, params['id']);
    const { id, nome, telCelular, ddiTelCelular, telResidencial, ddiTelResidencial, email } = grupo;
    const ciclo = ciclos.find((um) => um.id === grupo.idGrupoCiclo);
    const reuniao = proximaReuniao(dados, grupo);
    const semana = horarios(dados, grupo);
    // The messages can be sorted in place because doGrupo returns a new array, so the table keeps
    // its order. dataLido is the caller's own reading, null if there is none. presencaConfirmada
    // is 1 or 0 for a member, and -1 when there is no coming meeting or the caller is not a
    // member, as with visitors and supervisors.
    return {
      ...{ id, nome, telCelular, ddiTelCelular, telResidencial, ddiTelResidencial, email },
      grupoTipo: nomeDoTipo(dados, grupo),
      ciclo: ciclo?.nome ?? null,
      ciclo_cor: ciclo?.cor ?? null,
      horarios: semana.length ? semana : undefined,
      participantes: participantes(dados, grupo),
      visitantes: visitantes(dados, grupo),
      mensagens: doGrupo(dados.mensagens, grupo)
        .sort((a, b) => b.created_at.localeCompare(a.created_at))
        .map(({ id, titulo, idAutor, created_at, lidas }) => ({
          id,
          titulo,
          pessoa: dados.pessoas.find((uma) => uma.id === idAutor)?.nome ?? null,
          created_at,
          dataLido: lidas[quem.id] ?? null,
        })),
      proximaReuniao: reuniao ? proxima(reuniao) : null,
      // Supervisors come through the network, where the application itself offers them the leaders' pages.
      permissaoEditar: lidera(dados, quem, grupo),
      permissaoFeedback: lidera(dados, quem, grupo),
      presencaConfirmada:
        reuniao && participacao(dados, quem, grupo) ? Number(reuniao.confirmados.includes(quem.id)) : -1,
    };
  });
}

function proxima(reuniao: ReuniaoDemo): ProximaReuniao {
  const { id, tema, responsavel, data, horaInicio, horaFim, observacao, pauta, links } = reuniao;
  // Dates are stored as year-month-day; dataHora splits and reverses them into day/month/year for
  // display, while dataInicio and dataFim keep the stored order and add seconds. numPresentes
  // counts confirmations, since the meeting is still to come.
  return {
    ...{ id, tema, responsavel, data, observacao, pauta, links },
    dataInicio: `${data} ${horaInicio}:00`,
    dataFim: `${data} ${horaFim}:00`,
    dataHora: `${data.split('-').reverse().join('/')} ${horaInicio}`,
    tipoProjeto: tiposReuniao.find((um) => um.id === reuniao.idProjetoTipo)?.nome ?? null,
    numPresentes: reuniao.confirmados.length,
  };
}
