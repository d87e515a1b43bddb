/*
 * Unpacks compact text tables into lookup maps once, when the module loads, and picks the dialling
 * code for an institution's phones. The two-letter country joins the maps: a dialling code leads
 * through `objDddi` to a country, and that country through `objectMask` to the pattern of its
 * numbers, while `paises` goes from country back to code. For "+55" that gives br and then
 * (99)99999-9999. Entries are cut by position, so each must be digits followed by exactly two
 * letters, with single spaces between entries.
 */
import type { InstituicaoDetalhes } from './instituicao';

// Dialling codes, the countries behind them, and how each country writes its phone numbers.

const codigos =
  '247ac 376ad 971ae 93af 355al 374am 599an 244ao 672aq 54ar 43at 61au 297aw 994az 387ba 880bd 32be 226bf 359bg 973bh 257bi 229bj 673bn 591bo 55br 975bt 267bw 375by 501bz 243cd 236cf 242cg 41ch 225ci 682ck 56cl 237cm 86cn 57co 506cr 53cu 238cv 357cy 420cz 49de 253dj 45dk 213dz 593ec 372ee 20eg 291er 34es 251et 358fi 679fj 500fk 691fm 298fo 590fr 241ga 995ge 594gf 233gh 350gi 299gl 220gm 224gn 240gq 30gr 502gt 245gw 592gy 852hk 504hn 385hr 509ht 36hu 62id 353ie 972il 91in 246io 964iq 98ir 354is 39it 962jo 81jp 254ke 996kg 855kh 686ki 269km 850kp 82kr 965kw 7kz 856la 961lb 423li 94lk 231lr 266ls 370lt 352lu 371lv 218ly 212ma 377mc 373md 382me 261mg 692mh 389mk 223ml 95mm 976mn 853mo 596mq 222mr 356mt 230mu 960mv 265mw 52mx 60my 258mz 264na 687nc 227ne 234ng 505ni 31nl 47no 977np 674nr 683nu 64nz 968om 507pa 51pe 689pf 675pg 63ph 92pk 48pl 970ps 351pt 680pw 595py 974qa 262re 40ro 381rs 250rw 966sa 677sb 248sc 249sd 46se 65sg 290sh 386si 421sk 232sl 378sm 221sn 252so 597sr 211ss 239st 503sv 963sy 268sz 235td 228tg 66th 992tj 690tk 670tl 993tm 216tn 676to 90tr 688tv 886tw 255tz 380ua 256ug 44gb 1us 598uy 998uz 58ve 84vn 678vu 681wf 685ws 967ye 27za 260zm 263zw';

/** Dialling code to country: "+55" is br. */
export const objDddi: Readonly<Record<string, string>> = Object.fromEntries(
  codigos.split(' ').map((codigo) => [`+${codigo.slice(0, -2)}`, codigo.slice(-2)]),
);

/**
 * Kept apart from `codigos` because the last duplicate wins in `Object.fromEntries`: with these
 * entries added there, "+1" would give vi instead of us. In `paises` they come second for the same
 * reason: fr stands in both lists, and the later 33fr makes it "+33".
 */
const outros =
  '1ag 1ai 1as 358ax 1bb 590bl 1bm 599bq 1bs 1ca 61cc 599cw 61cx 1dm 1do 212eh 33fr 1gd 44gg 590gp 1gu 44im 44je 1jm 1kn 1ky 1lc 590mf 1mp 1ms 672nf 508pm 1pr 7ru 47sj 1sx 1tc 1tt 39va 1vc 1vg 1vi 383xk 262yt';

/** Country to dialling code, for choosing one: those that share a code or have none in the table above are here too. */
export const paises: Readonly<Record<string, string>> = Object.fromEntries(
  `${codigos} ${outros}`
    .split(' ')
    .map((codigo) => [codigo.slice(-2), `+${codigo.slice(0, -2)}`])
    // The Netherlands Antilles are no more.
    .filter(([pais]) => pais !== 'an'),
);

/**
 * Written pattern first to stay short, and turned round below into one entry for each country. A
 * country should stand in one row only: of two, the one enumerated last would win, and keys made
 * of digits alone, such as '9999', are enumerated before the others wherever they are written. A
 * country in no row, such as gg, has no pattern, and its lookup gives undefined. an keeps its row
 * because `objDddi` still gives it for "+599".
 */
