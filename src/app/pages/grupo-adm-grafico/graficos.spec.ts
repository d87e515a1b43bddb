import { calcBar, calcPie } from './graficos';

const translator = { instant: (text: string) => text };

describe('the charts of a group', () => {
  it('turns dates and counts round together, however short a list is', () => {
    const data = ['2026-03-19', '2026-03-12', '2026-03-05'];
    const { labels, series } = calcBar(
      { data, presentes: [5, 6, 7], visitantes: [1], ausentes: [0, 2, 3], esporadicos: [] },
      translator,
    );
    expect(labels.map((label) => label.slice(0, 3))).toEqual(['05-', '12-', '19-']);
    expect(series.map(({ name, values }) => [name, ...values])).toEqual([
      ['Presentes', 7, 6, 5],
      ['Visitantes', 0, 0, 1],
      ['Faltantes', 3, 2, 0],
      ['Esporadicos', 0, 0, 0],
    ]);
  });

  it('keeps the legends without any figures', () => {
    expect(calcBar(null, translator).series).toHaveLength(4);
    expect(calcPie(undefined, translator).labels).toHaveLength(5);
  });
});
