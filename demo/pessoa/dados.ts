// The people of the two institutions: families with their addresses, and who may do what.
import type { Contato, Pessoa } from '../../src/app/services/pessoa.ts';
import type { Endereco } from '../../src/app/services/endereco.ts';
import { dia } from '../datas.ts';
import type { Privacidade } from '../privacidade/dados.ts';

/**
 * What a person needs to sign in and what they may do. A person without a Conta fails every check
 * made through pode.
 */
export interface Conta {
  login: string;
  senha: string;
  /**
   * Keyed by the name of the permission. A missing key and 0 both refuse, and any other number
   * grants.
   */
  perm: Record<string, number>;
  lider?: number;
  admOracao?: number;
  admEscala?: number;
  /** The id of the linked social account. */
  facebook?: string;
  aceite: boolean;
}

export interface PessoaDemo extends Pessoa {
  id: number;
  idInstituicao: number;
  apiKey: string;
  contato: Contato;
  endereco: Endereco;
  /**
   * The key that makes two people relatives: the rights compare it for equality. It joins the
   * institution's id and the surname, as in '1 Souza', so the same surname in two institutions
   * does not make one family.
   */
  familia: string;
  /** Role in the family. */
  papel: 'pai' | 'mãe' | 'filho' | 'filha' | 'avó' | 'avô';
  /** By a guardian's id, what this person is to them (a kinship's id); false for one who has stepped back. */
  autorizados?: Record<number, number | false>;
  conta?: Conta;
  isAnonimo?: number;
  privacidade?: Privacidade;
}

const senhaDemonstracao = 'demonstracao';
export const tokenAnonimo = 'visitante-da-demonstracao';

/**
 * The 'equipe' account below receives each of these with the value 1. A permission added here
 * reaches that account without further change.
 */
const todas = [
  'PESSOA_VISUALIZAR',
  'PESSOA_CADASTRAR',
  'PESSOA_EDITAR',
  'PESSOA_MIGRAR',
  'VISITANTE_VISUALIZAR',
].concat('VISITANTE_CADASTRAR', 'VISITANTE_EDITAR', 'ACOMPANHAMENTO', 'ORACAO_DADOS_CONTATO');

/**
 * The age is in whole years. Without a tipo the person is a member.
 */
type Membro = [nome: string, papel: PessoaDemo['papel'], idade: number, tipo?: 'visitante'];

/**
 * The order matters, because a person's id is their position across all three lists. Beatriz is 1,
 * and after two families of four Renata is 9, the two ids that the sample notes use. A family
 * inserted in the middle moves the ids after it, and with them the codes, portraits, birthdays and
 * phone numbers. The address helpers are called here before they appear; that works because
 * function declarations are hoisted, and constants holding arrow functions would fail on loading.
 */
