// Events and teachings, their encounters, who is registered and who came.
import { momento } from '../datas.ts';
import { criarPessoas } from '../pessoa/dados.ts';
import { lotarCongresso, planoDoCongresso } from './congresso.ts';
import { inscrever, presencaDe } from './registros.ts';
import type { AulaDemo, EncontroDemo, EventoDemo, InscricaoDemo, PresencaDemo } from './tipos.ts';

/**
 * Ids of people that the plans, registrations and presences below refer to; they must exist in
 * what criarPessoas gives.
 */
const [membro, lider, equipe] = [1, 5, 9];

/**
 * The id is the position plus one, and the plans refer to it through idTipo: 4 is 'Curso'.
 * Reordering the names would change the type of existing events.
 */
export const tiposDeEvento = ['Retiro', 'Ação social', 'Conferência', 'Curso'].map((tipo, i) => ({ id: i + 1, tipo }));

/**
 * Numbered by position too; the first column of the lessons below points to these ids.
 */
const modulos = ['Em que cremos', 'Como vivemos', 'Os primeiros anos', 'Crescendo juntos'].map((nome, i) => ({
  id: i + 1,
  nome,
}));

/**
 * The block of type 2 holds a path without a host; get-layout-aula puts the request's origin
 * before it.
 */
const ilustracoes = [
  { tipo: '3', conteudo: 'familia-aula.svg' },
  { tipo: '1', conteudo: '<p>Assista ao vídeo e anote no <a href="https://vidanova.example/caderno">caderno</a>.</p>' },
  { tipo: '2', conteudo: '/fora/video-curto/aula' },
];
const leituras = [
  { nome: 'Apostila', subtitulo: 'Para ler antes da aula', url: 'https://vidanova.example/apostila', target: '_blank' },
  { nome: 'Para saber mais', subtitulo: null, url: 'https://vidanova.example/leituras', target: '_system' },
];

/**
 * Lesson ids come from the position, 1 to 9, and the course plans count on that order. `as const`
 * keeps each row a pair, so idModulo is typed as a number and nome as text. Lessons with an even
 * id get the extra blocks and links, the others a single text block and no links. The extra blocks
 * are the same objects in each of them.
 */
const aulas: AulaDemo[] = (
  [
    [1, 'A Bíblia'],
    [1, 'A graça'],
    [2, 'A oração'],
    [2, 'A comunidade'],
    [3, 'Afeto e limites'],
    [3, 'A rotina da casa'],
    [3, 'Telas e brincadeiras'],
    [4, 'Conversas difíceis'],
    [4, 'A fé em família'],
  ] as const
).map(([idModulo, nome], i) => ({
  id: i + 1,
  idModulo,
  nome,
  layout: [
    { tipo: '1', conteudo: `<h2>${nome}</h2><p>Leia o capítulo ${i + 1} da apostila e traga uma pergunta.</p>` },
    ...(i % 2 ? ilustracoes : []),
  ],
  linksUteis: i % 2 ? leituras : [],
}));

/** Days from today, the hours, the subject or a lesson's id, and the place. */
type Data = [dia: number, inicio: string, fim: string, materia: string | number, local?: string];
/**
 * A plan states what differs from the defaults in criarEventos; just the subject and the dates are
 * required.
 */
type Plano = Partial<EventoDemo> & { tema: string; datas: Data[] };

/**
 * Spread at the head of a plan, so that the fields written after it win.
 */
const curso = { entidade: 'ensino', idTipo: 4 } as const;
/**
 * Gives consecutive lessons, one for each day. Five days with `primeira` 5 make lessons 5 to 9, so
 * the list of days must not run past the last lesson.
 */
const aulasEm = (dias: number[], primeira: number, inicio: string, fim: string, local?: string) =>
  dias.map((dia, i): Data => [dia, inicio, fim, primeira + i, local]);

