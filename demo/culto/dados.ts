// Services repeat every week. Only some of their occurrences have a record; the first presence makes one.
import { momento } from '../datas.ts';

export interface CultoDemo {
  id: number;
  idInstituicao: number;
  descricao: string;
  idTipo: number;
  /** 0 (Sunday) to 6. */
  diaSemana: number;
  /**
   * "HH:mm", like the end. The seconds are added where a full date is put together.
   */
  inicio: string;
  fim: string | null;
  idEscala: number | null;
}

export interface CultoAgendaDemo {
  /** 0: not recorded. */
  id: number;
  idCulto: number;
  /**
   * "YYYY-MM-DD HH:mm:ss". Its time must equal the `inicio` of the service, because the service
   * and this text together identify the occurrence; otherwise the record is not found from the
   * calendar.
   */
  dataInicio: string;
  idEscala: number | null;
  /** People's ids. */
  presentes: number[];
  tema?: string;
  imagem?: string;
  idPregador?: number;
  pauta?: string;
  /** Name and path. */
  links?: [string, string][];
  programacao?: [descricao: string, tipo: string, inicio: string, fim: string, responsaveis: number[]][];
}

/**
 * A type is looked up at position id - 1, so the ids have to run from 1 in this order. A new type
 * goes at the end.
 */
export const tipos = [
  { id: 1, nome: 'Celebração' },
  { id: 2, nome: 'Oração' },
  { id: 3, nome: 'Jovens' },
];

export function criarCultos() {
  const hoje = new Date().getDay();
  const semana: [number, string, number, number, string, string | null, number | null][] = [
    [1, 'Culto da Família', 1, 0, '09:00', '11:00', 1],
    [1, 'Quarta de Oração', 2, 3, '20:00', null, null],
    [1, 'Encontro de jovens, adolescentes e de quem mais quiser chegar', 3, 6, '17:00', '18:30', 3],
    // On whatever day it is, there is a service to check in at.
    [1, 'Culto de Gratidão', 1, hoje, '19:00', '20:30', 1],
    [2, 'Celebración de la semana', 1, hoje, '19:30', '21:00', 3],
  ];
  // Ids come from the position in the list above, and the records below refer to them: 4 and 5 are
  // the two services of today, 1 is the Sunday one. Inserting a row earlier would move those
  // references.
  const cultos = semana.map(([idInstituicao, descricao, idTipo, diaSemana, inicio, fim, idEscala], i): CultoDemo => {
    return { id: i + 1, idInstituicao, descricao, idTipo, diaSemana, inicio, fim, idEscala };
  });
  // The ids match the positions, which is what the numbering of later records builds on. The
  // second record falls on the coming Sunday: on a Wednesday, 7 - 3 is four days on, and on a
  // Sunday it is a week ahead. It leaves the hour out because the default, 09:00, is when service
  // 1 starts.
  const cultosAgenda: CultoAgendaDemo[] = [
    {
      id: 1,
      idCulto: 4,
      dataInicio: momento(0, '19:00'),
      idEscala: null,
      presentes: [6, 12],
      tema: 'Um coração agradecido',
      imagem: 'culto-gratidao.svg',
      idPregador: 10,
      pauta:
        '<p>Leitura do <strong>Salmo 103</strong>.</p>\n<ol><li>Lembrar</li>\n<li>Agradecer</li>\n<li>Repartir</li></ol>',
      links: [['Nossa história', '/portal/frontend/historia']],
      programacao: [
        ['Boas-vindas', 'Abertura', '19:00', '19:10', [1, 12]],
        ['Cânticos de gratidão', 'Louvor', '19:10', '19:40', [7, 11]],
        ['Mensagem', 'Palavra', '19:40', '20:20', [10]],
        ['Avisos e bênção', 'Encerramento', '20:20', '20:30', []],
      ],
    },
    {
      id: 2,
      idCulto: 1,
      dataInicio: momento(7 - hoje),
      idEscala: 1,
      presentes: [],
      tema: 'Casa aberta',
      imagem: 'culto-domingo.svg',
      idPregador: 12,
    },
    {
      id: 3,
      idCulto: 5,
      dataInicio: momento(0, '19:30'),
      idEscala: null,
      presentes: [],
      pauta: '<p>Lectura del Salmo 23.</p>',
    },
  ];
  return { cultos, cultosAgenda };
}
