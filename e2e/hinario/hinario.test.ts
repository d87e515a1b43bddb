/*
 * Drives the hymn search and the hymn page in a browser, and checks both what is shown and what
 * was asked of the platform. The harness gives each test a new phone, so recorded requests start
 * from none. The searches wait for an old result to vanish, which shows that the filter has taken
 * effect.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from '../harness.ts';

const it = phone();
const hinos = '/hinario/get-hinos';

test('a member finds a hymn and enlarges it', async () => {
  const { page } = it;
  await it.open('HinarioBuscaPage');
  assert.deepEqual((await it.request(hinos)).query, { page: '0', 'per-page': '10', f: '' });
  await page.getByRole('button', { name: /Água Viva/ }).waitFor();
  await page.getByRole('searchbox', { name: 'Buscar Hinos' }).fill('manhã d');
  await page.getByRole('button', { name: /Água Viva/ }).waitFor({ state: 'detached' });
  await page.getByRole('button', { name: /Quando a Manhã Desperta/ }).click();
  const verso = page.getByText('eu abro a porta');
  await verso.waitFor();
  await page.getByRole('button', { name: 'Aumentar texto' }).click();
  assert.equal(await verso.evaluate((p) => getComputedStyle(p).fontSize), '21.6px');
  assert.equal(Number(it.sent('/hinario/get-hino')[0]!.body.id), 1);
});

test('lyrics keep the lines and stanzas that the editor wrote', async () => {
  it.reply('/hinario/get-hino', { letra: '<p>um</p><p>dois</p><p><br></p><p>três\nquatro</p>' });
  await it.open('HinarioDetalhesPage', { id: 1 });
  await it.page.getByText('quatro').waitFor();
  const lines = await it.page
    .locator('.trix-content')
    .evaluate((letra) => letra.clientHeight / parseFloat(getComputedStyle(letra).lineHeight));
  // The five lines are um, dois, the empty paragraph, três and quatro, the last two kept apart by
  // the newline alone.
  assert.equal(Math.round(lines), 5);
});

test('cancelling the search empties the list without a request, and the next text fills it', async () => {
  const { page } = it;
  await it.open('HinarioBuscaPage');
  await page.getByRole('button', { name: /Água Viva/ }).waitFor();
  await page.getByRole('searchbox', { name: 'Buscar Hinos' }).fill('barco');
  await page.getByRole('button', { name: /Água Viva/ }).waitFor({ state: 'detached' });
  // Counted once the "barco" result is in, so the slice below holds only what follows the
  // cancelling. A request with an empty filter would stand there before "sal da".
  const before = it.sent(hinos).length;
  await page.locator('.searchbar-cancel-button').click();
  await page.getByText('Nenhum Hino Localizado.').waitFor();
  // A late clearing of the field could otherwise wipe out the next text.
  await page.waitForFunction(() => !document.querySelector<HTMLInputElement>('ion-searchbar input')!.value);
  await page.getByRole('searchbox', { name: 'Buscar Hinos' }).fill('sal da');
  await page.getByRole('button', { name: /Sal da Terra/ }).waitFor();
  assert.deepEqual(
    it
      .sent(hinos)
      .slice(before)
      .map(({ query }) => query['f']),
    ['sal da'],
  );
});
