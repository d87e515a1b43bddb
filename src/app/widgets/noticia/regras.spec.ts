import { linksPrincipais } from './regras';

it('lists the links that are marked as principal, in either way', () => {
  const configs = ['{"principal":1}', '{"principal":"1"}', '{"principal":0}', 'null', '{principal', null];
  const links = [...configs.map((config, id) => ({ id, config })), { id: 6, principal: 1 }];
  expect(linksPrincipais({ links }).map(({ id }) => id)).toEqual([0, 1, 6]);
});
