// The two institutions: the second has its own words, another currency, and most switches the other way round.
// The first has a branch.
import type { Endereco } from '../../src/app/services/endereco.ts';
import type { Link } from '../../src/app/services/instituicao.ts';
import type { Contato } from '../../src/app/services/pessoa.ts';
import type { Config, Instituicao } from '../../src/app/services/user.ts';

/**
 * Adds to what the app knows of an institution the fields that the demo's own handlers need, such
 * as the headquarters that decides which hymnal is sung from.
 */
export interface InstituicaoDemo extends Instituicao {
  id: number;
  nome: string;
  /**
   * A bare file name, with no folder, as is `imagem`.
   */
  logo: string;
  imagem: string;
  /**
   * HTML, not plain text.
   */
  sobre: string;
  idPais: number;
  /** What newcomers type to sign up. */
  codigo: string;
  /** The id of the institution whose branch this one is. */
  idSede: number;
  /**
   * The landline is optional: only the first institution gives one.
   */
  contato: Contato;
  /**
   * Either in parts, as at the first institution, or as one `formatado` line, as at the second.
   * Code that reads an address has to accept both.
   */
  endereco: Endereco;
  /**
   * May be empty, as it is at the second institution.
   */
  links: Link[];
  /**
   * Not every entry is present: the second institution has no `maskTelApp`.
   */
  config: Config;
}

/** The switches that are on at the first institution; the second has the others on. */
const ligadas = [
  4, 8, 9, 10, 11, 12, 18, 19, 26, 46, 47, 48, 76, 79, 98, 99, 100, 101, 103, 104, 105, 106, 110, 112, 113, 117, 118,
  119, 120, 121, 122, 123, 124, 125, 144, 160, 162, 165, 166, 181, 186, 189, 193, 211, 212, 213, 214, 217, 218, 219,
];

/**
 * Builds an entry for each number from 1 to 230, with 1 for on and 0 for off; the index starts at
 * 0, hence the + 1. Taking a function lets the second institution pass the opposite test: 4 is 1
 * at the first and 0 at the second, while 5 is 0 and then 1.
 */
const switches = (ligada: (numero: number) => boolean) =>
  Object.fromEntries(Array.from({ length: 230 }, (_, i) => [i + 1, ligada(i + 1) ? 1 : 0]));

/**
 * Each call builds new records, so changes made to one set do not show in another.
 */