const familias: [sobrenome: string, endereco: Endereco, ...Membro[]][] = [
  [
    'Ferreira Lima',
    sp('Rua das Acácias', '128', 'Jardim Paulista', '01420-001', 'Apto 42'),
    ['Beatriz', 'mãe', 38],
    ['Rafael', 'pai', 41],
    ['Davi', 'filho', 9],
    ['Júlia', 'filha', 6],
  ],
  [
    'Souza',
    sp('Rua Bela Vista', '77', 'Bela Vista', '01321-000'),
    ['Marcos', 'pai', 47],
    ['Patrícia', 'mãe', 45],
    ['Lucas', 'filho', 19],
    ['Helena', 'filha', 13],
  ],
  [
    'Almeida',
    sp('Avenida Paulista', '900', 'Bela Vista', '01310-100', 'Sala 3'),
    ['Renata', 'mãe', 52],
    ['Cláudio', 'pai', 55],
    ['Thiago', 'filho', 24],
  ],
  [
    "D'Ávila",
    sp('Rua Augusta', '1508', 'Consolação', '01304-001'),
    ['João', 'pai', 33],
    ['Camila', 'mãe', 31],
    ['Noah', 'filho', 2],
  ],
  [
    'Nascimento',
    rj('Rua Barata Ribeiro', '210', 'Copacabana', '22011-001'),
    ['Irene', 'avó', 74],
    ['Sérgio', 'pai', 49],
    ['Adriana', 'mãe', 46],
    ['Bruno', 'filho', 16],
    ['Larissa', 'filha', 11],
  ],
  [
    'Carvalho',
    sp('Rua Vergueiro', '3185', 'Vila Mariana', '04101-300'),
    ['Eduardo', 'pai', 36],
    ['Fernanda', 'mãe', 35],
    ['Alice', 'filha', 4],
  ],
  [
    'Rocha',
    sp('Rua Domingos de Morais', '770', 'Vila Mariana', '04010-100'),
    ['Gustavo', 'pai', 29],
    ['Isabela', 'mãe', 27],
  ],
  [
    'Barbosa',
    sp('Rua Teodoro Sampaio', '1020', 'Pinheiros', '05406-050'),
    ['Vera', 'mãe', 61],
    ['Antônio', 'pai', 66],
    ['Paulo', 'filho', 34],
  ],
  [
    'Pereira',
    sp('Rua dos Pinheiros', '498', 'Pinheiros', '05422-000'),
    ['Débora', 'mãe', 42],
    ['Miguel', 'filho', 14],
    ['Sofia', 'filha', 8],
  ],
  [
    'Azevedo',
    rj('Rua Voluntários da Pátria', '45', 'Botafogo', '22270-000'),
    ['Leonardo', 'pai', 39],
    ['Tatiane', 'mãe', 37],
    ['Enzo', 'filho', 7],
    ['Manuela', 'filha', 5],
  ],
  [
    'Martins',
    sp('Rua Oscar Freire', '379', 'Cerqueira César', '01426-001'),
    ['Sônia', 'avó', 70],
    ['Alexandre', 'pai', 44],
    ['Cristina', 'mãe', 43],
    ['Pedro', 'filho', 15],
  ],
  [
    'Smith',
    fora('221B Baker Street, London NW1 6XE, United Kingdom', 71, 'REINO UNIDO'),
    ['Emily', 'mãe', 34],
    ['George', 'pai', 35],
    ['Oliver', 'filho', 3],
  ],
  ['Al Farsi', caixaPostal(), ['Omar', 'pai', 40], ['Layla', 'mãe', 38]],
  [
    'Ribeiro',
    sp('Rua Haddock Lobo', '595', 'Cerqueira César', '01414-001'),
    ['Vanessa', 'mãe', 26, 'visitante'],
    ['Caio', 'filho', 1, 'visitante'],
  ],
  [
    'Teixeira',
    sp('Alameda Santos', '2233', 'Jardim Paulista', '01419-101'),
    ['Henrique', 'pai', 31, 'visitante'],
    ['Priscila', 'mãe', 30, 'visitante'],
  ],
  ['Moreira', {}, ['Wagner', 'pai', 58, 'visitante'], ['Lúcia', 'mãe', 56, 'visitante']],
  [
    'Gomes',
    sp('Rua Cardeal Arcoverde', '1745', 'Pinheiros', '05407-002'),
    ['Natália', 'mãe', 33],
    ['Felipe', 'pai', 36],
    ['Valentina', 'filha', 10],
    ['Heitor', 'filho', 12],
  ],
  ['Dias', sp('Rua Frei Caneca', '1212', 'Consolação', '01307-002'), ['Otávio', 'avô', 79], ['Rosa', 'avó', 76]],
  [
    'Cardoso',
    rj('Rua Conde de Bonfim', '683', 'Tijuca', '20520-054'),
    ['Juliana', 'mãe', 40],
    ['Ricardo', 'pai', 43],
    ['Lorena', 'filha', 17],
  ],
  ['Nunes', sp('Rua Tutoia', '320', 'Paraíso', '04007-001'), ['Samuel', 'pai', 28], ['Raquel', 'mãe', 28]],
];

/** The people of the second institution. */
const outrasFamilias: typeof familias = [
  [
    'Rojas',
    fora('Avenida Providencia 1208, Providencia, Santiago, Chile', 41, 'CHILE'),
    ['Matías', 'pai', 37],
    ['Valentina', 'mãe', 35],
    ['Emilia', 'filha', 8],
  ],
  [
    'Fuentes',
    fora('Calle Londres 65, Santiago, Chile', 41, 'CHILE'),
    ['Catalina', 'mãe', 44],
    ['Benjamín', 'filho', 12],
  ],
];

