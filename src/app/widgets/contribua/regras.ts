// What the giving pages show, by the flags of plans, subscriptions and instalments.
import { calendarDay, today } from '../../base/dates';
import { mesmoId } from '../../base/values';
import type { AdesaoPlano, PlanoContribuicao, RespostaPagamento } from '../../services/contribua';
import type { ContaReceberParcela, Numero, PlanoContribuicaoPessoa } from '../../services/contribuicoes';

/** A flag that is missing is neither. */
export const sim = (flag: Numero | undefined) => mesmoId(flag, 1);
export const nao = (flag: Numero | undefined) => mesmoId(flag, 0);

// Plans

export const assina = (plano: PlanoContribuicao) => plano.idPlanoPessoa != null && !sim(plano.removidoPlanoPessoa);

/** What stands before a plan's "de R$ 10,00". */
export function condicoes(plano: PlanoContribuicao, traduzir: (texto: string) => string) {
  const parcelas = Number(plano.numeroParcelasPlano);
  const recorrente = Number(plano.recorrentePlano) > 0;
  return [
    recorrente && traduzir('Parcelas'),
    sim(plano.podeAlterarParcela) && parcelas > 1 && 'Até',
    parcelas > 0 && !recorrente && `${parcelas}x`,
    Number(plano.podeAlterarValor) > 0 && traduzir('a partir'),
  ]
    .filter(Boolean)
    .join('\u00a0');
}

export function valorCentavos(texto: Numero) {
  return parseInt(String(texto).replace(/[.,]/g, ''), 10) || 0;
}

/** The plan after a payment: a gift that recurs or has further instalments is a subscription now. */
export function comAssinatura(plano: PlanoContribuicao, { planos }: RespostaPagamento): PlanoContribuicao {
  const resultado = Object.values(planos ?? {}).find((um) => mesmoId(um?.idPlano, plano.idPlano));
  if (!resultado || nao(resultado.idPlanoPessoa)) return plano;
  const { idPlanoPessoa, recorrentePlanoPessoa, numeroParcelasPlanoPessoa, formaPagamentoPlanoPessoa } = resultado;
  if (!sim(recorrentePlanoPessoa) && !(Number(numeroParcelasPlanoPessoa) > 1)) return plano;
  const adesao = { idPlanoPessoa, recorrentePlanoPessoa, numeroParcelasPlanoPessoa, formaPagamentoPlanoPessoa };
  return { ...plano, ...adesao, assinatura: 1, removidoPlanoPessoa: 0 };
}

// Subscriptions

export function podeParar({ status, dados }: AdesaoPlano) {
  return status !== 'finalizado' && nao(dados.removido) && (sim(dados.recorrente) || Number(dados.numeroParcelas) > 1);
}

/** "Pagar" is a link; the others are only told. */
export function statusNaAdesao({ removido, pago }: ContaReceberParcela, { dados }: AdesaoPlano) {
  if (sim(removido)) return 'Cancelado';
  if (sim(pago)) return 'Pago';
  if (dados.formaPagamento === 'cartao') return 'Aberto';
  return ['boleto', 'pagseguro', 'paypal'].includes(dados.formaPagamento ?? '') ? 'Pagar' : '';
}

export interface Status {
  text: string;
  cor?: 'verde' | 'laranja' | 'vermelho';
}

export function statusPlano({ removido, finalizado }: PlanoContribuicaoPessoa): Status {
  if (sim(finalizado)) return { text: 'Finalizado', cor: 'laranja' };
  return sim(removido) ? { text: 'Cancelado', cor: 'vermelho' } : { text: 'Ativo', cor: 'verde' };
}

/** One that was paid and then cancelled is both. */
export function statusParcela({ removido, pago, dataVencimento }: ContaReceberParcela): Status[] {
  const status: Status[] = [];
  if (sim(removido)) status.push({ text: 'Cancelado', cor: 'vermelho' });
  if (sim(pago)) status.push({ text: 'Pago', cor: 'verde' });
  if (status.length) return status;
  return [isAtrasado(dataVencimento) ? { text: 'Atrasado', cor: 'vermelho' } : { text: 'Em Aberto' }];
}

/** From the day after it was due. */
export function isAtrasado(vencimento: string | null | undefined) {
  const dia = calendarDay(vencimento?.slice(0, 10));
  return dia !== null && dia < today();
}

export function temFatura({ pago, removido }: ContaReceberParcela, { formaPagamento }: PlanoContribuicaoPessoa) {
  return formaPagamento === 'pix' || (formaPagamento === 'boleto' && !sim(pago) && nao(removido));
}

export function formaDoPlano({ formaPagamento }: PlanoContribuicaoPessoa) {
  return { cartao: 'Cartão', boleto: 'Boleto', pix: 'Pix' }[formaPagamento ?? ''];
}