const padroes: Record<string, string> = {
  '9999': 'ac nu sh tk',
  '99-999': 'ck ki',
  '99999': 'fk to',
  '99-99-99': 'pf',
  '99-9999': 'nc wf ws',
  '999-999': 'ad aq fo nf',
  '999999': 'tv',
  '(999)99-99': 'cv gm',
  '9-999-999': 'er sc',
  '9-999999': 'gw zw',
  '99-99999': 'ba fj km st vu',
  '999-9999': 'aw bn bz cw fm gy io is mh mu mv nr pa pw sb sr tl',
  '(999)99-999': 'lt no pg',
  '9-999-99-99': 'uy',
  '9-999-9999': 'bo cu gt ls tm',
  '99-99-99-99': 'gl td',
  '99-99-9999': 'bf bi bj cf ht ml mn mr ne sv sz',
  '99-999-999': 'am bd bt bw ci cy gn hr kh lb lr lv ly me mk mm mz np om si so tg tn',
  '99-999999': 'sl',
  '999-99999': 'gi',
  '9999-9999': 'an bh cm cr ee hk hn kw md mo mt ni qa sg',
  '(99)999-99-99': 'by ua',
  '(999)99-99-99': 'mq',
  '(999)999-999': 'al ao be bg cd cz es fr ge gh hu ie jp kg lu mc my nz pe pl py rw sk ug',
  '9-99-99-99-99': 'ga',
  '9-999-99999': 'va',
  '9-9999-9999': 'au cl jo mw tw',
  '99-99-99999': 'mg',
  '99-999-99-99': 'az',
  '99-999-9999': 'ae af cg ch dz ec et gq il kr lk na nl ps pt ro rs sd se sn ss th tj tz uz za zm',
  '99-9999-999': 'ma sy',
  '999-999-999': 'ye',
  '99999-9999': 'gf re',
  '(999)999-99-99': 'fi kz ru',
  '(999)999-9999':
    'ag ai ar as at bb bm bs ca co dm do eg gd gr gu iq ir jm kn ky lc li mp ms mx ng ph pk sx tc tr tt us vc ve vg vi',
  '(999)9999-999': 'it vn',
  '(9999) 999 999': 'sa',
  '(9999)999-999': 'in la',
  '99-99-99-99-99': 'dj dk',
  '999-999-9999': 'ke',
  '999-9999-999': 'kp',
  '9999-999999': 'sm',
  '(99)99999-9999': 'br',
  '(999)999-99-999': 'id',
  '(999)9999-9999': 'cn',
  '(9999)999-9999': 'de',
  '99-9999-999999': 'gb',
};

/** Country to the pattern of its numbers; each 9 stands for a digit. */
export const objectMask: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(padroes).flatMap(([padrao, paises]) => paises.split(' ').map((pais) => [pais, padrao])),
);

/** The back end's country id to dialling code. */
const ddiPaises: Readonly<Record<string, string>> = {
  2: '+971',
  9: '+244',
  26: '+591',
  27: '+55',
  33: '+1',
  38: '+41',
  41: '+56',
  62: '+34',
  69: '+33',
  71: '+44',
  86: '+245',
  100: '+39',
  103: '+81',
  123: '+352',
  144: '+52',
  170: '+351',
  172: '+595',
  214: '+598',
  230: '+1',
};

/** The dialling code of the institution's phones; undefined when its country has none in the table. */
export function ddiInstituicao({
  contato,
  idPais,
}: Pick<InstituicaoDetalhes, 'contato' | 'idPais'>): string | undefined {
  // The contact's own code comes first and is returned as it is stored. A missing contact and a
  // null or empty code fall through to the country.
  if (contato?.ddiTelCelular) return contato.ddiTelCelular;
  // Only a missing country falls back to "+55". An id that the table lacks gives undefined
  // instead, so callers have to handle both: 100 gives "+39", no id gives "+55", 1 gives
  // undefined.
  return idPais ? ddiPaises[idPais] : '+55';
}
