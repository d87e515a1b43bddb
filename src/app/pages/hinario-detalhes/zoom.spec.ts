import { zoom } from './zoom';

it.each([
  ['bare lines follow the block', '<b>a</b><br>b', [1, 1], 20, NaN],
  ['paragraphs grow by a fifth more', '<p>a</p>', [1], 18, 21.6],
  ['the factor acts on the base, not on what is shown', '<p>a</p>', [1, 1, -1], 18, 14.4],
  ['paragraphs with lines in them', '<p>a<br>b</p>', [1, -1], 16, 12.8],
  ['neither: the block itself keeps the base', 'a <i style="font-size: 9px">b</i>', [1], 18, 21.6],
  ['never down to nothing', '<p>a</p>', Array<-1>(12).fill(-1), 2, 1.6],
] as const)('%s', (_, html, toques, bloco, texto) => {
  const letra = Object.assign(document.createElement('div'), { innerHTML: html });
  const tamanho = (element: Element | null) => +parseFloat((element as HTMLElement).style.fontSize).toFixed(1);
  let fontSize = 16;
  for (const sentido of toques) fontSize = zoom(letra, fontSize, sentido);
  expect([tamanho(letra), tamanho(letra.firstElementChild)]).toEqual([bloco, texto]);
});
