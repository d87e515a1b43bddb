// What prayers and requests to the institution have in common: who sees what, the lists, and the moderation.
import type { FiltroPedidos, Pedido as Linha, Resposta } from '../../src/app/services/pedidos.ts';
import { type Api, paginar, type Pedido, Recusa } from '../api.ts';
import { agora } from '../datas.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { incluir } from '../tabelas.ts';
import { novoPedido, type PedidoDemo } from './dados.ts';

/**
 * What an area passes to area() to get its routes. The functions hold the rules in which areas may
 * differ, while the rights of the author and the team are the same everywhere and are settled
 * below.
 */
interface Area {
  /**
   * The list's own route, and the beginning of all the others.
   */
  caminho: string;
  /**
   * A function, so that the list is fetched anew at each use. It has to return the stored array
   * and not a copy, because excluir removes from it in place.
   */
  itens: () => PedidoDemo[];
  /** Anybody of the institution may see it. */
  aberto: (item: PedidoDemo) => boolean;
  /** It counts on the team's badge. */
  pendente: (item: PedidoDemo) => boolean;
  /** What the area's own records have besides. */
  mais?: (item: PedidoDemo, pessoa: PessoaDemo) => object;
  /** The form in which an item's answers go out. */
  resposta: (respostas: Resposta[]) => unknown;
}

/**
 * A person without an account record counts as outside the team.
 */
export const daEquipe = ({ conta }: PessoaDemo) => Boolean(conta?.admOracao);

/**
 * Takes any value and goes by its truth, so a required text can be tested together with a right:
 * an empty string is refused just like false.
 */
export function exigir(permitido: unknown) {
  if (!permitido) throw new Recusa('Você não possui acesso a essa funcionalidade');
}

/**
 * Every condition has to hold, and a filter for privacy, status or date that is empty or missing
 * lets everything through. Status knows two cases: '2' keeps what has been answered, while any
 * other value keeps what hasn't, so '0' and '1' count as one.
 */
function passa(item: PedidoDemo, { privacidade, status, liberado, naoLiberado, dtI, dtF }: FiltroPedidos) {
  // Without the time, the day can be compared as text, and both ends of the period are included:
  // an item of 18:40 still passes when its own day is the last one asked for.
  const dia = item.data.slice(0, 10);
  return (
    (!privacidade || item.privacidade === privacidade) &&
    (!status || (status === '2') === (item.status === '2')) &&
    (liberado ?? naoLiberado) !== (item.liberado ? '1' : '0') &&
    (!dtI || dia >= dtI) &&
    (!dtF || dia <= dtF)
  );
}

/**
 * Registers the routes for one area. Reading goes through daInstituicao, and single items through
 * achar or, where only the author and the team may act, through proprio. These hand out the stored
 * objects themselves, so a change made on them is a change to the data.
 */
