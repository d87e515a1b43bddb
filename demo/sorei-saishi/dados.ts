// The lineages and petitions of the account "membro", who is person 1.
import type { TipoPrece } from '../../src/app/services/sorei-saishi.ts';
import { dia, momento } from '../datas.ts';

export interface EspiritoDemo {
  id: number;
  idLinhagem: number;
  nome: string;
  espirito_tipo: number | string | null;
  data_falecimento: string | null;
  /** The days of the services held, the latest first, and of the next ones. */
  nensais: string[];
  ireisais: string[];
  proximoNensai: { data: string; periodo: { ini: string; fim: string } } | null;
  proximoIreisai: string | null;
}

export interface PreceDemo {
  id: number;
  idPessoa: number;
  created_at: string;
  nome: string;
  idade: number | null;
  relacao: number;
  purificacao: number;
  descricao: string | null;
}

const tipos = (...nomes: string[]): TipoPrece[] => nomes.map((tipo, i) => ({ id: i + 1, tipo }));
export const relacoes = tipos('Eu mesmo', 'Família', 'Amizade', 'Trabalho', 'Vizinhança');
export const purificacoes = tipos('Saúde', 'Conflito', 'Dificuldade financeira', 'Luto');

export const criarLinhagens = () => [
  {
    id: 1,
    idPessoa: 1,
    nome: 'Família Ferreira',
    espirito_tipo: 'Linhagem paterna',
    data_assentamento: dia(-40, -9),
    observacao: 'Antepassados vindos de Minas Gerais',
  },
  {
    id: 2,
    idPessoa: 1,
    nome: "Família Sant'Anna de Albuquerque Cavalcanti",
    espirito_tipo: 'Linhagem materna',
    data_assentamento: dia(-200, -3),
    observacao: null,
  },
  {
    id: 3,
    idPessoa: 1,
    nome: 'Família Lima',
    espirito_tipo: null,
    data_assentamento: null,
    observacao: 'Aguardando o assentamento',
  },
];

export function criarEspiritos(): EspiritoDemo[] {
  /** A service can be requested from 45 to 5 days before it. */
  const nensai = (daquiA: number) => ({ data: dia(daquiA), periodo: { ini: dia(daquiA - 45), fim: dia(daquiA - 5) } });
  const novo = { idLinhagem: 1, nensais: [], ireisais: [], proximoIreisai: null };
  return [
    {
      ...novo,
      id: 1,
      nome: 'Antônio Ferreira',
      espirito_tipo: 1,
      data_falecimento: dia(20, -10),
      nensais: [dia(20, -5), dia(20, -7), dia(20, -9)],
      ireisais: [dia(-60, -1)],
      proximoNensai: nensai(20),
      proximoIreisai: dia(34),
    },
    {
      ...novo,
      id: 2,
      nome: "Maria das Dores D'Ávila Ferreira",
      espirito_tipo: '0',
      data_falecimento: dia(30, -1),
      proximoNensai: nensai(30),
      proximoIreisai: dia(34),
    },
    { ...novo, id: 3, nome: 'Joaquim Ferreira', espirito_tipo: null, data_falecimento: null, proximoNensai: null },
    {
      ...novo,
      id: 4,
      idLinhagem: 2,
      nome: "Cecília Sant'Anna",
      espirito_tipo: 0,
      data_falecimento: dia(150, -4),
      nensais: [dia(150, -1)],
      proximoNensai: nensai(150),
    },
  ];
}

export function criarPreces(): PreceDemo[] {
  const nomes = ['Lourdes', 'Sebastião', "Joana D'Arc", 'Miguel', 'Aparecida', 'Otávio', 'Neusa', 'Raimundo'];
  const descricoes = ['Recupera-se de uma cirurgia no joelho.', null, 'Procura trabalho desde o início do ano.', null];
  return Array.from({ length: 23 }, (_, i) => ({
    id: i + 1,
    idPessoa: 1,
    created_at: momento(6 * (i - 23), `${10 + (i % 12)}:15`),
    nome: `${nomes[i % nomes.length]} ${['Moreira', 'Teixeira', 'dos Santos'][i % 3]}`,
    idade: i % 5 === 1 ? null : 20 + ((i * 13) % 65),
    relacao: 2 + (i % 4),
    purificacao: 1 + (i % 4),
    descricao: descricoes[i % 4] ?? null,
  }));
}