/** The people of the first one's branch. */
const familiasDaFilial: typeof familias = [
  [
    'Albuquerque de Vasconcellos Figueiredo',
    { ...sp('Avenida Ana Costa', '480', 'Gonzaga', '11060-002'), idCidade: null, cidadeNome: 'Santos' },
    ['Marlene', 'mãe', 48],
    ['Osvaldo', 'pai', 50],
  ],
];

/**
 * The key is the full name exactly as criarPessoas joins it, first name, space, surname. A key
 * that differs by one accent matches nobody, and that person is left without an account, with no
 * error. Only an account that has not accepted yet states aceite; the others get true in pessoa.
 */
const contas: Record<string, Omit<Conta, 'senha' | 'aceite'> & { aceite?: false }> = {
  'Beatriz Ferreira Lima': { login: 'membro', perm: {}, facebook: '100001' },
  'Marcos Souza': {
    login: 'lider',
    perm: { VISITANTE_VISUALIZAR: 1, VISITANTE_CADASTRAR: 1, PESSOA_VISUALIZAR: 1 },
    lider: 1,
  },
  'Renata Almeida': {
    login: 'equipe',
    perm: Object.fromEntries(todas.map((chave) => [chave, 1])),
    lider: 1,
    admOracao: 1,
    admEscala: 1,
  },
  'Matías Rojas': { login: 'outra', perm: {} },
  'Eduardo Carvalho': { login: 'novato', perm: {}, aceite: false },
};

/**
 * Each call builds new person objects, so what changes in one person's own fields does not show up
 * in a later call's list.
 */
export function criarPessoas(): PessoaDemo[] {
  const pessoas: PessoaDemo[] = [];
  // The number beside each list becomes idInstituicao. Ids carry on from one list to the next and
  // do not restart, so an id is unique across the institutions.
  for (const [idInstituicao, lista] of [
    [1, familias],
    [2, outrasFamilias],
    [3, familiasDaFilial],
  ] as const) {
    for (const [sobrenome, endereco, ...membros] of lista) {
      for (const [nome, papel, idade, tipo] of membros) {
        // The argument is worked out before the push, so the first person sees a length of 0 and
        // gets id 1.
        pessoas.push(
          pessoa(pessoas.length + 1, `${nome} ${sobrenome}`, {
            idInstituicao,
            sobrenome,
            endereco,
            papel,
            idade,
            tipo,
          }),
        );
      }
    }
  }
  // Who came for the first time yesterday has left only a name.
  for (const pessoa of pessoas) if (!pessoa.endereco.idPais) Object.assign(pessoa, { foto: null, contato: {} });
  return pessoas;
}

/**
 * Builds the whole record from the id, the name and a few facts. Everything made up follows from
 * the id, so the same lists give the same people each time, apart from birth dates, which are
 * counted from the current day.
 */
function pessoa(
  id: number,
  nome: string,
  {
    idInstituicao,
    sobrenome,
    endereco,
    papel,
    idade,
    tipo,
  }: {
    idInstituicao: number;
    sobrenome: string;
    endereco: Endereco;
    papel: PessoaDemo['papel'];
    idade: number;
    tipo?: 'visitante';
  },
): PessoaDemo {
  // 1 goes with the three male roles and 2 with the rest, so a new male role has to be added to
  // this list as well.
  const idSexo = ['pai', 'filho', 'avô'].includes(papel) ? 1 : 2;
  // From 18 on a person has a taxpayer number, an e-mail and a mobile phone; below that these are
  // null. It also decides the subtype of members.
  const adulto = idade >= 18;
  // Undefined for most people, and the && at the end of the record then leaves conta undefined
  // too.
  const conta = contas[nome];
  const apelido = nome.split(' ')[0]!;
  const chile = idInstituicao === 2;
  return {
    id,
    codigo: 1000 + id,
    nome,
    apelido,
    foto: `retrato-${id}.svg`,
    // Some have their birthday today, the others all around the year.
    nascimento: dia(id % 13 === 1 ? 0 : -((id * 37) % 360), -idade),
    idSexo,
    sexo: idSexo === 1 ? 'Masculino' : 'Feminino',
    estadoCivil: papel === 'pai' || papel === 'mãe' ? 'Casado(a)' : 'Solteiro(a)',
    cpf: adulto ? cpf(id) : null,
    idPessoaTipo: tipo ? 5 : 1,
    tipoPessoa: tipo ? 'Visitante' : 'Membro',
    subTipoPessoa: tipo ? 'Primeira visita' : adulto ? 'Comungante' : 'Não comungante',
    idInstituicao,
    uuid: `00000000-0000-4000-8000-${String(id).padStart(12, '0')}`,
    apiKey: `sessao-${id}-${(id * 7919) % 100_000}`,
    contato: {
      email: adulto
        ? `${apelido
            .normalize('NFD')
            .replace(/[^A-Za-z]/g, '')
            .toLowerCase()}${id}@exemplo.org`
        : null,
      telCelular: adulto ? (chile ? `9${61000000 + id * 1117}` : `119${81000000 + id * 1117}`) : null,
      ddiTelCelular: chile ? '+56' : '+55',
      telResidencial: adulto && !chile && id % 3 === 0 ? `113${1000000 + id * 911}` : null,
      ddiTelResidencial: chile ? '+56' : '+55',
      idOperadora: (id % 4) + 1,
    },
    endereco: { id, ...endereco },
    familia: `${idInstituicao} ${sobrenome}`,
    papel,
    conta: conta && { aceite: true, ...conta, senha: senhaDemonstracao },
  };
}

