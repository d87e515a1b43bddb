import dayjs from 'dayjs';
import 'dayjs/locale/es';
import 'dayjs/locale/it';
import 'dayjs/locale/pt-br';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import { dateLocale } from './date-locale';

dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);
// Times of day show in 24 hours, in English too.
Object.assign(dayjs.Ls['en']!.formats, {
  LT: 'HH:mm',
  LTS: 'HH:mm:ss',
  LLL: 'MMMM D, YYYY HH:mm',
  LLLL: 'dddd, MMMM D, YYYY HH:mm',
});

/** Undefined for none, which the back end may also write "0000-00-00". */
function read(value: string | Date | null | undefined) {
  const date = dayjs(value || null).locale(dateLocale);
  return date.isValid() && !String(value).startsWith('0000') ? date : undefined;
}

/** A date of the back end ("YYYY-MM-DD", with or without a time) in the given pattern; no text for none. */
export function formatDate(value: string | Date | null | undefined, pattern: string) {
  // The library has no token "Y" for the plain year.
  return read(value)?.format(pattern.replace(/(?<!Y)Y(?!Y)/g, 'YYYY')) ?? '';
}

/** How long ago a moment was, in words ("há 3 horas"); no text for none. */
export function fromNow(value: string | null | undefined) {
  return read(value)?.fromNow() ?? '';
}

/** Today on this device, "YYYY-MM-DD". */
export const today = () => formatDate(new Date(), 'YYYY-MM-DD');

/** The day so many days from today, "YYYY-MM-DD"; a negative count goes back. */
export const fromToday = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');

/** This moment on this device, as the back end writes one. */
export const now = () => formatDate(new Date(), 'YYYY-MM-DD HH:mm:ss');

/** The calendar day of a value, "YYYY-MM-DD", the same in every time zone; null for a text that is no date. */
export function calendarDay(value: string | null | undefined) {
  const [text = ''] = (value ?? '').split(' ');
  // A moment with its offset is a day in UTC; else the day is what is written.
  const moment = /T.+(Z|[+-]\d\d:?\d\d)$/.test(text);
  const written = text.slice(0, 10);
  const date = new Date(moment ? text : written);
  const day = Number.isNaN(date.valueOf()) ? null : date.toISOString().slice(0, 10);
  return moment || day === written ? day : null;
}

/** The time of day as it is written, "HH:mm", even where this device's zone skips that hour; null for none. */
export function writtenTime(value: string | null | undefined) {
  return (calendarDay(value) && value?.slice(11, 16)) || null;
}

/** Whole years since a date of birth. One born on 29 February is a year older on 1 March. */
export function idade(nascimento: string) {
  const numero = (dia: string | Date) => Number(formatDate(dia, 'YYYYMMDD'));
  return Math.floor((numero(new Date()) - numero(nascimento)) / 10_000);
}