/** Their ids count from 1, and so do those of their encounters. */
const planos = (): Plano[] => [
  {
    tema: 'Acampamento de Famílias',
    imagem: 'acampamento-familias.svg',
    observacao: 'Leve agasalho, lanterna e roupa de cama.',
    datas: [
      [12, '19:30', '22:00', 'Chegada e fogueira', 'gramado do lago'],
      [13, '09:00', '17:00', 'Trilha do mirante'],
      [14, '10:00', '12:00', 'Celebração de encerramento', 'capela'],
    ],
    responsaveis: [equipe, lider, 12],
    cores: { fundo: '#26405c', texto: '#ffffff' },
    layout: [
      { tipo: '6', conteudo: 'O acampamento já começou!' },
      {
        tipo: '1',
        conteudo:
          '<h2>Três dias na serra</h2><p>Trilha, rio gelado e <strong>histórias em volta do fogo</strong>.\nVeja <a href="https://vidanova.example/mochila">o que levar</a>.</p>',
      },
      { tipo: 2, conteudo: '/fora/video-curto/serra' },
      { tipo: '5', conteudo: 'Programação própria para as crianças', imagem: 'criancas-acampamento.svg' },
      { tipo: '3', conteudo: 'caminho-serra.svg' },
      { tipo: '4', conteudo: 'Programação' },
    ],
    lotes: [
      { id: 1, nome: 'Barraca', valor: 18000 },
      { id: 2, nome: 'Chalé', valor: 32000, regra: 'Crianças de até 5 anos não pagam' },
    ],
    servicos: [
      { id: 1, nome: 'Ônibus', categoria: 'Transporte', valor: 4000 },
      { id: 2, nome: 'Camiseta', categoria: 'Lembranças', valor: 3500 },
    ],
    perguntas: [
      { id: 1, pergunta: 'É o seu primeiro acampamento?', alternativas: ['Sim', 'Não'] },
      { id: 2, pergunta: 'Tem alguma restrição alimentar?', alternativas: [] },
    ],
  },
  {
    tema: 'Mutirão de Alimentos',
    idTipo: 2,
    imagem: 'acao-alimento.svg',
    datas: [[-12, '09:30', '13:00', 'Montagem das cestas', 'salão social']],
    inscricoes: 'nenhuma',
    certificado: true,
  },
  {
    tema: 'Encontro de Casais',
    idTipo: 3,
    imagem: 'cafe-casais.svg',
    datas: [[20, '19:30', '22:30', 'Jantar e conversa', 'salão social']],
    lotes: [{ id: 1, nome: 'Casal', valor: 15000, regra: '10% até o fim do mês' }],
    servicos: [
      { id: 1, nome: 'Jantar', categoria: 'Refeições', valor: 6000 },
      { id: 2, nome: 'Berçário', categoria: 'Crianças', valor: 0 },
    ],
    perguntas: [
      { id: 1, pergunta: 'Qual prato vocês preferem?', alternativas: ['Massa', 'Peixe'] },
      { id: 2, pergunta: 'Há quanto tempo estão juntos?', alternativas: [] },
    ],
    regraPagamento: '1',
  },
  {
    ...curso,
    tema: 'Fundamentos da Fé',
    imagem: 'biblia-fundamentos.svg',
    datas: aulasEm([-150, -143, -136, -129], 1, '19:30', '21:00', 'sala 1'),
    inscricoes: 'nenhuma',
    finalizado: true,
    certificado: true,
  },
  {
    ...curso,
    tema: 'Criação de Filhos',
    imagem: 'familia-filhos.svg',
    datas: aulasEm([-21, -14, -7, 0, 7], 5, '20:00', '21:30', 'sala 2'),
    responsaveis: [lider],
    lotes: [{ id: 1, nome: 'Matrícula com apostila', valor: 4500 }],
    servicos: [{ id: 1, nome: 'Apostila', categoria: 'Material', valor: 0 }],
  },
  {
    tema: 'Retiro de Famílias',
    imagem: 'caminho-retiro.svg',
    datas: [[-40, '08:00', '18:00', 'Um dia de descanso']],
    inscricoes: 'nenhuma',
  },
  {
    tema: 'Conferência #Juntos, uma noite de louvor e gratidão com as igrejas da cidade',
    idTipo: 3,
    observacao: 'Transmissão ao vivo; o endereço chega por e-mail.\nConvide alguém!',
    datas: [[47, '19:00', '22:00', 'Noite de louvor']],
    online: true,
    responsaveis: [],
    inscricoes: 'na secretaria',
  },
  {
    ...curso,
    tema: 'Criação de Filhos, turma da manhã',
    imagem: 'criancas-manha.svg',
    datas: aulasEm([-18, -11, -4, 3, 10], 5, '09:00', '10:30'),
    checkInAntecipado: true,
  },
  {
    idInstituicao: 2,
    tema: 'Retiro de Verano',
    imagem: 'acampamento-verano.svg',
    datas: [[9, '10:00', '19:00', 'Un día en la cordillera', 'cajón del maipo']],
    lotes: [{ id: 1, nome: 'General', valor: 25000 }],
  },
  {
    ...curso,
    idInstituicao: 2,
    tema: 'Escuela de Vida',
    imagem: 'planta-escuela.svg',
    datas: aulasEm([-7, 7], 1, '19:00', '20:30'),
    lotes: [{ id: 1, nome: 'Matrícula', valor: 12000 }],
  },
  {
    ...planoDoCongresso(),
    datas: [
      [-1, '19:00', '21:30', 'Noite de abertura', 'templo'],
      [0, '09:00', '18:00', 'Plenárias e oficinas', 'templo'],
      [1, '09:00', '16:00', 'Encerramento', 'templo'],
    ],
  },
  {
    tema: 'Almoço da Comunidade',
    idTipo: 2,
    imagem: 'cafe-almoco.svg',
    datas: [[0, '12:00', '15:00', 'Feijoada beneficente', 'salão social']],
    inscricoes: 'na secretaria',
    avulsa: true,
    regraPagamento: '0',
    lotes: [{ id: 1, nome: 'Convite', valor: 3000 }],
    servicos: [
      { id: 1, nome: 'Sobremesa', categoria: 'Refeições', valor: 800 },
      { id: 2, nome: 'Suco', categoria: 'Refeições', valor: 500 },
    ],
  },
];

