/*
 * Holds the translations of the church directory's Portuguese texts, keyed by the text itself and
 * given as English, Spanish and Italian, in that order.
 */
import type { Textos } from '../textos.ts';

export const textos: Textos = {
  'Nossa igreja': ['Our church', 'Nuestra iglesia', 'La nostra chiesa'],
  'Outras igrejas': ['Other churches', 'Otras iglesias', 'Altre chiese'],
  'Mi iglesia': ['My church', 'Mi iglesia', 'La mia chiesa'],
  'Buscar Instituição': ['Search institution', 'Buscar institución', 'Cerca istituzione'],
  'Nenhuma Registro Localizado': ['No records found', 'Ningún registro encontrado', 'Nessun risultato trovato'],
  'Não informado': ['Not given', 'No informado', 'Non indicato'],
  'Setor:': ['Sector:', 'Sector:', 'Settore:'],
  'Endereço:': ['Address:', 'Dirección:', 'Indirizzo:'],
  'Estado:': ['State:', 'Estado:', 'Stato:'],
  'Cidade:': ['City:', 'Ciudad:', 'Città:'],
  'Filtrar:': ['Filter:', 'Filtrar:', 'Filtra:'],
  TODOS: ['ALL', 'TODOS', 'TUTTI'],
  'Informações de Contato': ['Contact details', 'Información de contacto', 'Contatti'],
  'Informações Adicionais': ['Further information', 'Información adicional', 'Altre informazioni'],
  'Ver Mapa': ['See map', 'Ver mapa', 'Vedi mappa'],
  'Links Úteis': ['Useful links', 'Enlaces útiles', 'Link utili'],
};
