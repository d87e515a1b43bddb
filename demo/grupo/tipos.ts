// The records that groups are made of, and the lists they choose from. Kinds: 1 group, 2 ministry, 3 class.
import type { Endereco } from '../../src/app/services/endereco.ts';
import type { Link } from '../../src/app/services/instituicao.ts';

export interface GrupoDemo {
  id: number;
  idInstituicao: number;
  nome: string;
  /** The kind. */
  tipo: number;
  idGrupoTipo: number;
  /** 1 active, 2 inactive, 3 cancelled. */
  idStatus: number;
  dataCriacao: string;
  limitePessoas: number | null;
  /** Its node of the network. */
  idGrupoHierarquia: number | null;
  idGrupoCiclo: number | null;
  telCelular: string | null;
  ddiTelCelular: string | null;
  telResidencial: string | null;
  ddiTelResidencial: string | null;
  email: string | null;
  /** Always has an id, even while it is empty. */
  endereco: Endereco;
}

/** A node of the network. Who is in charge of it manages every group beneath. */
export interface Rede {
  id: number;
  idInstituicao: number;
  tipo: number;
  nome: string;
  idPai: number | null;
  responsaveis: number[];
}

/** A person's link with a group; `id` is the link's own. */
export interface Vinculo {
  id: number;
  idGrupo: number;
  idPessoa: number;
}

export interface Participante extends Vinculo {
  idGrupoCargo: number | null;
  /** May manage the group. */
  permissaoPortal: boolean;
  dataEntrada: string | null;
}

/** Who holds a role of a group's structure: one person for each group and role. */
export interface Ocupante extends Vinculo {
  idFuncao: number;
  mostrarReuniao: number;
  exibirAppPortal: number;
}

export interface Horario {
  id: number;
  idGrupo: number;
  /** 1 (Sunday) to 7. */
  diaSemana: number;
  /** "HHMM". */
  horarioInicio: string | null;
  horarioFim: string | null;
  frequenciaDias: number;
}

export interface ReuniaoDemo {
  id: number;
  idGrupo: number;
  tema: string;
  responsavel: string | null;
  data: string;
  /** "HH:mm". */
  horaInicio: string;
  horaFim: string;
  idProjetoTipo: number;
  observacao: string | null;
  pauta: string | null;
  links: Link[];
  /** 0 scheduled, 1 held, 2 cancelled. */
  status: number;
  resumo: string | null;
  numCriancas: number;
  numVisitantes: number;
  quilos_doados: number;
  supervisao: '0' | '1';
  supervisaoNome: string | null;
  idPossuiCusto: number;
  custo: number | null;
  /** The people who said that they will come. */
  confirmados: number[];
  /** The members and visitors who came. */
  presentes: { membros: number[]; visitantes: number[] };
}

export const gruposTipos = [
  { id: 1, tipo: 1, nome: 'Casais', ativo: true },
  { id: 2, tipo: 1, nome: 'Jovens', ativo: true },
  { id: 3, tipo: 1, nome: 'Famílias', ativo: true },
  { id: 4, tipo: 1, nome: 'Melhor idade', ativo: true },
  { id: 5, tipo: 1, nome: 'Universitários', ativo: false },
  { id: 6, tipo: 2, nome: 'Celebração', ativo: true },
  { id: 7, tipo: 2, nome: 'Cuidado', ativo: true },
  { id: 8, tipo: 2, nome: 'Apoio', ativo: true },
  { id: 9, tipo: 3, nome: 'Infantil', ativo: true },
  { id: 10, tipo: 3, nome: 'Adolescentes', ativo: true },
  { id: 11, tipo: 3, nome: 'Adultos', ativo: true },
];

/** What a member can be in a group. The first of each kind is its leader's, the second the helper's. */
export const cargos = [
  { id: 1, tipo: 1, nome: 'Líder' },
  { id: 2, tipo: 1, nome: 'Líder em treinamento' },
  { id: 3, tipo: 1, nome: 'Anfitrião' },
  { id: 4, tipo: 2, nome: 'Coordenador' },
  { id: 5, tipo: 2, nome: 'Voluntário' },
  { id: 6, tipo: 3, nome: 'Professor' },
  { id: 7, tipo: 3, nome: 'Auxiliar' },
];

/** The roles of a group's structure, level by level from the top. */
export const funcoes = [
  { id: 1, tipo: 1, nivel: 1, nome: 'Pastor de rede' },
  { id: 2, tipo: 1, nivel: 2, nome: 'Supervisor' },
  { id: 3, tipo: 1, nivel: 3, nome: 'Líder' },
  { id: 4, tipo: 1, nivel: 3, nome: 'Secretário' },
  { id: 5, tipo: 2, nivel: 1, nome: 'Pastor responsável' },
  { id: 6, tipo: 2, nivel: 2, nome: 'Supervisor' },
  { id: 7, tipo: 2, nivel: 3, nome: 'Coordenador' },
  { id: 8, tipo: 2, nivel: 3, nome: 'Tesoureiro' },
  { id: 9, tipo: 3, nivel: 1, nome: 'Superintendente' },
  { id: 10, tipo: 3, nivel: 2, nome: 'Supervisor' },
  { id: 11, tipo: 3, nivel: 3, nome: 'Professor' },
  { id: 12, tipo: 3, nivel: 3, nome: 'Secretário' },
];

export const ciclos = [
  { id: 1, nome: 'Comunhão', cor: '#2e7d32' },
  { id: 2, nome: 'Crescimento', cor: '#1565c0' },
  { id: 3, nome: 'Multiplicação', cor: '#ef6c00' },
];

export const tiposReuniao = [
  { id: 7, nome: 'Reunião' },
  { id: 8, nome: 'Confraternização' },
  { id: 9, nome: 'Ação social' },
];

export const diasDaSemana = [
  'Domingo',
  'Segunda-Feira',
  'Terça-Feira',
  'Quarta-Feira',
  'Quinta-Feira',
  'Sexta-Feira',
  'Sábado',
];
