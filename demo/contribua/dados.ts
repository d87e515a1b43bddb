// The institutions' giving plans and accounts, and who has given what.
import type { ContaBancaria } from '../../src/app/services/contribuicoes.ts';
import { dia } from '../datas.ts';
import { criarPessoas } from '../pessoa/dados.ts';

/**
 * A plan as the institution offers it. The checkout holds each cart line against these values, so
 * changing one changes what may be paid.
 */
export interface PlanoDemo {
  id: number;
  idInstituicao: number;
  nome: string;
  subtitulo: string | null;
  observacao: string | null;
  /**
   * Also the plan's name in sharing addresses, where it is inserted without further encoding.
   */
  token: string;
  imagens: string[];
  /** Of each instalment, in cents; where it is `livre`, the least. */
  valor: number;
  livre?: boolean;
  /**
   * Where `escolheParcelas` is set this is the most a giver may choose; otherwise the count must
   * match exactly. It is 0 for plans not split into instalments.
   */
  parcelas: number;
  escolheParcelas?: boolean;
  /**
   * Permits a recurring gift without demanding one: a single gift to such a plan is accepted too.
   */
  recorrente?: boolean;
  destaque?: boolean;
  compartilha?: boolean;
  /** It takes no further gifts. */
  encerrado?: boolean;
  /** Where it is booked. */
  conta: { id: number; nome: string };
}

/**
 * An instalment is open until it has either `pagoEm` or `removido`; `quitar` and `cancelar` see to
 * it that it never gets both.
 */
export interface Parcela {
  /**
   * The gift's id times 1000 plus `num`, so it is unique across gifts while a gift has fewer than
   * 1000 instalments.
   */
  id: number;
  num: number;
  dataVencimento: string;
  /**
   * The day of payment, which also decides the month in which the books count it.
   */
  pagoEm?: string;
  removido?: boolean;
}

/** One gift to one plan: a single payment has one instalment too. */
export interface Adesao {
  /**
   * Its position in the list of gifts, counted from 1.
   */
  id: number;
  /**
   * A reference to the kept plan, not a copy, so the plan's name and account are read as they
   * stand now.
   */
  plano: PlanoDemo;
  idPessoa: number;
  formaPagamento: string;
  recorrente: boolean;
  /**
   * As agreed in the checkout, so it may be 0, while `parcelas` still holds one entry.
   */
  numeroParcelas: number;
  /**
   * Cents for each instalment. It may be above the plan's own `valor` where that one is `livre`.
   */
  valor: number;
  dataAdesao: string;
  observacao?: string | null;
  removido?: boolean;
  parcelas: Parcela[];
}

/**
 * Plans share these account objects, and the list of accounts in the books tells them apart by
 * reference. Writing an equal object inline would make an account appear twice.
 */
const dizimos = { id: 11, nome: 'Dízimos' };
const ofertas = { id: 12, nome: 'Ofertas' };
const obras = { id: 13, nome: 'Obras e manutenção' };
const ofrendas = { id: 21, nome: 'Ofrendas' };

/**
 * The ids come from the position in this list, so a plan inserted in the middle shifts the ids of
 * those after it.
 */
