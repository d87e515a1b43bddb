// The first institution's follow-ups, and what they are classed by.
import { momento } from '../datas.ts';

/**
 * A record as it is stored; `linha` turns it into what is sent.
 */
export interface AcompanhamentoDemo {
  id: number;
  idInstituicao: number;
  /** An appointment has none. */
  idAcao: number | null;
  /**
   * Must be an id from `status`: `linha` reads the entry's name without checking that it was
   * found.
   */
  idStatus: number;
  /**
   * The id of the record that heads the chain, or null for one that heads its own or stands alone.
   */
  idPai: number | null;
  titulo: string | null;
  descricao: string | null;
  /**
   * Withholds only the description; the title, times and people still go out to others.
   */
  restrito: boolean;
  /**
   * Text, compared as such with other moments, so it has to keep the form that `periodo` demands.
   */
  datahora: string;
  dataHoraFim: string;
  participantes: number[];
  /**
   * Empty while nobody has taken the record on. `assumir-acompanhamento` fills an empty list, and
   * saving a list of people can't empty it again.
   */
  responsaveis: number[];
}

/**
 * Names for people's ids, matched by position: `renata` is 9 in the tables below.
 */
const [marcos, patricia, renata, claudio, vera] = [5, 6, 9, 10, 25];

/** Whom each person leads. */
export const equipes: Record<number, number[]> = { [renata]: [marcos, patricia, claudio, vera] };

/**
 * `acoes` point here by `idCategoria`. The null icon and colour of category 4 go out as null,
 * because the fallback in `linha` is only for records without a category.
 */
export const categorias = [
  { id: 1, nome: 'Visitação', icone: 'house-chimney', cor: '#20806f' },
  { id: 2, nome: 'Aconselhamento', icone: 'far fa-comments', cor: '#3a2f8f' },
  { id: 3, nome: 'Integração de novos membros e visitantes', icone: 'seedling', cor: '#c4522f' },
  { id: 4, nome: 'Capelania', icone: null, cor: null },
];

/** `habilitados` may be made responsible for it. */
export const acoes = [
  {
    id: 1,
    idCategoria: 1,
    nome: 'Visita no lar',
    duracaoPrevista: '60',
    habilitados: [renata, marcos, patricia, vera],
  },
  { id: 2, idCategoria: 1, nome: 'Visita hospitalar', duracaoPrevista: 45, habilitados: [renata, claudio, vera] },
  { id: 3, idCategoria: 2, nome: 'Conversa pastoral', duracaoPrevista: 50, habilitados: [renata, claudio] },
  {
    id: 4,
    idCategoria: 2,
    nome: 'Aconselhamento de casais',
    duracaoPrevista: 90,
    habilitados: [renata, marcos, patricia],
  },
  { id: 5, idCategoria: 3, nome: 'Ligação de boas-vindas', duracaoPrevista: null, habilitados: [renata, marcos, vera] },
];

/**
 * `tipo` tells whether a record is still open, with '1' for open, and `para` tells which operation
 * offers the status. The two are separate: rescheduling statuses have a `para` of their own but
 * remain open.
 */
export const status = [
  { id: 1, nome: 'Agendado', tipo: '1', para: 'agendar' },
  { id: 2, nome: 'Em andamento', tipo: '1', para: 'agendar' },
  { id: 3, nome: 'Remarcado a pedido', tipo: '1', para: 'reagendar' },
  { id: 4, nome: 'Remarcado por imprevisto', tipo: '1', para: 'reagendar' },
  { id: 5, nome: 'Concluído', tipo: '0', para: 'finalizar' },
  { id: 6, nome: 'Cancelado', tipo: '2', para: 'finalizar' },
];

export function criarAcompanhamentos(): AcompanhamentoDemo[] {
  const reuniao = 'Reunião com os diáconos';
  // Each row holds a day counted from today, a start, an end and only what differs from the
  // defaults. Ids come from the position, so `idPai: 1` means the first row; a row put in before
  // it would attach the children to the wrong record.
  const linhas: [dia: number, inicio: string, fim: string, Partial<AcompanhamentoDemo>][] = [
    [
      -20,
      '15:00',
      '15:45',
      { idAcao: 2, idStatus: 5, participantes: [54, 55], descricao: 'Otávio se recupera bem da cirurgia.' },
    ],
    [
      -6,
      '16:00',
      '17:00',
      {
        idPai: 1,
        idStatus: 5,
        participantes: [54, 55],
        responsaveis: [vera],
        descricao: 'Já está em casa.\nPediu a ceia na próxima visita.',
      },
    ],
    [
      0,
      '10:00',
      '11:00',
      { idPai: 1, participantes: [54, 55], responsaveis: [renata, vera], descricao: 'Levar a ceia.' },
    ],
    [
      0,
      '14:00',
      '14:50',
      { idAcao: 3, idStatus: 2, restrito: true, participantes: [28], descricao: 'Conversa sobre o luto na família.' },
    ],
    [0, '18:00', '19:00', { idAcao: null, titulo: reuniao, descricao: 'Escala de visitas do mês.' }],
    [
      0,
      '19:30',
      '21:00',
      {
        idAcao: 4,
        restrito: true,
        participantes: [12, 13],
        responsaveis: [marcos, patricia],
        descricao: 'Terceiro encontro do casal.',
      },
    ],
    [0, '11:30', '11:45', { idAcao: 5, participantes: [48], responsaveis: [] }],
    [-2, '09:00', '09:15', { idAcao: 5, participantes: [44], descricao: 'Não atendeu na primeira tentativa.' }],
    [
      -4,
      '17:00',
      '18:00',
      { idStatus: 6, participantes: [39, 40], responsaveis: [marcos], descricao: 'A família viajou.' },
    ],
    [3, '15:00', '16:00', { participantes: [15] }],
  ];
  // The row's own fields are spread last and so win, even when null: `idAcao: null` makes an
  // appointment in spite of the default 1. The last row gives only its participant and becomes
  // record 10, with action 1, status 1 and person 9 responsible. The empty arrays are created per
  // row, so no two records share one.
  return linhas.map(([dia, inicio, fim, proprio], i) => ({
    ...{
      id: i + 1,
      idInstituicao: 1,
      idAcao: 1,
      idStatus: 1,
      idPai: null,
      titulo: null,
      descricao: null,
      restrito: false,
    },
    ...{ datahora: momento(dia, inicio), dataHoraFim: momento(dia, fim), participantes: [], responsaveis: [renata] },
    ...proprio,
  }));
}
