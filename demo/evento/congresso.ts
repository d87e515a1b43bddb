// The large event: 300 registrants, of the institution and from elsewhere, and a first day that is over.
import { dia, momento } from '../datas.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import { responsaveisPor } from '../pessoa/responsaveis.ts';
import { inscrever, presencaDe } from './registros.ts';
import type { EncontroDemo, EventoDemo, InscricaoDemo, PresencaDemo } from './tipos.ts';

/**
 * The institution's own people are counted in this number, and guests are made up to fill the
 * rest.
 */
const total = 300;
/**
 * Twenty first names and fifteen surnames make 300 different pairs, enough for every guest index
 * below `total`. Splitting on any white space also swallows the line break and indent inside the
 * text.
 */
const nomes = `Abel Bianca Célio Dalva Elias Flávia Gilberto Heloísa Ismael Joana Kléber Lívia Moisés Noemi Orlando
  Quitéria Rute Silas Telma Ulisses`.split(/\s+/);
const sobrenomes = `Amaral Brandão Coutinho Drummond Esteves Fontes Guimarães Holanda Leite Macedo Queiroz Sant'Anna
  Tavares Valadares Xavier`.split(/\s+/);

/**
 * A function, so each call works out the dates anew and hands over objects that no other set of
 * events shares.
 */
export const planoDoCongresso = () => ({
  tema: 'Congresso Vida em Comum',
  idTipo: 3,
  imagem: 'festa-congresso.svg',
  regraPagamento: '1' as const,
  lotes: [
    { id: 1, nome: 'Inteira', valor: 9000 },
    { id: 2, nome: 'Criança', valor: 0 },
  ],
  servicos: [
    {
      id: 1,
      nome: 'Almoço',
      categoria: 'Refeições',
      valor: 0,
      horaInicio: momento(0, '12:00'),
      horaFim: momento(0, '13:30'),
    },
    { id: 2, nome: 'Caneca', categoria: 'Lembranças', valor: 2500, horaInicio: momento(0, '08:00') },
  ],
  workshops: [
    { id: 1, tema: 'Música em casa', dataInicio: momento(0, '14:00'), dataFim: momento(0, '15:30') },
    { id: 2, tema: 'Finanças da família', dataInicio: momento(1, '14:00'), dataFim: null },
  ],
});

/**
 * The lists are shared with the caller: lotarCongresso searches the encounters and adds to the
 * other two in place.
 */
interface Registros {
  encontros: EncontroDemo[];
  inscricoes: InscricaoDemo[];
  presencas: PresencaDemo[];
}

/** Gives its guests: adults whom the platform knows only by their registration, and no directory lists. */
export function lotarCongresso(
  evento: EventoDemo,
  pessoas: PessoaDemo[],
  { encontros, inscricoes, presencas }: Registros,
) {
  // Whoever manages the event is left out of the registrants, and a guest takes the place, so the
  // total holds.
  const daCasa = pessoas.filter(({ id, idInstituicao }) => idInstituicao === 1 && !evento.administradores.includes(id));
  const convidados = Array.from({ length: total - daCasa.length }, (_, i) => convidado(i));
  // The first match is the opening night, because encounters are stored in the order of the plan's
  // dates.
  const abertura = encontros.find(({ idEvento }) => idEvento === evento.id)!;

  for (const pessoa of [...daCasa, ...convidados]) {
    const { id } = pessoa;
    // A child with one relative is brought and collected by the same person; with two, the second
    // collects. When nobody is found both are undefined, and the person gets the adult lot.
    const [responsavel, outro = responsavel] = responsaveisPor({ pessoas }, pessoa);
    const vencido = id % 23 === 0;
    // The remainders of the id spread the cases evenly and give the same result on each run. Guest
    // 5001 has remainder 0 by three and gets service 1 and no workshop; 5002 gets both services
    // and both workshops. Guest 5005 divides by seven, so one of two instalments is paid without
    // being overdue; 5014 divides by 23 and is overdue.
    const inscricao = inscrever(inscricoes, evento, id, {
      data: momento(-10 - (id % 20), '18:40'),
      lotes: [{ idLote: responsavel ? 2 : 1, quantidade: 1 }],
      pagamento: { forma: 'BOLETO', parcelas: 2, pagas: vencido || id % 7 === 0 ? 1 : 2, vencido, desconto: 0 },
      servicos: [[1], [1, 2], []][id % 3],
      workshops: [[], [1, 2], [1]][id % 3],
    });
    // These people are registered but did not come. Overdue ones must be skipped, since this
    // event's payment rule would have refused them at the desk.
    if (vencido || id % 5 === 0) continue;
    const observacao = responsavel ? 'Trouxe mochila e garrafa de água' : null;
    // A child has an exit whatever the id. An adult has one if the id is odd, so 5003 left and
    // 5002 was never checked out.
    Object.assign(presencaDe(presencas, abertura.id, inscricao.id), {
      presente: true,
      entrada: { data: abertura.dataInicio, idFamiliar: responsavel?.id ?? null, observacao },
      saida: responsavel || id % 2 ? { data: abertura.dataFim, idFamiliar: outro?.id ?? null, observacao: null } : null,
    });
  }
  // Guests are not added to `pessoas`, so the caller must keep this list to be able to find them
  // by id.
  return convidados;
}

function convidado(i: number): PessoaDemo {
  const id = 5001 + i;
  // The first guest gets a very long name. After that the surname changes every twenty guests:
  // index 19 is still Amaral, and index 20 is Abel Brandão.
  const sobrenome =
    i === 0 ? 'de Alcântara Bittencourt Montenegro dos Santos Wanderley' : sobrenomes[Math.floor(i / nomes.length)];
  // Ages run from 22 to 68, so no guest is a child. Each has a `familia` of their own, which ties
  // them to nobody, and every seventh has no photo.
  return {
    id,
    nome: `${nomes[i % nomes.length]} ${sobrenome}`,
    foto: i % 7 ? `retrato-${id}.svg` : null,
    tipoPessoa: 'Visitante',
    idPessoaTipo: 5,
    idSexo: i % 2 ? 2 : 1,
    nascimento: dia(-365 * (22 + (i % 47))),
    idInstituicao: 1,
    apiKey: '',
    contato: {},
    endereco: {},
    familia: `convidado ${id}`,
    papel: i % 2 ? 'mãe' : 'pai',
  };
}
