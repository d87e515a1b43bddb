import { qrcodePessoa } from './qrcode';

it.each([
  [[12, 'Membro', 3], '{"C":12,"N":"Membro","I":3}'],
  [['12', 'João "Jô" \\'], '{"C":"12","N":"João \\"Jô\\" \\\\"}'],
  [[12, 'Ana', null], '{"C":12,"N":"Ana","I":null}'],
] as const)('writes %o into the code', ([id, nome, instituicao], texto) => {
  expect(qrcodePessoa(id, nome, instituicao)).toBe(texto);
});
