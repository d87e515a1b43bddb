/*
 * Runs `LinkOpener.openLink` against a table of links and compares what it opened. The browser,
 * the page opener, the login request and the session are stubs that write to one list, so a row
 * states the link, whether somebody is signed in, and the arguments expected.
 */
import { TestBed } from '@angular/core/testing';
import { Links } from '../device/links';
import { Screen } from '../screen/screen';
import { Door } from './door';
import { type Link, LinkOpener } from './link';
import { UserProvider } from './user';

const url = 'https://igreja.test/';
const culto = { idCulto: 3, dataInicio: '2030-01-06 09:00:00', idCultoAgenda: '7' };

// An empty list means that nothing opens: `{idEvento` does not parse and `[]` is an array, so both
// give no config. `enquete` needs none, so the unreadable `x` still leads to its page.
it.each<[Link, boolean, unknown[]]>([
  [{ target: '_blank', url }, false, [url, '_blank']],
  [{ target: '_system', url }, false, [url, '_system']],
  [{ target: null, url }, false, [url, '_system']],
  [{ target: 'contribua', url, config: `{"link":"${url}doar"}` }, false, [`${url}doar`]],
  [{ target: 'culto', config: JSON.stringify(culto) }, true, ['CultoDetalhesPage', culto]],
  [{ target: 'evento', config: '{"idEvento":5}' }, true, ['EventoDetalhesPage', { id: 5 }]],
  [{ target: 'evento', config: '{"idEvento":5}' }, false, ['login']],
  [{ target: 'evento', config: '{idEvento' }, true, []],
  [{ target: 'culto', config: '[]' }, true, []],
  [{ target: 'enquete', config: 'x' }, true, ['EnqueteListaPage', {}]],
  [{ target: 'enquete' }, false, ['login']],
])('the link %j, signed in: %s, leads to %j', async (link, signedIn, expected) => {
  const done: unknown[] = [];
  // Both openers share this recorder, which flattens its arguments: a page gives its name and then
  // its parameters, an address its url and then its target.
  const open = (...args: unknown[]) => done.push(...args);
  TestBed.configureTestingModule({
    providers: [
      { provide: Links, useValue: { open } },
      { provide: Door, useValue: { open } },
      { provide: Screen, useValue: { requireLogin: () => open('login') } },
      { provide: UserProvider, useValue: { isPessoa: () => signedIn } },
    ],
  });
  await TestBed.inject(LinkOpener).openLink(link);
  expect(done).toEqual(expected);
});
