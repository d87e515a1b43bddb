import { antesDoCheckIn, pagamento, podeEntrar } from './regras';

describe('the door of an encounter', () => {
  const entrar = 'Deseja realmente dar Check-in para essa pessoa ?';
  const retirar = 'Deseja realmente remover o Check-in dessa pessoa ?';
  const amanha = { hoje: '2026-03-11', dataInicio: '2026-03-12 00:10:00', confirmaCheckIn: true };
  const hoje = { hoje: '2026-03-12', dataInicio: '2026-03-12 23:30:00' };

  it.each([
    [{ statusInscricao: '3' }, amanha, { impedimento: 'cedo' }],
    [{}, { ...amanha, checkInAntecipado: 1 }, { question: entrar }],
    [{ statusInscricao: '3' }, { ...hoje, confirmaCheckIn: true }, { question: entrar, impedimento: 'desistente' }],
    [{ presenca: '0' }, hoje, {}],
    [{}, { hoje: '2026-03-12', dataInicio: null }, {}],
    [{ presenca: 1 }, amanha, { question: retirar }],
    [{ presenca: '1', statusInscricao: '3' }, hoje, { question: retirar, impedimento: 'desistente' }],
  ])('a tap on %j at %j meets %j', (row, porta, esperado) => {
    expect(antesDoCheckIn(row, porta)).toEqual(esperado);
  });

  it.each([
    ['0', [true, true, true, true]],
    [0, [true, true, true, true]],
    ['1', [false, true, true, false]],
    [null, [false, false, true, false]],
    ['', [false, false, true, false]],
  ])('the payment rule %j lets in %j', (regra, esperado) => {
    const rows = [{ status: 2, parcelaAtual: 0 }, { status: 3, parcelaAtual: '1' }, { status: '1' }, { status: 0 }];
    expect(rows.map((row) => podeEntrar(row, regra))).toEqual(esperado);
  });

  it('words the payment', () => {
    const rows = [
      { status: '0' },
      { status: 1, valorTotal: '4500' },
      { status: 1, valorTotal: null },
      { status: '2', parcelaAtual: 2, totalParcelas: 5 },
      { status: 3 },
      { status: null },
    ];
    expect(rows.map((row) => pagamento(row)?.texto)).toEqual([
      'Não Configurado',
      'Quitado',
      'Gratuito',
      'Parcelas: 2/ 5',
      'Vencido',
      undefined,
    ]);
  });
});
