import type { Compromisso } from '../../device/phone-calendar';
import { rowsOf } from '../../base/service-client';
import type { Evento } from '../../services/evento';

const dois = (numero: number) => String(Math.floor(numero)).padStart(2, '0');

/** The countdown's text for so many milliseconds; none once they have passed. */
export function formatTimer(restam: number, dias: string) {
  if (!(restam > 0)) return '';
  const segundos = restam / 1000;
  const relogio = [(segundos / 3600) % 24, (segundos / 60) % 60, segundos % 60].map(dois).join(':');
  return segundos < 86_400 ? relogio : `${dois(segundos / 86_400)} ${dias} ${relogio}`;
}

/** Only a zero or an empty text forbids it: an event that says nothing takes registrations from the application. */
export const inscrevePeloApp = ({ config }: Evento) => Number(config?.configInscreverApp ?? 1) !== 0;

/** From the first encounter to the last; none without encounters. */
export function compromisso({ tema, observacao, encontros }: Evento): Compromisso | undefined {
  const inicio = rowsOf(encontros).at(0)?.dataInicio?.slice(0, 16);
  const fim = rowsOf(encontros).at(-1)?.dataFim?.slice(0, 16);
  return inicio ? { titulo: tema, local: '', notas: observacao ?? '', inicio, fim: fim || inicio } : undefined;
}
