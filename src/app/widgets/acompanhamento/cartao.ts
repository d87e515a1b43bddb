import type { Acompanhamento } from '../../services/acompanhamento';
import { ehAcompanhamento, ehCompromisso } from './regras';

/** The lists that show follow-ups. */
export type Lista = 'meus' | 'equipe' | 'pessoa' | 'historico' | 'cadeia';

export interface Cartao {
  /** With what the card's button opens the record. */
  abre: { isResponsavel: boolean; showDescricao?: boolean };
  soData?: boolean;
  atraso?: boolean;
  cadeia?: boolean;
  participantes?: boolean;
  /** The heading over them. */
  responsaveis?: string;
  avisaSemResponsavel?: boolean;
  abrePessoas?: boolean;
  textos?: boolean;
}

const completo = { atraso: true, participantes: true, responsaveis: 'RESPONSÁVEIS', abrePessoas: true };
const gerencia = { isResponsavel: true };
const consulta = { isResponsavel: false, showDescricao: true };

/** What a record's card shows in each list. */
export function cartao(lista: Lista, registro: Acompanhamento): Cartao {
  switch (lista) {
    case 'meus':
      if (ehAcompanhamento(registro)) return { ...completo, cadeia: true, abre: gerencia };
      return {
        soData: true,
        responsaveis: 'RESPONSÁVEL',
        abrePessoas: true,
        textos: ehCompromisso(registro),
        abre: gerencia,
      };
    case 'equipe':
      return { ...completo, avisaSemResponsavel: true, abre: { isResponsavel: false } };
    case 'cadeia':
      return { ...completo, abre: gerencia };
    case 'historico':
      return { participantes: true, abre: consulta };
    case 'pessoa':
      return { abre: consulta };
  }
}
