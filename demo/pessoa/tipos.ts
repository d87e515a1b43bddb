// What a change of a person's type chooses from.
import type { Opcao } from '../../src/app/services/pessoa.ts';

/**
 * Ids are written by hand and leave gaps, so look types up by id and not by place. Each subtype's
 * id begins with that of its type: 51 belongs to 5.
 */
export const tipos: { id: number; nomenclatura: string; subtipos: Opcao[] }[] = [
  {
    id: 1,
    nomenclatura: 'Membro',
    subtipos: [
      { id: 11, nome: 'Comungante' },
      { id: 12, nome: 'Não comungante' },
      { id: 13, nome: 'Recebido por transferência' },
    ],
  },
  { id: 2, nomenclatura: 'Frequentador', subtipos: [] },
  { id: 3, nomenclatura: 'Liderança', subtipos: [] },
  {
    id: 5,
    nomenclatura: 'Visitante',
    subtipos: [
      { id: 51, nome: 'Primeira visita' },
      { id: 52, nome: 'Visita com frequência' },
    ],
  },
];

/**
 * The id is the place plus one: "Diácono" is 1, "Tesoureira" is 5. A new name in the middle would
 * renumber those after it.
 */
export const funcoes: Opcao[] = ['Diácono', 'Presbítero', 'Pastor auxiliar', 'Líder de louvor', 'Tesoureira'].map(
  (nome, i) => ({ id: i + 1, nome }),
);

/**
 * Numbered by place as well, so add new ones at the end.
 */
export const ocorrencias: Opcao[] = [
  'Batismo',
  'Profissão de fé',
  'Transferência de outra igreja',
  'Mudança de cidade',
].map((nome, i) => ({ id: i + 1, nome }));

export interface Historico {
  idPessoa: number;
  idOcorrencia: number;
  data: string;
  anotacao: string;
  /** The types before and after. */
  de: string;
  para: string;
}
