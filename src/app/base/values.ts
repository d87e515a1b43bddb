// Small rules about the values that the back end sends.

/** Ids come as numbers or as numeric text: "5" is 5. */
export type Id = number | string;

export function mesmoId(a: Id | null | undefined, b: Id | null | undefined) {
  return a != null && b != null && a !== '' && b !== '' && Number(a) === Number(b);
}

/** Of a record's flags and ids, "0" is none. */
export const existe = (valor: unknown) => Boolean(valor) && valor !== '0';

export function soDigitos(text: string | null | undefined) {
  return (text ?? '').replace(/\D/g, '');
}

/**
 * A title or label begins with a capital, unless one follows ("iPágina"): an institution's words come as they stand
 * inside a sentence, and WebKit has no `::first-letter` in a clamped box.
 */
export function comMaiuscula(texto: unknown) {
  return String(texto).replace(/^[\s\p{P}]*\p{Ll}(?!\p{Lu})/u, (inicio) => inicio.toUpperCase());
}

/** A text to compare with: no accents, no capitals. */
export function simples(text: unknown) {
  return String(text ?? '')
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase();
}

/** An amount in whole cents without its currency: a Chilean peso has none. */
export function quantia(centavos: number, currency: string, decimais = 2, milhar = '.', decimal = ',', grupo = 3) {
  const [inteiro = '', fracao] =
    currency === 'CLP' ? [String(centavos)] : (centavos / 100).toFixed(decimais).split('.');
  const grupos = inteiro.replace(new RegExp(`\\B(?=(\\d{${grupo}})+$)`, 'g'), milhar);
  return [grupos, fracao].filter(Boolean).join(decimal);
}
