export const semNota = -1;

/** "S/N", then the whole numbers up to the highest grade. */
export function escolhasDeNota(maxima: number) {
  const notas = Array.from({ length: maxima + 1 }, (_, value) => ({ text: String(value), value }));
  return [{ text: 'S/N', value: semNota }, ...notas];
}
