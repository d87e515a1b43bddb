// Stands in for what giving needs outside the platform: the card service, the payment pages, and their pictures.
import { randomUUID } from 'node:crypto';
import { quantia, soDigitos } from '../../src/app/base/values.ts';
import { type Api, Arquivo, type Pedido } from '../api.ts';
import { dia } from '../datas.ts';
import { escapar, pagina } from '../fora/fora.ts';
import type { Dados } from '../platform.ts';
import { quitar } from './dados.ts';
import { aberta } from './livro.ts';

/** Any other well-formed number is accepted, 4111 1111 1111 1111 for one. */
export const cartaoRecusado = '4000000000000002';

/**
 * Runs in the browser. `document.currentScript` is set only while the script first runs, so the
 * token address is worked out then and not inside `createPaymentToken`. It resolves beside the
 * script, at `/fora/cartoes/token`. If the request fails or the reply is not JSON, the callback
 * gets an empty object, with neither `id` nor `errors`.
 */
const script = `window.Iugu = (() => {
  const address = new URL('token', document.currentScript.src);
  let account;
  return {
    CreditCard: (number, month, year, first, last, code) => ({ number, month, year, first, last, code }),
    setAccountID: (id) => void (account = id),
    setTestMode() {},
    createPaymentToken: (card, answer) =>
      void fetch(address, { method: 'POST', body: JSON.stringify({ account, card }) })
        .then((reply) => reply.json())
        .then(answer, () => answer({})),
  };
})();`;

/**
 * The Luhn check. From the right, every second digit is doubled, less 9 if that passes 9. For 4111
 * 1111 1111 1111 the doubled digits give 8 + 7 × 2 = 22 and the others 8, in all 30, which divides
 * by 10.
 */
function bemFormado(numero: string) {
  const soma = [...numero].reverse().reduce((total, digito, i) => {
    const valor = Number(digito) * (i % 2 ? 2 : 1);
    return total + (valor > 9 ? valor - 9 : valor);
  }, 0);
  // The length matters for empty input too, whose sum of 0 would otherwise pass.
  return numero.length >= 13 && soma % 10 === 0;
}

/**
 * The drawing has to begin with `<rect y`, because `fora` picks the wide view box by that text.
 */
const selo = (cor: string, desenho: string) => `<rect y="12" width="64" height="40" rx="7" fill="${cor}"/>${desenho}`;
const sigla = (texto: string) =>
  `<text x="32" y="39" font-family="sans-serif" font-size="20" font-weight="700" text-anchor="middle" fill="#fff">${texto}</text>`;
/**
 * Begins with `<rect width`, so it gets the full 64 by 64 box.
 */
const banco = (cor: string) =>
  `<rect width="64" height="64" rx="14" fill="${cor}"/><path fill="#fff" d="M32 12 52 24V27H12V24ZM16 30H22V44H16ZM29 30H35V44H29ZM42 30H48V44H42ZM12 47H52V52H12Z"/>`;

/**
 * Keyed by the file name in the address. Names ending in `.png` are served as SVG as well, and the
 * content type tells the browser so.
 */
const figuras: Record<string, string> = {
  'pagseguro.png': selo('#20806f', sigla('PS')),
  'paypal-logo-app.png': selo('#3f74ab', sigla('PP')),
  'master.png': selo('#3a2f8f', '<path fill="#ffc857" d="M0 21H64V28H0Z"/><path fill="#fff" d="M8 39H30V43H8Z"/>'),
  'boleto.png': selo(
    '#e9eaf0',
    '<path stroke="#1f2433" stroke-width="24" stroke-dasharray="2 2 4 2 1 3 3 1" d="M8 32H56"/>',
  ),
  'coracao.png': '<path fill="#e0506a" d="M32 58C-8 32 0 6 17 6 25 6 30 11 32 17 34 11 39 6 47 6 64 6 72 32 32 58Z"/>',
  'banco-azul.svg': banco('#3f74ab'),
  'banco-verde.svg': banco('#20806f'),
};

