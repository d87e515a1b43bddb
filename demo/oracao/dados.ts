// What the members have asked prayer for, have testified, and have asked of their institutions.
import type { Privacidade } from '../../src/app/services/pedidos.ts';
import { momento } from '../datas.ts';
import { criarPessoas } from '../pessoa/dados.ts';

/**
 * Prayers, testimonies and requests to the institution share this record. The two lists are kept
 * apart in criarPedidos, and a testimony is told from a prayer by isTestemunho.
 */
export interface PedidoDemo {
  /**
   * Unique within its own list. The prayers and the requests both count from 1.
   */
  id: number;
  /**
   * The author. The institution isn't stored but found through this person, so an item whose
   * author is missing from the table appears in no institution's list.
   */
  idPessoa: number;
  pedido: string;
  /**
   * Date and time as text, sorted as text and cut to its first ten characters for the day.
   */
  data: string;
  privacidade: Privacidade;
  liberado: boolean;
  /** 2 once answered; what came in through the site of old has 0. */
  status: '0' | '1' | '2';
  formaPedido: 'SISTEMA' | 'APLICATIVO' | 'SITE' | null;
  /** Who has marked it. */
  marcas: number[];
  /**
   * In the order in which they were given. The author is kept as an id here and turned into name
   * and picture when the answers go out.
   */
  respostas: { idAutor: number; conteudo: string; created_at: string }[];
  denuncias: { idPessoa: number; motivo: string }[];
  /**
   * Left out for anything that isn't a testimony. The list treats a missing value as false.
   */
  isTestemunho?: boolean;
  /** The request that a testimony was made from. */
  idOrigem?: number;
}

/**
 * The starting point for items sent in and for the sample ones: public, not yet released,
 * unanswered. The id is missing from the type because the caller has to provide it.
 */
export function novoPedido(idPessoa: number, pedido: string, data: string): Omit<PedidoDemo, 'id'> {
  // Made inside the function so that each item gets its own arrays. Shared ones would make a mark
  // or an answer on one item appear on the others.
  const vazio = { marcas: [], respostas: [], denuncias: [], liberado: false };
  return { ...vazio, idPessoa, pedido, data, privacidade: 'PUBLICO', status: '1', formaPedido: 'APLICATIVO' };
}

/**
 * The author is given by nickname and looked up in criarPedidos. The third place holds whatever
 * differs from an ordinary item.
 */
type Linha = [autor: string, texto: string, mais?: Partial<PedidoDemo>];

/**
 * "as const" keeps the exact word in the type. Otherwise it would widen to string and no longer
 * fit Privacidade.
 */
const privado = { privacidade: 'PRIVADO', liberado: false } as const;
/**
 * Needed among the prayers, which criarPedidos otherwise releases.
 */
const pendente = { liberado: false };
/**
 * Where a testimony names its origin, idOrigem is a place in the list below, counted from 1: the
 * 12 of the first testimony leads to the twelfth row, by the same author. A row added above it
 * would make the number point to another prayer.
 */
const testemunho = { isTestemunho: true };
/**
 * Status and answer are set together, since the rest of the code goes by the status to tell
 * whether an item was answered. The text may contain HTML or line breaks.
 */
const respondido = (conteudo: string): Partial<PedidoDemo> => ({
  status: '2',
  respostas: [{ idAutor: 9, conteudo, created_at: momento(-1, '18:40') }],
});

