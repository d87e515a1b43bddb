// A group's records as the replies carry them.
import type { GrupoHorario, ParticipanteGrupo, PessoaGrupo } from '../../src/app/services/grupo.ts';
import { diasDaSemana } from '../../src/app/services/grupo-tipo.ts';
import { dia } from '../datas.ts';
import { discipuladoresDe, discipulosDe } from '../mda/pares.ts';
import type { Dados } from '../platform.ts';
import { comDoisPontos } from './dados.ts';
import { cargos, type GrupoDemo, type Participante, type Vinculo } from './tipos.ts';

/** The rows of a table that belong to a group. */
export const doGrupo = <T extends { idGrupo: number }>(linhas: T[], { id }: GrupoDemo) =>
  linhas.filter(({ idGrupo }) => idGrupo === id);

export const nomeDoTipo = (dados: Dados, { idGrupoTipo }: GrupoDemo) =>
  dados.gruposTipos.find(({ id }) => id === idGrupoTipo)?.nome ?? null;

/**
 * Accepts undefined so that the result of a search can be passed straight in. No participant and
 * no role both give null.
 */
export const nomeDoCargo = (participante: Participante | undefined) =>
  cargos.find(({ id }) => id === participante?.idGrupoCargo)?.nome ?? null;

/** Each link with its person, by name. Who has removed their profile is left out. */
export function comPessoa<T extends Vinculo>(dados: Dados, vinculos: T[]) {
  // A link whose person is gone maps to an empty list, which flatMap drops. The sort works on the
  // new array, so the table passed in keeps its order.
  return vinculos
    .flatMap((vinculo) =>
      dados.pessoas.filter(({ id }) => id === vinculo.idPessoa).map((pessoa) => ({ vinculo, pessoa })),
    )
    .sort((a, b) => a.pessoa.nome.localeCompare(b.pessoa.nome));
}

/**
 * Copies three fields by name, which keeps the rest of a person's record, such as contact details,
 * out of the replies.
 */
export const pessoaDoGrupo = ({ id, nome, foto }: PessoaGrupo): PessoaGrupo => ({ id, nome, foto });

export function participantes(dados: Dados, grupo: GrupoDemo): ParticipanteGrupo[] {
  // permissaoPortal is a boolean in the table but goes out as '1' or '0'.
  return comPessoa(dados, doGrupo(dados.gruposParticipantes, grupo)).map(({ vinculo, pessoa }) => ({
    ...pessoaDoGrupo(pessoa),
    cargo: nomeDoCargo(vinculo),
    idGrupoCargo: vinculo.idGrupoCargo,
    permissaoPortal: vinculo.permissaoPortal ? '1' : '0',
    hasDiscipulador: discipuladoresDe(dados, pessoa).length > 0,
    hasDiscipulo: discipulosDe(dados, pessoa).length > 0,
  }));
}

export const visitantes = (dados: Dados, grupo: GrupoDemo) =>
  comPessoa(dados, doGrupo(dados.gruposVisitantes, grupo)).map(({ pessoa }) => pessoaDoGrupo(pessoa));

/** The weekly times, ready to show. */
export function horarios(dados: Dados, grupo: GrupoDemo): GrupoHorario[] {
  // Weekdays count from 1 and the list of names from 0, hence the minus one. Hours go from "1930"
  // to "19:30", and null stays null.
  return doGrupo(dados.gruposHorarios, grupo).map(({ id, diaSemana, horarioInicio, horarioFim, frequenciaDias }) => ({
    id,
    diaSemana: diasDaSemana[diaSemana - 1]!,
    horarioInicio: comDoisPontos(horarioInicio),
    horarioFim: comDoisPontos(horarioFim),
    frequenciaDias,
  }));
}

/** The earliest scheduled meeting from today on. */
export function proximaReuniao(dados: Dados, grupo: GrupoDemo) {
  // Dates are compared as text, which works because year-month-day sorts in order of time. Joining
  // the hour settles two meetings on one day. Today's meeting still counts after its hour has
  // passed, and the result is undefined when none is scheduled.
  return doGrupo(dados.reunioes, grupo)
    .filter(({ status, data }) => status === 0 && data >= dia())
    .sort((a, b) => `${a.data} ${a.horaInicio}`.localeCompare(`${b.data} ${b.horaInicio}`))[0];
}