/** A well-formed taxpayer number, different for each id. */
function cpf(id: number) {
  // The nine base digits. For id 1 the sum is 118654321. From id 117 on it has ten digits, and the
  // slice drops the last one to keep the length.
  const digitos = String(111_000_000 + id * 7_654_321)
    .slice(0, 9)
    .split('')
    .map(Number);
  // Two check digits, one per pass. The second pass starts its weights at 11 and includes the
  // digit that the first has just pushed, so the passes cannot be swapped.
  for (const inicio of [10, 11]) {
    // For id 1 the weights 10 down to 2 give 195, which leaves 8 when divided by 11. The second
    // pass gives 232, which leaves 1.
    const resto = digitos.reduce((soma, digito, i) => soma + digito * (inicio - i), 0) % 11;
    // A remainder of 0 or 1 becomes 0, since 11 minus it would not fit in one digit. For id 1 the
    // remainders 8 and 1 give the digits 3 and 0, so the number is 11865432130.
    digitos.push(resto < 2 ? 0 : 11 - resto);
  }
  return digitos.join('');
}

/**
 * The part that addresses in Brazil share. They are kept in separate fields with formatado null,
 * and the caller adds state, city and region.
 */
function brasil(logradouro: string, numero: string, bairro: string, cep: string, complemento: string | null): Endereco {
  return { idPais: 27, paisNome: 'BRASIL', cep, logradouro, numero, bairro, complemento, formatado: null };
}

/**
 * State, city and region are fixed here, so they have to be overridden after the spread for
 * another city, as the branch's family does with Santos.
 */
function sp(
  logradouro: string,
  numero: string,
  bairro: string,
  cep: string,
  complemento: string | null = null,
): Endereco {
  return {
    ...brasil(logradouro, numero, bairro, cep, complemento),
    idEstado: 26,
    estadoSigla: 'SP',
    idCidade: 2601,
    cidadeNome: 'São Paulo',
    idRegiao: 1,
  };
}

function rj(logradouro: string, numero: string, bairro: string, cep: string): Endereco {
  return {
    ...brasil(logradouro, numero, bairro, cep, null),
    idEstado: 19,
    estadoSigla: 'RJ',
    idCidade: 1901,
    cidadeNome: 'Rio de Janeiro',
    idRegiao: 2,
  };
}

/**
 * The reverse of brasil: the address is one ready text, with no separate street, district or city.
 * Whoever reads bairro or cidadeNome from it gets undefined.
 */
function fora(formatado: string, idPais: number, paisNome: string): Endereco {
  return { idPais, paisNome, formatado };
}

/**
 * Carries both the separate fields and the ready text, so the two have to be changed together. The
 * country id must be present, because criarPessoas takes an address without one as the mark of
 * somebody who has left only a name.
 */
function caixaPostal(): Endereco {
  const partes = { logradouro: 'Al Wasl Road', numero: '12', cep: '48800', cidadeNome: 'Dubai', estadoNome: 'Dubai' };
  return {
    idPais: 2,
    paisNome: 'EMIRADOS ÁRABES UNIDOS',
    ...partes,
    formatado: 'Al Wasl Road, 12, Dubai, 48800 - Dubai - EMIRADOS ÁRABES UNIDOS',
  };
}
