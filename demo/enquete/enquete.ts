// Polls, answered on a cursor that is kept for each person.
import type { Enquete, ProximaPergunta, ResumoEnquete } from '../../src/app/services/enquete.ts';
import { type Api, type Pedido, Recusa } from '../api.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';
import { criarEnquetes, criarParticipacoes, type EnqueteDemo, type PerguntaDemo } from './dados.ts';

export { textos } from './textos.ts';

/**
 * The operations below change these participations in place: starting a poll adds one, and
 * answering, skipping or going back moves its cursor.
 */
export const criarDados = () => ({ enquetes: criarEnquetes(), participacoes: criarParticipacoes() });

export function operacoes(api: Api, dados: Dados) {
  // The `isAnonimo` tested here is the person's, not the poll's field of the same name. An
  // anonymous person is offered no polls.
  const oferecidas = ({ idInstituicao, isAnonimo }: PessoaDemo) =>
    dados.enquetes.filter((enquete) => !isAnonimo && enquete.idInstituicao === idInstituicao);
  const participacao = ({ id }: EnqueteDemo, pessoa: PessoaDemo) =>
    dados.participacoes.find(({ idEnquete, idPessoa }) => idEnquete === id && idPessoa === pessoa.id);

  function registro(enquete: EnqueteDemo, pessoa: PessoaDemo): Enquete {
    const { id, descricao, observacao, imagem, isAnonimo, nomenclaturaBotaoProximo } = enquete;
    const andamento = participacao(enquete, pessoa);
    // Null means not started, '1' under way and '2' finished. With four questions, cursor 1 gives
    // '1' and cursor 4 gives '2'.
    const status = andamento ? (andamento.cursor < enquete.perguntas.length ? '1' : '2') : null;
    const perguntas = enquete.perguntas.map(({ id }) => ({ id }));
    return { id, descricao, observacao, imagem, status, perguntas, isAnonimo, nomenclaturaBotaoProximo };
  }

  function pedida({ body, pessoa }: Pedido) {
    // Searching only the offered polls makes another institution's poll look the same as one that
    // does not exist. The comparison is strict, so the id must arrive as a number.
    const enquete = oferecidas(pessoa).find(({ id }) => id === body.idEnquete);
    if (!enquete) throw new Recusa('Enquete não encontrada');
    return enquete;
  }

  function iniciada(pedido: Pedido) {
    const enquete = pedida(pedido);
    const andamento = participacao(enquete, pedido.pessoa);
    if (!andamento) throw new Recusa('A enquete ainda não foi iniciada');
    // `pergunta` is undefined once the cursor has reached the number of questions, so callers must
    // test it before use.
    return { enquete, andamento, pergunta: enquete.perguntas[andamento.cursor] };
  }

  /** Only the question at the cursor takes an answer or a skip. */
  function avancar(pedido: Pedido, resposta: (pergunta: PerguntaDemo) => (number | string)[]) {
    const { andamento, pergunta } = iniciada(pedido);
    // `get-proxima-pergunta` sends the type as a string, hence the conversion before comparing.
    if (!pergunta || pergunta.id !== Number(pedido.body.pergunta) || pergunta.tipo !== Number(pedido.body.tipo))
      throw new Recusa('Esta não é a pergunta atual');
    // `resposta` may throw a refusal. It runs before anything is stored and before the cursor
    // moves, so a refused answer leaves the participation as it was.
    andamento.respostas[pergunta.id] = resposta(pergunta);
    andamento.cursor++;
    return true;
  }

  api.get('/enquete/get-enquetes', ({ pessoa }) => oferecidas(pessoa).map((enquete) => registro(enquete, pessoa)));
  api.post('/enquete/get-enquete', (pedido) => registro(pedida(pedido), pedido.pessoa));

  api.post('/enquete/iniciar-enquete', (pedido) => {
    const enquete = pedida(pedido);
    // This refusal keeps the participation unique for each person and poll.
    if (participacao(enquete, pedido.pessoa)) throw new Recusa('A enquete já foi iniciada');
    dados.participacoes.push({ idEnquete: enquete.id, idPessoa: pedido.pessoa.id, cursor: 0, respostas: {} });
    return true;
  });

  api.post('/enquete/get-proxima-pergunta', (pedido): ProximaPergunta => {
    const { andamento, pergunta } = iniciada(pedido);
    // A finished poll is a normal reply here, not a refusal.
    if (!pergunta) return { acabou: true, pergunta: null, primeira: false };
    const { tipo, obrigatorio, alternativas } = pergunta;
    return {
      acabou: false,
      pergunta: {
        ...pergunta,
        tipo: String(tipo),
        obrigatorio: String(obrigatorio),
        alternativas: alternativas.length ? alternativas : null,
      },
      primeira: !andamento.cursor,
    };
  });

  api.post('/enquete/responder-pergunta', (pedido) =>
    avancar(pedido, (pergunta) => conferida(pergunta, pedido.body.resposta)),
  );

  api.post('/enquete/pular-pergunta', (pedido) =>
    avancar(pedido, ({ obrigatorio }) => {
      // The empty list returned for an optional question is stored as its answer, replacing one
      // given before going back.
      if (obrigatorio) throw new Recusa('Esta pergunta é obrigatória');
      return [];
    }),
  );

  api.post('/enquete/voltar-pergunta', (pedido) => {
    const { andamento, pergunta } = iniciada(pedido);
    // A finished poll has no current question, so it cannot be reopened; at cursor 0 there is
    // nothing earlier. Going back keeps the old answer until a new answer or a skip replaces it.
    if (!pergunta || !andamento.cursor) throw new Recusa('Não é possível voltar');
    andamento.cursor--;
    return true;
  });

  api.post('/enquete/resumo-enquete', (pedido): ResumoEnquete => {
    // The poll must be started but need not be finished: questions without a stored answer get an
    // empty list. A chosen option fills `alternativa`, a text fills `resposta`, and the other one
    // is null.
    const { enquete, andamento } = iniciada(pedido);
    return {
      enquete: registro(enquete, pedido.pessoa),
      perguntas: enquete.perguntas.map(({ id, ordem, pergunta, alternativas }) => ({
        ordem,
        pergunta,
        respostas: (andamento.respostas[id] ?? []).map((resposta) => ({
          alternativa: alternativas.find((opcao) => opcao.id === resposta)?.alternativa ?? null,
          resposta: typeof resposta === 'string' ? resposta : null,
        })),
      })),
    };
  });
}

function conferida({ tipo, limite, alternativas }: PerguntaDemo, resposta: unknown) {
  // Anything but an array becomes an empty list, which is refused below.
  const dadas = Array.isArray(resposta) ? resposta.map((parte) => (tipo === 3 ? String(parte) : Number(parte))) : [];
  // With `||`, a limit of 0 falls back to the number of options just as null does. A limit of 2
  // refuses three choices.
  const maximo = tipo === 2 ? limite || alternativas.length : 1;
  // A text must not be empty; an option's id must belong to this very question.
  const existem = dadas.every((dada) => (tipo === 3 ? dada : alternativas.some(({ id }) => id === dada)));
  if (!dadas.length || dadas.length > maximo || !existem) throw new Recusa('Resposta inválida');
  return dadas;
}