const planos: Omit<PlanoDemo, 'id'>[] = [
  {
    idInstituicao: 1,
    nome: 'Dízimo',
    subtitulo: 'Sustenta a vida da comunidade',
    observacao: '<p>Seu dízimo mantém as portas abertas. <strong>Prestamos contas</strong> a cada trimestre.</p>',
    token: 'dizimo',
    imagens: ['oferta-dizimo.svg'],
    valor: 1000,
    livre: true,
    parcelas: 0,
    recorrente: true,
    destaque: true,
    conta: dizimos,
  },
  {
    idInstituicao: 1,
    nome: 'Reforma do telhado',
    subtitulo: 'Antes das próximas chuvas',
    observacao: '<p>Vamos trocar as telhas e as calhas do templo.</p><ul><li>Telhas</li><li>Mão de obra</li></ul>',
    token: 'reforma-telhado',
    imagens: ['igreja-telhado.svg', 'acao-mutirao.svg'],
    valor: 2500,
    livre: true,
    parcelas: 12,
    escolheParcelas: true,
    destaque: true,
    compartilha: true,
    conta: obras,
  },
  {
    idInstituicao: 1,
    nome: 'Cesta básica',
    subtitulo: null,
    observacao: null,
    token: 'cesta%3D1',
    imagens: [],
    valor: 8990,
    parcelas: 0,
    conta: ofertas,
  },
  {
    idInstituicao: 1,
    nome: "Missões no sertão: poços d'água para as famílias do Vale do Jequitinhonha",
    subtitulo: 'Seis meses, um poço',
    observacao: '<p>Cada poço atende a trinta famílias.</p>',
    token: 'missoes',
    imagens: ['caminho-sertao.svg'],
    valor: 5000,
    parcelas: 6,
    destaque: true,
    conta: ofertas,
  },
  {
    idInstituicao: 1,
    nome: 'Som novo',
    subtitulo: 'Campanha encerrada',
    observacao: null,
    token: 'som',
    imagens: ['musica-som.svg'],
    valor: 12000,
    parcelas: 3,
    encerrado: true,
    conta: obras,
  },
  {
    idInstituicao: 2,
    nome: 'Ofrenda mensual',
    subtitulo: 'Para la vida de la iglesia',
    observacao: '<p>Gracias por tu generosidad.</p>',
    token: 'ofrenda',
    imagens: ['oferta-camino.svg'],
    valor: 1000,
    livre: true,
    parcelas: 0,
    recorrente: true,
    conta: ofrendas,
  },
  {
    idInstituicao: 2,
    nome: 'Comedor solidario',
    subtitulo: null,
    observacao: null,
    token: 'comedor',
    imagens: ['cafe-comedor.svg'],
    valor: 15000,
    parcelas: 3,
    conta: ofrendas,
  },
];

/** The same day of a later month, or that month's last. */
function mesesDepois(data: string, meses: number) {
  const [ano, mes, diaDoMes] = data.split('-').map(Number) as [number, number, number];
  // Day 0 of a month is the last day of the one before. For 2024-01-31 plus 1 month this asks for
  // day 0 of March and gets 29, so the result is 2024-02-29 and does not spill into March. Months
  // past December roll over into the next year.
  const ultimo = new Date(Date.UTC(ano, mes + meses, 0)).getUTCDate();
  return new Date(Date.UTC(ano, mes - 1 + meses, Math.min(diaDoMes, ultimo))).toISOString().slice(0, 10);
}

/**
 * Adds a gift with its instalments and returns the kept object. The id is the length of the list
 * plus 1, so gifts must never be taken out of it, or an id would be given twice; `cancelar` only
 * marks them.
 */
export function aderir(adesoes: Adesao[], dados: Omit<Adesao, 'id' | 'parcelas'>) {
  const adesao: Adesao = { ...dados, id: adesoes.length + 1, parcelas: [] };
  // A recurring gift starts with one instalment and gains the others as it is paid. A count of 0
  // also gives one, and a count of 6 gives all six at once.
  for (let i = adesao.recorrente ? 1 : Math.max(1, adesao.numeroParcelas); i > 0; i--) novaParcela(adesao);
  adesoes.push(adesao);
  return adesao;
}

/**
 * Each due date is reckoned from the day of the gift, not from the previous instalment. A gift of
 * 31 January thus falls due on the last day of February and again on 31 March. The first is due on
 * the day of the gift itself.
 */
function novaParcela({ id, parcelas, dataAdesao }: Adesao) {
  const num = parcelas.length + 1;
  parcelas.push({ id: id * 1000 + num, num, dataVencimento: mesesDepois(dataAdesao, num - 1) });
}

/** A recurring gift always has one instalment to come. */
export function quitar(adesao: Adesao, parcela: Parcela, data = dia()) {
  // Makes a repeated payment harmless: the first date stays and no extra instalment appears. A
  // cancelled instalment can't be paid through a page opened earlier.
  if (parcela.pagoEm || parcela.removido) return;
  parcela.pagoEm = data;
  // Only paying the last instalment adds another.
  if (adesao.recorrente && parcela === adesao.parcelas.at(-1)) novaParcela(adesao);
}

/**
 * Paid instalments keep their place in the books; the unpaid ones are marked as removed. For a
 * recurring gift this ends the chain, since its last instalment can no longer be paid.
 */
export function cancelar(adesao: Adesao) {
  adesao.removido = true;
  for (const parcela of adesao.parcelas) parcela.removido ||= !parcela.pagoEm;
}

/**
 * Builds a new set of plans, gifts and cards at each call. Plans are copied from the constant
 * list, though their `conta` objects remain shared.
 */
