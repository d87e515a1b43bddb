import type { Mda } from '../../services/mda';

type Ritmo = Pick<Mda, 'frequenciaDias' | 'diasSemRealizado'>;

/** How many of its intervals a pair has gone without meeting; -1 when that can't be told. */
export function periodo({ frequenciaDias, diasSemRealizado }: Ritmo) {
  const [intervalo, dias] = [Number(frequenciaDias), Number(diasSemRealizado)];
  return intervalo && dias ? Math.round(dias / intervalo) : -1;
}

export function corDoAtraso(mda: Ritmo) {
  const atraso = periodo(mda);
  if (atraso < 0) return '';
  return atraso >= 3 ? 'vermelho' : atraso === 2 ? 'laranja' : 'verde';
}