/** Newest first. */
const oracoes: Linha[] = [
  [
    'Beatriz',
    'Minha mãe opera o joelho na quinta-feira. Peço oração pela equipe médica e por uma recuperação tranquila.',
    { marcas: [5, 12, 9, 16, 21], ...respondido('Beatriz, vamos orar por ela na quarta.\nConte conosco!') },
  ],
  ['João', 'Tenho uma entrevista na segunda, depois de cinco meses procurando trabalho.', pendente],
  ['Irene', 'Pelo meu neto, que vai morar longe para estudar. Que encontre bons amigos.'],
  ['Camila', 'O Noah não dorme há semanas, e nós estamos exaustos. Orem por paciência.', { marcas: [1, 6] }],
  ['Beatriz', 'Por uma conversa difícil que preciso ter com meu irmão.', privado],
  [
    'Gustavo',
    'Depois de três anos de espera, a Isabela está grávida! Obrigado a todos que oraram conosco.',
    { ...testemunho, idOrigem: 12, marcas: [1, 5, 9] },
  ],
  ['Wagner', 'Estive aí pela primeira vez no domingo. Peço oração pela minha saúde.', { formaPedido: 'SITE' }],
  ['Débora', 'As contas deste mês não fecham. Prefiro que só a equipe saiba.', privado],
  [
    'Vera',
    'Pelos 40 anos de casados que completamos: gratidão, e força para os próximos.',
    { marcas: [9], formaPedido: 'SISTEMA' },
  ],
  [
    'Beatriz',
    'O Davi se adaptou à escola nova e já tem dois amigos. Deus cuida dos detalhes.',
    { ...testemunho, idOrigem: 14, marcas: [5, 6] },
  ],
  ['Lucas', 'Provas finais na semana que vem:\n- cálculo\n- física\nOrem por calma!', pendente],
  ['Gustavo', 'Sonhamos com um filho. Orem conosco.', { marcas: [1, 5, 6, 9] }],
  ['Emily', 'Please pray for my father in London, who is in hospital.'],
  ['Beatriz', 'O Davi vai mudar de escola e está com medo.', { marcas: [6] }],
  ['Sérgio', 'Pelas famílias atingidas pelas chuvas na serra.', { marcas: [1, 5], formaPedido: null }],
  [
    'Sônia',
    'Os exames vieram limpos. Contei tudo <a href="https://vidanova.example/sonia">nesta carta</a>.',
    { ...testemunho, ...pendente, formaPedido: 'SITE' },
  ],
  ['Otávio', 'Pela Rosa, que anda esquecida, e por mim, para cuidar bem dela.'],
  ['Natália', 'Vamos abrir nossa casa para um grupo. Orem pelos vizinhos que convidamos.', { marcas: [5] }],
  ['Marcos', 'Por sabedoria para os líderes neste novo ciclo.', { marcas: [9, 1] }],
  ['Samuel', 'Por uma viagem segura até o Recife.'],
  ['Juliana', 'Voltei a falar com minha irmã, depois de seis anos.', testemunho],
  ['Matías', 'Por mi padre, que empieza su tratamiento esta semana.'],
  ['Catalina', 'Por Benjamín y su nuevo colegio.'],
  ['Catalina', '¡Encontré trabajo! Gracias por acompañarme.', testemunho],
];

/**
 * These start unreleased, unlike the prayers, so no row has to say so. Their ids begin again at 1.
 */
const solicitacoes: Linha[] = [
  [
    'Beatriz',
    'Gostaria de marcar a apresentação da Júlia em um culto de domingo.',
    respondido('<p>Que alegria! Veja as <a href="https://vidanova.example/semana">datas livres</a> e nos avise.</p>'),
  ],
  ['João', 'Preciso de uma declaração de membro para a faculdade.'],
  ['Irene', 'Alguém poderia me dar carona para o culto da noite?'],
  ['Wagner', 'Gostaria de receber uma visita.', { status: '0', formaPedido: 'SITE' }],
  ['Beatriz', 'O salão está livre no último sábado do mês?'],
  ['Débora', 'Como inscrevo o Miguel no acampamento?'],
  ['Gustavo', 'Queremos participar do próximo curso de pais.'],
  ['Vera', 'Tenho roupas para doar. Onde entrego?'],
  ['Lucas', 'Toco baixo e gostaria de servir no louvor.'],
  ['Sérgio', 'Meu endereço mudou, e o boletim continua indo para o antigo.'],
  ['Emily', 'Há tradução para o inglês em algum culto?'],
  ['Samuel', 'Podemos conversar com um pastor sobre batismo?'],
  ['Otávio', 'Esqueci um guarda-chuva azul no domingo.'],
  ['Marcos', 'O projetor da sala 2 parou de funcionar.', respondido('Já foi trocado. Obrigada por avisar!')],
  ['Matías', 'Quisiera un certificado de bautismo.'],
];

/**
 * Turns both tables into records with the same steps; only the value for liberado differs. The
 * people are created here just to find an id for each nickname.
 */
export function criarPedidos() {
  const pessoas = criarPessoas();
  const criar = (linhas: Linha[], liberado: boolean) =>
    linhas.map(([autor, texto, mais], i): PedidoDemo => {
      // Relies on the nickname being there: the exclamation mark only quiets the type check, and a
      // misspelt author would stop the whole creation with an error. With two people of one
      // nickname, the first is taken.
      const { id } = pessoas.find(({ apelido }) => apelido === autor)!;
      // Each row lies two days before the previous one, which keeps the table's order, newest
      // first. The first gets -2 and 10:15, the fourth -8 and 13:18. The hour starts again at 10
      // after twelve rows, so the thirteenth has 10:27. The minutes don't start again, so they
      // remain valid for up to 45 rows.
      const data = momento(-2 - 2 * i, `${10 + (i % 12)}:${15 + i}`);
      // The order decides: the list's value for liberado replaces the one from novoPedido, and the
      // row's own details replace both. They are copied in depth because later answers are pushed
      // into these arrays, which would otherwise change the table and carry over into the next set
      // created. A row without details adds nothing.
      return { id: i + 1, ...novoPedido(id, texto, data), liberado, ...structuredClone(mais) };
    });
  // Prayers begin released and requests unreleased, except where a row says otherwise.
  return { oracoes: criar(oracoes, true), pedidosInstituicao: criar(solicitacoes, false) };
}
