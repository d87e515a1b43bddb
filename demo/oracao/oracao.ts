// The prayer wall, and the requests to the institution.
import type { Oracao } from '../../src/app/services/oracao.ts';
import { type Api, Recusa } from '../api.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import { daInstituicao } from '../pessoa/direitos.ts';
import type { Dados } from '../platform.ts';
import { area, daEquipe, exigir } from './area.ts';
import { criarPedidos, type PedidoDemo } from './dados.ts';

export { textos } from './textos.ts';

export const criarDados = criarPedidos;

/**
 * Both halves are needed: a public item whose `liberado` is still false stays off the wall until
 * it is released.
 */
const noMural = ({ privacidade, liberado }: PedidoDemo) => privacidade === 'PUBLICO' && liberado;

export function operacoes(api: Api, dados: Dados) {
  // The link is stored once, as `idOrigem` on the testimony, so getting from a request to its
  // testimony takes a search.
  const testemunhoDe = ({ id }: PedidoDemo) => dados.oracoes.find(({ idOrigem }) => idOrigem === id);

  function mais(item: PedidoDemo, pessoa: PessoaDemo): Partial<Oracao> {
    // An id goes out only if this person may see the linked item; otherwise it is null, the same
    // as when there is no link. `oracoes` is declared below, so `mais` must not run before `area`
    // has returned.
    const seVisivel = (outro?: PedidoDemo) => (outro && oracoes.ve(pessoa, outro) ? outro.id : null);
    return {
      isTestemunho: item.isTestemunho ? '1' : '0',
      hasResposta: item.respostas.length > 0,
      idTestemunho: seVisivel(testemunhoDe(item)),
      idOracaoTestemunho: seVisivel(dados.oracoes.find(({ id }) => id === item.idOrigem)),
    };
  }

  const oracoes = area(api, dados, {
    caminho: '/oracao',
    itens: () => dados.oracoes,
    aberto: noMural,
    pendente: ({ privacidade, liberado }) => privacidade === 'PUBLICO' && !liberado,
    mais,
    resposta: (respostas) => respostas,
  });

  api.post('/oracao', (pedido) => {
    const { body, pessoa } = pedido;
    const outros: Partial<PedidoDemo> = { isTestemunho: body.isTestemunho === '1' };
    if (body.idPessoa) {
      // The team check comes first, so others are refused before the person is even looked up.
      exigir(daEquipe(pessoa));
      Object.assign(outros, { idPessoa: daInstituicao(dados, pessoa, body.idPessoa).id, formaPedido: 'SISTEMA' });
    }
    if (body.idOracao) {
      const origem = oracoes.achar(pessoa, body.idOracao);
      // Being able to see a request is not enough to attach a testimony to it: it must be the
      // caller's own.
      exigir(origem.idPessoa === pessoa.id);
      if (testemunhoDe(origem)) throw new Recusa('Este pedido já tem um testemunho');
      outros.idOrigem = origem.id;
    }
    return oracoes.criar(pedido, outros);
  });

  api.post('/oracao/get-oracao', (pedido) => oracoes.linha(oracoes.achar(pedido.pessoa, pedido.body.id), pedido));

  api.post('/oracao/alterar-privacidade', ({ body, pessoa }) => {
    const item = oracoes.achar(pessoa, body.idOracao);
    exigir(item.idPessoa === pessoa.id);
    // What becomes public waits for the team again.
    Object.assign(item, { privacidade: body.privacidade === 'PUBLICO' ? 'PUBLICO' : 'PRIVADO', liberado: false });
    return true;
  });

  api.get('/oracao/get-nao-orados', ({ pessoa }) => {
    // An anonymous visitor gets an empty list, so the count is 0.
    const todas = pessoa.isAnonimo ? [] : oracoes.daInstituicao(pessoa);
    return todas.filter((item) => noMural(item) && !item.isTestemunho && !item.marcas.length).length;
  });

  const solicitacoes = area(api, dados, {
    caminho: '/solicitacao',
    itens: () => dados.pedidosInstituicao,
    // The wall tests each item, but here the answer is false whatever the request holds.
    aberto: () => false,
    pendente: ({ status }) => status !== '2',
    // A single answer goes out instead of the list: the last one, or undefined while there is
    // none.
    resposta: (respostas) => respostas.at(-1),
  });

  api.post('/solicitacao', (pedido) => solicitacoes.criar(pedido));
}
