import type { Textos } from '../textos.ts';

/**
 * Each Portuguese text leads to its English, Spanish and Italian wording.
 */
export const textos: Textos = {
  'Buscar ': ['Search ', 'Buscar ', 'Cerca '],
  'Nenhum Hino Localizado': ['No hymn found', 'Ningún himno encontrado', 'Nessun inno trovato'],
  Cantos: ['Songs', 'Cantos', 'Canti'],
};
