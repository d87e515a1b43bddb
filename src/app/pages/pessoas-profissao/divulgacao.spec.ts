import { divulgacao } from './divulgacao';

it.each([
  ['sim', [1, '1', true]],
  ['nao', [0, '0', false, '']],
  ['omitida', [null, undefined, 2, 'sim']],
])('reads as "%s" each of %j', (esperada, valores) => {
  expect(valores.map(divulgacao)).toEqual(valores.map(() => esperada));
});
