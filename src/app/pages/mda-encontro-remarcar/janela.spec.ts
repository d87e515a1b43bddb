import type { Id } from '../../base/values';
import { janela } from './janela';

const de = (frequenciaDias: Id | null, dataBase: string | null, hoje = '2020-01-12') =>
  janela({ id: 1, frequenciaDias, proximoEncontro: { id: 1, idMda: 1, dataBase, data: '2020-01-14 19:30' } }, hoje);

it('runs from today to the last day of the interval, both included', () => {
  const dias = ['11', '12', '16', '17'].map((dia) => de(7, '2020-01-10')!.aceita(`2020-01-${dia}`));
  expect(dias).toEqual([false, true, true, false]);
});

it.each([
  ['30', '2020-01-10 23:00:00', '2020-02-08'],
  ['14', null, '2020-01-27'],
  ['0', '2020-01-10', undefined],
  [null, '2020-01-10', undefined],
])('every %j days from %j ends on %j', (frequencia, base, ultimo) => {
  expect(de(frequencia, base)?.ultimo).toBe(ultimo);
});

it('takes no day once the interval is over', () => {
  expect(['2020-01-16', '2020-01-20'].some(de(7, '2020-01-10', '2020-01-20')!.aceita)).toBe(false);
});
