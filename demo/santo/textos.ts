/*
 * Holds the wording of the saints and liturgy pages: the Portuguese phrase is the key, and its
 * translations stand in the fixed order English, Spanish, Italian.
 */
import type { Textos } from '../textos.ts';

export const textos: Textos = {
  'Santos do Dia': ['Saints of the day', 'Santos del día', 'Santi del giorno'],
  'Santo do Dia': ['Saint of the day', 'Santo del día', 'Santo del giorno'],
  'Mais...': ['More...', 'Más...', 'Altro...'],
  'Liturgia Diária': ['Daily liturgy', 'Liturgia diaria', 'Liturgia del giorno'],
  Liturgia: ['Liturgy', 'Liturgia', 'Liturgia'],
  Semana: ['Week', 'Semana', 'Settimana'],
  Cor: ['Colour', 'Color', 'Colore'],
  'Iniciar Leitura': ['Start reading', 'Iniciar lectura', 'Inizia la lettura'],
};
