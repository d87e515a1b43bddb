// The groups' cash books. Amounts are signed whole cents, and a balance is the sum of its movements.
import type { GrupoCaixa, GrupoCaixaItem, GrupoCaixaLancamento } from '../../src/app/services/grupo.ts';
import { type Api, paginar, type Pedido, Recusa } from '../api.ts';
import { dia } from '../datas.ts';
import { exigir } from '../endereco/endereco.ts';
import { daInstituicao } from '../pessoa/direitos.ts';
import type { Dados } from '../platform.ts';
import { incluir } from '../tabelas.ts';
import { grupoGerenciado } from './direitos.ts';
import { doGrupo, pessoaDoGrupo } from './linhas.ts';
import type { GrupoDemo, Vinculo } from './tipos.ts';

/**
 * Fills the sample cash books and registers the operations that read and change them. Requests
 * name either the group or its cash book, and doCaixa turns the second into the first while
 * checking the right to manage it. Both kinds of new movement, ordinary and transfer, go through
 * lancar, which checks sign, date and funds before adding the row. No balance is stored: saldo
 * adds up the rows each time, so adding or removing one needs no further update.
 */
interface Lancamento {
  id: number;
  idGrupo: number;
  valor: number;
  dataLancamento: string;
  descricao: string | null;
  /** A transfer to the institution has none. */
  idItem: number | null;
  idPessoa: number | null;
  /** The institution has reconciled it. */
  conferido: boolean;
}

const itens: GrupoCaixaItem[] = [
  { id: 1, tipo: 'E', nome: 'Oferta' },
  { id: 2, tipo: 'E', nome: 'Doação' },
  { id: 3, tipo: 'E', nome: 'Cantina e bazar' },
  { id: 4, tipo: 'S', nome: 'Lanche' },
  { id: 5, tipo: 'S', nome: 'Material de estudo' },
  { id: 6, tipo: 'S', nome: 'Ajuda a famílias' },
];

/** Every group has one cash book, whose id is not the group's. */
const primeiroCaixa = 700;

/** What a month brings: the amount, its category, its description. */
const mes: [valor: number, idItem: number | null, descricao: string | null][] = [
  [18550, 1, null],
  [-4290, 4, 'Pão de queijo e suco'],
  [120000, 2, "Para as cestas básicas da campanha de inverno, entregues na casa dos D'Ávila"],
  [-86035, 6, ''],
  [-30000, null, null],
  [9705, 1, null],
];

/** How many movements a group has; the last two count in pesos. All other cash books are empty. */
const quantos = { 1: 24, 15: 3, 31: 6, 33: 12 };

/**
 * Needs the participants because sample donations are credited to members of the group.
 */
export function criarCaixas({ gruposParticipantes }: { gruposParticipantes: Vinculo[] }) {
  const gruposLancamentos: Lancamento[] = [];
  for (const [grupo, total] of Object.entries(quantos)) {
    const idGrupo = Number(grupo);
    const membros = gruposParticipantes.filter((membro) => membro.idGrupo === idGrupo);
    for (let i = 0; i < total; i++) {
      // Starts the list over when it runs out: movement 7 repeats entry 1. One full round adds up
      // to 27930, so the sample balances do not sink below zero.
      const [valor, idItem, descricao] = mes[i % mes.length]!;
      // Movements lie five days apart and end five days ago: with a total of 3 they fall 15, 10
      // and 5 days back. Only donations name a person, so a group listed in quantos with three or
      // more movements must have a member. Only transfers, which have no category, start out
      // reconciled.
      incluir(gruposLancamentos, {
        ...{ idGrupo, valor, idItem, descricao },
        dataLancamento: dia((i - total) * 5),
        idPessoa: idItem === 2 ? membros[i % membros.length]!.idPessoa : null,
        conferido: !idItem,
      });
    }
  }
  return { gruposLancamentos };
}