/**
 * Activity ids must be unique across encounters, because grades are keyed by them. Ten ids are set
 * apart for each encounter: encounter 12, which gives lesson 7, has 120 and 121. Lessons up to 6
 * have the questionnaire alone.
 */
function atividadesDe(idEncontro: number, aula: AulaDemo) {
  const descricao = 'Converse em casa sobre o tema da aula e escreva meia página sobre o que vocês descobriram.';
  return [
    { id: idEncontro * 10, nome: 'Questionário', descricao: null, valor: 10 },
    ...(aula.id > 6 ? [{ id: idEncontro * 10 + 1, nome: 'Tarefa de casa', descricao, valor: 10 }] : []),
  ];
}

/**
 * Builds a fresh set of records on each call. Events and encounters come first, since
 * registrations point to events and presences to both encounters and registrations. The lists are
 * filled in place by the helpers, and the congress is added last.
 */
export function criarEventos() {
  const eventos: EventoDemo[] = [];
  const encontros: EncontroDemo[] = [];
  // `datas` is taken out here so that it does not reach the event through the spread of `plano`;
  // it becomes encounters instead.
  for (const { datas, ...plano } of planos()) {
    // Read before the push below, so the first plan gets 1. The position of a plan is therefore
    // its id, and criarInscricoes, criarPresencas and the congress call refer to events by these
    // numbers: add new plans at the end.
    const id = eventos.length + 1;
    // A plan that names another institution gets no manager from this one, and no default steward
    // either.
    const daCasa = plano.idInstituicao ? [] : [equipe];
    // `??` keeps an empty list given on purpose: the online conference has nobody responsible,
    // rather than the default.
    const responsaveis = plano.responsaveis ?? daCasa;
    for (const [dia, inicio, fim, materia, local] of datas) {
      // A number in `materia` finds its lesson and text finds none, so plain encounters end up
      // without a lesson, a roster or activities.
      const aula = aulas.find((uma) => uma.id === materia);
      // Counts across all events and not within one. The camp takes 1 to 3, the food drive 4, and
      // the first course starts at 6.
      const idEncontro = encontros.length + 1;
      // The lesson's name replaces its id as the subject. `codigo` is what a registrant must send
      // to salvar-presenca-code to check in without the desk.
      encontros.push({
        id: idEncontro,
        idEvento: id,
        materia: aula?.nome ?? String(materia),
        dataInicio: momento(dia, inicio),
        dataFim: momento(dia, fim),
        localFisico: local ?? null,
        idAula: aula?.id ?? null,
        idEscala: aula ? 2 : null,
        idResponsavel: responsaveis[0] ?? null,
        codigo: `encontro-${idEncontro}`,
        atividades: aula ? atividadesDe(idEncontro, aula) : [],
      });
    }
    // The encounters of this event must already be stored, since its period is read from the end
    // of the list: with three dates the start comes from at(-3) and the end from at(-1). Each plan
    // therefore needs at least one date, in order; with none, at(-0) would pick the first
    // encounter of all. `...plano` comes last so that its fields replace the defaults above it.
    eventos.push({
      id,
      uuid: `e0000000-0000-4000-8000-${String(id).padStart(12, '0')}`,
      idInstituicao: 1,
      entidade: 'evento',
      idTipo: 1,
      dataInicio: encontros.at(-datas.length)!.dataInicio,
      dataFim: encontros.at(-1)!.dataFim,
      imagem: null,
      observacao: null,
      online: false,
      cores: null,
      layout: [],
      responsaveis,
      administradores: daCasa,
      inscricoes: 'abertas',
      avulsa: false,
      checkInAntecipado: false,
      regraPagamento: null,
      lotes: [{ id: 1, nome: 'Participação', valor: 0 }],
      servicos: [],
      workshops: [],
      perguntas: [],
      finalizado: false,
      certificado: false,
      ...plano,
    });
  }
  const inscricoes = criarInscricoes(eventos);
  // Runs before the congress is filled. Its opening night is already past, so registrations
  // present by now would be given presences by the general rule, including those that
  // lotarCongresso leaves absent.
  const presencas = criarPresencas(encontros, inscricoes);
  // Index 10 is event 11, the congress; a plan inserted before it would fill another event.
  const convidados = lotarCongresso(eventos[10]!, criarPessoas(), { encontros, inscricoes, presencas });
  // The lessons are a constant of the module, so a copy is handed out: a change made to one set
  // does not show in the next.
  return { eventos, modulos, aulas: structuredClone(aulas), encontros, inscricoes, presencas, convidados };
}

