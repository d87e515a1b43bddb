import { comEnderecos, linksPrincipais } from './regras';

it('lists the links that are marked as principal, in either way', () => {
  const configs = ['{"principal":1}', '{"principal":"1"}', '{"principal":0}', 'null', '{principal', null];
  const links = [...configs.map((config, id) => ({ id, config })), { id: 6, principal: 1 }];
  expect(linksPrincipais({ links }).map(({ id }) => id)).toEqual([0, 1, 6]);
});

it.each([
  [`window.open('https://b.test/', '_system', 'location=yes')`, 'https://b.test/'],
  [`cordova.InAppBrowser.open('https://b.test/','_system')`, 'https://b.test/'],
  [`window.open('https://b.test/', '_self')`, 'https://a.test/'],
])('a link with the script %s leads to %s', (onclick, endereco) => {
  expect(comEnderecos(`<a href="https://a.test/" onclick="${onclick}">a</a>`)).toContain(`href="${endereco}"`);
});
