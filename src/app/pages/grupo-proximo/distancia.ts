import type { GrupoPublico } from '../../services/grupo';

/** Nearest first, by the distance as it is shown: to one decimal. A row without a distance goes last. */
export function porDistancia(grupos: GrupoPublico[]) {
  return grupos
    .map((grupo) => {
      const km = Math.round(parseFloat(String(grupo.distancia)) * 10) / 10;
      return { ...grupo, distancia: Number.isNaN(km) ? null : km };
    })
    .sort((a, b) => (a.distancia ?? Number.MAX_VALUE) - (b.distancia ?? Number.MAX_VALUE));
}
