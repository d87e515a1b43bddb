import type { ItemLayout } from '../../services/aplicativo';
import { peso } from './botao';
import { classeIcone } from './botao-icone';
import { grande, imagem } from './botao-image';

const item = (mais: Partial<ItemLayout>) => ({ tipo_botao: 2, ...mais });

describe('home tiles', () => {
  it.each([
    [{ negrito: 1, font_weight: 800 }, 400],
    [{ negrito: '3' }, 900],
    [{ font_weight: '400' }, 500],
    [{ font_weight: 400, tipo_botao: '1' }, 400],
    [{}, undefined],
  ])('weigh the caption of %o as %o', (mais, peso_) => expect(peso(item(mais))).toBe(peso_));

  it.each([
    ['users', 'fas fa-users'],
    ['fab fa-whatsapp', 'fab fa-whatsapp'],
    ['https://a.org/icone.png', ''],
    ['', ''],
  ])('know the icon %o by the class %o', (icon, classe) => expect(classeIcone(item({ icon }))).toBe(classe));

  it.each([
    [{ id: '80262', image: 'a.png', tamanho: 1 }, true],
    [{ id: 80262, tamanho: 1 }, false],
    [{ id: 81708, image: 'a.png', tamanho: { id: '4' } }, true],
    [{ id: 81708, image: 'a.png', tamanho: 3 }, false],
  ])('take %o as oversized: %o', (mais, e) => expect(grande(item(mais))).toBe(e));

  it.each([
    ['logo-http.png', 'https://legado.test/public/download/logo-http.png'],
    ['https://a.test/b.png', 'https://a.test/b.png'],
  ])('find the picture %s', (image, address) => expect(imagem(item({ image }))).toBe(address));
});
