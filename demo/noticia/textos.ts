/*
 * Holds the translations of the news pages' labels and messages, keyed by the Portuguese text and
 * given as English, Spanish and Italian.
 */
import type { Textos } from '../textos.ts';

/**
 * Two keys are the messages that noticia.ts refuses with, for a category and for an article. They
 * must stay identical to the texts there.
 */
export const textos: Textos = {
  'Ação Social': ['Outreach', 'Acción social', 'Azione sociale'],
  'Categoria não encontrada': ['Category not found', 'Categoría no encontrada', 'Categoria non trovata'],
  Compartilhar: ['Share', 'Compartir', 'Condividi'],
  Favoritas: ['Favourites', 'Favoritas', 'Preferite'],
  'Favorito salvo com sucesso!': ['Favourite saved!', '¡Favorito guardado con éxito!', 'Preferito salvato!'],
  'Notícia não encontrada': ['Article not found', 'Noticia no encontrada', 'Notizia non trovata'],
  'Notícias Favoritas': ['Favourite news', 'Noticias favoritas', 'Notizie preferite'],
};
