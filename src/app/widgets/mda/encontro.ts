// What the pages of a pair's meetings share.
import { Validators } from '@angular/forms';
import { refused, type Reply } from '../../base/service-client';
import type { MdaEncontro } from '../../services/mda';

export const avaliacoes = [
  { valor: '0', rotulo: 'Insatisfatório' },
  { valor: '1', rotulo: 'Mediano' },
  { valor: '2', rotulo: 'Excelente' },
] as const;

const situacoes = [
  { rotulo: 'Em Aberto', cabecalho: 'Encontro em Aberto' },
  { rotulo: 'Realizado', cabecalho: 'Encontro Realizado', realizado: true },
  { rotulo: 'Não Realizado', cabecalho: 'Encontro Não Realizado' },
  { rotulo: 'Encontro Desmarcado', cabecalho: 'Encontro Desmarcado' },
];

/** A meeting's status in a row, and as a heading. */
export function situacao(encontro: Pick<MdaEncontro, 'status'> | undefined): (typeof situacoes)[number] {
  return situacoes[parseFloat(`${encontro?.status}`)] ?? { rotulo: 'Não Informado', cabecalho: 'Não Informado' };
}

/** The length of a reason or a report. */
export const regrasDoComentario = [Validators.minLength(10), Validators.maxLength(150)];

/**
 * Saves a changed copy, and gives the meeting. Pages share that record and send it whole, so it takes the change only
 * once the platform has.
 */
export async function alterar(
  encontro: MdaEncontro,
  mudanca: Partial<MdaEncontro>,
  save: (copia: MdaEncontro) => Promise<Reply<unknown>>,
): Promise<Reply<MdaEncontro>> {
  const reply = await save({ ...encontro, ...mudanca });
  return refused(reply) ? reply : Object.assign(encontro, mudanca);
}
