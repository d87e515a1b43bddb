import { fromToday, today } from '../../base/dates';
import type { FiltroPedidos } from '../../services/pedidos';

const tudo = { publico: true, privado: true, respondido: true, naoRespondido: true, liberado: true, naoLiberado: true };

export type Chave = keyof typeof tudo | 'testemunho' | 'oracao';

/** What a filter page shows. */
export interface FiltroTela extends Partial<Record<Chave, boolean>> {
  dtInicial?: string;
  dtFinal?: string;
  ordenacao?: '1' | '2';
}

export interface Filtrado {
  filtroTela: FiltroTela;
  filtro: FiltroPedidos;
}

/** Everything of the last 30 days, newest first. */
export function telaDeOracoes(): FiltroTela {
  return { ...tudo, testemunho: true, oracao: true, dtInicial: fromToday(-30), dtFinal: today(), ordenacao: '2' };
}

/** What waits for an answer. */
export const telaDeSolicitacoes = (): FiltroTela => ({ ...tudo, respondido: false, dtInicial: '', dtFinal: '' });

/** A pair of switches narrows the list only when exactly one of them is on. */
export function filtrar(tela: FiltroTela): FiltroPedidos {
  const par = (um: Chave, seUm: FiltroPedidos, outro: Chave, seOutro: FiltroPedidos) =>
    !tela[um] === !tela[outro] ? {} : tela[um] ? seUm : seOutro;
  const { dtInicial, dtFinal, ordenacao } = tela;
  return {
    ...par('publico', { privacidade: 'PUBLICO' }, 'privado', { privacidade: 'PRIVADO' }),
    ...par('respondido', { status: '2' }, 'naoRespondido', { status: '1' }),
    // Crosswise: these keys name what is left out.
    ...par('liberado', { naoLiberado: '0' }, 'naoLiberado', { liberado: '1' }),
    ...(dtInicial && { dtI: dtInicial }),
    ...(dtFinal && { dtF: dtFinal }),
    ...(ordenacao && { ordenacao }),
  };
}
