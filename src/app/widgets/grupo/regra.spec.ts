import { expect, it } from 'vitest';
import { refused } from '../../base/service-client';
import { comoRecusa } from './regra';

it.each([
  [{ status: true }, false],
  [{}, false],
  [true as never, false],
  [null, false],
  [{ status: false, message: 'Lotado' }, true],
  [{ status: 0 }, true],
  [{ status: '0' }, true],
  [{ error: true }, true],
  [false as const, true],
  [undefined, true],
])('a rule’s answer %j is a refusal: %s', (resposta, recusa) => {
  expect(refused(comoRecusa(resposta))).toBe(recusa);
});
