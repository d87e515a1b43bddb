/*
 * Translations for the roster pages and for refusals from adding people; each Portuguese key leads
 * to its English, Spanish and Italian text, in that order, so a key must match the text used in
 * the code exactly.
 */
import type { Textos } from '../textos.ts';

export const textos: Textos = {
  'Buscar por ': ['Search by ', 'Buscar por ', 'Cerca per '],
  'Funções Sem Responsável': ['Unfilled Roles', 'Funciones Sin Responsable', 'Ruoli Scoperti'],
  'Funções por Pessoa': ['Roles by Person', 'Funciones por Persona', 'Ruoli per Persona'],
  'Funções da Pessoa': ['The Person’s Roles', 'Funciones de la Persona', 'Ruoli della Persona'],
  'Quantidade de vagas insuficiente.': ['Not enough places.', 'No hay plazas suficientes.', 'Posti insufficienti.'],
  'A pessoa já exerce esta função': [
    'The person already has this role',
    'La persona ya tiene esta función',
    'La persona ha già questo ruolo',
  ],
};