function criarInscricoes(eventos: EventoDemo[]) {
  const inscricoes: InscricaoDemo[] = [];
  // Registers several people in one event with the same details. The details are cloned for each
  // person, or they would all share one payment object, and `pago` is reused across calls as well.
  // Fields in `mais` come after the default date and could replace it.
  const em = (idEvento: number, dia: number, pessoas: number[], mais: Parameters<typeof inscrever>[3] = {}) => {
    for (const idPessoa of pessoas)
      inscrever(inscricoes, eventos[idEvento - 1]!, idPessoa, {
        data: momento(dia, '18:40'),
        ...structuredClone(mais),
      });
  };
  // The base payment, one instalment and paid; the calls below override what differs.
  const pago = { forma: 'CARTÃO DE CRÉDITO', parcelas: 1, pagas: 1, vencido: false, desconto: 0 };
  // Found by login, because the id is not fixed in this file; event 10 belongs to the second
  // institution.
  const outra = criarPessoas().find(({ conta }) => conta?.login === 'outra')!.id;

  // One of three instalments is paid, and somebody else made the registration. The keys of
  // `respostas` are the ids of the event's questions: 1 asks for the dish, 2 for the years
  // together.
  em(3, -6, [membro], {
    idInscritoPor: 2,
    pagamento: { ...pago, parcelas: 3, desconto: 1500 },
    servicos: [1, 2],
    respostas: { 1: 'Peixe', 2: 'Há 14 anos' },
  });
  em(5, -30, [membro, 2, equipe], { pagamento: { ...pago, forma: 'TRANSFERÊNCIA' }, servicos: [1] });
  // Overdue with nothing paid, yet still free to check in, because event 5 sets no payment rule.
  em(5, -29, [12], { pagamento: { ...pago, forma: 'BOLETO', pagas: 0, vencido: true } });
  // A withdrawn registration stays in the list; criarPresencas passes over it.
  em(5, -28, [13], { desistente: true, pagamento: null });
  em(1, -3, [lider, 6, 7, 8, 20], { pagamento: pago, servicos: [1] });
  em(2, -20, [membro, lider, 7, equipe, 12, 13], { pagamento: null });
  em(3, -5, [2, lider, 6], { pagamento: pago });
  em(4, -160, [membro, lider, 6, equipe, 20]);
  em(6, -60, [membro, 2, 3, 4, lider, 6, equipe, 10]);
  // `membro` is not registered in the morning class, and that is what makes the lesson made up
  // there a case of its own.
  em(8, -25, [16, 17, 20, 21]);
  em(10, -10, [outra], { pagamento: pago });
  // Four units of the same lot in one registration, where the other calls leave the lots to
  // inscrever.
  em(12, -4, [lider, 12], { pagamento: pago, lotes: [{ idLote: 1, quantidade: 4 }], servicos: [1, 2] });
  em(12, -2, [15], { pagamento: { ...pago, pagas: 0 } });
  return inscricoes;
}

