import type { EncontroDaInscricao, InscricaoEvento } from '../../services/evento';
import { modoDoCheck, seloDoPagamento } from './regras';

const direitos = ['IN', 'OUT'].flatMap((ato) => ['_PASSADO', '', '_FUTURO'].map((dia) => `CHECK_${ato}${dia}`));
const entrou = { id: 1, dataCheckIn: '2026-03-01 09:00:00', dataCheckOut: '' };
const saiu = { ...entrou, dataCheckOut: '2026-03-01 11:00:00' };

/** The rights each of which, alone, allows more than a look. */
function permitidos(statusData: string | undefined, presenca: object | undefined, checkinLiberado: boolean) {
  return direitos.flatMap((direito) => {
    const inscricao = { inscricao: { checkinLiberado }, permissoes: { [direito]: 1 } } as InscricaoEvento;
    const modo = modoDoCheck({ statusData, presenca } as EncontroDaInscricao, inscricao);
    return modo === 'status' ? [] : `${modo} ${direito}`;
  });
}

describe('the check mode', () => {
  it.each([
    ['P', '_PASSADO'],
    ['H', ''],
    ['F', '_FUTURO'],
  ])('on a day of class %s takes that day’s own right', (dia, sufixo) => {
    for (const ausente of [undefined, { id: 1, dataCheckIn: '' }, { ...saiu, dataCheckIn: null }]) {
      expect(permitidos(dia, ausente, true)).toEqual([`checkin CHECK_IN${sufixo}`]);
      expect(permitidos(dia, ausente, false)).toEqual([]);
    }
    for (const liberado of [true, false]) {
      expect(permitidos(dia, entrou, liberado)).toEqual([`checkout CHECK_OUT${sufixo}`]);
      expect(permitidos(dia, saiu, liberado)).toEqual([]);
    }
  });

  it.each(['X', undefined])('is the status on a day of class %s', (dia) => {
    expect([...permitidos(dia, undefined, true), ...permitidos(dia, entrou, true)]).toEqual([]);
  });
});

it.each([
  [1, 'Sem Custo'],
  ['2', 'Em Aberto'],
  [[], 'Em Aberto'],
  [[3], 'Em Aberto'],
  ['3', 'Pago'],
  [0, undefined],
  [null, undefined],
])('the payment state %j reads %s', (situacao, rotulo) => {
  expect(seloDoPagamento(situacao)?.rotulo).toBe(rotulo);
});
