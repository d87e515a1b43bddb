import dayjs from 'dayjs';
import type { PlanoContribuicao } from '../../services/contribua';
import type { PlanoContribuicaoPessoa } from '../../services/contribuicoes';
import { comAssinatura, condicoes, podeParar, statusNaAdesao, statusParcela, statusPlano, temFatura } from './regras';

const plano: PlanoContribuicao = { idPlano: 1, nome: 'Dízimo', valor: '500', idPlanoPessoa: null };
const meu: PlanoContribuicaoPessoa = { idPlanoContribuicaoPessoa: 1, plano: 'Dízimo', valorAtual: 500 };
const parcela = { id: 1, num: 1, valor: 500, pago: '0', removido: '0' };
const dia = (daquiA: number) => dayjs().add(daquiA, 'day').format('YYYY-MM-DD');

it.each([
  [{ recorrentePlano: '1', numeroParcelasPlano: '3' }, 'Parcelas'],
  [{ recorrentePlano: '0', numeroParcelasPlano: '3' }, '3x'],
  [{ numeroParcelasPlano: 12, podeAlterarParcela: 1, podeAlterarValor: '1' }, 'Até 12x a partir'],
  [{ numeroParcelasPlano: 1, podeAlterarParcela: 1 }, '1x'],
  [{ numeroParcelasPlano: '0', podeAlterarValor: '0' }, ''],
])('the amount of the plan %j is introduced by "%s"', (flags, texto) => {
  expect(condicoes({ ...plano, ...flags }, (chave) => chave).replaceAll('\u00a0', ' ')).toBe(texto);
});

it.each([
  [{ recorrentePlanoPessoa: '1' }, '7'],
  [{ numeroParcelasPlanoPessoa: '12' }, '7'],
  [{ numeroParcelasPlanoPessoa: 1 }, null],
  [{ recorrentePlanoPessoa: 1, idPlanoPessoa: '0' }, null],
  [{ recorrentePlanoPessoa: 1, idPlano: 2 }, null],
])('the result %j leaves the plan with the subscription %s', (resultado, id) => {
  const planos = { a: { ...plano, idPlano: '1', idPlanoPessoa: '7', ...resultado } };
  expect(comAssinatura(plano, { planos }).idPlanoPessoa).toBe(id);
});

it.each([
  ['ativo', { recorrente: '1' }, true],
  ['ativo', { numeroParcelas: '2' }, true],
  ['ativo', { numeroParcelas: '1' }, false],
  ['finalizado', { numeroParcelas: '2' }, false],
  ['cancelado', { recorrente: '1', removido: '1' }, false],
])('a subscription that is %s with %j can be stopped: %s', (status, dados, pode) => {
  expect(podeParar({ status, dados: { id: 1, removido: '0', ...dados } })).toBe(pode);
});

it.each([
  [{ dataVencimento: `${dia(0)} 00:00:00` }, 'boleto', 'Em Aberto', 'Pagar', true],
  [{ dataVencimento: dia(-1) }, 'boleto', 'Atrasado', 'Pagar', true],
  [{ dataVencimento: 'ontem' }, 'cartao', 'Em Aberto', 'Aberto', false],
  [{ removido: null }, 'boleto', 'Em Aberto', 'Pagar', false],
  [{ pago: 1, dataVencimento: dia(-1) }, 'boleto', 'Pago', 'Pago', false],
  [{ pago: '1', removido: '1' }, 'pix', 'Cancelado,Pago', 'Cancelado', true],
  [{}, 'pix', 'Em Aberto', '', true],
])('the instalment %j by %s', (mais, formaPagamento, naLista, naAdesao, fatura) => {
  const uma = { ...parcela, ...mais };
  expect(
    statusParcela(uma)
      .map(({ text }) => text)
      .join(),
  ).toBe(naLista);
  expect(statusNaAdesao(uma, { dados: { id: 1, formaPagamento } })).toBe(naAdesao);
  expect(temFatura(uma, { ...meu, formaPagamento })).toBe(fatura);
});

it('a plan that has ended is only that, also when it was cancelled', () => {
  expect(statusPlano({ ...meu, removido: '1', finalizado: '1' }).text).toBe('Finalizado');
  expect(statusPlano({ ...meu, removido: '1', finalizado: '0' }).text).toBe('Cancelado');
});
