// The plans, the checkout and the subscriptions. No amount and no payer is taken on trust.
import { soDigitos } from '../../src/app/base/values.ts';
import type { AdesaoPlano, PlanoContribuicao, RespostaPagamento } from '../../src/app/services/contribua.ts';
import { type Api, type Pedido, Recusa } from '../api.ts';
import { dia } from '../datas.ts';
import type { Dados } from '../platform.ts';
import { contribuicoes } from './contribuicoes.ts';
import { type Adesao, aderir, type PlanoDemo, quitar } from './dados.ts';
import { cartaoRecusado, fora } from './fora.ts';
import { adesoesDe, cobrar, cobrarParcela, contasDe, finalizada, parar, parcelasDe } from './livro.ts';

export { criarDados } from './dados.ts';
export { textos } from './textos.ts';

/** The gateways' kinds, and what the second institution offers. */
const gateways = { pagseguro: 1, cartao: 4, paypal: 5 };
/**
 * Only the pair of institution 2 and `pagseguro` fails. Names that are not in `gateways` pass as
 * well, `boleto` among them, so which forms exist at all is settled by the payment routes below.
 */
const oferece = (idInstituicao: number, forma: string) => idInstituicao !== 2 || forma !== 'pagseguro';

/** The checkout's refusals have their words in `error`. */
function recusar(texto: string): never {
  // The declared `never` lets callers write `?? recusar(...)`, or a bare call inside an `if`, and
  // have the compiler treat the value as present afterwards.
  throw new Recusa(texto, { error: texto, message: undefined });
}

/**
 * Registers the plan, checkout and CPF routes, along with those of the giving hub and the payment
 * pages. The three groups share `dados`: a card token stored by the card service is spent by
 * `pagar`, and a charge opened by `pagar` is settled by a payment page.
 */
