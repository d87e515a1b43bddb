// The one book of gifts that both giving interfaces read, always by the session's token.
import { randomUUID } from 'node:crypto';
import type { ContaReceberParcela } from '../../src/app/services/contribuicoes.ts';
import { type Pedido, Recusa } from '../api.ts';
import type { Dados } from '../platform.ts';
import { type Adesao, cancelar, contasBancarias, type Parcela } from './dados.ts';

/** The latest first. */
export const adesoesDe = ({ adesoes }: Dados, { pessoa }: Pedido) =>
  adesoes.filter(({ idPessoa }) => idPessoa === pessoa.id).reverse();

/**
 * Would be true for an empty list, but `aderir` creates at least one instalment. A cancelled gift
 * is not finished, as its removed instalments were never paid.
 */
export const finalizada = ({ parcelas }: Adesao) => parcelas.every(({ pagoEm }) => pagoEm);
export const aberta = ({ pagoEm, removido }: Parcela) => !pagoEm && !removido;

/**
 * `de` counts the instalments that exist now, so for a recurring gift it grows with each payment.
 */
export const parcelasDe = ({ parcelas, valor }: Adesao): ContaReceberParcela[] =>
  parcelas.map(({ id, num, dataVencimento, pagoEm, removido }) => ({
    id,
    num,
    de: String(parcelas.length),
    dataVencimento,
    valor: String(valor),
    pago: pagoEm ? '1' : '0',
    removido: removido ? '1' : '0',
  }));

/**
 * An institution without accounts gets an empty list, and a null logo stays null.
 */
export const contasDe = ({ pessoa, origem }: Pedido) =>
  (contasBancarias[pessoa.idInstituicao] ?? []).map((conta) => ({
    ...conta,
    logotipo: conta.logotipo && `${origem}/legado/public/img/${conta.logotipo}`,
  }));

/** Gives the address of a page where these instalments are paid. */
export function cobrar({ cobrancas }: Dados, { origem }: Pedido, forma: string, itens: [Adesao, Parcela][]) {
  const codigo = randomUUID();
  // The charge holds the kept gift and instalments themselves, not copies, so paying on the page
  // changes the book directly.
  cobrancas.set(codigo, { forma, itens });
  return `${origem}/fora/pagamento/${codigo}`;
}

/**
 * Opens a new page at each call, even for an instalment that already has one; `quitar` lets only
 * one of them count. Without `forma`, the gift's own is used.
 */
export function cobrarParcela(dados: Dados, pedido: Pedido, idParcela: unknown, forma?: string) {
  for (const adesao of adesoesDe(dados, pedido)) {
    const parcela = adesao.parcelas.find(({ id }) => id === idParcela);
    if (parcela && aberta(parcela)) {
      return { urlPagamento: cobrar(dados, pedido, forma ?? adesao.formaPagamento, [[adesao, parcela]]) };
    }
  }
  // The same answer serves an unknown id, another person's instalment, and one already paid or
  // removed.
  throw new Recusa('Esta parcela não está em aberto');
}

/**
 * Cancels one of the session's own gifts. Refusing finished gifts keeps a gift from being both
 * finished and cancelled.
 */
export function parar(dados: Dados, pedido: Pedido, idAdesao: unknown) {
  const adesao = adesoesDe(dados, pedido).find(({ id }) => id === idAdesao);
  if (!adesao) throw new Recusa('Plano não encontrado');
  if (adesao.removido || finalizada(adesao)) throw new Recusa('Este plano já terminou');
  cancelar(adesao);
  return { error: false };
}
