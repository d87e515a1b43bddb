import dayjs from 'dayjs';
import 'dayjs/locale/es';
import 'dayjs/locale/it';
import 'dayjs/locale/pt-br';
import localizedFormat from 'dayjs/plugin/localizedFormat';

dayjs.extend(localizedFormat);

/** Dates follow the language: "pt" is written as in Brazil. */
export function setDateLocale(language: string) {
  dayjs.locale(language === 'pt' ? 'pt-br' : language.toLowerCase());
}

/** A date of the back end ("YYYY-MM-DD", with or without a time) in the given pattern; no text for none. */
export function formatDate(value: string | Date | null | undefined, pattern: string) {
  const date = value ? dayjs(value) : undefined;
  // The library has no token "Y" for the plain year.
  return date?.isValid() ? date.format(pattern.replace(/(?<!Y)Y(?!Y)/g, 'YYYY')) : '';
}

/** Whole years since a date of birth. */
export function idade(nascimento: string) {
  return dayjs().diff(nascimento, 'year');
}
