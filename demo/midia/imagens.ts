// Draws the demonstration's pictures: portraits of its people, and a scene for any other name. The name's first word
// chooses the scene ("criancas-ferias.svg"), the whole name its colours.
import { type Api, Arquivo } from '../api.ts';
import { pessoaDe } from '../evento/registros.ts';
import type { PessoaDemo } from '../pessoa/dados.ts';
import type { Dados } from '../platform.ts';

/**
 * Serves three addresses from one drawing routine, so a picture name gives the same image
 * whichever route asks for it. Nothing is stored: each request builds the SVG text again from the
 * name and the people in dados.
 */
export function imagens(api: Api, dados: Dados) {
  const svg = (desenho: string) => new Arquivo('image/svg+xml', desenho);
  // Tries three sources in order: a portrait, a whole picture with exactly this name, then a
  // scene. A name that isn't a portrait gives Number(undefined), which is NaN, so the lookup must
  // find nobody for it. A portrait name whose id belongs to nobody also ends as a scene.
  const desenhar = (nome: string) => {
    const id = /^retrato-(\d+)\.svg$/.exec(nome)?.[1];
    const pessoa = pessoaDe(dados, Number(id));
    return svg(pessoa ? retrato(pessoa) : (inteiras[nome]?.() ?? cena(nome)));
  };
  api.fora('GET', '/legado/public/download/*', ({ params }) => desenhar(params['*']!));
  api.fora('GET', '/legado/public/img/*', ({ params }) => desenhar(params['*']!));
  // The picture's name comes in the query here. One leading slash is dropped, because the later
  // lookups compare the bare name: "/logo-camino.svg" would otherwise miss its entry.
  api.fora('GET', '/legado/backend/anexo/img', ({ query }) => desenhar(query['f']!.replace(/^\//, '')));
}

/**
 * Turns a name into a whole number from 0 to 1,000,002, the same on each call, so a picture keeps
 * its look between requests. The remainder is taken at each letter, which keeps the sum small and
 * exact. "a" gives 7 * 31 + 97 = 314, and an empty name gives 7.
 */
function semente(nome: string) {
  let soma = 7;
  for (const letra of nome) soma = (soma * 31 + letra.charCodeAt(0)) % 1_000_003;
  return soma;
}

/**
 * Wraps a number of any size or sign round the list, so callers can pass seeds without limiting
 * them first. With five entries, 12 picks index 2 and -7 also picks index 2. The list must not be
 * empty, since the result is taken as present.
 */
const escolher = <T>(lista: readonly T[], numero: number) => lista[Math.abs(Math.trunc(numero)) % lista.length]!;

// The pencils

const desenho = (largura: number, altura: number, conteudo: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${largura} ${altura}" width="${largura}" height="${altura}" preserveAspectRatio="xMidYMid slice">${conteudo}</svg>`;
/**
 * In this and the helpers below, mais is pasted into the tag as it stands, so it must be complete
 * attributes such as opacity=".35".
 */
const area = (cor: string, d: string, mais = '') => `<path fill="${cor}" d="${d}" ${mais}/>`;
const linha = (cor: string, largura: number, d: string, mais = '') =>
  `<path fill="none" stroke="${cor}" stroke-width="${largura}" stroke-linecap="round" stroke-linejoin="round" d="${d}" ${mais}/>`;
const bola = (cor: string, x: number, y: number, r: number, mais = '') =>
  `<circle fill="${cor}" cx="${x}" cy="${y}" r="${r}" ${mais}/>`;
const oval = (cor: string, x: number, y: number, rx: number, ry: number, mais = '') =>
  `<ellipse fill="${cor}" cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" ${mais}/>`;
/**
 * l is the width, a the height and r the corner radius, where 0 leaves the corners square.
 */
const caixa = (cor: string, x: number, y: number, l: number, a: number, r = 0, mais = '') =>
  `<rect fill="${cor}" x="${x}" y="${y}" width="${l}" height="${a}" rx="${r}" ${mais}/>`;
/**
 * SVG applies these from right to left: the content is scaled, then turned about its own 0,0, then
 * moved to x, y. Shapes meant for it are therefore drawn around the origin. At scale 1 and
 * position 375, 250, the point 0,-136 lands at 375,114.
 */
const em = (x: number, y: number, escala: number, conteudo: string, giro = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${giro}) scale(${escala})">${conteudo}</g>`;
const coracao = (cor: string) => area(cor, 'M0 34C-46 4-40-30-18-30-8-30-2-24 0-16 2-24 8-30 18-30 40-30 46 4 0 34Z');
const cruz = (cor: string) => area(cor, 'M-6-42H6V-22H24V-10H6V42H-6V-10H-24V-22H-6Z');

// People

const peles = ['#f6cfb0', '#e9b48c', '#c98d62', '#a06a45', '#7a4b30'];
const cabelos = ['#2a1c1a', '#4a2c20', '#7a4a28', '#b87838', '#241f2e'];
/**
 * Also colours the flags in the festa scene, so a change here shows there too.
 */
const roupas = ['#3a2f8f', '#e76f51', '#2a9d8f', '#e9a23b', '#a64d79', '#4a7fb5'];

/**
 * What decides a face. numero varies clothes, hairstyle, beard and glasses, while familia alone
 * picks the skin and the hair colour of those under 60. Without familia, numero takes its place.
 */
interface Traços {
  mulher: boolean;
  idade: number;
  numero: number;
  /** Relatives look alike. */
  familia?: number;
}

/** A person from the chest up, 200 wide, standing on the lower edge of a square. */
function busto({ mulher, idade, numero, familia = numero }: Traços) {
  // Multiplying by 3, which shares no factor with the five tones, makes neighbouring seeds differ:
  // 4 gives 12 and index 2, 5 gives 15 and index 0.
  const pele = escolher(peles, familia * 3);
  const idoso = idade >= 60;
  // From 60 on the hair is grey whatever the family. The + 1 and the other multiplier keep hair
  // from simply following the skin's index.
  const cabelo = idoso ? '#d9d4de' : escolher(cabelos, familia * 7 + 1);
  // Age counts here as well, so two people with the same numero can still dress differently.
  // numero 2 at 35 gives 45, which is index 3 of six.
  const roupa = escolher(roupas, numero * 5 + idade);
  const crianca = idade < 13;
  const longo = area(cabelo, 'M50 96C46 40 72 26 100 26S154 40 150 96C150 130 158 150 146 160H54C42 150 50 130 50 96Z');
  const coque = bola(cabelo, 100, 26, 17);
  const tranças = bola(cabelo, 50, 104, 14) + bola(cabelo, 150, 104, 14);
  // Hair behind the head is for women only: bunches under 13, a bun from 60 on or when numero
  // divides by 3, long hair otherwise. Age is tested first, so a girl of 7 with numero 3 still
  // gets bunches.
  const atras = mulher ? (crianca ? tranças : idoso || numero % 3 === 0 ? coque : longo) : '';
  // The front hair has one shape for women and two for men, chosen by whether numero is odd or
  // even.
  const franja = mulher
    ? area(cabelo, 'M59 88C56 50 78 38 100 38S144 50 141 88C132 80 124 72 118 60 104 74 78 80 59 88Z')
    : area(
        cabelo,
        numero % 2
          ? 'M59 84C52 44 80 34 104 35 134 36 146 54 141 84 138 74 134 68 128 64 106 70 84 66 70 62 64 68 61 76 59 84Z'
          : 'M59 86C54 46 78 36 100 36S146 46 141 86C139 76 136 70 132 66H68C64 70 61 76 59 86Z',
      );
  // Both branches include a mouth, so each face has exactly one. The beard needs a man of 25 or
  // more whose numero doesn't leave 1 when divided by 3: 5 has one, 4 doesn't. Its mouth is white
  // to show against the hair.
  const barba =
    !mulher && !crianca && idade >= 25 && numero % 3 !== 1
      ? area(cabelo, 'M60 92C60 132 78 142 100 142S140 132 140 92C136 112 126 116 100 116S64 112 60 92Z') +
        linha('#fff', 4, 'M90 124Q100 131 110 124')
      : linha('#7a3b36', 4, 'M88 118Q100 129 112 118');
  // Every fourth numero wears glasses, children excepted.
  const oculos =
    numero % 4 === 0 && !crianca
      ? linha(
          '#3b3550',
          3,
          'M72 96a11 11 0 1 0 22 0 11 11 0 1 0-22 0M106 96a11 11 0 1 0 22 0 11 11 0 1 0-22 0M94 94H106',
        )
      : '';
  // The order is the depth, since later SVG shapes cover earlier ones. Back hair must come before
  // the clothes and head, and the fringe and glasses after the face, or they would be hidden.
  return [
    atras,
    area(roupa, 'M24 200C26 166 50 152 78 148H122C150 152 174 166 176 200Z'),
    area(pele, 'M84 126H116V150C116 162 84 162 84 150Z'),
    bola(pele, 59, 98, 8) + bola(pele, 141, 98, 8),
    area(pele, 'M59 88C59 60 76 48 100 48S141 60 141 88C141 120 122 138 100 138S59 120 59 88Z'),
    barba,
    bola('#2b2233', 83, 96, 4.5) + bola('#2b2233', 117, 96, 4.5),
    oval('#e8705f', 74, 110, 8, 5, 'opacity=".35"') + oval('#e8705f', 126, 110, 8, 5, 'opacity=".35"'),
    franja,
    oculos,
  ].join('');
}

/**
 * Collects a person's traits from the record and sets the bust on a coloured square. Frame and
 * bust are both 200 wide, so the bust needs no moving or scaling.
 */
function retrato(pessoa: PessoaDemo) {
  // Steps of 5 round six colours give people with consecutive ids different backgrounds: id 1
  // takes index 5, id 2 index 4.
  const fundo = escolher(['#ffd88a', '#f7b094', '#bfe3dc', '#cfc8f4', '#f5c6d6', '#bcdcf0'], pessoa.id * 5);
  // Only the years are compared, so someone counts as a year older from 1 January, before the
  // birthday.
  const idade = new Date().getFullYear() - Number(pessoa.nascimento?.slice(0, 4));
  // The seed comes from the family's text, so people with the same pessoa.familia share skin and
  // hair tones. Any idSexo other than 2 is drawn as a man.
  const traços = { mulher: Number(pessoa.idSexo) === 2, idade, numero: pessoa.id, familia: semente(pessoa.familia) };
  return desenho(200, 200, caixa(fundo, 0, 0, 200, 200) + bola('#fff', 100, 108, 84, 'opacity=".35"') + busto(traços));
}

/**
 * Places a row of busts, x being the left edge of each. Later ones cover earlier ones, so list
 * those at the back first. At the default height a bust ends at 175 + 200 * 0.95 = 365, just below
 * the 360 frame, which hides its cut edge. Steps of 3 in numero give up to five neighbours
 * different skin tones.
 */
const gente = (lugares: [x: number, mulher: boolean, idade: number][], numero: number, y = 175) =>
  lugares.map(([x, mulher, idade], i) => em(x, y, 0.95, busto({ mulher, idade, numero: numero + i * 3 + 1 }))).join('');

// Scenes, 750 by 360, with what matters around the middle: some frames show no more

interface Cores {
  /**
   * Painted over the whole frame by cena before the scene is drawn.
   */
  ceu: string;
  sol: string;
  longe: string;
  perto: string;
  chao: string;
}

/**
 * The name's seed picks one of these, so adding, removing or moving an entry recolours existing
 * pictures.
 */
const paletas: Cores[] = [
  { ceu: '#f7b094', sol: '#ffe2a0', longe: '#c9637a', perto: '#7d3f78', chao: '#3f2a6b' },
  { ceu: '#9fd8e6', sol: '#fff2b8', longe: '#63b8a8', perto: '#2f8f83', chao: '#1f5f66' },
  { ceu: '#ffd88a', sol: '#fff4d0', longe: '#f0925a', perto: '#cf5f4f', chao: '#7d3147' },
  { ceu: '#c5bdf2', sol: '#fff0c2', longe: '#8f7fd4', perto: '#5c4bb0', chao: '#352b7d' },
  { ceu: '#f9cdd3', sol: '#fff3d6', longe: '#e58aa0', perto: '#b0557f', chao: '#5d2f66' },
];
/**
 * Fixed night colours for the dark scenes, which cover the sky already painted with the name's
 * palette.
 */
const noite: Cores = { ceu: '#2b2466', sol: '#ffe2a0', longe: '#3f3587', perto: '#2a2159', chao: '#1b1540' };

/**
 * Three ridges from far to near, each filled down to the lower edge, so the nearer one covers the
 * foot of the one behind. They span the full 750 width and must not be moved by em.
 */
const colinas = ({ longe, perto, chao }: Cores) =>
  area(longe, 'M0 250C120 190 230 200 340 240S600 290 750 210V360H0Z') +
  area(perto, 'M0 300C140 240 300 250 440 285S660 300 750 270V360H0Z') +
  area(chao, 'M0 340C200 300 480 310 750 335V360H0Z');
/**
 * The foot of the trunk is at 0,0, so em places the tree by the point where it meets the ground.
 */
const pinheiro = (cor: string) => area(cor, 'M0-90 30-40H16L40 0H-40L-16-40H-30ZM-5 0H5V16H-5Z');
/**
 * Scatters 26 stars without chance: large steps wrapped by the remainder spread them, and n shifts
 * them all. With n = 0, star 1 sits at 137,71 with radius 2. Heights stay below 190, in the upper
 * part of the frame.
 */
const estrelas = (n: number) =>
  Array.from({ length: 26 }, (_, i) =>
    bola('#fff', (i * 137 + n) % 750, (i * 71 + n) % 190, 1 + (i % 3), 'opacity=".8"'),
  ).join('');
/**
 * Fills the frame from y = 270 down, with a thin darker strip along its top edge. Things meant to
 * stand on it should reach at least that height.
 */
const mesa = (cor: string, sombra: string) =>
  caixa(cor, 0, 270, 750, 90) + caixa(sombra, 0, 270, 750, 8, 0, 'opacity=".25"');

/**
 * Each key is the first word of a picture's name, and each function returns shapes for a 750 by
 * 360 frame whose sky is already painted. The entries also form the pool for unknown words, so
 * adding or moving one can change the scene such names receive.
 */
const cenas: Record<string, (c: Cores, n: number) => string> = {
  igreja: (c) =>
    bola(c.sol, 375, 170, 120) +
    colinas(c) +
    em(
      375,
      250,
      1,
      area('#fff', 'M-34 0V-96L0-136 34-96V0Z') +
        caixa('#fff', 34, -62, 92, 62) +
        area(c.perto, 'M30-62 40-88H118L130-62Z') +
        area(c.chao, 'M-42-90 0-142 42-90H30L0-124-30-90Z') +
        em(0, -164, 0.5, cruz(c.chao)) +
        area(c.chao, 'M-12 0V-34A12 12 0 0 1 12-34V0Z') +
        [52, 78, 104].map((x) => area(c.sol, `M${x - 7}-14V-34A7 7 0 0 1 ${x + 7}-34V-14Z`)).join(''),
    ),
  // Covers the sky with a dark hall, then fans out beams of light whose colours rotate with n, and
  // puts the crowd in front as silhouettes.
  culto: (c, n) =>
    caixa(noite.chao, 0, 0, 750, 360) +
    [90, 230, 375, 520, 660]
      .map((x, i) =>
        area(escolher([c.longe, c.sol, c.ceu], i + n), `M${x} 0 ${x - 90} 360H${x + 90}Z`, 'opacity=".28"'),
      )
      .join('') +
    em(375, 120, 1.7, cruz(c.sol)) +
    Array.from({ length: 9 }, (_, i) => {
      // Nine heads, 80 apart, run from x = 55 to 695.
      const x = 55 + i * 80;
      // Every second person raises both arms. They are returned before the head and body, which
      // cover the ends at the shoulders.
      const braços = i % 2 ? linha(noite.ceu, 15, `M${x - 24} 330 ${x - 34} 242M${x + 24} 330 ${x + 34} 242`) : '';
      return braços + bola(noite.ceu, x, 290, 24) + caixa(noite.ceu, x - 36, 316, 72, 60, 26);
    }).join(''),
  musica: (c) =>
    bola(c.sol, 375, 190, 150, 'opacity=".6"') +
    em(
      350,
      210,
      1.25,
      area(c.chao, 'M-34-10C-60 10-52 78 0 78S60 10 34-10C22-22 26-34 18-44H-18C-26-34-22-22-34-10Z') +
        area('#f0a95a', 'M-28-6C-50 12-44 70 0 70S50 12 28-6C18-18 20-30 14-38H-14C-20-30-18-18-28-6Z') +
        bola(c.chao, 0, 14, 15) +
        caixa(c.chao, -6, -140, 12, 150) +
        caixa(c.chao, -11, -162, 22, 30, 5) +
        caixa(c.chao, -18, 44, 36, 8, 3),
      24,
    ) +
    [
      [540, 110],
      [590, 210],
      [190, 120],
    ]
      .map(([x, y]) =>
        em(
          x!,
          y!,
          1,
          oval(c.perto, -14, 20, 12, 9) + oval(c.perto, 22, 12, 12, 9) + linha(c.perto, 6, 'M-4 20V-28L32-36V12'),
        ),
      )
      .join(''),
  // The places are listed by depth, not from left to right: the outer two come first and the
  // middle one last, in front of the neighbours.
  grupo: (c, n) =>
    bola(c.sol, 375, 150, 140, 'opacity=".7"') +
    colinas(c) +
    gente(
      [
        [85, true, 34],
        [455, false, 30],
        [185, false, 67],
        [370, true, 22],
        [275, true, 45],
      ],
      n,
    ),
  // The child is drawn last, in front of the parents. The second parent's number is n + 3 + 1, the
  // same n + 4 the child receives, so the two share skin and hair tones. Their ages still give
  // them different clothes.
  familia: (c, n) =>
    bola(c.sol, 375, 160, 150, 'opacity=".7"') +
    colinas(c) +
    gente(
      [
        [185, false, 38],
        [380, true, 35],
      ],
      n,
      165,
    ) +
    em(300, 232, 0.7, busto({ mulher: n % 2 === 0, idade: 7, numero: n + 4 })),
  // The three balloon strings all end at 290,285. Their rows mix text and numbers, hence the
  // String and Number conversions. The sheep's legs come before its wool, which hides their tops.
  criancas: (c) =>
    bola(c.sol, 590, 80, 44) +
    colinas(c) +
    [
      ['#e76f51', 225, 100],
      ['#ffc857', 275, 70],
      ['#3a2f8f', 318, 112],
    ]
      .map(
        ([cor, x, y]) =>
          linha('#fff', 2, `M${x} ${Number(y) + 40}Q${Number(x) + 8} 200 290 285`) +
          oval(String(cor), Number(x), Number(y), 30, 38) +
          oval('#fff', Number(x) - 10, Number(y) - 14, 6, 10, 'opacity=".5"'),
      )
      .join('') +
    em(
      440,
      230,
      1.15,
      linha('#3b3550', 9, 'M-30 40V66M-12 44V68M18 44V68M36 40V66') +
        [
          [-40, 6],
          [-20, -18],
          [8, -24],
          [34, -12],
          [46, 12],
          [26, 30],
          [-4, 34],
          [-30, 28],
          [2, 6],
        ]
          .map(([x, y]) => bola('#fffaf0', x!, y!, 24))
          .join('') +
        oval('#3b3550', -58, -10, 20, 24) +
        oval('#3b3550', -40, -26, 13, 6, 'transform="rotate(30 -40 -26)"') +
        bola('#fffaf0', -56, -30, 12) +
        bola('#fff', -64, -12, 4) +
        bola('#fff', -52, -12, 4),
    ),
  // Nine rays turn about 375,230 in steps of 20 degrees, from -80 to 80, around a half disc with
  // the same centre. The table follows, so the book lies on top of it.
  biblia: (c) =>
    Array.from({ length: 9 }, (_, i) =>
      linha(c.sol, 12, 'M0-120V-160', `transform="translate(375 230) rotate(${i * 20 - 80})"`),
    ).join('') +
    area(c.sol, 'M285 230A90 90 0 0 1 465 230Z') +
    mesa(c.perto, c.chao) +
    area(c.chao, 'M205 214H545V306Q460 292 375 314 290 292 205 306Z') +
    area('#fffaf0', 'M215 206Q300 186 375 222V302Q300 270 215 290Z') +
    area('#efe4d2', 'M535 206Q450 186 375 222V302Q450 270 535 290Z') +
    linha(
      c.longe,
      4,
      'M240 226Q300 214 352 236M240 246Q300 234 352 256M398 236Q450 214 510 226M398 256Q450 234 510 246',
      'opacity=".6"',
    ) +
    area('#e76f51', 'M470 200 492 202V300L481 290 470 298Z'),
  // Ignores the name's palette and uses noite throughout. The crescent is a full moon partly
  // covered by a disc in the sky's colour, so that disc must keep the same colour as the
  // background.
  acampamento: (_, n) =>
    caixa(noite.ceu, 0, 0, 750, 360) +
    estrelas(n) +
    bola(noite.sol, 560, 76, 34) +
    bola(noite.ceu, 574, 68, 30) +
    colinas(noite) +
    [130, 185, 600, 660].map((x, i) => em(x, 300, 1.2 - (i % 2) * 0.3, pinheiro('#1f5f66'))).join('') +
    area('#e76f51', 'M220 310 320 170 420 310Z') +
    area('#c95440', 'M320 170 420 310H352Z') +
    area('#ffe2a0', 'M320 208 350 310H290Z') +
    em(
      500,
      308,
      1,
      area('#f0925a', 'M0-70C28-40 30-20 22-4H-22C-32-24-16-36 0-70Z') +
        area('#ffe2a0', 'M2-40C14-24 14-12 10-4H-10C-16-16-6-24 2-40Z') +
        linha('#7a4a28', 10, 'M-30 4 30-4M-30-4 30 4'),
    ),
  // The food is painted before the box, whose front then hides the lower parts and makes them seem
  // to be inside.
  acao: (c) =>
    bola(c.sol, 375, 160, 150, 'opacity=".7"') +
    mesa(c.perto, c.chao) +
    bola('#e76f51', 300, 150, 30) +
    linha('#2f8f83', 8, 'M300 122Q306 108 320 108') +
    area('#f0a95a', 'M340 180C330 110 350 84 372 84S410 110 400 180Z') +
    area('#63b8a8', 'M420 180C400 120 420 96 440 116 446 84 476 100 466 124 492 124 482 160 470 180Z') +
    caixa('#c98d4f', 245, 170, 260, 130, 8) +
    caixa('#b5793e', 245, 170, 260, 22, 8) +
    em(375, 246, 0.95, coracao('#fff4e0')),
  cafe: (c) =>
    bola(c.sol, 375, 150, 140, 'opacity=".7"') +
    mesa(c.perto, c.chao) +
    linha('#fff', 8, 'M300 120Q284 100 300 82T300 46M340 120Q324 100 340 82T340 46', 'opacity=".8"') +
    linha('#fffaf0', 16, 'M384 176Q430 170 424 206T378 236') +
    area('#fffaf0', 'M250 146H390V210C390 260 366 280 320 280S250 260 250 210Z') +
    oval('#7a4a28', 320, 148, 66, 10) +
    em(320, 214, 0.6, coracao(c.longe)) +
    oval('#fffaf0', 500, 282, 84, 12) +
    area('#e9b46a', 'M440 276V232Q470 200 500 214T560 232V276Z') +
    area('#fff4e0', 'M440 240Q470 208 500 222T560 240V228Q530 206 500 206T440 228Z') +
    bola('#e76f51', 500, 198, 13),
  // Each strip of water repeats a wave 62 + 63 = 125 wide six times, exactly the 750 of the frame.
  // The strips go from the highest to the lowest, so each later one leaves a band of the previous
  // one visible.
  batismo: (c) =>
    bola(c.sol, 375, 150, 120) +
    em(
      375,
      130,
      1.3,
      area(
        '#fff',
        'M-70-10C-40-8-30 6-16 10-24-30 0-60 36-66 30-44 36-28 26-8 44-14 56-8 66 0 52 2 48 12 36 20 10 36-24 30-40 14-52 16-62 8-70-10Z',
      ) +
        bola('#2b2233', 46, -2, 2.5) +
        linha('#63b8a8', 4, 'M66 0Q84-6 92-20M78-6 84 4'),
    ) +
    [230, 262, 296]
      .map((y, i) => area(['#8ed0e0', '#4fa9c4', '#2b7fa3'][i]!, `M0 ${y}${'q31-24 62 0t63 0'.repeat(6)}V360H0Z`))
      .join(''),
  planta: (c) =>
    bola(c.sol, 375, 160, 130) +
    mesa(c.perto, c.chao) +
    linha('#2f8f83', 10, 'M375 226V120') +
    area('#3fae8c', 'M375 150C330 150 306 120 304 84 346 84 376 110 375 150Z') +
    area('#63c49a', 'M375 132C420 132 446 104 448 66 404 66 374 92 375 132Z') +
    area('#e07a52', 'M312 222H438L424 312H326Z') +
    caixa('#c9623f', 304, 208, 142, 28, 6),
  // Two strings of twelve flags hang over the hills, with the cake in front. The row number j
  // shifts the flag colours by two.
  festa: (c) =>
    bola(c.sol, 375, 190, 130, 'opacity=".6"') +
    colinas(c) +
    [20, 84]
      .map(
        (y, j) =>
          linha('#fff', 3, `M0 ${y}Q375 ${y + 100} 750 ${y}`) +
          Array.from({ length: 12 }, (_, i) => {
            const x = 32 + i * 62;
            // Height of the string at x, from the formula of the curve drawn above, so that each
            // flag hangs from it. The control point is 100 lower, so the sag is 200 * t * (1 - t)
            // with t = x / 750: 50 in the middle, about 8 at x = 32. Change both together.
            const topo = y + 100 * 2 * (x / 750) * (1 - x / 750);
            return area(escolher(roupas, i + j * 2), `M${x - 20} ${topo}H${x + 20}L${x} ${topo + 42}Z`);
          }).join(''),
      )
      .join('') +
    em(
      375,
      316,
      1,
      caixa('#fffaf0', -80, -60, 160, 60, 8) +
        caixa('#f5c6d6', -56, -108, 112, 52, 8) +
        area('#e76f51', 'M-80-60H80V-44Q60-30 40-44T0-44-40-44-80-44Z') +
        [-30, 0, 30].map((x) => caixa(c.chao, x - 3, -132, 6, 26) + oval('#ffc857', x, -140, 5, 9)).join(''),
    ),
  // Candle heights are 282 - y, so flames at different heights still share a base at 282, on the
  // table. The faint discs behind them are painted first as a glow.
  oracao: (c) =>
    caixa(noite.ceu, 0, 0, 750, 360) +
    bola(c.ceu, 375, 150, 170, 'opacity=".16"') +
    bola(c.ceu, 375, 150, 120, 'opacity=".2"') +
    mesa(noite.perto, '#000') +
    [
      [285, 196],
      [375, 150],
      [465, 210],
    ]
      .map(
        ([x, y]) =>
          bola('#ffe2a0', x!, y! - 30, 44, 'opacity=".25"') +
          caixa('#fff4e0', x! - 24, y!, 48, 282 - y!, 8) +
          linha('#3b3550', 4, `M${x} ${y}V${y! - 12}`) +
          area(
            '#ffc857',
            `M${x} ${y! - 56}C${x! + 20} ${y! - 30} ${x! + 14} ${y! - 10} ${x} ${y! - 8}C${x! - 14} ${y! - 10} ${x! - 20} ${y! - 30} ${x} ${y! - 56}Z`,
          ),
      )
      .join(''),
  // The coins come after the half-transparent jar, so they keep their full colour, and the lid
  // covers the jar's neck.
  oferta: (c) =>
    bola(c.sol, 375, 160, 150, 'opacity=".7"') +
    mesa(c.perto, c.chao) +
    area(
      '#fff',
      'M300 130H450V150C476 166 480 190 480 220V270Q480 290 460 290H290Q270 290 270 270V220C270 190 274 166 300 150Z',
      'opacity=".75"',
    ) +
    [
      [310, 262],
      [360, 268],
      [412, 262],
      [440, 240],
      [334, 236],
      [386, 238],
      [300, 232],
    ]
      .map(([x, y]) => bola('#e9a23b', x!, y!, 22) + bola('#ffc857', x!, y!, 15))
      .join('') +
    caixa(c.longe, 290, 108, 170, 28, 8) +
    em(375, 190, 0.6, coracao('#e76f51')) +
    bola('#e9a23b', 375, 62, 24) +
    bola('#ffc857', 375, 62, 17),
  caminho: (c) =>
    bola(c.sol, 375, 150, 100) +
    colinas(c) +
    area('#fff4e0', 'M250 360C300 320 470 320 440 290S340 270 366 246H384C372 266 480 268 500 292S440 330 470 360Z') +
    [
      [170, 300, 1.2],
      [235, 280, 0.8],
      [570, 290, 1.1],
      [620, 312, 1.4],
    ]
      .map(([x, y, e]) => em(x!, y!, e!, pinheiro('#2f8f83')))
      .join(''),
};

/**
 * One seed chooses the palette, the scene for an unlisted first word, and the variations inside
 * it. "igreja-3.svg" goes straight to igreja. For the name "a" the seed is 314: 314 % 5 takes the
 * fifth palette and 314 % 16 = 10 the batismo scene.
 */
function cena(nome: string) {
  const n = semente(nome);
  const cores = escolher(paletas, n);
  const desenhar = cenas[nome.split(/[-.]/)[0]!] ?? escolher(Object.values(cenas), n);
  return desenho(750, 360, caixa(cores.ceu, 0, 0, 750, 360) + desenhar(cores, n));
}

// Whole pictures with names of their own

const paisagem = ({ ceu, sol, longe, perto, chao }: Cores) =>
  desenho(
    720,
    1480,
    caixa(ceu, 0, 0, 720, 1480) +
      bola(sol, 470, 640, 300, 'opacity=".25"') +
      bola(sol, 470, 640, 190) +
      area(longe, 'M0 900C140 760 300 800 420 900S620 960 720 820V1480H0Z') +
      area(perto, 'M0 1060C180 900 380 960 520 1060S660 1090 720 1040V1480H0Z') +
      area(chao, 'M0 1260C200 1120 460 1160 720 1260V1480H0Z'),
  );

/**
 * Matched by the full name, before any scene is considered. The entries are functions, so a
 * picture is drawn only when asked for.
 */
const inteiras: Record<string, () => string> = {
  'fundo-vida-nova.svg': () =>
    paisagem({ ceu: '#4a3a8f', sol: '#f7a07a', longe: '#7d3f78', perto: '#4f2f74', chao: '#33235c' }),
  'fundo-camino.svg': () =>
    paisagem({ ceu: '#2b7fa3', sol: '#ffe2a0', longe: '#2f8f83', perto: '#1f6f6c', chao: '#164f55' }),
  'logo-vida-nova.svg': () =>
    desenho(
      200,
      200,
      caixa('#3a2f8f', 0, 0, 200, 200, 44) +
        Array.from({ length: 7 }, (_, i) =>
          linha('#ffc857', 8, 'M0-50V-66', `transform="translate(100 118) rotate(${i * 24 - 72})"`),
        ).join('') +
        area('#ffc857', 'M64 118A36 36 0 0 1 136 118Z') +
        area('#fff', 'M38 120Q76 112 100 132V166Q76 148 38 156Z') +
        area('#e2dffc', 'M162 120Q124 112 100 132V166Q124 148 162 156Z'),
    ),
  'logo-camino.svg': () =>
    desenho(
      200,
      200,
      caixa('#1f6f6c', 0, 0, 200, 200, 44) +
        bola('#ffe2a0', 100, 78, 32) +
        area('#fff', 'M40 168C64 140 140 142 124 122S84 110 96 98H106C100 110 156 106 158 126S126 146 160 168Z'),
    ),
};
