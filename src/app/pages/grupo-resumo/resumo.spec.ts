import type { Reuniao } from '../../services/grupo';
import { faltaMotivo, paragrafo, pergunta, resumoDe, valoresDe } from './resumo';

const reuniao: Reuniao = {
  id: 3,
  tema: 'Gratidão',
  status: '1',
  numCriancas: '0',
  quilos_doados: 2.5,
  supervisao: 1,
  supervisaoNome: 'Renata',
  idPossuiCusto: '1',
  custo: '123450',
};
const intacto = (mais: Partial<Reuniao> = {}) =>
  resumoDe({ ...reuniao, ...mais }, valoresDe({ ...reuniao, ...mais }), false);

it('an untouched form sends the meeting back as it came', () => {
  expect(intacto()).toEqual({
    ...reuniao,
    ...{ resumo: null, numCriancas: '', numVisitantes: '', quilos_doados: '2.5', supervisao: '1' },
    ...{ oferta: true, valorOferta: '1.234,50' },
  });
  expect(intacto({ idPossuiCusto: '0' })).toMatchObject({ idPossuiCusto: '0', oferta: false, valorOferta: 0 });
});

it.each([
  ['123450', '1.234,50'],
  [123450, '1.234,50'],
  ['1234.50', '1.234,50'],
  [1234.5, '1.234,50'],
  ['1.234,50', '1.234,50'],
  ['0.05', '0,05'],
  [1234, '12,34'],
  ['0.00', ''],
  ['0', ''],
  [null, ''],
])('an untouched offering that came as %j goes back as %j', (custo, valorOferta) => {
  expect(intacto({ custo }).valorOferta).toBe(valorOferta);
});

it('switching off keeps the supervisor’s name and drops the offering', () => {
  const valores = { ...valoresDe(reuniao), supervisao: false, idPossuiCusto: false };
  expect(resumoDe(reuniao, valores, true)).toMatchObject({
    ...{ supervisao: '0', supervisaoNome: 'Renata', idPossuiCusto: false, oferta: false, valorOferta: 0 },
  });
});

it.each([
  ['1', '0', 'realizada'],
  [1, null, undefined],
  [1, 4, undefined],
  ['0', '4', 'agendada'],
  [0, 0, undefined],
  [2, 4, undefined],
])('status %j with %j present asks about: %s', (status, numero_presentes, sobre) => {
  expect(pergunta(intacto({ status, numero_presentes }))?.split("'")[1]).toBe(sobre);
});

it('a cancellation needs its reason', () => {
  expect([null, ' ', 'Chuva'].map((resumo) => faltaMotivo(intacto({ status: '2', resumo })))).toEqual([
    true,
    true,
    false,
  ]);
});

it('the viewer shows a summary as it was typed', () => {
  expect(paragrafo('<b>a</b> &\nb')).toBe('<p>&lt;b&gt;a&lt;/b&gt; &amp;<br>b</p>');
});
