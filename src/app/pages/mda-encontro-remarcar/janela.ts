import dayjs from 'dayjs';
import { calendarDay } from '../../base/dates';
import type { MdaDetalhes } from '../../services/mda';

/** The days to which a meeting can be moved, both included: from today to the end of its own interval. */
export function janela(dados: MdaDetalhes['dadosMDA'], hoje: string) {
  const dias = Number(dados?.frequenciaDias);
  const base = calendarDay(dados?.proximoEncontro?.dataBase) ?? calendarDay(dados?.proximoEncontro?.data);
  if (!dias || !base) return undefined;
  const ultimo = dayjs(base)
    .add(dias - 1, 'day')
    .format('YYYY-MM-DD');
  return { primeiro: hoje, ultimo, aceita: (dia: string) => hoje <= dia && dia <= ultimo };
}
