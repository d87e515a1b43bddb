import type { Id } from '../base/values';

/** A scanned text, read as the code that a member shows: {"C": the person's id, "N": the name, "I": the institution}. */
export interface MemberCode {
  /** None in a code that is no member's. */
  idPessoa?: Id;
  idInstituicao?: Id | null;
  /** What to search by: the person's id, or else the text itself (a registration's number, say). */
  busca: Id;
  /** Whatever the text holds. */
  value: unknown;
}

/** Undefined for an unreadable text: one that is no JSON, or null. */
export function memberCode(scanned: string): MemberCode | undefined {
  // Old cards are printed with single quotes; in a proper code they are a name's apostrophes.
  for (const text of [scanned, scanned.replaceAll("'", '"')]) {
    const value = parse(text);
    if (value === null) continue;
    const idPessoa = (typeof value.C === 'string' || typeof value.C === 'number') && value.C ? value.C : undefined;
    return { idPessoa, idInstituicao: value.I, busca: idPessoa ?? text, value };
  }
  return undefined;
}

function parse(text: string): { C?: unknown; I?: Id | null } | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}
