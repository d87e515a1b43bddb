// Mentors and disciples, their meetings and what the mentors wrote down.
import type { MdaEncontro, MdaEncontroTipo } from '../../src/app/services/mda.ts';
import { dia, momento } from '../datas.ts';
import { criarPessoas } from '../pessoa/dados.ts';
import { incluir } from '../tabelas.ts';

export interface MdaDemo {
  id: number;
  idDiscipulador: number;
  idDiscipulo: number;
  created_at: string;
  observacao: string | null;
  idMdaTipo: number | null;
  /**
   * From 1 for Sunday to 7 for Saturday, as text; null without a fixed day.
   */
  diaSemana: string | null;
  /**
   * Four digits without a colon, as in 1930, or empty when there is no fixed time. Meetings write
   * theirs as 19:30.
   */
  horarioInicio: string;
  /**
   * The days between meetings, as text. It is also the limit for moving one, so null leaves moving
   * unlimited.
   */
  frequenciaDias: string | null;
}

export interface EncontroDemo extends MdaEncontro {
  id: number;
  idMda: number;
  /**
   * Day and time in one text that sorts by date, which the lists of meetings depend on.
   */
  data: string;
  /**
   * The day first agreed on, without the time. Moving the meeting changes `data` and leaves this
   * as it was.
   */
  dataBase: string;
  /**
   * 0 while the meeting is open; anything else closes it. 1 is one that took place and can be
   * rated, 3 one that was called off.
   */
  status: number;
}

export interface HistoricoDemo {
  id: number;
  idMda: number;
  data: string;
  resumo: string | null;
  idMdaEncontro?: number;
  qualidadeDiscipulador?: string;
  idOcorrencia?: number;
}

export const tipos: MdaEncontroTipo[] = [
  { id: 1, nome: 'Presencial', hasHorario: '1' },
  { id: 2, nome: 'Por vídeo', hasHorario: '1' },
  { id: 3, nome: 'Sem dia fixo', hasHorario: '0' },
];

export const ocorrencias = ['Enfermidade', 'Luto', 'Mudança de cidade', 'Decisão pelo batismo'].map((nome, i) => ({
  id: i + 1,
  nome,
}));

/** `passados`: the statuses of the past meetings, the latest first; it was `ha` days ago. */
const pares: [
  discipulador: string,
  discipulo: string,
  { tipo?: number; cada?: number; ha?: number; passados?: number[]; proximo?: number; confirmado?: true },
][] = [
  ['Marcos', 'Beatriz', { tipo: 1, cada: 7, ha: 6, passados: [1, 1, 3, 1, 2, 1, 1] }],
  ['Marcos', 'Rafael', { tipo: 1, cada: 7, ha: 13, passados: [1, 1], proximo: 2 }],
  ['Marcos', 'João', { tipo: 2, cada: 14, ha: 26, passados: [2, 1] }],
  ['Marcos', 'Wagner', {}],
  ['Renata', 'Marcos', { tipo: 1, cada: 30, ha: 25, passados: [1, 1, 1], proximo: 5, confirmado: true }],
  ['Beatriz', 'Camila', { tipo: 3, ha: 20, passados: [1], proximo: 3 }],
  ['Renata', 'Patrícia', { tipo: 2, cada: 14, ha: 9, passados: [1] }],
  ['Cláudio', 'Thiago', { tipo: 3 }],
  ['Vera', 'Renata', { tipo: 1, cada: 30, ha: 50, passados: [1] }],
  ['Catalina', 'Matías', { tipo: 1, cada: 14, ha: 10, passados: [1, 3] }],
];

const temas = ['Vida de oração', 'O Sermão do Monte', 'Perdão', 'Trabalho e descanso', 'Generosidade', 'Salmo 23'];

/**
 * A new meeting is open and confirmed by nobody. Seconds are cut off, so both 19:30 and 19:30:45
 * are stored as 19:30:00. The id is left for `incluir` to give.
 */
export const novoEncontro = (
  idMda: number,
  data: string,
  hora: string,
  descricao: string,
): Omit<EncontroDemo, 'id'> => ({
  idMda,
  data: `${data} ${hora.slice(0, 5)}:00`,
  dataBase: data,
  descricao,
  status: 0,
  dataConfirmaDiscipulador: null,
  dataConfirmaDiscipulo: null,
  qualidadeDiscipulo: null,
  dataQualidadeDiscipulo: null,
  comentarioQualidadeDiscipulo: null,
  comentarioDesmarcado: null,
});

export function criarDados() {
  const pessoas = criarPessoas();
  // The pairs name people by `apelido`; one that matches nobody stops the whole set-up here.
  const idDe = (apelido: string) => pessoas.find((pessoa) => pessoa.apelido === apelido)!.id;
  const mdas: MdaDemo[] = [];
  const mdaEncontros: EncontroDemo[] = [];
  const mdaHistoricos: HistoricoDemo[] = [];

  for (const [discipulador, discipulo, { tipo, cada, ha = 0, passados = [], proximo, confirmado }] of pares) {
    // The length is read before the link goes in, so the first pair dates from 120 days ago and
    // the second from 137. A date without a time is parsed as UTC, hence `getUTCDay`: the local
    // day could be the one before.
    const { id: idMda } = incluir(mdas, {
      idDiscipulador: idDe(discipulador),
      idDiscipulo: idDe(discipulo),
      created_at: momento(-120 - 17 * mdas.length),
      observacao: null,
      idMdaTipo: tipo ?? null,
      diaSemana: cada ? `${new Date(dia(-ha)).getUTCDay() + 1}` : null,
      horarioInicio: cada ? '1930' : '',
      frequenciaDias: cada ? `${cada}` : null,
    });
    passados.forEach((status, i) => {
      // Counts back from the latest meeting. With `ha` 6 and `cada` 7 they fall 6, 13 and 20 days
      // ago. Without `cada` they would all share one day, so such a pair lists just one.
      const quando = -ha - i * (cada ?? 0);
      const tema = temas[(idMda + i) % temas.length]!;
      // The latest meeting, at `i` 0, is left without a rating even if it took place, so the
      // disciple still has one to give. Spreading false adds nothing.
      const { id: idMdaEncontro } = incluir(mdaEncontros, {
        ...novoEncontro(idMda, dia(quando), '19:30', tema),
        status,
        dataConfirmaDiscipulador: momento(quando - 2),
        ...(status === 1 && i > 0 && { qualidadeDiscipulo: 2, dataQualidadeDiscipulo: momento(quando + 1) }),
        ...(status === 3 && { comentarioDesmarcado: 'As crianças estão com febre.' }),
      });
      const resumo = status === 1 ? `${tema}: lemos juntos, conversamos sobre a semana e oramos pela família.` : null;
      // A meeting that was called off leaves no history. One with status 2 does, but with a null
      // summary.
      if (status !== 3) incluir(mdaHistoricos, { idMda, idMdaEncontro, data: dia(quando), resumo });
    });
    if (proximo) {
      incluir(mdaEncontros, {
        ...novoEncontro(idMda, dia(proximo), '19:30', 'Café e leitura de Filipenses 2'),
        dataConfirmaDiscipulador: confirmado ? momento(-1) : null,
      });
    }
  }
  /** `mdaSolicitacoes`: the ids of those who asked to take part. */
  return { mdas, mdaEncontros, mdaHistoricos, mdaSolicitacoes: new Set<number>() };
}
