// The paged list against the demonstration's own pages, without a browser.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { PessoaLinha } from '../../src/app/services/pessoa.ts';
import { PagedList } from '../../src/app/base/paged-list.ts';
import { serve } from '../../tools/server.ts';

test('a paged list brings everybody once, and a search only whom it names', async () => {
  const { address, dados, close } = await serve();
  const Authorization = `Bearer ${dados.pessoas[0]!.apiKey}`;
  const list = new PagedList<PessoaLinha, 'pessoas'>(
    async ({ currentPage }, q) => {
      // The search text is encoded, so a space or an ampersand in it can't break the query string.
      const path = `/portal/api/v4/pessoa/buscar?t=2&per-page=10&page=${currentPage}&q=${encodeURIComponent(q)}`;
      const reply = await fetch(address + path, { headers: { Authorization } });
      // The page counts travel in headers, so the list is handed strings, or null where a header
      // is absent, and not numbers.
      const header = (name: string) => reply.headers.get(`X-Pagination-${name}`);
      return {
        pessoas: await reply.json(),
        pagination: { currentPage: header('Current-Page'), pageCount: header('Page-Count') },
      };
    },
    { firstPage: 0 },
  );
  const nomes = () => list.rows().map(({ nome }) => nome);

  // The first page has to be in before more() can tell whether another follows.
  await list.reload();
  while (list.more()) await list.next();
  // The names are sorted on both sides, as the order doesn't matter here. Somebody brought twice
  // would still make the lists differ in length.
  const todos = dados.pessoas.filter(({ idInstituicao }) => idInstituicao === 1);
  assert.deepEqual(nomes().sort(), todos.map(({ nome }) => nome).sort());

  await list.search("d'avila");
  // Compared unsorted, so the order counts here. The search has no accent and no capitals, yet
  // must find "D'Ávila".
  assert.deepEqual(nomes(), ["Camila D'Ávila", "João D'Ávila", "Noah D'Ávila"]);
  await close();
});
