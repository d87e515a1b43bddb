import type { Textos } from '../textos.ts';

/** The players, and the lists of media and links. */
export const textos: Textos = {
  'Ouça Agora': ['Listen now', 'Escuche ahora', 'Ascolta ora'],
  'BAIXAR ÁUDIO': ['DOWNLOAD AUDIO', 'DESCARGAR AUDIO', 'SCARICA AUDIO'],
  'Carregando Áudio': ['Loading audio', 'Cargando audio', 'Caricamento audio'],
  'Carregando Vídeo': ['Loading video', 'Cargando video', 'Caricamento video'],
  'Clique para ver mais': ['Tap to see more', 'Toque para ver más', 'Tocca per saperne di più'],
  'Conteúdo Adicional': ['Additional content', 'Contenido adicional', 'Contenuti aggiuntivi'],
  Links: ['Links', 'Enlaces', 'Link'],
  'Links Úteis': ['Useful links', 'Enlaces útiles', 'Link utili'],
  Vídeos: ['Videos', 'Videos', 'Video'],
  Áudios: ['Audio', 'Audios', 'Audio'],
};
