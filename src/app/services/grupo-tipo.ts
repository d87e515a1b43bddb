import type { Id } from '../base/values';

/** What differs between groups, ministries and Bible-school classes. */
export interface TipoDeGrupo {
  /** The keys of the institution's words for one and for several. */
  termo: 'grupo' | 'ministerio' | 'ebd';
  termos: 'grupos' | 'ministerios' | 'ebds';
  /** How the network tree names the kind. */
  letra: 'g' | 'm' | 'e';
  /** The switch that offers the search to those who already take part in one. */
  mostraBuscar: number;
  /** The switch that hides the invitation to join. Without one nobody is invited. */
  escondeParticipar?: number;
  /** The switch that offers the cash book. Without one there is none. */
  mostraCaixa?: number;
}

const outro: TipoDeGrupo = { termo: 'grupo', termos: 'grupos', letra: 'g', mostraBuscar: 118 };

const tipos: Record<number, TipoDeGrupo> = {
  1: { ...outro, escondeParticipar: 115, mostraCaixa: 113 },
  2: {
    termo: 'ministerio',
    termos: 'ministerios',
    letra: 'm',
    mostraBuscar: 162,
    escondeParticipar: 136,
    mostraCaixa: 177,
  },
  3: { termo: 'ebd', termos: 'ebds', letra: 'e', mostraBuscar: 186, escondeParticipar: 187 },
};

/** Kinds come as text or as numbers. An unknown one is spoken of as a group. */
export function tipoDeGrupo(tipo: Id | null | undefined) {
  return tipos[Number(tipo)] ?? outro;
}

/** As keys of the translation tables. The platform counts them from 1. */
export const diasDaSemana = [
  'Domingo',
  'Segunda-Feira',
  'Terça-Feira',
  'Quarta-Feira',
  'Quinta-Feira',
  'Sexta-Feira',
  'Sábado',
];

/** How often a group meets, by the days between two meetings. */
export const frequencias: Record<string, { rotulo: string } | undefined> = {
  7: { rotulo: 'semanalmente' },
  14: { rotulo: 'a cada duas semanas' },
  30: { rotulo: 'mensalmente' },
};