export function area(api: Api, dados: Dados, { caminho, itens, aberto, pendente, mais, resposta }: Area) {
  const pessoaDe = (id: number) => dados.pessoas.find((uma) => uma.id === id);
  // For a person who is no longer in the table both fields are null, so items, marks and answers
  // can still be listed.
  const retrato = (id: number) => ({ nome: pessoaDe(id)?.nome ?? null, foto: pessoaDe(id)?.foto ?? null });
  // One reason is enough: the area declares the item open, the person wrote it, or the person
  // belongs to the team.
  const ve = (pessoa: PessoaDemo, item: PedidoDemo) => aberto(item) || item.idPessoa === pessoa.id || daEquipe(pessoa);

  /** Newest first. */
  const daInstituicao = (pessoa: PessoaDemo) =>
    itens()
      .filter(({ idPessoa }) => pessoaDe(idPessoa)?.idInstituicao === pessoa.idInstituicao)
      .sort((a, b) => b.data.localeCompare(a.data) || b.id - a.id);

  // An item that exists but may not be seen gets the same refusal as an unknown id, so the answer
  // doesn't reveal that it is there. The id may come as text, as it does from a query.
  function achar(pessoa: PessoaDemo, id: unknown) {
    const item = daInstituicao(pessoa).find((um) => um.id === Number(id) && ve(pessoa, um));
    if (!item) throw new Recusa('Pedido não encontrado');
    return item;
  }

  /** An item for its author or the team. */
  function proprio(pessoa: PessoaDemo, id: unknown) {
    // Two refusals can follow: not found if the person may not see the item, and no access if they
    // see it but neither wrote it nor belong to the team.
    const item = achar(pessoa, id);
    exigir(item.idPessoa === pessoa.id || daEquipe(pessoa));
    return item;
  }

  // Shapes an item for the person asking. The basic fields are sent in any case, the extras just
  // on demand.
  function linha(item: PedidoDemo, { pessoa, query }: Pedido): Linha {
    const { id, pedido, data, privacidade, status, idPessoa, marcas } = item;
    const liberado = item.liberado ? '1' : '0';
    const extras = { total: String(marcas.length), userOrei: marcas.includes(pessoa.id), status, liberado, idPessoa };
    // The extras go out if expand names them: with expand set to 'total,userOrei' the row gets the
    // number of marks and whether this person's is among them, but no status. Without expand it
    // gets none.
    const pedidos = Object.entries(extras).filter(([nome]) => query['expand']?.includes(nome));
    const base = { id, pedido, data, privacidade, pessoa: retrato(idPessoa) };
    // The later parts win over the earlier ones: what the area adds can replace a basic field, and
    // a requested extra can replace either.
    return { ...base, ...mais?.(item, pessoa), ...Object.fromEntries(pedidos) };
  }

  // The area passes in outros what its own records need besides. Text made up of spaces is
  // refused, but accepted text is stored untrimmed, as it was written.
  function criar({ body, pessoa }: Pedido, outros: Partial<PedidoDemo> = {}) {
    if (!String(body.pedido ?? '').trim()) throw new Recusa('O pedido deve ser informado');
    const novo = novoPedido(pessoa.id, String(body.pedido), agora());
    // The id is read from what incluir returns, since the new record has none yet. Privacy follows
    // the request, so a missing publico makes the item private although novoPedido starts with a
    // public one; outros comes last and can still change that.
    return { id: incluir(itens(), { ...novo, privacidade: body.publico ? 'PUBLICO' : 'PRIVADO', ...outros }).id };
  }

  api.get(caminho, (pedido) => {
    const { pessoa, query, headers } = pedido;
    const todos = daInstituicao(pessoa);
    // Counted over the whole institution, before the filters below, so the badge shows the same
    // number whichever list is open. Outside the team it is 0.
    headers['X-Count-Pedido-Oracao-Pendente'] = daEquipe(pessoa) ? todos.filter(pendente).length : 0;
    // A person's own list includes the items that aren't open to others. The general list goes by
    // aberto alone, even for the team, which has adm-list for the rest.
    const achados = todos
      .filter((item) => (query['meusPedidos'] === '1' ? item.idPessoa === pessoa.id : aberto(item)))
      .filter(({ isTestemunho = false }) => isTestemunho === (query['isTestemunho'] === '1'));
    return paginar(pedido, achados).map((item) => linha(item, pedido));
  });

  api.post(`${caminho}/adm-list`, (pedido) => {
    const { pessoa, query, body } = pedido;
    exigir(daEquipe(pessoa));
    const achados = daInstituicao(pessoa).filter(
      (item) => passa(item, body) && query['isTestemunho'] !== (item.isTestemunho ? '1' : '2'),
    );
    // The list arrives newest first, so '1' puts the oldest first. This happens before the page is
    // cut; otherwise only the order within a page would change. The array is a filtered copy, so
    // the stored order is unaffected.
    if (body.ordenacao === '1') achados.reverse();
    return paginar(pedido, achados).map((item) => ({ ...linha(item, pedido), formaPedido: item.formaPedido }));
  });

  // Sets or removes a mark according to status, unlike a switch, so repeating the request changes
  // nothing more.
  api.post(`${caminho}/orei-por-voce`, ({ body, pessoa }) => {
    exigir(!pessoa.isAnonimo);
    const item = achar(pessoa, body.id);
    // The person's mark is taken out first and added again if wanted, so nobody counts twice. With
    // the marks 1, 5 and 6, person 5 leaves 1, 6, 5 when setting it and 1, 6 when removing it.
    item.marcas = [...item.marcas.filter((id) => id !== pessoa.id), ...(body.status ? [pessoa.id] : [])];
    return { status: Boolean(body.status), total: item.marcas.length };
  });

  // Others see the number of marks at most. The names behind them are for the author and the team.
  api.get(`${caminho}/pessoas-orando`, ({ query, pessoa }) => ({
    pessoas: proprio(pessoa, query['id']).marcas.map(retrato),
  }));

  api.get(`${caminho}/resposta`, ({ query, pessoa }) => {
    const { id, respostas } = proprio(pessoa, query['id']);
    // Answers have no id of their own, so one is made from the item's and the position: item 3
    // gives 300, 301 and so on, which stays unique up to a hundred answers. An answer's own title
    // replaces the general one, and its author's id is exchanged for name and picture.
    const todas = respostas.map(({ idAutor, ...dita }, i) => {
      return { id: id * 100 + i, titulo: 'Resposta ao seu pedido', ...dita, criador: retrato(idAutor) };
    });
    // The area's form is applied to at least one answer. With none, the result is null and
    // resposta isn't called.
    return { resposta: todas.length ? resposta(todas) : null };
  });

  // Needs an account and a reason, but not ownership: whoever can see the item can report it.
  api.post(`${caminho}/denunciar`, ({ body, pessoa }) => {
    exigir(!pessoa.isAnonimo && body.motivo);
    achar(pessoa, body.id).denuncias.push({ idPessoa: pessoa.id, motivo: String(body.motivo) });
    return true;
  });

  api.post(`${caminho}/excluir`, ({ body, pessoa }) => {
    // The item is looked up by identity, which works because proprio returns the stored object. If
    // it refuses, it throws before splice runs, so nothing is removed.
    itens().splice(itens().indexOf(proprio(pessoa, body.id)), 1);
    return true;
  });

  // Sets the value that was sent; a missing one counts as false and withdraws the item.
  api.post(`${caminho}/set-liberado`, ({ body, pessoa }) => {
    exigir(daEquipe(pessoa));
    achar(pessoa, body.id).liberado = Boolean(body.liberado);
    return true;
  });

  // The right, the item and the text are checked before anything changes, so a refused answer
  // leaves the item as it was.
  api.post(`${caminho}/enviar-resposta`, ({ body, pessoa }) => {
    exigir(daEquipe(pessoa));
    const item = achar(pessoa, body.id);
    if (!body.resposta) throw new Recusa('A resposta deve ser informada');
    item.respostas.push({ idAutor: pessoa.id, conteudo: String(body.resposta), created_at: agora() });
    // Answering always decides on the release as well: without liberado in the request the item is
    // no longer released, even if it was before.
    Object.assign(item, { status: '2', liberado: Boolean(body.liberado) });
    return true;
  });

  // Handed back so that an area can build further routes on the same rules of sight and the same
  // form of row.
  return { achar, criar, daInstituicao, linha, ve };
}
