/*
 * Gives the English, Spanish and Italian wording, in that order, of the Portuguese labels and
 * refusal messages, which serve as keys.
 */
import type { Textos } from '../textos.ts';

export const textos: Textos = {
  Versão: ['Version', 'Versión', 'Versione'],
  Livro: ['Book', 'Libro', 'Libro'],
  Capitulo: ['Chapter', 'Capítulo', 'Capitolo'],
  'Buscar Versículo': ['Find a verse', 'Buscar versículo', 'Cerca versetto'],
  'Passagem não encontrada': ['Passage not found', 'Pasaje no encontrado', 'Passo non trovato'],
  'Chave inválida': ['Invalid key', 'Clave no válida', 'Chiave non valida'],
};
