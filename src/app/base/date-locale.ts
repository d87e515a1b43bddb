/** Apart from the date library, which comes with the first page that shows a date. */
export let dateLocale = 'pt-br';

/** Dates follow the language: "pt" is written as in Brazil. */
export function setDateLocale(language: string) {
  dateLocale = language === 'pt' ? 'pt-br' : language.toLowerCase();
}