export function criarDados() {
  const planosContribuicao = planos.map((plano, i): PlanoDemo => ({ ...plano, id: i + 1 }));
  const pessoas = criarPessoas();
  // The logins below must exist among the people created above, since a missing one would fail
  // here.
  const idDe = (login: string) => pessoas.find(({ conta }) => conta?.login === login)!.id;
  const adesoes: Adesao[] = [];

  // Records a gift begun `dias` days ago with its first `pagas` instalments paid. For a plan that
  // does not recur, `pagas` must not exceed the number of instalments.
  function antiga(login: string, token: string, formaPagamento: string, dias: number, pagas: number, valor?: number) {
    const plano = planosContribuicao.find((um) => um.token === token)!;
    const adesao = aderir(adesoes, {
      plano,
      idPessoa: idDe(login),
      formaPagamento,
      recorrente: Boolean(plano.recorrente),
      numeroParcelas: plano.parcelas,
      valor: valor ?? plano.valor,
      dataAdesao: dia(-dias),
    });
    // Each is paid on its due date. In a recurring gift, paying one creates the next, so the
    // following turn finds it: 2 payments leave 3 instalments, the last one open.
    for (let i = 0; i < pagas; i++) quitar(adesao, adesao.parcelas[i]!, adesao.parcelas[i]!.dataVencimento);
    return adesao;
  }
  // These lines cover the main states: finished with 3 of 3 paid, cancelled after 2 payments, and
  // under way with 2 of 6 paid. Their order sets the gifts' ids, from 1 to 6.
  antiga('membro', 'som', 'cartao', 400, 3);
  cancelar(antiga('membro', 'dizimo', 'pix', 300, 2, 15000));
  antiga('membro', 'missoes', 'boleto', 70, 2);
  antiga('equipe', 'dizimo', 'cartao', 100, 4, 125000);
  antiga('equipe', 'missoes', 'pagseguro', 40, 1);
  antiga('outra', 'comedor', 'boleto', 40, 1);

  // At most one card of each person should be given as active, the state that changing the main
  // card also keeps.
  const cartao = (login: string, brand: string, final: string, ativo = false) => ({
    idPessoa: idDe(login),
    payment_id: `pm-${final}`,
    brand,
    display_number: `XXXX-XXXX-XXXX-${final}`,
    ativo,
  });
  return {
    planosContribuicao,
    adesoes,
    cartoes: [
      cartao('membro', 'VISA', '1111', true),
      cartao('membro', 'MASTERCARD', '4444'),
      cartao('membro', 'HIPERCARD', '0019'),
      cartao('equipe', 'ELO', '7013', true),
    ],
    /** What each payment page asks for, by the code in its address. */
    cobrancas: new Map<string, { forma: string; itens: [Adesao, Parcela][] }>(),
    /** The card service's unused tokens, each with its card's number. */
    tokensCartao: new Map<string, string>(),
  };
}

/**
 * Keyed by the institution's id. The `undefined` in the type makes readers allow for an
 * institution without accounts. `logotipo` is a bare file name here, which `contasDe` turns into
 * an address.
 */
export const contasBancarias: Record<number, ContaBancaria[] | undefined> = {
  1: [
    {
      logotipo: 'banco-azul.svg',
      especificacao: 'Dízimos e ofertas',
      agencia: '0412',
      numero: '28.300-5',
      operacao: '',
      titular: 'Associação Comunidade Vida Nova',
      cpf_cnpj: '12.345.678/0001-95',
      tipoConta: 'Corrente',
      pix: 'Tesouraria@vidanova.example',
    },
    {
      logotipo: 'banco-verde.svg',
      especificacao: 'Fundo de obras, reformas e manutenção do templo e das salas das crianças',
      agencia: '1630',
      numero: '00071-9',
      operacao: '013',
      titular: 'Associação Comunidade Vida Nova',
      cpf_cnpj: '12.345.678/0001-95',
      tipoConta: 'Poupança',
      pix: null,
    },
  ],
  2: [
    {
      logotipo: null,
      especificacao: 'Ofrendas',
      agencia: null,
      numero: '62-01234-5',
      operacao: null,
      titular: 'Iglesia Camino de Luz',
      cpf_cnpj: '65.123.456-7',
      tipoConta: 'Vista',
      pix: 'ofrendas@camino.example',
    },
  ],
};