export function criarInstituicoes(): InstituicaoDemo[] {
  // A headquarters names itself in `idSede`, so a lookup by that field works the same for it and
  // for its branch: ids 1, 2 and 3 lead to 1, 2 and 1.
  const instituicoes: InstituicaoDemo[] = [
    {
      id: 1,
      nome: 'Comunidade Vida Nova',
      logo: 'logo-vida-nova.svg',
      imagem: 'fundo-vida-nova.svg',
      sobre: '<p>Uma comunidade de <strong>famílias</strong> no coração de São Paulo.</p>',
      idPais: 27,
      codigo: 'VIDA',
      idSede: 1,
      apiToken: 'instituicao-1',
      biblia: { apiKey: 'biblia-da-demonstracao' },
      contato: {
        email: 'contato@vidanova.example',
        telCelular: '11990001000',
        ddiTelCelular: '+55',
        telResidencial: '1130001000',
      },
      endereco: {
        idPais: 27,
        paisNome: 'BRASIL',
        logradouro: 'Rua da Consolação',
        numero: '2400',
        bairro: 'Consolação',
        cep: '01302-001',
        cidadeNome: 'São Paulo',
        estadoSigla: 'SP',
        latitude: '-23.5560',
        longitude: '-46.6600',
      },
      links: [
        { nome: 'Site da comunidade', imagem: 'igreja-site.svg', url: 'https://vidanova.example', target: '_system' },
        { nome: 'Programação da semana', url: 'https://vidanova.example/semana', target: '_blank' },
      ],
      configPortalAplicativo: switches((numero) => ligadas.includes(numero)),
      nomenclatura: {
        ovelhinha: 'Turma',
        ovelhinhas: 'Ovelhinhas',
        mda: 'Discipulado',
        discipulo: 'discípulo',
        grupo: 'Grupo',
        grupos: 'Grupos',
        ministerio: 'Ministério',
        ministerios: 'Ministérios',
        ebd: 'Classe',
        ebds: 'Classes',
        culto: 'Culto',
        cultos: 'Cultos',
        pregador: 'Pregador',
        instituicao: 'Igreja',
        hinario: 'Hinário',
        hinarios: 'Hinos',
        oracao: 'Oração',
        oracoes: 'Orações',
        testemunho: 'Testemunho',
        testemunhos: 'Testemunhos',
        testemunhar: 'Testemunhar',
        amem: 'Amém',
      },
      config: {
        ddi: '55',
        masks: { DATA: { mask: 'DD/MM/YYYY' } },
        maskTelApp: '(99)99999-9999',
        currencySymbol: 'R$',
        currencyDecimal: ',',
        currencyThousands: '.',
      },
    },
    {
      id: 2,
      nome: 'Iglesia Camino de Luz',
      logo: 'logo-camino.svg',
      imagem: 'fundo-camino.svg',
      sobre: '<p>Una iglesia abierta a todos, en Santiago.</p>',
      idPais: 41,
      codigo: 'CAMINO',
      idSede: 2,
      apiToken: 'instituicao-2',
      contato: { email: 'hola@camino.example', telCelular: '961000100', ddiTelCelular: '+56' },
      endereco: { idPais: 41, paisNome: 'CHILE', formatado: 'Avenida Libertador 1449, Santiago, Chile' },
      links: [],
      configPortalAplicativo: switches((numero) => !ligadas.includes(numero)),
      nomenclatura: {
        grupo: 'Célula',
        grupos: 'Células',
        ministerio: 'Servicio',
        ministerios: 'Servicios',
        evento: 'Encuentro',
        eventos: 'Encuentros',
        ensino: 'Escuela',
        ensinos: 'Escuelas',
        culto: 'Celebración',
        cultos: 'Celebraciones',
        pregador: 'Predicador',
        oracao: 'Intercesión',
        oracoes: 'Intercesiones',
        testemunho: 'Testimonio',
        testemunhos: 'Testimonios',
        testemunhar: 'Dar testimonio',
        amem: 'Amén',
        instituicao: 'Iglesia',
        hinario: 'Cancionero',
        hinarios: 'Cantos',
        ovelhinha: 'Sala',
        ovelhinhas: 'Corderitos',
        mda: 'Mentoría',
        discipulo: 'Aprendiz',
        discipulador: 'Mentor',
      },
      config: {
        ddi: '56',
        masks: { DATA: { mask: 'DD-MM-YYYY' } },
        currencySymbol: 'CLP',
        currencyDecimal: ',',
        currencyThousands: '.',
      },
    },
  ];
  // The branch is made from the finished first record, so it has to come after the list and
  // depends on that record staying in first place.
  return [...instituicoes, filial(instituicoes[0]!)];
}

/**
 * Whatever is not listed here comes from the headquarters, `idSede` included, and that is what
 * makes this a branch. The spread is shallow: the links, switches, wording and `config` are the
 * same objects in both records, so changing one in place changes it for both. `contato` is
 * replaced whole and loses the landline, while `endereco` is a copy that keeps the country and the
 * state.
 */
function filial(sede: InstituicaoDemo): InstituicaoDemo {
  return {
    ...sede,
    id: 3,
    nome: 'Vida Nova Santos',
    codigo: 'SANTOS',
    apiToken: 'instituicao-3',
    contato: { email: 'santos@vidanova.example', telCelular: '13990003000', ddiTelCelular: '+55' },
    endereco: {
      ...sede.endereco,
      logradouro: 'Avenida Ana Costa',
      numero: '311',
      bairro: 'Gonzaga',
      cep: '11060-001',
      cidadeNome: 'Santos',
      latitude: '-23.9650',
      longitude: '-46.3340',
    },
  };
}
