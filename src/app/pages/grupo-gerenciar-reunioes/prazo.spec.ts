import { validaQtdHorasDisponivelEdicao } from './prazo';

const reuniao = {
  id: 1,
  status: 1,
  dataFim: '2024-05-10 21:00:00',
  qtdHorasDisponivelEdicaoGrupo: '02:30',
  qtdHorasDisponivelEdicaoMinisterio: '48:00',
  qtdHorasDisponivelEdicaoEbd: null,
};

it.each([
  ['grupo', '2024-05-09T08:00:00', true],
  ['grupo', '2024-05-10T22:59:00', true],
  ['grupo', '2024-05-10T23:30:00', true],
  ['grupo', '2024-05-10T23:30:00.001', false],
  ['grupo', '2024-05-11T00:10:00', false],
  ['ministerio', '2024-05-12T21:00:00', true],
  ['ministerio', '2024-05-12T21:01:00', false],
  ['ebd', '2030-01-01T00:00:00', true],
])('a held meeting of a %s at %s can be edited: %s', (tipo, agora, pode) => {
  expect(validaQtdHorasDisponivelEdicao(reuniao, tipo, new Date(agora).valueOf())).toBe(pode);
});