export function fora(api: Api, dados: Dados) {
  for (const [nome, desenho] of Object.entries(figuras)) {
    // Seals fill only rows 12 to 52 of the drawing, so their box is cut to 40 high; the rest keep
    // the square.
    const caixa = desenho.startsWith('<rect y') ? '0 12 64 40' : '0 0 64 64';
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${caixa}">${desenho}</svg>`;
    api.fora('GET', `/legado/public/img/${nome}`, () => new Arquivo('image/svg+xml', svg));
  }

  api.fora('GET', '/fora/cartoes/iugu.js', () => new Arquivo('text/javascript', script));
  // Checks the card and trades its number for a token. The number that `pagar` declines is well
  // formed and gets a token too, so its refusal comes at payment.
  api.fora('POST', '/fora/cartoes/token', ({ body: { account, card } }) => {
    // The keys are the field names returned under `errors`. The expiry is compared as text, which
    // needs a four-digit year and a two-digit month, and a card is still good during the month it
    // expires.
    const certos = {
      account_id: /^conta-\d+$/.test(account),
      number: bemFormado(soDigitos(card.number)),
      verification_value: /^\d{3,4}$/.test(card.code),
      expiration: card.month && `${card.year}-${card.month}` >= dia().slice(0, 7),
      first_name: card.first,
      last_name: card.last,
    };
    const errados = Object.entries(certos).filter(([, certo]) => !certo);
    if (errados.length) return { errors: Object.fromEntries(errados.map(([campo]) => [campo, 'is_invalid'])) };
    const id = randomUUID();
    // Stored as digits alone, since `pagar` compares it with `cartaoRecusado`, which has no
    // spaces.
    dados.tokensCartao.set(id, soDigitos(card.number));
    return { id };
  });

  // Draws the page from the current state of the instalments, so the same function answers before
  // and after payment.
  function cobranca({ params }: Pedido) {
    const { forma, itens } = dados.cobrancas.get(params['codigo']!) ?? {};
    if (!itens) return pagina('Cobrança não encontrada', '');
    // All items of a charge come from one session and so from one institution; the first is enough
    // to find the currency.
    const { config } = dados.instituicoes.find(({ id }) => id === itens[0]![0].plano.idInstituicao)!;
    const moeda = (valor: number) => `${config.currencySymbol} ${quantia(valor, config.currencySymbol!)}`;
    const linhas = itens.map(
      ([{ plano, valor }, { num }]) => `<li>${escapar(plano.nome)}, parcela ${num}: ${moeda(valor)}`,
    );
    // One open instalment is enough to offer the button. With none open, a single paid one makes
    // the page report a payment, and only a charge with nothing paid reads as cancelled.
    const fim = itens.some(([, parcela]) => aberta(parcela))
      ? '<form method="post"><button style="font:inherit;padding:12px 32px">Pagar</button></form>'
      : `<p role="status">${itens.some(([, { pagoEm }]) => pagoEm) ? 'Pagamento recebido.' : 'Cobrança cancelada.'}</p>`;
    return pagina(
      `Pagamento por ${forma}`,
      `<p>Esta página faz o papel do banco. Nenhum dinheiro muda de mãos.</p><ul>${linhas.join('')}</ul>
      <h2>Total: ${moeda(itens.reduce((soma, [{ valor }]) => soma + valor, 0))}</h2>${fim}`,
    );
  }
  api.fora('GET', '/fora/pagamento/:codigo', cobranca);
  api.fora('POST', '/fora/pagamento/:codigo', (pedido) => {
    // Pays every instalment of the charge, dated today. An unknown code has nothing to pay and
    // falls through to the page that says so. Sending the form twice changes nothing, because
    // `quitar` skips what is paid or removed.
    for (const [adesao, parcela] of dados.cobrancas.get(pedido.params['codigo']!)?.itens ?? []) quitar(adesao, parcela);
    return cobranca(pedido);
  });

  api.fora('GET', '/fora/compartilhar/botao', ({ query }) => {
    const estilo =
      'display:block;border-radius:4px;background:#1459b3;color:#fff;font:600 12px/20px sans-serif;text-align:center;text-decoration:none';
    // A relative address, so from this page it leads to `/fora/compartilhar/postagem`, which the
    // next route answers. The token is encoded again for its place in the query.
    const endereco = `postagem?pc=${encodeURIComponent(query['pc'] ?? '')}`;
    return new Arquivo(
      'text/html',
      `<body style="margin:0"><a href="${endereco}" target="_blank" style="${estilo}">Compartilhar</a>`,
    );
  });
  api.fora('GET', '/fora/compartilhar/:rede', ({ query, origem }) =>
    pagina('Compartilhar', `<p>Aqui a rede social enviaria:</p><p>${escapar(`${origem}/?pc=${query['pc']}`)}</p>`),
  );
  // Passes the `t` it was given on to the app as `u`, or an empty one if it is absent.
  api.fora('GET', '/portal/frontend/contribuicao/listar', ({ query }) =>
    pagina(
      'Contribua',
      `<p>Esta página faz o papel do portal da sua igreja.</p>
      <a href="/?u=${encodeURIComponent(query['t'] ?? '')}">Escolher um plano de contribuição</a>`,
    ),
  );
}
