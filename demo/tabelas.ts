// The demonstration's tables are lists in memory.

/** The rows of a text with a line for each, its columns between "|". */
export const tabela = <Linha extends string[] = string[]>(texto: string) =>
  texto
    .trim()
    .split('\n')
    .map((linha) => linha.split('|') as Linha);

/** The id for a new row of a table. */
export const proximoId = (linhas: { id: number }[]) => Math.max(0, ...linhas.map(({ id }) => id)) + 1;

/** Adds a row to a table, with an id of its own. */
export function incluir<T extends { id: number }>(linhas: T[], linha: Omit<T, 'id'>) {
  const nova = { id: proximoId(linhas), ...linha } as T;
  linhas.push(nova);
  return nova;
}
