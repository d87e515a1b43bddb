import { cartao } from './cartao';
import { changeData, changeHora, corDoStatus, getIcon, getIdAcompanhamento, isAtrasado } from './regras';

const periodo = (inicio: string | null, fim: string | null = null) => ({
  dataHora_data: '2024-12-31',
  dataHora_hora: inicio,
  dataHoraFim_data: '2025-03-01',
  dataHoraFim_hora: fim,
});

it.each([
  ['09:15', 90, '10:45'],
  ['23:30', '60', '00:30'],
  ['09:15', 0, null],
  ['09:15', null, null],
  ['09:15', 'uma hora', null],
])('a start at %s that lasts %s proposes %o', (inicio, duracao, fim) => {
  expect(changeHora(periodo(inicio), duracao)).toEqual(fim);
});

it.each([
  [null, null, '2024-12-31'],
  ['10:00', '11:00', '2024-12-31'],
  ['23:30', '00:30', '2025-01-01'],
])('a new start date, from %s to %s, ends on %s', (inicio, fim, dia) => {
  expect(changeData(periodo(inicio, fim))).toBe(dia);
});

it.each([
  ['2024-05-10 00:01:00', false],
  ['2024-05-09 23:59:00', true],
  ['0000-00-00 00:00:00', false],
  [null, false],
])('on 10 May, %s is late: %s', (datahora, late) => {
  expect(isAtrasado(datahora, '2024-05-10')).toBe(late);
});

it('reads icons, colours and roots in every form that they come in', () => {
  expect(['user', 'far fa-user', 'fa-user', null].map(getIcon)).toEqual([
    'fas fa-user',
    'far fa-user',
    'fas fa-fa-user',
    '',
  ]);
  expect(['0', 1, '2', 3, null, ''].map(corDoStatus)).toEqual(['green', 'orange', 'red', '', '', '']);
  const raizes = [57, null, '', 0, '0'].map((idAcompanhamentoPai) =>
    getIdAcompanhamento({ id: 3, idAcompanhamentoPai }),
  );
  expect(raizes).toEqual([57, 3, 3, 3, 3]);
});

it('shows an appointment’s texts to its owner, and to the team only that it takes place', () => {
  const compromisso = { id: 1, isCompromisso: '1' };
  expect(cartao('meus', compromisso)).toMatchObject({ soData: true, textos: true, responsaveis: 'RESPONSÁVEL' });
  expect(cartao('equipe', compromisso).textos).toBeFalsy();
  expect(cartao('meus', { id: 1, isCompromisso: 2 }).textos).toBe(false);
});
