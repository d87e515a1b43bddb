import type { Id } from '../../base/values';

/** A scanned text as JSON, exactly as it was read; undefined when it is none. */
export function parseBarCode(texto: string): unknown {
  try {
    return JSON.parse(texto);
  } catch {
    return undefined;
  }
}

export type Leitura =
  | { tipo: 'culto' | 'invalido' }
  /** A member's code, or what the platform may know as a person's id. */
  | { tipo: 'membro' | 'talvez'; idPessoa: unknown; idInstituicao?: Id | null };

interface Contexto {
  hasCheckIn: boolean;
  idCulto: Id;
  /** The institution that holds the service. */
  idInstituicao?: Id | null;
}

/** What a scan at a service stands for. One's own check-in takes only the service's codes, a steward's only people's. */
export function lerCodigo(texto: string, { hasCheckIn, idCulto, idInstituicao }: Contexto): Leitura {
  if (hasCheckIn) {
    const codigos = [String(idCulto), idInstituicao && `Culto-${idInstituicao}`];
    return { tipo: texto && codigos.includes(texto) ? 'culto' : 'invalido' };
  }
  const lido = parseBarCode(texto);
  if (!lido || Number(lido) === Number(idCulto)) return { tipo: 'invalido' };
  if (typeof lido !== 'object') return { tipo: 'talvez', idPessoa: lido };
  if (!('C' in lido && 'N' in lido && 'I' in lido)) return { tipo: 'invalido' };
  return { tipo: 'membro', idPessoa: lido.C || lido, idInstituicao: lido.I as Id | null };
}
