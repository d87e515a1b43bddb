import { mesmoId, soDigitos } from './values';

describe('values', () => {
  it.each([
    ['5', 5, true],
    [5, 5, true],
    ['', 0, false],
    [null, 0, false],
    [undefined, undefined, false],
    [5, 6, false],
  ])('takes ids %o and %o by value: %o', (a, b, same) => expect(mesmoId(a, b)).toBe(same));

  it('keeps the digits of a masked text', () => expect(soDigitos('(11)98100-1117')).toBe('11981001117'));
});
