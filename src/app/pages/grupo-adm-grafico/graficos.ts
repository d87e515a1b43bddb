// The platform's figures as the two charts show them.
import { formatDate } from '../../base/dates';
import type { Translator } from '../../base/translator';
import type { GrupoGrafico } from '../../services/grupo';

type Tradutor = Pick<Translator, 'instant'>;

const cores = [
  'rgba(66, 139, 255)',
  'rgba(45, 235, 127)',
  'rgba(237, 47, 47)',
  'rgba(252, 186, 3)',
  'rgba(103, 3, 252)',
];

const contagens = [
  { lista: 'presentes', rotulo: 'Presentes' },
  { lista: 'visitantes', rotulo: 'Visitantes' },
  { lista: 'ausentes', rotulo: 'Faltantes' },
  { lista: 'esporadicos', rotulo: 'Esporadicos' },
] as const;

const faixas = ['De 0 à 12 anos', 'De 13 à 18 anos', 'De 19 à 35 anos', 'De 36 à 65 anos', 'De 66 ou mais'];

/** The latest meeting comes first and is drawn last. Every count stays under its date, also in a short list. */
export function calcBar(frequencia: GrupoGrafico['frequencia'], translator: Tradutor) {
  const datas = frequencia?.data ?? [];
  return {
    labels: datas.map((data) => formatDate(data, 'DD-MMM')).reverse(),
    series: contagens.map(({ lista, rotulo }, i) => ({
      name: translator.instant(rotulo),
      values: datas.map((_, reuniao) => frequencia?.[lista]?.[reuniao] ?? 0).reverse(),
      color: cores[i]!,
    })),
  };
}

export function calcPie(etaria: GrupoGrafico['etaria'], translator: Tradutor) {
  return { labels: faixas.map((faixa) => translator.instant(faixa)), series: [{ values: etaria ?? [], color: cores }] };
}
