// The giving hub, the member's plans and cards, and what the books say of their gifts.
import type { ConfigContribuicao, ContribuicoesPessoa } from '../../src/app/services/contribuicoes.ts';
import type { MesContribuicao, RegistroContribuicao } from '../../src/app/services/user.ts';
import { type Api, type Pedido, Recusa } from '../api.ts';
import type { Dados } from '../platform.ts';
import type { Adesao } from './dados.ts';
import { aberta, adesoesDe, cobrarParcela, contasDe, finalizada, parar, parcelasDe } from './livro.ts';

/**
 * Sent as JSON text in `tela`, for institution 2 alone; institution 1 gets null there.
 */
const telaCamino = {
  nomenclaturas: { nomenclatura_modo_transferencia: 'Transferencia' },
  camposContasBancarias: {
    exibirAgenciaConta: 0,
    exibirTitular: 1,
    exibirCnpj: 0,
    exibirTipoConta: 1,
    exibirModoTransferencia: 1,
  },
};

/**
 * Registers the hub's routes. They read and change the same gifts as the checkout through the
 * functions of `livro.ts`, so a gift cancelled on one side shows as cancelled on the other.
 */
export function contribuicoes(api: Api, dados: Dados) {
  api.get('/contribuicao/get-configs', ({ pessoa }): ConfigContribuicao[] => [
    { tipo: 'CONTRIBUA', imagem: 'oferta-contribua.svg', texto: 'CONTRIBUA', tela: null },
    { tipo: 'MINHAS', imagem: 'planta-minhas.svg', texto: 'Minhas Contribuições', tela: null },
    {
      tipo: 'CONTAS_BANCARIAS',
      imagem: 'igreja-contas.svg',
      texto: 'Contas Bancárias',
      tela: pessoa.idInstituicao === 2 ? JSON.stringify(telaCamino) : null,
    },
  ]);
  // The outside giving page is this web build, by a giving link.
  api.get('/contribuicao/registrar-token', ({ pessoa, origem }) => `${origem}/?u=${pessoa.apiKey}`);
  // `contasDe` takes the request itself, so it serves as the handler. The `pix` field stays in
  // this reply.
  api.get('/contribuicao/get-contas-bancarias', contasDe);

  api.get('/contribuicao/get-minhas-contribuicoes', (pedido): ContribuicoesPessoa => {
    const adesoes = adesoesDe(dados, pedido);
    // `valorAtual` is the amount of one instalment in cents, not the total of the gift.
    const resumo = ({ plano, valor }: Adesao) => ({
      plano: plano.nome,
      planoTipo: plano.conta.nome,
      valorAtual: String(valor),
    });
    // The last instalment can be read without a check because `aderir` creates at least one. A
    // recurring gift has no end, so the word 'recorrente' takes the place of its final date and of
    // its count of open instalments. Dates are written year first, so comparing them as text sorts
    // the open instalments by due date.
    return {
      planos: adesoes.map((adesao) => ({
        ...resumo(adesao),
        idPlanoContribuicaoPessoa: adesao.id,
        dataAdesao: adesao.dataAdesao,
        dataFinal: adesao.recorrente ? 'recorrente' : adesao.parcelas.at(-1)!.dataVencimento,
        parcelasPagas: adesao.parcelas.filter(({ pagoEm }) => pagoEm).length,
        parcelasFaltantes: adesao.recorrente ? 'recorrente' : String(adesao.parcelas.filter(aberta).length),
        formaPagamento: adesao.formaPagamento,
        removido: adesao.removido ? '1' : '0',
        finalizado: finalizada(adesao) ? '1' : '0',
        parcelas: parcelasDe(adesao),
      })),
      // A card is charged by itself.
      boletosAbertos: adesoes
        .filter(({ formaPagamento }) => formaPagamento !== 'cartao')
        .flatMap((adesao) =>
          adesao.parcelas.filter(aberta).map(({ id, dataVencimento }) => ({ ...resumo(adesao), id, dataVencimento })),
        )
        .sort((a, b) => a.dataVencimento.localeCompare(b.dataVencimento)),
    };
  });
  // No form is passed, so the charge keeps the form the gift was made with.
  api.post('/contribuicao/criar-boleto-parcela', (pedido) =>
    cobrarParcela(dados, pedido, pedido.body.idContaReceberParcela),
  );
  api.post('/contribuicao/cancelar-contribuicao', (pedido) =>
    parar(dados, pedido, pedido.body.idPlanoContribuicaoPessoa),
  );

  // Cards

  const cartoesDe = ({ pessoa }: Pedido) => dados.cartoes.filter(({ idPessoa }) => idPessoa === pessoa.id);
  // The owner's id is blanked and `ativo` becomes '1' or '0' on copies, so the kept cards stay as
  // they are.
  const listar = (pedido: Pedido) =>
    cartoesDe(pedido).map((cartao) => ({ ...cartao, idPessoa: undefined, ativo: cartao.ativo ? '1' : '0' }));
  api.get('/iugu-cartao-pessoa/get-cartoes-pessoa', listar);
  api.post('/iugu-cartao-pessoa/alterar-cartao-pessoa', (pedido) => {
    // Looking only among the member's own cards means that another person's `payment_id` is
    // refused, before any card has changed.
    const principal = cartoesDe(pedido).find(({ payment_id }) => payment_id === pedido.body.payment_id);
    if (!principal) throw new Recusa('Cartão não identificado');
    // Rewrites the flag on all of the member's cards, which leaves exactly one active.
    for (const cartao of cartoesDe(pedido)) cartao.ativo = cartao === principal;
    return listar(pedido);
  });

  // The books

  const lancamentos = (pedido: Pedido) =>
    adesoesDe(dados, pedido).flatMap(({ plano: { conta }, valor, parcelas }) =>
      parcelas.flatMap(({ pagoEm }) => (pagoEm ? [{ conta, valor, mes: `${pagoEm.slice(0, 7)}-01` }] : [])),
    );
  // The set compares accounts by reference. That works because plans booked in the same place
  // share one `conta` object, so gifts to two such plans give a single entry. Only paid
  // instalments reach the books, so an account with nothing paid is absent.
  api.get('/pessoa/contribuicoes', (pedido): RegistroContribuicao[] =>
    [...new Set(lancamentos(pedido).map(({ conta }) => conta))].map(({ id, nome }) => ({
      idPlanoConta: id,
      planoContas: { nome },
    })),
  );
  // Adds up the paid instalments of one account by month of payment, the latest month first.
  // Payments of 5000 and 8990 to the same account in one month give a `saldo` of '13990'. Months
  // without a payment are left out.
  api.post('/pessoa/contribuicoes-detalhes', (pedido): MesContribuicao[] => {
    const daConta = lancamentos(pedido).filter(({ conta }) => conta.id === pedido.body.idPlanoContas);
    const meses = [...new Set(daConta.map(({ mes }) => mes))].sort().reverse();
    // With no entries `meses` is empty too, so `daConta[0]` is read only when it exists.
    return meses.map((data) => ({
      nome: daConta[0]!.conta.nome,
      data,
      saldo: String(daConta.reduce((soma, { mes, valor }) => soma + (mes === data ? valor : 0), 0)),
    }));
  });
}
