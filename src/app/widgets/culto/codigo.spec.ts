import { lerCodigo } from './codigo';

const membro = `{"C":12,"N":"João D'Ávila","I":1}`;

describe('a scan at a service', () => {
  it.each([
    ['4', 'culto', 'invalido'],
    ['Culto-1', 'culto', 'invalido'],
    ['Culto-2', 'invalido', 'invalido'],
    ['4 ', 'invalido', 'invalido'],
    ['', 'invalido', 'invalido'],
    ['null', 'invalido', 'invalido'],
    ['12', 'invalido', 'talvez'],
    [membro, 'invalido', 'membro'],
    ['{"C":12,"N":"João","I":null}', 'invalido', 'membro'],
    ['{"C":12,"N":"João"}', 'invalido', 'invalido'],
    ["{'C':12,'N':'João','I':1}", 'invalido', 'invalido'],
  ])('of "%s" is %s for oneself and %s for a steward', (texto, proprio, encarregado) => {
    const tipo = (hasCheckIn: boolean) => lerCodigo(texto, { hasCheckIn, idCulto: 4, idInstituicao: '1' }).tipo;
    expect([tipo(true), tipo(false)]).toEqual([proprio, encarregado]);
  });
});
