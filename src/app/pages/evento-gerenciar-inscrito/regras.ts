import type { EncontroDaInscricao, InscricaoEvento } from '../../services/evento';

/** A check-out counts only after a check-in. */
export function passagens({ presenca }: EncontroDaInscricao) {
  return { entrou: Boolean(presenca?.dataCheckIn), saiu: Boolean(presenca?.dataCheckIn && presenca.dataCheckOut) };
}

const direitos = {
  P: { checkin: 'CHECK_IN_PASSADO', checkout: 'CHECK_OUT_PASSADO' },
  H: { checkin: 'CHECK_IN', checkout: 'CHECK_OUT' },
  F: { checkin: 'CHECK_IN_FUTURO', checkout: 'CHECK_OUT_FUTURO' },
} as const;

/** What the desk may do on an encounter: record the next check, or only see what was recorded. */
export function modoDoCheck(encontro: EncontroDaInscricao, { inscricao, permissoes }: InscricaoEvento) {
  const { entrou, saiu } = passagens(encontro);
  if (saiu || (!entrou && !inscricao?.checkinLiberado)) return 'status';
  const modo = entrou ? 'checkout' : 'checkin';
  const direito = encontro.statusData && direitos[encontro.statusData]?.[modo];
  return direito && permissoes?.[direito] ? modo : 'status';
}

const selos: Record<number, { rotulo: string; cor: string } | undefined> = {
  1: { rotulo: 'Sem Custo', cor: 'light' },
  2: { rotulo: 'Em Aberto', cor: 'warning' },
  3: { rotulo: 'Pago', cor: 'success' },
};

/** A list is that of the open instalments. */
export function seloDoPagamento(situacaoPagamento: unknown) {
  return selos[Array.isArray(situacaoPagamento) ? 2 : Number(situacaoPagamento)];
}
