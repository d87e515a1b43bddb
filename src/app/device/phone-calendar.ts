import { Injectable } from '@angular/core';
import dayjs from 'dayjs';

/** An entry for the phone's calendar. The times are the device's: "YYYY-MM-DD HH:mm:ss". */
export interface Compromisso {
  titulo: string;
  local?: string;
  notas?: string;
  inicio: string;
  fim: string;
}

/** The person completes or drops the entry in the calendar itself. Native builds only. */
@Injectable({ providedIn: 'root' })
export class PhoneCalendar {
  async add({ titulo, local, notas, inicio, fim }: Compromisso) {
    const { CapacitorCalendar } = await import('@ebarooni/capacitor-calendar');
    await CapacitorCalendar.createEventWithPrompt({
      title: titulo,
      location: local,
      description: notas,
      startDate: dayjs(inicio).valueOf(),
      endDate: dayjs(fim).valueOf(),
    });
  }
}

/** Hands the text of a calendar file to the browser. */
export function downloadCalendar(text: string) {
  const href = URL.createObjectURL(new Blob([text], { type: 'text/calendar' }));
  Object.assign(document.createElement('a'), { href, download: 'evento.ics' }).click();
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
}
