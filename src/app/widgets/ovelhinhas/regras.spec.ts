import { nascimentoValido, periodo, verificaTurmas } from './regras';

const turmas = [
  { nome: 'a', faixa_etaria_inicial: 0, faixa_etaria_final: '3' },
  { nome: 'b', faixa_etaria_inicial: '4', faixa_etaria_final: '6' },
  { nome: 'c', faixa_etaria_inicial: '6', faixa_etaria_final: '10' },
];

it.each([
  [0, 'a'],
  ['6', 'bc'],
  ['9', 'c'],
  [11, ''],
  [null, ''],
  ['', ''],
  ['seis', ''],
])('a child aged %o fits the classes "%s"', (idade, nomes) => {
  expect(verificaTurmas(turmas, idade).map(({ nome }) => nome)).toEqual([...nomes]);
});

it.each([
  [null, '10:00', { data_inicio: '2024-05-10 00:00:00', data_fim: '2024-05-10 10:00' }],
  ['10:00', '10:00', { data_inicio: '2024-05-10 10:00', data_fim: '2024-05-10 10:00' }],
  ['19:00', '18:30', undefined],
])('a meeting from %s to %s', (inicio, fim, enviado) => {
  expect(periodo('2024-05-10', inicio, fim)).toEqual(enviado);
});

it.each([
  ['2024-05-10', true],
  ['2024-05-11', false],
  ['2020-13-01', false],
  ['2020-01-01 10:00:00', false],
])('%s as a date of birth: %s', (data, valido) => {
  expect(nascimentoValido(data, Date.parse('2024-05-10T00:00:00Z'))).toBe(valido);
});