export function caixa(api: Api, dados: Dados) {
  // Undoes the offset of the cash book's id: 715 leads to group 15.
  const doCaixa = ({ pessoa }: Pedido, id: unknown) => grupoGerenciado(dados, pessoa, Number(id) - primeiroCaixa);
  const saldo = (grupo: GrupoDemo) =>
    doGrupo(dados.gruposLancamentos, grupo).reduce((soma, { valor }) => soma + valor, 0);

  api.post('/grupo-caixa/get-grupo-caixa', ({ pessoa: quem, body }): GrupoCaixa => {
    const grupo = grupoGerenciado(dados, quem, body.idGrupo);
    // The balance goes out as text, still in cents: "134260".
    return { id: primeiroCaixa + grupo.id, saldoAtual: String(saldo(grupo)) };
  });

  api.get('/grupo-caixa/get-grupo-caixa-lancamento', (pedido) => {
    const todos = doGrupo(dados.gruposLancamentos, doCaixa(pedido, pedido.query['id']));
    // Newest first; on the same day the higher id, entered later, comes first.
    todos.sort((a, b) => b.dataLancamento.localeCompare(a.dataLancamento) || b.id - a.id);
    const linhas = paginar(pedido, todos);
    // Has to follow paginar, or a total written by that call would remain in the reply.
    delete pedido.headers['X-Pagination-Total-Count'];
    const pedidas = pedido.query['expand']?.split(',') ?? [];
    return linhas.map(({ id, valor, dataLancamento, descricao, idItem, idPessoa, conferido }): GrupoCaixaLancamento => {
      const pessoa = dados.pessoas.find((uma) => uma.id === idPessoa);
      // All three relations are worked out, but only those named in expand are sent: one not asked
      // for is absent, while one asked for without a value is null. For lancamentoOfertas, a
      // reconciled movement 5 gives 9005, a pending transfer gives an object with a null id, and
      // any other movement gives null.
      const relacoes = Object.entries({
        grupoCaixaItem: itens.find((item) => item.id === idItem) ?? null,
        pessoaVinculo: pessoa ? pessoaDoGrupo(pessoa) : null,
        // The institution has a record of a transfer before it reconciles it.
        lancamentoOfertas: conferido || !idItem ? { idLancamento: conferido ? 9000 + id : null } : null,
      });
      return {
        id,
        valor,
        dataLancamento,
        descricao,
        ...Object.fromEntries(relacoes.filter(([nome]) => pedidas.includes(nome))),
      };
    });
  });

  api.post('/grupo-caixa/get-itens-caixa', ({ pessoa: quem, body }) => {
    // Called for its check alone; the categories are the same for all groups.
    grupoGerenciado(dados, quem, body.idGrupo);
    return itens.filter(({ tipo }) => tipo === body.tipo).map(({ id, nome }) => ({ id, nome }));
  });

  // Without an item the movement is a transfer to the institution. With 27930 in the book, a
  // transfer of -30000 would leave -2070 and is refused, while an expense of that size is
  // accepted.
  function lancar(pedido: Pedido, item?: GrupoCaixaItem) {
    const { pessoa: quem, body } = pedido;
    const grupo = doCaixa(pedido, body.idGrupoCaixa);
    const valor = Number(body.valor);
    // The sign must agree with the category: above zero for type E, below zero for type S and
    // transfers. Zero has sign 0 and matches neither; fractions and NaN are no safe integers.
    exigir(Number.isSafeInteger(valor) && Math.sign(valor) === (item?.tipo === 'E' ? 1 : -1));
    exigir(/^\d{4}-\d\d-\d\d$/.test(body.dataLancamento));
    // A group may owe for what it bought, but hands over only what it has.
    if (!item && saldo(grupo) + valor < 0) throw new Recusa('Saldo insuficiente');
    const { id } = incluir(dados.gruposLancamentos, {
      idGrupo: grupo.id,
      valor,
      dataLancamento: body.dataLancamento,
      descricao: body.descricao ?? null,
      idItem: item ? Number(item.id) : null,
      idPessoa: body.idPessoaVinculo ? daInstituicao(dados, quem, body.idPessoaVinculo).id : null,
      conferido: false,
    });
    return { id };
  }

  api.post('/grupo-caixa/salvar-lancamento', (pedido) => {
    const item = itens.find(({ id }) => id === pedido.body.idGrupoCaixaItem);
    // An unknown category must stop here, since lancar would take a missing item for a transfer.
    exigir(item);
    return lancar(pedido, item);
  });

  api.post('/grupo-caixa/salvar-transferencia', (pedido) => {
    exigir(pedido.body.isTransferencia === '1');
    return lancar(pedido);
  });

  api.post('/grupo-caixa/remover-lancamento', ({ pessoa: quem, body }) => {
    const lancamento = dados.gruposLancamentos.find(({ id }) => id === body.idLancamento);
    if (!lancamento) throw new Recusa('Nenhum Registro Localizado');
    grupoGerenciado(dados, quem, lancamento.idGrupo);
    // Reconciled movements stay. Those added by lancar start unreconciled, so they can still be
    // removed.
    if (lancamento.conferido) throw new Recusa('A transferência já foi conferida por sua igreja');
    // Puts a new array in place of the old one, so the table must be read from dados each time and
    // not kept in a variable.
    dados.gruposLancamentos = dados.gruposLancamentos.filter((um) => um !== lancamento);
    return true;
  });
}
