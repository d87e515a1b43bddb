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

/** The person completes or drops the entry in the calendar itself; a browser hands it over as a file. */
@Injectable({ providedIn: 'root' })
export class PhoneCalendar {
  async add(compromisso: Compromisso) {
    if (instituicaoConstants.IS_PWA) return downloadCalendar(calendarFile(compromisso));
    const { titulo, local, notas, inicio, fim } = compromisso;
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

/** Times without a zone are read in the phone's own. */
export function calendarFile({ titulo, local = '', notas = '', inicio, fim }: Compromisso, now = new Date()) {
  const time = (value: string) => dayjs(value).format('YYYYMMDDTHHmmss');
  const stamp = now.toISOString().replace(/[-:]|\.\d+/g, '');
  const text = (value: string) => value.replace(/[\\;,]/g, '\\$&').replace(/\r?\n/g, '\\n');
  const lines = [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//aplicativo//PT',
    'BEGIN:VEVENT',
    `UID:${stamp}-${time(inicio)}@aplicativo`,
    `DTSTAMP:${stamp}`,
    `DTSTART:${time(inicio)}`,
    `DTEND:${time(fim)}`,
    `SUMMARY:${text(titulo)}`,
    `LOCATION:${text(local)}`,
    `DESCRIPTION:${text(notas)}`,
    'END:VEVENT',
    'END:VCALENDAR',
  ];
  return lines.map((line) => `${fold(line)}\r\n`).join('');
}

/** A line holds 75 bytes at most: 36 letters stay below, accents included. */
const fold = (line: string) => (line.match(/.{1,36}/gu) ?? []).join('\r\n ');
