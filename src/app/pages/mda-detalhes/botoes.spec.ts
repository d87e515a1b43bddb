import { botoes } from './botoes';

const aberto = { id: 1, idMda: 1, dataConfirmaDiscipulador: '', dataConfirmaDiscipulo: null };
const encontros = {
  none: null,
  unconfirmed: aberto,
  'confirmed by the mentor': { ...aberto, dataConfirmaDiscipulador: '2026-03-01 10:00:00' },
  'confirmed by both': { ...aberto, dataConfirmaDiscipulador: '2026-03-01', dataConfirmaDiscipulo: '2026-03-02' },
};

it.each<[string, keyof typeof encontros, number[], string[]]>([
  ['mentor', 'none', [101], ['agendar']],
  ['mentor', 'none', [99, 102], []],
  ['disciple', 'none', [102], ['agendar']],
  ['disciple', 'none', [101], []],
  ['mentor', 'unconfirmed', [101], ['remarcar', 'confirmar']],
  ['mentor', 'unconfirmed', [99], ['desmarcar', 'remarcar', 'confirmar']],
  ['mentor', 'confirmed by the mentor', [], ['remarcar', 'finalizar']],
  ['mentor', 'confirmed by both', [99], ['desmarcar', 'remarcar', 'finalizar']],
  ['disciple', 'unconfirmed', [102], ['desmarcar']],
  ['disciple', 'confirmed by the mentor', [], ['desmarcar', 'confirmar']],
  ['disciple', 'confirmed by both', [99], ['desmarcar']],
])('the %s, next meeting %s, switches %j: %j', (lado, encontro, ligadas, esperados) => {
  const mda = { discipulador: lado === 'mentor', dadosMDA: { id: 1, proximoEncontro: encontros[encontro] } };
  expect(botoes(mda, (numero) => ligadas.includes(numero))).toEqual(esperados);
});
