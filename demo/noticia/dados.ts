// The news of the two institutions, by category.
import type { CartaoNoticia } from '../../src/app/services/noticia.ts';
import { momento } from '../datas.ts';

/**
 * One record feeds the plain row, the card and the full article. The functions in noticia.ts
 * choose the fields for each, and the lists of readers stay behind: they only reach the client as
 * a count or as a flag for the person asking.
 */
export interface NoticiaDemo extends CartaoNoticia {
  /**
   * Counts on from 501 across both institutions, so it is unique in the whole list.
   */
  id: number;
  /**
   * Decides who reads the article: paraLer compares it with the institution whose news the person
   * gets.
   */
  idInstituicao: number;
  /**
   * The category's name, not its id. It must be spelt as in categorias, or the article will be
   * missing from the lists by category.
   */
  categoria: string;
  /** The key of its text and of what comes with it. */
  nome: string;
  /**
   * Date and time as text. The first ten characters are taken as the day on the cards.
   */
  divulgarDe: string;
  /**
   * Identifies the article on the open route, where there is no person to restrict the search by
   * institution.
   */
  token: string;
  /**
   * Set for either kind of highlight. Which kind it was survives only in plaintext.
   */
  destaque: boolean;
  /** Who has read it. */
  lidaPor: number[];
  /**
   * Ids of people. A change replaces the whole array, whereas lidaPor is added to in place.
   */
  favoritaDe: number[];
}

/**
 * The client asks for a category by id, and articles are then matched by its name, so a name must
 * be unique within its institution. A category may have no articles, as 'Missões' has none, and
 * then gives an empty list.
 */
export const categorias = [
  { id: 1, idInstituicao: 1, categoria: 'Comunidade', tipo_lista: 'LISTA_IMAGEM_G_RESUMO' },
  { id: 2, idInstituicao: 1, categoria: 'Ação Social', tipo_lista: 'LISTA_IMAGEM_P_RESUMO' },
  { id: 3, idInstituicao: 1, categoria: 'Devocional', tipo_lista: 'LISTA_TITULO_RESUMO' },
  { id: 4, idInstituicao: 1, categoria: 'Em cartaz', tipo_lista: 'LISTA_IMAGEM' },
  { id: 5, idInstituicao: 1, categoria: 'Missões', tipo_lista: 'LISTA_TITULO_RESUMO' },
  { id: 6, idInstituicao: 2, categoria: 'Noticias', tipo_lista: 'LISTA_IMAGEM_P_RESUMO' },
];

/**
 * The last place is optional. 'texto' highlights the article and sets plaintext to '1'; 'imagem'
 * highlights it too but leaves plaintext at '0'; without it the article isn't highlighted.
 */
type Linha = [
  categoria: string,
  titulo: string,
  subtitulo: string | null,
  imagem: string,
  destaque?: 'texto' | 'imagem',
];

/**
 * The order matters: a row's place gives its id, its date and the end of its token. These sixteen
 * rows get the ids 501 to 516, and a row inserted in the middle shifts those of the rows after it,
 * including the second institution's.
 */
const vidaNova: Linha[] = [
  ['Comunidade', 'Café com os novos membros', 'Sábado, às 9h, no salão. O bolo é por nossa conta', 'cafe-boas-vindas'],
  ['Comunidade', 'Oficina de música abre inscrições', 'Violão, teclado e canto para todas as idades', 'musica-oficina'],
  ['Comunidade', 'Batismo no próximo mês', 'Vinte e duas pessoas já deram o seu sim', 'batismo-mes'],
  [
    'Comunidade',
    'Domingo é dia de casa cheia',
    'Celebrações às 9h, 11h e 18h. Venha e traga um amigo!',
    'culto-domingo',
    'texto',
  ],
  [
    'Comunidade',
    'Acampamento de famílias',
    'Três dias na serra: fogueira, trilhas e muita conversa boa',
    'acampamento-familias',
    'texto',
  ],
  ['Comunidade', 'Festa junina da Vida Nova', 'Barracas, quadrilha e comida da boa', 'festa-junina', 'imagem'],
  ['Comunidade', 'Semana da criança', 'Balões, histórias e uma ovelhinha muito especial', 'criancas-semana'],
  [
    'Comunidade',
    'Grupo novo na Vila Mariana',
    'Encontros às quartas, às 20h, na casa da família Carvalho',
    'grupo-vila',
  ],
  [
    'Ação Social',
    'Campanha do alimento',
    'Já são 430 cestas entregues neste ano. Vamos a 500?',
    'acao-alimento',
    'texto',
  ],
  ['Ação Social', 'Horta comunitária dá frutos', 'As primeiras mudas foram para 38 famílias do bairro', 'planta-horta'],
  ['Ação Social', 'Brechó solidário', 'Roupas em bom estado viram bolsas de estudo', 'oferta-brecho'],
  ['Devocional', 'Um caminho de cada vez', 'Três minutos de leitura para começar o dia', 'caminho-devocional'],
  ['Devocional', 'Quando a luz é pequena', 'O que uma vela ensina sobre a esperança', 'oracao-luz'],
  ['Devocional', 'A Bíblia em um ano', 'Semana 32: os salmos do caminho', 'biblia-ano'],
  [
    'Em cartaz',
    "Cantata Estrela d'Alva: uma noite com o coral, a orquestra jovem e as crianças de todas as nossas congregações",
    null,
    'musica-cantata',
  ],
  ['Em cartaz', 'Vigília de oração', 'Sexta, das 22h às 6h', 'oracao-vigilia'],
];

/**
 * The second institution's rows continue the count, with the ids 517 to 520 and dates further back
 * than those above.
 */
const camino: Linha[] = [
  ['Noticias', 'Celebración de la luz', 'El sábado a las 19 h, con música y velas', 'oracao-camino', 'texto'],
  ['Noticias', 'Escuela de guitarra', 'Cupos para jóvenes y adultos', 'musica-camino', 'texto'],
  ['Noticias', 'Paseo a la cordillera', 'Salimos a las 8 h desde la iglesia', 'caminho-camino'],
  ['Noticias', 'Once comunitaria', 'Trae algo rico para compartir', 'cafe-camino'],
];

/**
 * Builds new records on each call, with their own arrays of readers, so marks made on one set
 * don't show up in another.
 */
export function criarNoticias(): NoticiaDemo[] {
  // The index runs over both lists joined, and its comparison with the length of the first tells
  // the institutions apart. For the fourth row i is 3: id 504, institution 1, plaintext '1', the
  // date from momento(-4) and the token 'culto-domingo-504'. The tests on the picture's name give
  // single articles a variation: no picture, no visible date, no margin or no button.
  return [...vidaNova, ...camino].map(([categoria, titulo, subtitulo, imagem, destaque], i) => ({
    id: 501 + i,
    idInstituicao: i < vidaNova.length ? 1 : 2,
    categoria,
    titulo,
    subtitulo,
    nome: imagem,
    imagemApp: imagem === 'oferta-brecho' ? null : `${imagem}.svg`,
    plaintext: destaque === 'texto' ? '1' : '0',
    divulgarDe: momento(-1 - i),
    mostrar_data: imagem === 'festa-junina' ? '0' : '1',
    margem: imagem === 'oracao-vigilia' ? '0' : '1',
    texto_botao: imagem === 'festa-junina' ? null : 'Ler mais',
    token: `${imagem}-${501 + i}`,
    destaque: Boolean(destaque),
    // The account "membro" has seen the posters, and kept one.
    lidaPor: categoria === 'Em cartaz' ? [1] : [],
    favoritaDe: imagem === 'oracao-vigilia' ? [1] : [],
  }));
}
