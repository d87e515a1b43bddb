import { porDistancia } from './distancia';

describe('nearby groups', () => {
  it('are sorted by the rounded distance, and keep their order where that is the same', () => {
    const grupos = [null, '10.04', 3, 1.25, 1.04, '0.96', 0.04].map((distancia, id) => ({ id, nome: '', distancia }));
    expect(porDistancia(grupos).map(({ id, distancia }) => `${id}: ${distancia}`)).toEqual([
      '6: 0',
      '4: 1',
      '5: 1',
      '3: 1.3',
      '2: 3',
      '1: 10',
      '0: null',
    ]);
  });
});
