import { fichaDaIgreja, fichaDaInstituicao } from './ficha';
import type { InstituicaoDetalhes } from '../../services/instituicao';

const query = (link: string | undefined) => link && decodeURIComponent(link.split('=')[1]!);
const propria = (mais: Partial<InstituicaoDetalhes>) => fichaDaInstituicao({ id: 1, nome: 'Sede', ...mais }, null);

it.each([
  [{ logo: 'l', imagem: 'i' }, 'i'],
  [{ logo: 'l' }, 'l'],
  [{ imagem: 'i' }, undefined],
])('%o shows the picture %s', (igreja, imagem) => expect(fichaDaIgreja(igreja).imagem).toBe(imagem));

it('chats with each of a church’s numbers under its own code, in digits', () => {
  const { celular, fixo } = fichaDaIgreja({
    telCelular: '(11)99000-1000',
    telResidencial: '21 300 1000',
    ddiTelResidencial: '+351',
  });
  expect([query(celular.conversa), query(fixo.link)]).toEqual(['5511990001000', '351213001000']);
  expect(fichaDaIgreja({}).celular.conversa).toBeUndefined();
});

it.each([
  ['+351', 27, '3519'],
  [null, 0, '559'],
  [null, '170', '3519'],
  [null, 999, '559'],
])('the institution’s code %s in the country %s', (ddiTelCelular, idPais, phone) => {
  const { celular } = propria({ idPais, contato: { telCelular: '9', ddiTelCelular } });
  expect([celular.link, query(celular.conversa)]).toEqual(['tel:9', phone]);
});

it('finds a place on the map by its position, else by its address, else not at all', () => {
  expect(query(fichaDaIgreja({ latitude: '-23.5', longitude: '-46.6', endereco: 'Rua A' }).mapa)).toBe('-23.5 -46.6');
  expect(query(fichaDaIgreja({ latitude: null, endereco: 'Rua A & B' }).mapa)).toBe('Rua A & B');
  expect([fichaDaIgreja({}).mapa, propria({}).mapa, propria({ endereco: {} }).mapa]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});
