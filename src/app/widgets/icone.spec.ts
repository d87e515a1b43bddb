import { mascara } from './icone';

it.each([
  ['fas fa-star', 'url(assets/icones/solid/star.svg)'],
  ['fa fa-pray', 'url(assets/icones/solid/pray.svg)'],
  ['fa-solid fa-list-1-2', 'url(assets/icones/solid/list-1-2.svg)'],
  ['fa far fa-comments', 'url(assets/icones/regular/comments.svg)'],
  ['fa-brands fa-whatsapp', 'url(assets/icones/brands/whatsapp.svg)'],
  // Which of them is the icon, the files tell.
  [' fa fa-fw  fa-users ', 'url(assets/icones/solid/fw.svg),url(assets/icones/solid/users.svg)'],
  ['fa-star', 'url()'],
  ['fas', 'url()'],
  ['fas fa-../../sw fa-x);color:red fa-A', 'url()'],
  ['', 'url()'],
  [null, 'url()'],
])('the style classes %o name %s', (classes, esperada) => expect(mascara(classes)).toBe(esperada));
