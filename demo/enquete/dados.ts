// The institutions' polls, and how far each person has come with them.

export interface PerguntaDemo {
  id: number;
  /**
   * Type 1 takes one option, 2 takes several and 3 takes free text. `conferida` in enquete.ts
   * reads answers by this number.
   */
  tipo: 1 | 2 | 3;
  ordem: number;
  pergunta: string;
  obrigatorio: 0 | 1;
  /**
   * Read only for type 2. Null and 0 both leave the number of options as the only bound.
   */
  limite: number | null;
  /**
   * Empty for a question answered with text.
   */
  alternativas: { id: number; alternativa: string; image: string | null }[];
}

export interface EnqueteDemo {
  id: number;
  idInstituicao: number;
  descricao: string;
  observacao: string | null;
  imagem: string | null;
  isAnonimo: '0' | '1';
  nomenclaturaBotaoProximo: string | null;
  perguntas: PerguntaDemo[];
}

export interface Participacao {
  idEnquete: number;
  /**
   * Together with `idEnquete` this is the key: a person has at most one participation in a poll,
   * and lookups take the first match.
   */
  idPessoa: number;
  /** How many questions lie behind. */
  cursor: number;
  /** By the question's id: the ids of options, or a text. */
  respostas: Record<number, (number | string)[]>;
}

type Opcao = string | [alternativa: string, image: string];
/**
 * `mais` is spread over the finished question, so it can replace any default, such as
 * `obrigatorio: 1`.
 */
type Pergunta = [tipo: 1 | 2 | 3, pergunta: string, opcoes?: Opcao[], mais?: Partial<PerguntaDemo>];

/** Question 2 of poll 1 has the id 12, and its third option 123. */
function enquete(id: number, descricao: string, mais: Partial<EnqueteDemo>, ...perguntas: Pergunta[]): EnqueteDemo {
  // Ids come from positions, so reordering questions or options changes them and stored answers
  // would point elsewhere. The scheme leaves one digit for each position: an eleventh question in
  // poll 1 would get 21, the id of the first question of poll 2.
  return {
    id,
    idInstituicao: 1,
    descricao,
    observacao: null,
    imagem: null,
    isAnonimo: '0',
    nomenclaturaBotaoProximo: null,
    ...mais,
    perguntas: perguntas.map(([tipo, pergunta, opcoes = [], outros], i) => ({
      id: id * 10 + i + 1,
      tipo,
      ordem: i + 1,
      pergunta,
      obrigatorio: 1,
      limite: null,
      alternativas: opcoes.map((opcao, j) => {
        // Wrapping and flattening brings both forms of an option to one list: a bare string gives
        // one element and leaves `image` null, a pair gives two.
        const [alternativa, image = null] = [opcao].flat();
        return { id: (id * 10 + i + 1) * 10 + j + 1, alternativa: alternativa!, image };
      }),
      ...outros,
    })),
  };
}

/**
 * A function rather than a constant, so that each call builds new objects.
 */
export const criarEnquetes = () => [
  enquete(
    1,
    'Retiro de famílias: ajude a planejar',
    {
      observacao: 'Queremos um fim de semana com a cara da nossa comunidade. Leva só dois minutos.',
      imagem: 'acampamento-retiro.svg',
    },
    [
      1,
      'Onde você prefere que seja o retiro?',
      [
        ['Em um sítio na serra', 'caminho-serra.svg'],
        ['Em uma pousada perto do mar', 'batismo-pousada.svg'],
        ['Na própria igreja, sem pernoite, para que todos possam participar', 'igreja-sede.svg'],
      ],
    ],
    [
      2,
      'Que atividades não podem faltar?',
      ['Louvor ao ar livre', 'Trilha', 'Oficina para casais', "Gincana e guerra d'água", 'Fogueira', 'Tempo livre'],
      { limite: 2 },
    ],
    [2, 'Em que você pode ajudar?', ['Cozinha', 'Carona', 'Crianças', 'Som'], { obrigatorio: 0, limite: 0 }],
    [3, 'O que você espera desse fim de semana?'],
  ),
  enquete(
    2,
    'Como você avalia a acolhida, o louvor, a mensagem e o cuidado com as crianças nos cultos de domingo?',
    { observacao: 'Ninguém saberá quem respondeu.', isAnonimo: '1', nomenclaturaBotaoProximo: 'Continuar' },
    [1, 'Você se sente acolhido quando chega?', ['Sempre', 'Às vezes', 'Raramente']],
    [3, 'O que podemos melhorar?', [], { obrigatorio: 0 }],
  ),
  enquete(
    3,
    'Café da comunhão',
    { imagem: 'cafe-comunhao.svg' },
    [1, 'Qual é o melhor horário?', ['Antes do culto', 'Depois do culto']],
    [2, 'O que você pode trazer?', ['Bolo', 'Frutas', 'Suco']],
    [3, 'Alguma restrição alimentar?', [], { obrigatorio: 0 }],
  ),
  enquete(
    4,
    'Horario de la celebración',
    { idInstituicao: 2, imagem: 'igreja-camino.svg', nomenclaturaBotaoProximo: 'Seguir' },
    [1, '¿A qué hora prefieres reunirte?', ['A las 10:00', 'A las 18:00']],
  ),
];

/**
 * Person 1 has passed all three questions of poll 3, so it counts as finished; 33 has no entry and
 * shows no answer in the summary. Person 5 has answered one of the four questions of poll 1.
 */
export const criarParticipacoes = (): Participacao[] => [
  { idEnquete: 3, idPessoa: 1, cursor: 3, respostas: { 31: [312], 32: [321, 323] } },
  { idEnquete: 1, idPessoa: 5, cursor: 1, respostas: { 11: [111] } },
];
