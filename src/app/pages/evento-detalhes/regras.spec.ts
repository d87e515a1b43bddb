import type { Evento } from '../../services/evento';
import { centesimos, situacaoDoModulo } from '../../widgets/evento/notas';
import { compromisso, formatTimer, inscrevePeloApp } from './regras';

const evento: Evento = { id: 1, uuid: 'u', tema: 'Retiro' };
const dia = 86_400_000;

describe('the rules of an event', () => {
  it.each([
    [59_999, '00:00:59'],
    [dia - 1, '23:59:59'],
    [dia, '01 Dias 00:00:00'],
    [123 * dia + 14_706_000, '123 Dias 04:05:06'],
    [0, ''],
    [NaN, ''],
  ])('counts %s ms down as "%s"', (restam, texto) => expect(formatTimer(restam, 'Dias')).toBe(texto));

  it('takes registrations unless it says no', () => {
    const com = (configInscreverApp?: string | number | null) =>
      inscrevePeloApp({ ...evento, config: { configInscreverApp } });
    expect([undefined, null, 1, '1', 'sim'].every(com)).toBe(true);
    expect([0, '0', ''].some(com)).toBe(false);
  });

  it('goes into the calendar from its first encounter to its last', () => {
    const em = (data: string) => ({ id: 1, idEvento: 1, dataInicio: `${data} 19:30:15`, dataFim: `${data} 21:00:00` });
    expect(compromisso({ ...evento, encontros: [em('2026-03-01'), em('2026-03-08')] })).toMatchObject({
      inicio: '2026-03-01 19:30',
      fim: '2026-03-08 21:00',
    });
    expect(compromisso(evento)).toBeUndefined();
  });

  it('words marks, and takes no missing status for "studying"', () => {
    expect([850, '733', null, undefined, ''].map(centesimos)).toEqual([8.5, 7.33, 0, 0, 0]);
    expect([0, '3', 4, null].map(situacaoDoModulo)).toEqual(['Cursando', 'Desistente', '', '']);
  });
});
