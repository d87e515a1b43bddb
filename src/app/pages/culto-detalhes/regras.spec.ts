import type { CultoAgenda } from '../../services/culto';
import { escalaDe, visao } from './regras';

const agenda: CultoAgenda = { dataInicio: '', pauta: 'Salmo', pessoaPregador: { id: '0', nome: '' } };
const escalado = { minhaFuncaoCulto: { id: 1 } };

describe('an occurrence', () => {
  it.each([
    [[], {}, 'Salmo', false],
    [[109, 151], {}, null, true],
    [[110], {}, 'Salmo', false],
    [[110, 151], escalado, 'Salmo', true],
    [[], { escalaResponsavel: { permissao: '1' } }, 'Salmo', true],
  ])('with the switches %j and %j', (ligadas: number[], mais, pauta, encarregados) => {
    expect(visao({ ...agenda, ...mais }, (n) => ligadas.includes(n))).toEqual({ pregador: null, pauta, encarregados });
  });

  it.each([
    [2, 1, 2],
    [null, '1', '1'],
    [null, '0', null],
    [0, null, null],
  ])('with the roster %j of a service with %j has %j', (idEscala, doCulto, esperada) => {
    expect(escalaDe({ idEscala, culto: { id: 1, descricao: '', idEscala: doCulto } })).toBe(esperada);
  });
});
