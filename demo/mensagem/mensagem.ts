// The inboxes, and what leaders send to their groups and people.
import type { MensagemGrupo } from '../../src/app/services/grupo.ts';
import type { Mensagem, MensagemCaixa } from '../../src/app/services/mensagem.ts';
import { type Api, paginar, type Pedido, Recusa, simples } from '../api.ts';
import { agora } from '../datas.ts';
import { gerencia, grupoGerenciado, grupoVisivel } from '../grupo/direitos.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { incluir } from '../tabelas.ts';
import { criarMensagens, type MensagemDemo } from './dados.ts';

export { textos } from './textos.ts';

export const criarDados = () => ({ mensagens: criarMensagens() });

/**
 * Tags become spaces, not nothing, or the last word of one paragraph would stick to the first of
 * the next. The second step then joins the runs of spaces.
 */
const semMarcas = (html: string) =>
  html
    .replace(/<[^>]*>/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();

export function operacoes(api: Api, dados: Dados) {
  // Being in `caixas` is what counts, not being in the group: whoever joins later does not find
  // the older messages here.
  const caixa = ({ id }: PessoaDemo) => dados.mensagens.filter(({ caixas }) => caixas.includes(id));
  const naoLidas = (pessoa: PessoaDemo) => caixa(pessoa).filter(({ lidas }) => !lidas[pessoa.id]).length;
  // Undefined for what the platform sent and for an author no longer among the people; both end up
  // as null in the answers.
  const autor = ({ idAutor }: MensagemDemo) => dados.pessoas.find(({ id }) => id === idAutor);

  /** The count goes out with a refusal too. */
  const contando = (responder: (pedido: Pedido) => unknown) => (pedido: Pedido) => {
    try {
      return responder(pedido);
    } finally {
      // Counted after the answer is ready, so a message just opened or deleted is already off the
      // number. This holds because the handlers are synchronous; a promise would be counted before
      // it had done its work.
      pedido.headers['X-Count-Msg-Nao-Lida'] = naoLidas(pedido.pessoa);
    }
  };

  // The row has an id of its own, made of message and person: 1001 for person 1 gives 1001001. The
  // routes take `idMensagem`, not this one. The preview is cut after the tags are gone, so it
  // can't end inside one.
  function linha(mensagem: MensagemDemo, pessoa: PessoaDemo): MensagemCaixa {
    const { id, idGrupo, titulo, conteudo, created_at, lidas } = mensagem;
    // None for `idGrupo` 0, where the reader's own name is shown in its place.
    const grupo = dados.grupos.find((um) => um.id === idGrupo);
    const nome = autor(mensagem)?.nome;
    return {
      id: id * 1000 + pessoa.id,
      idMensagem: id,
      dataLido: lidas[pessoa.id] ?? null,
      created_at,
      subTitulo: semMarcas(conteudo).slice(0, 80),
      mensagemBasic: { titulo, criador: nome ? { nome } : null },
      entidade: { entidade: idGrupo ? 'grupo' : 'pessoa', entidadeDesc: (idGrupo ? grupo : pessoa)?.nome ?? null },
    };
  }

  function inteira(mensagem: MensagemDemo, origem: string): Mensagem {
    const { id, titulo, conteudo, created_at, links, audios } = mensagem;
    const criador = autor(mensagem);
    // All recordings share one file; the number in `faixa` just gives each its own address.
    const url = `${origem}/legado/public/download/mensagem.wav`;
    return {
      id,
      titulo,
      conteudo,
      created_at,
      criador: criador ? { foto: criador.foto ?? null } : null,
      links,
      audios: audios?.map((nome, i) => ({ id: i + 1, nome, url: `${url}?faixa=${i + 1}` })) ?? null,
    };
  }

  // Only the person leaves `caixas`. The message stays in the list for the others who received it,
  // and the time it was read stays too.
  function tirar(mensagens: MensagemDemo[], pessoa: PessoaDemo) {
    for (const mensagem of mensagens) mensagem.caixas = mensagem.caixas.filter((id) => id !== pessoa.id);
    return true;
  }

  /** Whoever manages a group writes to it, or to one person of the institution. */
  function destino({ body: { entidade, idEntidade }, pessoa }: Pedido) {
    if (entidade === 'grupo') {
      const { id } = grupoGerenciado(dados, pessoa, idEntidade);
      // Taken once, at sending: later changes in the group don't reach `caixas`.
      const membros = dados.gruposParticipantes.filter(({ idGrupo }) => idGrupo === id);
      return { idGrupo: id, caixas: membros.map(({ idPessoa }) => idPessoa) };
    }
    // Managing any one group is enough to write to a person, even one outside that group.
    if (!dados.grupos.some((grupo) => gerencia(dados, pessoa, grupo)))
      throw new Recusa('Você não tem permissão para enviar mensagens');
    const para = dados.pessoas.find(({ id }) => entidade === 'pessoa' && id === idEntidade);
    // Also catches nobody found, as undefined is no institution's id, and any `entidade` other
    // than the two known.
    if (para?.idInstituicao !== pessoa.idInstituicao) throw new Recusa('Destinatário não encontrado');
    return { idGrupo: 0, caixas: [para.id] };
  }

  api.get('/mensagem/nao-lidas', ({ pessoa }) => naoLidas(pessoa));

  api.get(
    '/mensagem',
    contando((pedido) => {
      // Both sides go through `simples`, and the tags are left out so that a search can't match
      // markup. Equal times fall back on the id, which keeps the order, and so the pages, stable.
      // Rows are built only for the page asked for.
      const achadas = caixa(pedido.pessoa)
        .filter(({ titulo, conteudo }) =>
          simples(`${titulo} ${semMarcas(conteudo)}`).includes(simples(pedido.query['q'])),
        )
        .sort((a, b) => b.created_at.localeCompare(a.created_at) || b.id - a.id);
      return paginar(pedido, achadas).map((mensagem) => linha(mensagem, pedido.pessoa));
    }),
  );

  api.get(
    '/mensagem/:id',
    contando(({ params, pessoa, origem }) => {
      const mensagem = caixa(pessoa).find(({ id }) => id === Number(params['id']));
      if (!mensagem) throw new Recusa('Mensagem não encontrada');
      // Keeps the first reading; opening it again does not move the time.
      mensagem.lidas[pessoa.id] ??= agora();
      return inteira(mensagem, origem);
    }),
  );

  api.antiga.get('/grupo/:idGrupo/mensagem/:id', ({ params, pessoa }): MensagemGrupo => {
    const grupo = grupoVisivel(dados, pessoa, params['idGrupo']);
    // Looks in the group, not in the inbox, so it still opens after being deleted there. The group
    // must match as well, or the id would reach messages of other groups.
    const mensagem = dados.mensagens.find(({ id, idGrupo }) => id === Number(params['id']) && idGrupo === grupo.id);
    if (!mensagem) throw new Recusa('Mensagem não encontrada');
    const { titulo, conteudo, created_at, links, lidas } = mensagem;
    // The same record as the inbox uses, so reading it here takes it off the unread count too.
    const dataLido = (lidas[pessoa.id] ??= agora());
    return { titulo, conteudo, created_at, links, dataLido, pessoaFoto: autor(mensagem)?.foto ?? null };
  });

  api.post(
    '/mensagem/excluir',
    contando(({ body, pessoa }) => {
      // Accepts one id or a list, as numbers or text: 5 and ['5', 6] both work. Ids that are not
      // in the inbox are passed over, and only a request that matches none is refused.
      const ids = [body.ids].flat().map(Number);
      const mensagens = caixa(pessoa).filter(({ id }) => ids.includes(id));
      if (!mensagens.length) throw new Recusa('Mensagem não encontrada');
      return tirar(mensagens, pessoa);
    }),
  );

  // Unlike deleting by id, emptying an inbox that is already empty succeeds.
  api.post(
    '/mensagem/excluir-caixa',
    contando(({ pessoa }) => tirar(caixa(pessoa), pessoa)),
  );

  api.post('/mensagem', (pedido) => {
    const { body, pessoa, origem } = pedido;
    // Comes first, so whoever may not write hears that before anything about a missing title.
    const para = destino(pedido);
    if (!body.titulo || !body.conteudo) throw new Recusa('Informe o título e a mensagem');
    // The sender has read it from the start; as a member of the group they would otherwise find
    // their own message unread.
    const nova = incluir(dados.mensagens, {
      ...para,
      idAutor: pessoa.id,
      titulo: String(body.titulo),
      conteudo: String(body.conteudo),
      created_at: agora(),
      links: [],
      lidas: { [pessoa.id]: agora() },
    });
    return inteira(nova, origem);
  });
}
