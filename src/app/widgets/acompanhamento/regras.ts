import { calendarDay, today } from '../../base/dates';
import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import type {
  Acompanhamento,
  AcompanhamentoCategoria,
  AcompanhamentoForm,
  AcompanhamentoStatus,
  Periodo,
} from '../../services/acompanhamento';

// A record may be of neither kind.
export const ehAcompanhamento = ({ isCompromisso }: Acompanhamento) => mesmoId(isCompromisso, 0);
export const ehCompromisso = ({ isCompromisso }: Acompanhamento) => mesmoId(isCompromisso, 1);
export const ehRestrito = ({ restrito }: Acompanhamento) => mesmoId(restrito, 1);

/** The steps of the form get its value, or a record that exists already. */
export const ehRegistro = (dados?: Acompanhamento | AcompanhamentoForm): dados is Acompanhamento =>
  Boolean((dados as Partial<Acompanhamento> | undefined)?.id);

/** Late from the first moment of the next day, whatever its hour. */
export function isAtrasado(datahora: string | null | undefined, hoje = today()) {
  const dia = calendarDay(datahora);
  return dia !== null && dia < hoje;
}

/** The platform names an icon by its classes, or by its bare name. */
export function getIcon(icone: string | null | undefined) {
  if (!icone) return '';
  return icone.includes(' fa-') ? icone : `fas fa-${icone}`;
}

export const corDoStatus = (tipo: Id | null | undefined) =>
  ['green', 'orange', 'red'].find((_, i) => mesmoId(tipo, i)) ?? '';

/** The first follow-up of a chain, at which all the others point. */
export const getIdAcompanhamento = ({ id, idAcompanhamentoPai }: Acompanhamento) =>
  !idAcompanhamentoPai || mesmoId(idAcompanhamentoPai, 0) ? id : idAcompanhamentoPai;

export const porId = <T extends { id: Id }>(lista: T[] | null | undefined, id: Id | null | undefined) =>
  rowsOf(lista).find((linha) => mesmoId(linha.id, id));

export const acoesDe = (categorias: AcompanhamentoCategoria[], idCategoria: Id | null | undefined) =>
  rowsOf(porId(categorias, idCategoria)?.acoes);

/** What a record takes from the status that it was given. */
export const comStatus = ({ id, nome, tipo }: AcompanhamentoStatus) => ({
  idAcompanhamentoStatus: id,
  status: nome,
  tipo,
});

/** So many minutes later on the wall clock, which knows no summer time. */
const depois = (data: string, hora: string, minutos: number) =>
  new Date(Date.parse(`${data}T${hora}Z`) + minutos * 60_000).toISOString();

/** The end time that a chosen start time proposes; none without a known length. */
export function changeHora({ dataHora_data, dataHora_hora }: Periodo, duracao: Id | null | undefined) {
  const minutos = Number(duracao);
  return minutos && dataHora_data && dataHora_hora ? depois(dataHora_data, dataHora_hora, minutos).slice(11, 16) : null;
}

/** The end date that goes with the start: the same day, or the next while the end's time lies before the start's. */
export function changeData({ dataHora_data, dataHora_hora, dataHoraFim_hora }: Periodo) {
  return dataHora_data && dataHora_hora && dataHoraFim_hora && dataHoraFim_hora < dataHora_hora
    ? depois(dataHora_data, '00:00', 24 * 60).slice(0, 10)
    : dataHora_data;
}