export function operacoes(api: Api, dados: Dados) {
  contribuicoes(api, dados);
  fora(api, dados);

  // Closed plans stay in, because a member's past gifts still point to them. Routes that offer
  // plans for a new gift must filter `encerrado` themselves.
  const planosDe = ({ pessoa }: Pedido) =>
    dados.planosContribuicao.filter(({ idInstituicao }) => idInstituicao === pessoa.idInstituicao);
  // Keeps the order of `adesoesDe`, the latest first, which `registro` relies on. The id is
  // compared strictly, so it has to arrive as a number.
  const doPlano = (pedido: Pedido, id: number) => adesoesDe(dados, pedido).filter(({ plano }) => plano.id === id);

  // Joins a plan with the one gift of this member that best stands for it. Without such a gift,
  // the member's fields are null and `assinatura` is 0.
  function registro(pedido: Pedido, plano: PlanoDemo): PlanoContribuicao {
    // A single payment is no subscription. A gift to a plan with 0 instalments that does not recur
    // is left out here, though it still counts for the list of contributions.
    const assinaturas = doPlano(pedido, plano.id).filter((uma) => uma.recorrente || uma.numeroParcelas > 1);
    // A gift still standing wins over a cancelled one, even a later one. If all were cancelled,
    // the latest of them is taken, which gives `assinatura` 0 and `removidoPlanoPessoa` '1'.
    const adesao = assinaturas.find(({ removido }) => !removido) ?? assinaturas[0];
    // The token goes into the address as it is kept, so a plan's token must already be
    // percent-encoded, as `cesta%3D1` is.
    const compartilhar = (rede: string) => `${pedido.origem}/fora/compartilhar/${rede}?pc=${plano.token}`;
    return {
      idPlano: plano.id,
      nome: plano.nome,
      subtitulo: plano.subtitulo,
      observacao: plano.observacao,
      imagens: plano.imagens.length
        ? Object.fromEntries(plano.imagens.map((um, i) => [`imagemApp${i + 1}`, um]))
        : null,
      valor: String(plano.valor),
      podeAlterarValor: plano.livre ? '1' : '0',
      podeAlterarParcela: plano.escolheParcelas ? '1' : '0',
      numeroParcelasPlano: String(plano.parcelas),
      recorrentePlano: plano.recorrente ? '1' : '0',
      assinatura: adesao && !adesao.removido ? 1 : 0,
      removidoPlanoPessoa: adesao ? (adesao.removido ? '1' : '0') : null,
      ...planoPessoa(adesao),
      token: plano.token,
      pwa: `${pedido.origem}/`,
      linkCompartilhar: plano.compartilha ? '1' : '0',
      facebookShareUrl: compartilhar('botao'),
      twitterShareUrl: compartilhar('postagem'),
      whatsappShareUrl: compartilhar('mensagem'),
      removido: '0',
      aparecerApp: plano.encerrado ? '0' : '1',
    };
  }

  // Without `destaque` in the body every plan still open is listed. With it, only the highlighted
  // ones are: three of the four open plans at institution 1, and an empty list at institution 2.
  api.post('/contribua/planos-contribuicao', (pedido) =>
    planosDe(pedido)
      .filter(({ encerrado, destaque }) => !encerrado && (destaque || !pedido.body.destaque))
      .map((plano) => registro(pedido, plano)),
  );
  // Any gift counts here, be it single, finished or cancelled, and so do closed plans.
  api.post('/contribua/lista-contribuicoes', (pedido) =>
    planosDe(pedido)
      .filter(({ id }) => doPlano(pedido, id).length)
      .map((plano) => registro(pedido, plano)),
  );
  // Setting `pix` to undefined drops it when the reply becomes JSON. The hub's own accounts route
  // sends the same accounts with it.
  api.post('/contribua/contas-bancarias', (pedido) => contasDe(pedido).map((conta) => ({ ...conta, pix: undefined })));
  // Gives one entry for each gift to the plan, single payments included. A recurring gift never
  // reads 'finalizado', since it keeps an unpaid last instalment until it is cancelled.
  api.post('/contribua/lista-plano-contribuicao-pessoa', (pedido) =>
    doPlano(pedido, pedido.body.idPlano).map((adesao): AdesaoPlano => ({
      dados: {
        id: adesao.id,
        dataAdesao: adesao.dataAdesao,
        formaPagamento: adesao.formaPagamento,
        recorrente: adesao.recorrente ? '1' : '0',
        numeroParcelas: String(adesao.numeroParcelas),
        removido: adesao.removido ? '1' : '0',
      },
      status: finalizada(adesao) ? 'finalizado' : adesao.removido ? 'cancelado' : 'ativo',
      parcelas: parcelasDe(adesao),
    })),
  );
  api.post('/contribua/cancelar-contribuicao', (pedido) => parar(dados, pedido, pedido.body.idPlanoPessoa));

  // Checkout

  api.post('/contribua/formas-pagamento', ({ pessoa }) => {
    const oferecidos = Object.entries(gateways).filter(([forma]) => oferece(pessoa.idInstituicao, forma));
    // The keys are not the kinds: each is the kind times 7, so institution 1 gets 7, 28 and 35
    // with kinds 1, 4 and 5 inside. A client has to read `tipo`, not the key.
    const hasGateway = Object.fromEntries(oferecidos.map(([, tipo]) => [tipo * 7, { tipo: String(tipo) }]));
    return JSON.stringify({ hasGateway, hasBoleto: 1 });
  });
  // The card service accepts an account only in this shape, `conta-` and digits, so both must
  // change together.
  api.post('/contribua/get-token-iugu', ({ pessoa }) => ({ account_id: `conta-${pessoa.idInstituicao}` }));
  api.post('/contribua/get-mensagem-agradecimento', ({ pessoa }) =>
    pessoa.idInstituicao === 2 ? '¡Gracias por tu ofrenda!' : 'Obrigado! Sua generosidade faz a diferença.',
  );

  /** A member pays as themselves; a visitor as the person whose CPF they gave. */
  function pagador({ pessoa: quem, body }: Pedido) {
    const { id, cpf } = body.pessoa ?? {};
    // The search stays within the session's institution, so an id from another one finds nobody. A
    // body without `pessoa` ends the same way.
    const pessoa = dados.pessoas.find((uma) => uma.id === id && uma.idInstituicao === quem.idInstituicao);
    // A member is compared by reference, so the session must hold the very object kept in
    // `dados.pessoas`; a copy would be refused.
    if (!pessoa || (quem.isAnonimo ? pessoa.cpf !== soDigitos(cpf) : pessoa !== quem))
      recusar('Pagador não identificado');
    // A member too must send a CPF with at least one digit, although it is the session that
    // identifies them.
    if (!soDigitos(cpf)) recusar('CPF inválido');
    return pessoa;
  }

  /** The cart's lines by the plans as they are kept here, whatever the lines say of them. */
  function conferir(pedido: Pedido, formaPagamento: string) {
    const { planosAdicionados: linhas, observacao } = pedido.body;
    const idPessoa = pagador(pedido).id;
    if (!oferece(pedido.pessoa.idInstituicao, formaPagamento)) recusar('Forma de pagamento indisponível');
    if (!Array.isArray(linhas) || !linhas.length) recusar('Adicione uma contribuição para continuar');
    return linhas.map(({ idPlano, valorContribuicaoCentavos: valor, numeroParcelas, recorrentePagamento }) => {
      const plano =
        planosDe(pedido).find(({ id, encerrado }) => id === idPlano && !encerrado) ?? recusar('Plano não encontrado');
      // A missing count becomes NaN, which fails every comparison below and so refuses the line.
      const parcelas = Number(numeroParcelas);
      const recorrente = recorrentePagamento === true;
      // Amounts are whole cents. The roof plan, free from 2500 with up to 12 instalments, takes
      // 3000 in 5 but not 2000; the food basket takes exactly 8990 with a count of 0. A recurring
      // gift needs a plan that allows it and a payer who is not anonymous.
      const confere =
        Number.isSafeInteger(valor) &&
        (plano.livre ? valor >= plano.valor : valor === plano.valor) &&
        (plano.escolheParcelas ? parcelas >= 1 && parcelas <= plano.parcelas : parcelas === plano.parcelas) &&
        (!recorrente || (plano.recorrente && !pedido.pessoa.isAnonimo));
      if (!confere) recusar('A contribuição não confere com o plano');
      return {
        plano,
        idPessoa,
        formaPagamento,
        recorrente,
        numeroParcelas: parcelas,
        valor,
        dataAdesao: dia(),
        observacao,
      };
    });
  }

  function pagar(pedido: Pedido, forma: string): RespostaPagamento {
    // The whole cart is checked before the card token is touched, so a refused cart leaves the
    // token usable.
    const linhas = conferir(pedido, forma);
    if (forma === 'cartao') {
      const cartao = dados.tokensCartao.get(pedido.body.tokenIuguPagamento) ?? recusar('Cartão não identificado');
      // The token is spent before the card's answer is known, so a declined card needs a new token
      // for the next try.
      dados.tokensCartao.delete(pedido.body.tokenIuguPagamento);
      if (cartao === cartaoRecusado) recusar('Cartão recusado pela operadora');
    }
    // Gifts enter the book only after every refusal above. Any earlier, a declined card would
    // leave unpaid gifts behind.
    const adesoes = linhas.map((linha) => aderir(dados.adesoes, linha));
    const planos = Object.fromEntries(
      adesoes.map((adesao) => {
        const { id: idPlano, nome } = adesao.plano;
        return [idPlano, { idPlano, nome, valor: adesao.valor, ...planoPessoa(adesao) }];
      }),
    );
    if (forma === 'cartao') {
      // A card pays its first instalment at once. For a recurring gift this also creates the next
      // one.
      for (const adesao of adesoes) quitar(adesao, adesao.parcelas[0]!);
      return { planos };
    }
    // One payment page covers the first instalment of every line in the cart; later instalments
    // are charged one at a time.
    const urlPagamento = cobrar(
      dados,
      pedido,
      forma,
      adesoes.map((adesao) => [adesao, adesao.parcelas[0]!]),
    );
    // The address sits under the form's own name, inside an object for `boleto` and as a bare
    // string for the others.
    return { planos, [forma]: forma === 'boleto' ? { urlPagamento } : urlPagamento };
  }

  api.post('/contribua/pagamento', (pedido) => {
    const { formaPagamento } = pedido.body;
    // The other two forms have their own routes below, so naming them here is refused.
    return ['cartao', 'boleto'].includes(formaPagamento)
      ? pagar(pedido, formaPagamento)
      : recusar('Forma de pagamento indisponível');
  });
  for (const forma of ['pagseguro', 'paypal'])
    api.post(`/contribua/pagamento-${forma}`, (pedido) => pagar(pedido, forma));
  for (const forma of ['boleto', 'pagseguro', 'paypal']) {
    api.post(`/contribua/criar-${forma}-parcela`, (pedido) => {
      // Called only for its refusals. The instalment itself is sought among the session's own
      // gifts.
      pagador(pedido);
      return cobrarParcela(dados, pedido, pedido.body.parcela?.id, forma);
    });
  }

  // The payer's CPF

  const dono = ({ body, pessoa }: Pedido) =>
    dados.pessoas.find(
      ({ cpf, idInstituicao }) =>
        cpf === soDigitos(body.cpf) && idInstituicao === body.idInstituicao && idInstituicao === pessoa.idInstituicao,
    );
  const cpfValido = (pedido: Pedido) => {
    // Eleven digits that are not all the same: 11111111111 fails at the lookahead. The check
    // digits are not calculated.
    if (!/^(?!(\d)\1+$)\d{11}$/.test(soDigitos(pedido.body.cpf))) recusar('CPF inválido');
    // A CPF that nobody holds passes, and so does the session's own.
    if ((dono(pedido) ?? pedido.pessoa) !== pedido.pessoa) recusar('Já há um cadastro com este CPF');
    return true;
  };
  api.post('/pessoa/cpf-cadastrado', (pedido) => {
    const pessoa = dono(pedido);
    return pessoa ? { id: pessoa.id } : false;
  });
  api.post('/pessoa/cpf-valido', cpfValido);
  api.post('/pessoa/cpf-valido-novo', cpfValido);
}

/**
 * Serves both the plan listing and the payment reply, so the two agree on these fields.
 * `recorrentePlanoPessoa` is 1 or 0, unlike the '1' and '0' strings elsewhere.
 */
function planoPessoa(adesao: Adesao | undefined) {
  return {
    idPlanoPessoa: adesao?.id ?? null,
    recorrentePlanoPessoa: adesao ? Number(adesao.recorrente) : null,
    numeroParcelasPlanoPessoa: adesao?.numeroParcelas ?? null,
    formaPagamentoPlanoPessoa: adesao?.formaPagamento ?? null,
  };
}
