import type { Anos, Ovelhinha, ParticipanteOvelhinha } from '../../services/ovelhinhas';

/** 0 is an age. */
export const temIdade = (idade: Anos | undefined) => String(idade ?? '').trim() !== '';

/** The classes whose band holds the age, both ends included. */
export function verificaTurmas<T extends Ovelhinha>(turmas: T[], idade: Anos | undefined) {
  const anos = temIdade(idade) ? Number(idade) : NaN;
  return turmas.filter(
    (turma) => anos >= Number(turma.faixa_etaria_inicial) && anos <= Number(turma.faixa_etaria_final),
  );
}

export const naSala = ({ data_check_in, data_check_out }: ParticipanteOvelhinha) =>
  Boolean(data_check_in) && !data_check_out;

export const primeiraVez = ({ primeiraParticipacao, showPrimeiraParticipacao }: ParticipanteOvelhinha) =>
  Boolean(primeiraParticipacao) && Number(showPrimeiraParticipacao) === 1;

/** A meeting ends on the day it starts; nothing when it would end before its start. */
export function periodo(dia: string, horaInicio: string | null, horaFim: string | null) {
  if ((horaFim || '00:00') < (horaInicio || '00:00')) return undefined;
  return { data_inicio: `${dia} ${horaInicio || '00:00:00'}`, data_fim: `${dia} ${horaFim || '00:00:00'}` };
}

/** "YYYY-MM-DD" of a day that has begun in UTC. */
export function nascimentoValido(data: string, agora = Date.now()) {
  return /^\d{4}-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])$/.test(data) && Date.parse(data) <= agora;
}
