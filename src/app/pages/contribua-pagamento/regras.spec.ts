import { camposInvalidos, formasOferecidas } from './regras';

it.each([
  ['{"hasGateway":{"a":{"tipo":"4"},"b":{"tipo":1},"c":{"tipo":9}},"hasBoleto":false}', ['pagseguro', 'cartao']],
  [{ hasGateway: [{ tipo: 5 }, null], hasBoleto: 1 }, ['boleto', 'paypal']],
  ['{"hasGateway":null,"hasBoleto":"0"}', []],
  ['<html>', false],
])('the offer %j is %j', (oferta, valores) => {
  const formas = formasOferecidas(oferta);
  expect(formas && formas.map(({ valor }) => valor)).toEqual(valores);
});

it('the faults of a card are named in the order in which they came', () => {
  expect(camposInvalidos({ last_name: 1, number: 1, brand: 1 })).toBe(
    'Titular - Está sem sobrenomes,número cartão,brand',
  );
});
