/*
 * Drives the Bible page through its pickers for version, book, chapter and verse, and watches what
 * it asks of the Bible service. The choices depend on each other: a chapter needs a book, a verse
 * narrows the chapter on show, and another version means choosing the book again. Requests are
 * gathered from the moment a test starts listening, then checked for their address, their number
 * and their headers. The last tests take away the key or single answers, to see what the page says
 * and how it recovers.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Request } from 'playwright-core';
import { becomes, phone } from '../harness.ts';

const it = phone();
const field = (name: string) => it.page.getByRole('combobox', { name });
const text = (words: string) => it.page.locator('page-biblia article', { hasText: words });

/**
 * The name must match exactly, or chapter 1 would also fit 117 and 133. Waiting for the search
 * field to go means that the next picker is not opened under this one.
 */
async function pick(name: string, option: string) {
  await field(name).click();
  await it.page.getByRole('option', { name: option, exact: true }).click();
  await it.page.locator('ion-searchbar').waitFor({ state: 'detached' });
}

/**
 * Has to be called before the page opens, as earlier requests are not seen. The list keeps growing
 * afterwards, so a test reads it when it has waited for what it needs.
 */
function requests() {
  const seen: Request[] = [];
  it.page.on('request', (request) => request.url().includes('/v1/bibles/') && seen.push(request));
  return seen;
}

test('a member reads a chapter and a verse in two versions, with the key and without the token', async () => {
  const { page } = it;
  const seen = requests();
  await it.start('membro');
  await page.getByText('Comunidade', { exact: true }).first().click();
  await page.getByRole('button', { name: 'Bíblia', exact: true }).click();
  // No book is chosen yet, so there are no chapters to offer.
  await becomes(() => field('Capitulo').isDisabled());
  await pick('Livro', 'Salmos');
  await field('Capitulo').click();
  await page.getByRole('option', { name: '23' }).waitFor();
  assert.deepEqual(
    (await page.getByRole('option').allInnerTexts()).map((one) => one.trim()),
    ['23', '117', '133'],
  );
  await page.getByRole('option', { name: '23' }).click();
  await text('Em prados verdes').waitFor();
  await pick('Buscar Versículo', 'Salmos 23:1');
  await text('Em prados verdes').waitFor({ state: 'detached' });
  await text('o meu pastor').waitFor();
  // Clearing the verse must bring back the rest of the chapter, which the verse had hidden.
  await field('Buscar Versículo').click();
  await page.getByRole('button', { name: 'Limpar' }).last().click();
  await text('Em prados verdes').waitFor();

  await pick('Versão', 'Nova Almeida Atualizada');
  await text('').waitFor({ state: 'detached' });
  await pick('Livro', 'Salmos');
  await pick('Capitulo', '23');
  await text('Em pastagens verdes').waitFor();
  await pick('Buscar Versículo', 'Salmos 23:4');
  await text('Em pastagens verdes').waitFor({ state: 'detached' });
  assert.match(seen.at(-1)!.url(), /\/1368c5774fbd64c0-01\/verses\/PSA\.23\.4$/);
  // Two versions have been read by now, yet the list of books was asked for only once.
  assert.equal(seen.filter((request) => request.url().endsWith('/books')).length, 1);
  for (const request of seen) {
    const headers = await request.allHeaders();
    // Every request bears the institution's key, and none passes on the person's login.
    assert.deepEqual([headers['api-key'], headers['authorization']], ['biblia-da-demonstracao', undefined]);
  }

  await page.getByRole('button', { name: 'Voltar' }).click();
  // Listens before the page opens again, which has to fetch the books anew.
  const again = page.waitForRequest('**/afc24de218ef6e38-01/books');
  await page.getByRole('button', { name: 'Bíblia', exact: true }).click();
  await again;
});

test('after a verse, the chapter on show can be chosen again and comes back whole', async () => {
  await it.open('BibliaPage');
  await pick('Livro', 'Salmos');
  await pick('Capitulo', '23');
  await pick('Buscar Versículo', 'Salmos 23:1');
  await text('Em prados verdes').waitFor({ state: 'detached' });
  // The picker already stands at 23, so this choice changes no value and must still replace the
  // verse with the whole chapter.
  await pick('Capitulo', '23');
  await text('Em prados verdes').waitFor();
});

test('an institution without a key sends none, and hears that it was refused', async () => {
  const seen = requests();
  await it.open('BibliaPage', null, 'outra');
  await it.page.locator('sem-resposta').waitFor();
  // The page has shown its failure, so a first request exists. The header must be missing
  // altogether, not just empty.
  assert.ok(!('api-key' in (await seen[0]!.allHeaders())));
});

test('lost books come with the next version, and a lost chapter with one tap', async () => {
  const { page } = it;
  // Only the first request for books fails. The next version's request goes through and fills the
  // picker.
  await page.route('**/books', (route) => route.abort(), { times: 1 });
  await it.open('BibliaPage');
  await page.locator('sem-resposta').waitFor();
  assert.ok(await field('Livro').isDisabled());
  await pick('Versão', 'Nova Tradução na Linguagem de Hoje');
  await pick('Livro', 'João');
  // Set just before the chapter is chosen, so that this request is the one lost and the retry gets
  // its answer.
  await page.route('**/passages/*', (route) => route.abort(), { times: 1 });
  await pick('Capitulo', '1');
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await text('Antes de tudo havia a Palavra').waitFor();
});
