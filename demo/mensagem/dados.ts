// Every message, whether to a group or to one person: the group's page and the inboxes read the same ones.
import type { Link } from '../../src/app/services/link.ts';
import { momento } from '../datas.ts';
import { criarGrupos } from '../grupo/dados.ts';
import { incluir } from '../tabelas.ts';

export interface MensagemDemo {
  id: number;
  /** 0 for a message to one person. */
  idGrupo: number;
  /** None for what the platform sent by itself. */
  idAutor: number | null;
  titulo: string;
  conteudo: string;
  /**
   * Sorted as text in the inbox, so it must keep the form that `momento` and `agora` give.
   */
  created_at: string;
  links: Link[];
  /** Recordings, by their names. */
  audios?: string[];
  /** Who has it in their inbox. Deleting it there leaves it on the group's page. */
  caixas: number[];
  /** When each person read it, wherever they did, by their id. */
  lidas: Record<number, string>;
}

const avisos = [
  [
    'Lanche do próximo encontro',
    '<p>Cada família traz um prato <strong>doce ou salgado</strong>. As bebidas ficam por nossa conta.</p>',
  ],
  [
    'Campanha do agasalho: ainda dá tempo de separar o que não usamos mais',
    '<p>Vamos recolher as doações no próximo encontro.</p>',
  ],
  ['Bem-vindos!', '<p>Este é o nosso mural. Os avisos da semana aparecem aqui.</p>'],
] as const;

/**
 * Built anew on each call, because reading and deleting change the messages themselves.
 */
function dosGrupos() {
  const { gruposHorarios, gruposParticipantes } = criarGrupos();
  const mensagens: MensagemDemo[] = [];
  // Groups without a starting time get no messages.
  for (const { idGrupo } of gruposHorarios.filter(({ horarioInicio }) => horarioInicio)) {
    const caixas = gruposParticipantes.filter((membro) => membro.idGrupo === idGrupo).map(({ idPessoa }) => idPessoa);
    // The first participant listed is taken as the author, so the order of `gruposParticipantes`
    // matters and a group with a time needs at least one.
    const lider = caixas[0]!;
    // The remainder by 3 varies the pages: group 4 gets all three notices, group 5 only the
    // welcome, group 6 none. `i` counts within what was taken, so the welcome is 13 days old in
    // group 4 and from yesterday in group 5.
    for (const [i, [titulo, conteudo]] of avisos.slice(idGrupo % 3 === 1 ? 0 : idGrupo % 3 ? 2 : 3).entries()) {
      // All have read the welcome; the other notices are unread for everyone but their author.
      const leitores = titulo === 'Bem-vindos!' ? caixas : [lider];
      incluir(mensagens, {
        idGrupo,
        idAutor: lider,
        titulo,
        conteudo,
        created_at: momento(-1 - i * 6, '18:42'),
        links:
          i === 1 ? [{ nome: 'Pontos de coleta', url: 'https://vidanova.example/agasalho', target: '_system' }] : [],
        caixas: [...caixas],
        lidas: Object.fromEntries(leitores.map((id) => [id, momento(-1 - i * 6, '21:05')])),
      });
    }
  }
  return mensagens;
}

/**
 * Written out by hand, so they must follow the ids that the people are given.
 */
const [beatriz, marcos, renata, joao] = [1, 5, 9, 12];

/**
 * `mais` replaces whatever `criarMensagens` fills in by default, such as the time or who has read
 * it.
 */
type Carta = [dias: number, idAutor: number | null, titulo: string, conteudo: string, mais?: Partial<MensagemDemo>];

/**
 * Taken in turn by the 38 bulletins below, so numbers 138 and 134 share a text. They go back a
 * week at a time, from 8 days ago to 267, and every third one, from the first, has no author.
 */
const boletins = [
  'O culto de domingo começa às 10h, com Santa Ceia. Chegue um pouco antes para o café.',
  'Na quarta-feira temos noite de oração, às 20h. Traga o seu pedido e um amigo.',
  'A ação social recolhe arroz, feijão e leite na recepção até o fim do mês.',
  'As crianças ensaiam a cantata depois do culto. Os pais são bem-vindos.',
];

/** What `membro` was sent: with her groups' messages, three pages. */
const cartas = (): Carta[] => [
  [
    1,
    renata,
    'Uma palavra para a sua semana',
    '<p>Querida Beatriz,</p><p>Há semanas em que a agenda parece maior do que nós. Nelas, vale lembrar que <strong>descansar também é um ato de fé</strong>: o mundo continua de pé enquanto dormimos.</p>' +
      '<p>Gravei uma meditação curta para você ouvir no caminho. E, se quiser conversar, <a href="https://vidanova.example/conversa">marque um horário</a>.</p><p>Com carinho,<br>Renata</p>',
    {
      created_at: momento(-1, '19:30'),
      lidas: {},
      links: [
        { nome: 'Plano de leitura', url: 'https://vidanova.example/leitura', target: '_blank' },
        { nome: 'Programação da semana', url: 'https://vidanova.example/semana', target: '_system' },
      ],
      audios: ['Meditação da manhã', 'Oração da noite'],
    },
  ],
  [2, null, 'Sua inscrição foi confirmada', 'Recebemos a sua inscrição no Retiro de Famílias. Até lá!', { lidas: {} }],
  [4, joao, "Carona com os D'Ávila", 'Temos dois lugares no carro para quarta-feira. Passamos aí às 19h30?'],
  [5, marcos, 'Obrigado pela acolhida', '<p>Os visitantes saíram encantados com a recepção de vocês.</p>'],
  ...Array.from({ length: 38 }, (_, i): Carta => [
    8 + i * 7,
    i % 3 ? renata : null,
    `Boletim nº ${138 - i}`,
    `<p>${boletins[i % boletins.length]}</p>`,
  ]),
];

export function criarMensagens() {
  // The ids start at 1001 to stay clear of those of the group messages, which are added first and
  // are far fewer. A letter counts as read at noon of its day unless `mais` says otherwise: the
  // two with an empty `lidas` are the unread ones. `mais` is spread last for that reason; earlier,
  // the defaults would win.
  const pessoais = cartas().map(([dias, idAutor, titulo, conteudo, mais], i): MensagemDemo => ({
    id: 1001 + i,
    idGrupo: 0,
    idAutor,
    titulo,
    conteudo,
    created_at: momento(-dias, '08:15'),
    links: [],
    caixas: [beatriz],
    lidas: { [beatriz]: momento(-dias, '12:00') },
    ...mais,
  }));
  return [...dosGrupos(), ...pessoais];
}
