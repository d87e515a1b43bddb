import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import type { Acompanhamento } from '../../services/acompanhamento';
import { ehAcompanhamento, ehCompromisso, ehRestrito, porId } from '../../widgets/acompanhamento/regras';

export interface Quem {
  id: Id | undefined;
  /** The opener's word for it; the platform judges each save. */
  isResponsavel: boolean;
  hasConfig(numero: number): boolean;
}

/** What the management page shows of a record, and what it offers. */
export function visao(registro: Acompanhamento, { id, isResponsavel, hasConfig }: Quem) {
  const acompanhamento = ehAcompanhamento(registro);
  const edita = isResponsavel && mesmoId(registro.tipo, 1);
  const restrito = ehRestrito(registro);
  return {
    acompanhamento,
    compromisso: ehCompromisso(registro),
    especie: acompanhamento ? 'Acompanhamento' : 'Compromisso',
    participantes: rowsOf(registro.participantes),
    responsaveis: rowsOf(registro.responsaveis),
    restrito,
    // Whatever the platform has sent along.
    descricao: restrito && !porId(registro.responsaveis, id) ? null : registro.descricao,
    edita,
    editaParticipantes: edita && hasConfig(211),
    editaResponsaveis: edita && hasConfig(212),
    finaliza: acompanhamento && edita && hasConfig(213),
    encaminha: acompanhamento && isResponsavel && hasConfig(217),
  };
}
