// What the wire does to every reply, so that no operation can be kinder than the real one by oversight.
import { crc32 } from 'node:zlib';

export type FormaId = 'numero' | 'texto';

/** About half of the operations send their ids as text; which ones never changes. */
export const formaDosIds = (caminho: string): FormaId => (crc32(caminho) % 2 ? 'texto' : 'numero');

const chaveDeId = /^(id|ids?[A-Z_]\w*|\w+_id)$/;

/** A copy with every id, however deep, in that form. An id that is no plain number ("007", "abc") stays as it is. */
export function comIds(forma: FormaId, valor: unknown): unknown {
  const converter = (id: unknown): unknown => {
    if (Array.isArray(id)) return id.map(converter);
    if (forma === 'texto') return typeof id === 'number' ? String(id) : id;
    return typeof id === 'string' && /^(0|-?[1-9]\d{0,14})$/.test(id) ? Number(id) : id;
  };
  return JSON.parse(JSON.stringify(valor ?? null), (chave, parte) =>
    chaveDeId.test(chave) ? converter(parte) : parte,
  );
}

/** Of a record, or of each row of a list, only what `fields` names and `expand` adds. */
export function soCampos(valor: unknown, { fields, expand }: Record<string, string | undefined>): unknown {
  if (!fields || !valor || typeof valor !== 'object') return valor;
  if (Array.isArray(valor)) return valor.map((linha) => soCampos(linha, { fields, expand }));
  const pedidos = `${fields},${expand ?? ''}`.split(',').map((nome) => nome.trim().split('.')[0]);
  return Object.fromEntries(Object.entries(valor).filter(([nome]) => pedidos.includes(nome)));
}
