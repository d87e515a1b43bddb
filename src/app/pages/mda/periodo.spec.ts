import { corDoAtraso } from './periodo';

it.each([
  [7, [0, '0', null, undefined], ''],
  [7, [1, 10], 'verde'],
  ['7', [11, '17'], 'laranja'],
  [7, [18, 400], 'vermelho'],
  ['30', [44], 'verde'],
  ['30', [45, 74], 'laranja'],
  ['30', [75], 'vermelho'],
  ['0', [90], ''],
  [null, [90], ''],
])('a pair that meets every %j days is, after %j days, "%s"', (frequenciaDias, dias, cor) => {
  for (const diasSemRealizado of dias) expect(corDoAtraso({ frequenciaDias, diasSemRealizado })).toBe(cor);
});
