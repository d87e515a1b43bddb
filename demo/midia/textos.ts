import type { Textos } from '../textos.ts';

/** The players. */
export const textos: Textos = {
  'Ouça Agora': ['Listen now', 'Escuche ahora', 'Ascolta ora'],
  'BAIXAR ÁUDIO': ['DOWNLOAD AUDIO', 'DESCARGAR AUDIO', 'SCARICA AUDIO'],
};