/** Nearly everybody came to what is past; `membro` missed one lesson, and made it up in the morning class. */
function criarPresencas(encontros: EncontroDemo[], inscricoes: InscricaoDemo[]) {
  const presencas: PresencaDemo[] = [];
  // Marks a registration as present at an encounter, which need not be of the registration's own
  // event.
  const veio = ({ id, dataInicio, atividades }: EncontroDemo, inscricao: InscricaoDemo) => {
    // Grades are kept in hundredths, as salvar-notas-participante stores them, and fall between
    // 700 and 1000. Encounter 12 and person 1 give 13, remainder 1, so 800, or 8 out of 10.
    const nota = { nota: 700 + ((id + inscricao.idPessoa) % 4) * 100, data: dataInicio.slice(0, 10) };
    // One grade object serves all activities of the encounter. That holds because saving a grade
    // puts a new object in its place and does not change the old one.
    Object.assign(presencaDe(presencas, id, inscricao.id), {
      presente: true,
      entrada: { data: dataInicio, idFamiliar: null, observacao: null },
      notas: Object.fromEntries(atividades.map((atividade) => [atividade.id, nota])),
    });
  };
  // The limit is the start of today, so an encounter held earlier today has no presences yet.
  for (const encontro of encontros.filter(({ dataFim }) => dataFim < momento(0, '00:00'))) {
    for (const inscricao of inscricoes.filter(({ idEvento }) => idEvento === encontro.idEvento)) {
      const { idPessoa, desistente } = inscricao;
      // Lesson 6 of the evening course is encounter 11. The presence goes to encounter 18, the
      // same lesson in event 8, but keeps the registration of event 5. `participante` in
      // encontro.ts has a second search for this case.
      if (idPessoa === membro && encontro.idAula === 6)
        veio(
          encontros.find(({ idEvento, idAula }) => idEvento === 8 && idAula === 6)!,
          inscricao,
        );
      else if (!desistente && (idPessoa === membro || (encontro.id + idPessoa) % 5)) veio(encontro, inscricao);
    }
  }
  return presencas;
}
