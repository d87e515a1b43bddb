// A few saints and readings, in our own words, that take turns through the year.
import type { Santo } from '../../src/app/services/santo.ts';

/**
 * Everything but the name may be null, so that the page also meets saints without a picture, a
 * text or a prayer.
 */
type Vida = [nome: string, img: string | null, texto: string | null, oracao: string | null];

/**
 * The order sets the calendar. The day of the year, counted from 0, picks a saint by its remainder
 * by the length, and the second saint stands two places further on: with five entries, day 31
 * gives places 1 and 3, Teresa and the martyrs. Adding or removing one shifts nearly the whole
 * year. The length must also not be 1 or 2, or both saints of a day would be the same.
 */
const vidas: Vida[] = [
  [
    'São Francisco de Assis',
    'planta-francisco.svg',
    'Filho de um rico comerciante de tecidos, nasceu em Assis no fim do século XII. Depois da guerra e de uma longa doença, deixou tudo para viver pobre entre os pobres. Reconstruiu capelas com as próprias mãos, cuidou de leprosos e chamou de irmãos o sol, a água e os animais. Os companheiros que se juntaram a ele deram origem aos frades menores. Morreu em 1226.',
    'Senhor, que deste a Francisco um coração simples, ensina-nos a precisar de pouco e a repartir com alegria. Amém.',
  ],
  [
    "Santa Teresa d'Ávila",
    'oracao-teresa.svg',
    'Nasceu em Castela em 1515 e entrou jovem para o Carmelo. Já madura, percorreu a Espanha em carroças para fundar pequenos conventos, e escreveu com franqueza e bom humor sobre a oração, que entendia como uma amizade. Morreu em 1582.',
    'Deus de paciência, dá-nos a coragem de Teresa para recomeçar, e a sua confiança nas horas escuras. Amém.',
  ],
  ['São Bento', null, 'Pai dos monges do Ocidente, dividiu o dia entre a oração, a leitura e o trabalho.', null],
  [
    'Santos André de Soveral, Ambrósio Francisco Ferro e companheiros',
    'igreja-martires.svg',
    'Sacerdotes e leigos mortos em 1645 em Cunhaú e Uruaçu, no Rio Grande do Norte. Eram lavradores, mães de família e crianças, e de muitos não se guardou sequer o nome.',
    'Senhor, lembra-te dos que sofrem por sua fé, e faz de nós construtores da paz. Amém.',
  ],
  ['Santa Luzia', 'caminho-luzia.svg', null, 'Deus da luz, abre os nossos olhos para quem precisa de nós. Amém.'],
];

/**
 * Turns the short tuples into the objects that the service sends. Only a saint with a picture gets
 * a link, ending in the place plus one: 1 for Francisco, 5 for Luzia. São Bento has no picture, so
 * img && … passes its null on as the link. As the number comes from the place, reordering the list
 * changes the links too.
 */
export const santos = vidas.map(([nome, img, texto, oracao], i): Santo => ({
  nome,
  img,
  texto,
  oracao,
  link: img && `https://santos.example/${i + 1}`,
}));

/** Name, reference and text. */
export const leituras: [string, string, string][][] = [
  [
    [
      'Primeira Leitura',
      '1Cor 13,1-4',
      '<p><em>Da primeira carta aos Coríntios.</em></p><p>Irmãos, se eu falar as línguas dos homens e dos anjos, e me faltar o amor, sou um bronze que ressoa. Se eu conhecer todos os mistérios e tiver fé para mudar montes de lugar, sem amor nada sou.</p><p>O amor sabe esperar, o amor faz o bem; não tem inveja, não se exibe, não se enche de orgulho.</p><p><strong>Palavra do Senhor.</strong></p>',
    ],
    [
      'Salmo Responsorial',
      'Sl 22(23)',
      '<p><strong>O Senhor é meu pastor: de nada sentirei falta.</strong></p><p>Em campos verdes ele me deixa repousar,<br>e me conduz até as águas mansas.</p><p>Se eu atravessar o vale mais escuro,<br>nada temerei, pois vais comigo.</p>',
    ],
    [
      'Evangelho',
      'Jo 1,1-5',
      '<p>No início existia o Verbo; estava junto de Deus, e era Deus. Tudo veio a existir por seu intermédio. Ali estava a vida, e essa vida era a luz da humanidade.</p><p>A luz brilha na escuridão, e a escuridão não a pôde apagar.</p><p><a href="https://liturgia.example/comentario">Comentário do dia</a></p>',
    ],
  ],
  [
    [
      'Primeira Leitura',
      'Gn 2,1-3',
      '<p>Assim ficaram prontos o céu, a terra e tudo o que há neles. No sétimo dia Deus tinha terminado a sua obra, e descansou. Abençoou aquele dia e o fez santo.</p>',
    ],
    [
      'Evangelho',
      'Mt 5,14-16',
      '<p>Vós sois a luz do mundo. Não se esconde uma cidade erguida no monte, nem se acende uma lâmpada para deixá-la debaixo do cesto: ela vai para o alto, e ilumina a casa toda.</p>',
    ],
  ],
];
