import { formatDate } from '../../base/dates';
import { mesmoId } from '../../base/values';
import type { EstadoCheckIn, PresencaEncontro } from '../../services/evento';
import { presente } from '../../widgets/evento/chamada';

type Linha = Partial<PresencaEncontro>;

export const desistente =
  'Não é possível fazer checkin de um usuário desistente. Se deseja reverter a desistência, procure o responsável pelo ensino.';

export const hasDesistencia = (statusInscricao: unknown) => statusInscricao === '3';

/** By the event's payment rule: "0" lets everybody in, "1" those who have paid an instalment, none only the settled. */
export function podeEntrar({ status, parcelaAtual }: Linha, regra: EstadoCheckIn['hasConfig']) {
  return mesmoId(status, 1) || mesmoId(regra, 0) || (mesmoId(regra, 1) && Number(parcelaAtual) >= 1);
}

export const podeSair = (row: Linha) => presente(row) && !Number(row.saida);

export interface Porta {
  hoje: string;
  dataInicio?: string | null;
  checkInAntecipado?: unknown;
  confirmaCheckIn?: boolean;
}

/** What stands between a tap on a row's mark and its change, in this order: the day, a question, having given up. */
export function antesDoCheckIn(row: Linha, porta: Porta): { question?: string; impedimento?: 'cedo' | 'desistente' } {
  const impedimento = hasDesistencia(row.statusInscricao) ? 'desistente' : undefined;
  if (presente(row)) return { question: 'Deseja realmente remover o Check-in dessa pessoa ?', impedimento };
  if (!porta.checkInAntecipado && porta.hoje < formatDate(porta.dataInicio, 'YYYY-MM-DD'))
    return { impedimento: 'cedo' };
  return {
    question: porta.confirmaCheckIn ? 'Deseja realmente dar Check-in para essa pessoa ?' : undefined,
    impedimento,
  };
}

export function pagamento({ status, valorTotal, parcelaAtual, totalParcelas }: Linha) {
  const situacoes = [
    { texto: 'Não Configurado', classe: '' },
    { texto: Number(valorTotal) > 0 ? 'Quitado' : 'Gratuito', classe: 'quitado' },
    { texto: `Parcelas: ${parcelaAtual ?? ''}/ ${totalParcelas ?? ''}`, classe: '' },
    { texto: 'Vencido', classe: 'erro' },
  ];
  return situacoes.find((_, codigo) => mesmoId(status, codigo));
}
