// How the platform keeps events and teachings. Money is whole cents.
import type { Bloco } from '../../src/app/services/evento.ts';
import type { Link } from '../../src/app/services/link.ts';

/** What a registration may choose. */
export interface Oferta {
  id: number;
  nome: string;
  valor: number;
}

export interface EventoDemo {
  id: number;
  uuid: string;
  idInstituicao: number;
  entidade: 'evento' | 'ensino';
  idTipo: number;
  tema: string;
  dataInicio: string;
  dataFim: string;
  imagem: string | null;
  observacao: string | null;
  online: boolean;
  cores: { fundo: string; texto: string } | null;
  /** A video's address is a path of the platform's own host. */
  layout: Bloco[];
  /** People's ids: the organisers that members see, and who manages it. */
  responsaveis: number[];
  administradores: number[];
  inscricoes: 'abertas' | 'na secretaria' | 'nenhuma';
  avulsa: boolean;
  checkInAntecipado: boolean;
  /** Whether check-in waits for the payment; null: not configured. */
  regraPagamento: '0' | '1' | null;
  lotes: (Oferta & { regra?: string })[];
  servicos: (Oferta & { categoria: string; horaInicio?: string; horaFim?: string })[];
  workshops: { id: number; tema: string; dataInicio: string | null; dataFim: string | null }[];
  /** A question without alternatives takes a written answer. */
  perguntas: { id: number; pergunta: string; alternativas: string[] }[];
  /** Closed: its modules have their final status. */
  finalizado: boolean;
  certificado: boolean;
}

/** Courses share lessons: that is what lets one be made up in another. */
export interface AulaDemo {
  id: number;
  idModulo: number;
  nome: string;
  layout: Bloco[];
  linksUteis: Link[];
}

export interface EncontroDemo {
  id: number;
  idEvento: number;
  materia: string;
  dataInicio: string;
  dataFim: string;
  localFisico: string | null;
  idAula: number | null;
  idEscala: number | null;
  idResponsavel: number | null;
  /** What its self check-in code holds. */
  codigo: string;
  /** `valor` is the highest grade, in whole points. */
  atividades: { id: number; nome: string; descricao: string | null; valor: number }[];
}

export interface InscricaoDemo {
  id: number;
  idEvento: number;
  idPessoa: number;
  data: string;
  /** Who made it, if somebody else did. */
  idInscritoPor: number | null;
  desistente: boolean;
  /** Null: nothing is configured. */
  pagamento: { forma: string | null; parcelas: number; pagas: number; vencido: boolean; desconto: number } | null;
  lotes: { idLote: number; quantidade: number }[];
  servicos: { id: number; idServico: number; quantidade: number; retirada: string | null }[];
  workshops: number[];
  /** By the question's id. */
  respostas: Record<number, string>;
}

export interface Passagem {
  data: string;
  idFamiliar: number | null;
  observacao: string | null;
}

/**
 * The one record behind the desk, the sheets and the report card, for an encounter and a registration. With a
 * registration of another course it is a make-up class.
 */
export interface PresencaDemo {
  id: number;
  idEncontro: number;
  idInscricao: number;
  presente: boolean;
  entrada: Passagem | null;
  saida: Passagem | null;
  checkInsExtras: number;
  observacao: string | null;
  /** 0 to 100. */
  aproveitamento: number | null;
  doacao: number | null;
  /** By the activity's id, in hundredths of a point. */
  notas: Record<number, { nota: number | null; data: string | null }>;
}
