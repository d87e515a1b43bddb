import { levaGrupos, migracao, temFuncao } from './migracao';

describe('migracao', () => {
  it.each([
    [5, 1, true],
    ['5', 1, true],
    [1, '5', true],
    [5, 5, false],
    ['5', 5, false],
    [1, 3, false],
    [5, null, false],
  ])('groups go along from type %s to %s: %s', (atual, novo, sim) => expect(levaGrupos(atual, novo)).toBe(sim));

  it('has a function with type 3 only', () =>
    expect([3, '3', 1, null].map(temFuncao)).toEqual([true, true, false, false]));

  it('sends what the screen shows', () => {
    expect(migracao(44, { tipo: 3, funcao: { cargo: null, dataCargo: null } }, [])).toEqual({
      finalizado: '1',
      idNovoTipo: 3,
      novoTipoMembro: '',
      tipoMigracao: 'tipo',
      funcao: { idPessoaFuncaoEspec: '', dataInicio: '' },
      pessoa: { id: 44 },
      grupos: [],
    });
    const historico = { historico: '2', dataHistorico: '2026-12-24', observacaoHistorico: null };
    expect(migracao(44, { tipo: '1', subtipo: 11, historico }, [{ idGrupo: 7 }])).toEqual({
      finalizado: '1',
      idNovoTipo: '1',
      novoTipoMembro: 11,
      tipoMigracao: 'tipo',
      funcao: { idPessoaFuncaoEspec: '', dataInicio: '' },
      pessoa: { id: 44 },
      grupos: [{ idGrupo: 7 }],
      dataHistorico: '2026-12-24',
      historico: '2',
      anotacao: '',
    });
  });
});
