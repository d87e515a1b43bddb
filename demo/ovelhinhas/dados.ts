// The classes of the children's ministry, their meetings, and the children who came.
import { momento } from '../datas.ts';
import { criarPessoas, type PessoaDemo } from '../pessoa/dados.ts';
import { anosDe, menor, responsaveisPor } from '../pessoa/responsaveis.ts';
import { incluir } from '../tabelas.ts';

export interface TurmaDemo {
  id: number;
  idInstituicao: number;
  nome: string;
  imagem: string | null;
  tipo: string | null;
  /**
   * Ages in full years, both ends included: 4 to 6 takes a child who is 6.
   */
  de: number;
  ate: number;
  responsaveis: number[];
}

export interface ReuniaoDemo {
  id: number;
  id_ovelhinhas: number;
  tema: string;
  limite: string | null;
  status: string;
  resumo: string | null;
  data_inicio: string;
  data_fim: string | null;
}

interface Passagem {
  idResponsavel: number;
  momento: string;
}

/**
 * The two optional passages give the state: neither means enrolled but not arrived, `entrada`
 * alone means in the room, and both mean the child has left.
 */
export interface InscricaoDemo {
  idReuniao: number;
  idCrianca: number;
  entrada?: Passagem;
  saida?: Passagem;
}

const licoes = ['A arca de Noé', 'Davi e Golias', 'Jonas e o grande peixe', 'A multiplicação dos pães'];

export const cabe = ({ de, ate }: TurmaDemo, crianca: PessoaDemo) => {
  // An unknown age becomes -1, which is below the `de` of every class listed here, so a child
  // without one fits none of them.
  const anos = anosDe(crianca) ?? -1;
  return anos >= de && anos <= ate;
};

export function criarDados() {
  const pessoas = criarPessoas();
  // Takes the first person whose name starts with the text. A name that matches nobody throws
  // here, while the data is being built.
  const id = (nome: string) => pessoas.find((uma) => uma.nome.startsWith(nome))!.id;
  const turmas = (
    [
      [1, 'Berçário', 'familia-bercario.svg', 'Bebês e primeiros passos', 0, 3, 'Renata,Camila'],
      [1, 'Jardim', 'planta-jardim.svg', 'Pré-escola', 4, 6, 'Renata,Fernanda,Tatiane'],
      [1, 'Primários', 'criancas-primarios.svg', 'Primeiros leitores', 6, 9, 'Renata,Marcos,Patrícia'],
      [1, "Juniores da Estrela d'Alva, turma de preparação para os adolescentes", null, null, 10, 12, 'Renata'],
      [2, 'Pequeños', 'criancas-pequenos.svg', null, 3, 12, 'Catalina,Matías'],
      [3, 'Peixinhos', 'batismo-peixinhos.svg', 'Turma única', 0, 12, 'Marlene,Renata'],
    ] as const
  ).map(([idInstituicao, nome, imagem, tipo, de, ate, nomes], i): TurmaDemo => {
    // Ids follow the order of the list, starting at 1, so `turmas[1]` has id 2 and the juniors,
    // fourth in the list, have id 4. Inserting a class in the middle shifts the code below that
    // relies on these positions.
    return { id: i + 1, idInstituicao, nome, imagem, tipo, de, ate, responsaveis: nomes.split(',').map(id) };
  });

  const reunioes: ReuniaoDemo[] = [];
  const inscricoes: InscricaoDemo[] = [];
  // `dias` counts from today and a negative value makes the meeting finished. `mais` is spread
  // last, so it can override any default, the status included. The new meeting's id is returned
  // for the enrolments.
  const marcar = (turma: TurmaDemo, dias: number, tema: string, mais: Partial<ReuniaoDemo> = {}) =>
    incluir(reunioes, {
      id_ovelhinhas: turma.id,
      tema,
      limite: '20',
      status: dias < 0 ? 'finalizado' : 'agendado',
      resumo: null,
      data_inicio: momento(dias, '09:00'),
      data_fim: momento(dias, '11:00'),
      ...mais,
    }).id;
  const criancas = pessoas.filter(menor);
  function vieram(turma: TurmaDemo, idReuniao: number, dias: number, veio: (crianca: PessoaDemo) => boolean) {
    for (const crianca of criancas.filter((uma) => uma.idInstituicao === turma.idInstituicao && cabe(turma, uma))) {
      const [quem] = responsaveisPor({ pessoas }, crianca);
      // A child without a guardian is left out, because each passage has to name one.
      if (!quem || !veio(crianca)) continue;
      // For today's meeting `dias` is 0, so no exit is recorded and the children are still in the
      // room.
      const as = (hora: string) => ({ idResponsavel: quem.id, momento: momento(dias, hora) });
      inscricoes.push({
        idReuniao,
        idCrianca: crianca.id,
        entrada: as('08:52'),
        saida: dias ? as('11:06') : undefined,
      });
    }
  }
  // Today's come first. The juniors have none, and the family of `membro` has yet to arrive.
  for (const turma of turmas.filter(({ id }) => id !== 4))
    vieram(turma, marcar(turma, 0, 'A ovelha perdida'), 0, ({ familia }) => !/Ferreira|Rojas/.test(familia));
  for (const turma of turmas) {
    licoes.forEach((tema, i) => {
      // The four lessons fall 28, 21, 14 and 7 days ago.
      const dias = 7 * (i - 4);
      // The remainder makes each child miss about one lesson in three: a child with id 4 misses i
      // = 2, since 4 + 2 divides by 3, and comes to the others.
      vieram(turma, marcar(turma, dias, tema), dias, (uma) => (uma.id + i) % 3 > 0 && uma.id !== id('Sofia'));
    });
  }
  marcar(turmas[1]!, -3, 'Piquenique no parque', { status: 'cancelado', limite: null, resumo: 'Choveu.' });
  // With no `limite`, the meeting takes any number of children.
  const acampadentro = marcar(turmas[2]!, 6, 'Acampadentro', { limite: null, data_fim: null });
  // These enrolments have no `entrada`: the children are expected but have not arrived. Age is not
  // checked here, unlike in `vieram`.
  for (const { id, idInstituicao } of criancas)
    if (idInstituicao === 1) inscricoes.push({ idReuniao: acampadentro, idCrianca: id });

  const cuidados: { id: number; idPessoa: number; especial: string | null; alimenticia: string | null }[] = [
    { id: 1, idPessoa: id('Júlia'), especial: null, alimenticia: 'Alergia a amendoim' },
    { id: 2, idPessoa: id('Enzo'), especial: 'Usa aparelho auditivo', alimenticia: 'Sem lactose' },
  ];
  return { turmas, turmasReunioes: reunioes, turmasInscricoes: inscricoes, cuidados };
}
