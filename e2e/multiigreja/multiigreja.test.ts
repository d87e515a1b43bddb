/*
 * Tests the directory of churches: searching, filtering by state and city, and the links that lead
 * out to a map or a chat. `openFilter` and `applyFilter` open and leave the filter page, and the
 * query of the latest request then shows what was really asked for. `option` has to run before a
 * choice is made, because states and cities are loaded from the platform.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { choose, phone } from '../harness.ts';

const it = phone();
const lista = '/instituicao/instituicao-list';
const rows = () => it.page.locator('page-multiigreja ion-item');
const openFilter = () => it.page.locator('page-multiigreja').getByRole('button', { name: 'Filtrar' }).click();
/**
 * Waits for the option to be attached, not visible, since `ion-select-option` elements only
 * describe the choices and are not drawn in the page.
 */
const option = (name: string) =>
  it.page.locator('ion-select-option', { hasText: name }).first().waitFor({ state: 'attached' });

async function applyFilter() {
  await it.page.locator('page-multiigreja-filtro').getByRole('button', { name: 'Filtrar' }).click();
  // The list lies behind the filter, so a test goes on only when the filter page has left the
  // document.
  await it.page.locator('page-multiigreja-filtro').waitFor({ state: 'detached' });
}

async function opened(link: Locator) {
  // Listens on the context before the click, which also covers a link that opens a new window. The
  // request is enough to know the address, so the target need not finish loading.
  const request = it.page.context().waitForEvent('request', (sent) => sent.isNavigationRequest());
  await link.click();
  const { pathname, search } = new URL((await request).url());
  // Decoding turns escaped letters back, so that tests can compare with 'Rua Barão' as it is
  // written.
  return decodeURIComponent(pathname + search);
}

test('a member finds a church by state and city, and opens its map and its chat', async () => {
  const { page } = it;
  await it.open('MultiigrejaPage');
  // The query of an unfiltered list. Later expectations change only the fields that a filter sets,
  // which also proves that the others stay empty.
  const empty = { page: '0', 'per-page': '10', filtro: '', setor: '', estado: '', cidade: '' };
  assert.deepEqual((await it.request(lista)).query, empty);
  await openFilter();
  await option('Bahia');
  await choose(page, 'Estado:', 'São Paulo');
  // Cities depend on the state. Choosing one before they have loaded would find nothing to tap.
  await option('Campinas');
  await choose(page, 'Cidade:', 'Campinas');
  await applyFilter();
  // Once the second row is gone the filtered answer is on screen, so the row tapped below belongs
  // to it.
  await rows().nth(1).waitFor({ state: 'detached' });
  assert.deepEqual(it.sent(lista).at(-1)!.query, { ...empty, estado: '26', cidade: '2602' });
  await rows().filter({ hasText: 'Campinas-SP' }).click();
  await page.getByText('Cultos ao vivo').waitFor();
  assert.match(await opened(page.getByRole('link', { name: 'Ver Mapa' })), /^\/fora\/mapa\/\?q=Rua Barão de Jaguara/);
  assert.match(await opened(page.locator('ficha-instituicao .mapa')), /^\/fora\/mapa\/\?q=Rua Barão de Jaguara/);
  const chat = page.getByRole('link', { name: 'Enviar mensagem' }).first();
  assert.equal(await opened(chat), '/fora/conversa/send?phone=5511990002002');
});

test('the filter opens as it was left, and another state takes the city away', async () => {
  const { page } = it;
  await it.open('MultiigrejaPage');
  await openFilter();
  await option('Bahia');
  await choose(page, 'Estado:', 'Bahia');
  await option('Salvador');
  await choose(page, 'Cidade:', 'Salvador');
  await applyFilter();
  await openFilter();
  // The `and` restricts the match to the filter page, as the name of the city may also stand in
  // the list behind it.
  await page
    .getByRole('button', { name: /Salvador/ })
    .and(page.locator('page-multiigreja-filtro *'))
    .waitFor();
  await choose(page, 'Estado:', 'Pernambuco');
  await applyFilter();
  await rows().filter({ hasText: 'Olinda-PE' }).waitFor();
  // The city belonged to the former state. Left in the query, it would ask for a city of Bahia
  // within Pernambuco.
  assert.equal(it.sent(lista).at(-1)!.query['cidade'], '');
});

test('a lost directory is not an empty one, and a search without a church keeps its field', async () => {
  const { page, platform } = it;
  platform.api.modos = [{ modo: 'falhar', caminho: lista }];
  await it.open('MultiigrejaPage');
  await page.locator('sem-resposta').waitFor();
  // After a lost connection the page must not claim that there are no churches, only that no
  // answer came.
  assert.equal(await page.getByText('Nenhuma Registro Localizado').count(), 0);
  platform.api.modos = [];
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await page.getByRole('searchbox', { name: 'Buscar Instituição' }).fill('nenhuma');
  await rows().first().waitFor({ state: 'detached' });
  assert.equal(await page.getByText(/Registro Localizado/).count(), 0);
  // This button is part of the search field, so using it shows that a search without hits leaves
  // the field there to be cleared.
  await page.locator('.searchbar-cancel-button').click();
  await rows().first().waitFor();
});

test('a network without churches has nothing to search', async () => {
  // An empty directory, unlike an empty search, does away with the search field.
  it.reply(lista, []);
  await it.open('MultiigrejaPage');
  await it.page.getByText('Nenhuma Registro Localizado.').waitFor();
  assert.equal(await it.page.locator('ion-searchbar').count(), 0);
});

test('the own institution abroad is called and written to under its own code', async () => {
  const { page } = it;
  await it.open('InstituicaoPage', null, 'outra');
  // The link is shown with its country code, while the number it dials has none. The chat below
  // needs the full number, so there 56 is put in front.
  assert.equal(await page.getByRole('link', { name: /^\+56/ }).getAttribute('href'), 'tel:961000100');
  assert.equal(await opened(page.locator('.wpp-icon')), '/fora/conversa/send?phone=56961000100');
});

test('the filter asks again for lost states, and then shows its city', async () => {
  it.platform.api.modos = [{ modo: 'falhar', caminho: '/instituicao/estado' }];
  // Opened directly with a saved filter, so the page has to restore the state and its city after
  // the retry, without anyone choosing them.
  await it.open('MultiigrejaFiltroPage', { filtro: { filtrarSetor: 0, filtrarEstado: 26, filtrarCidade: 2602 } });
  await it.page.locator('sem-resposta').waitFor();
  it.platform.api.modos = [];
  await it.page.getByRole('button', { name: 'Tentar novamente' }).click();
  // Any visible character will do: the last select is the city, and it stays blank until its name
  // has been found.
  await it.page.locator('ion-select').last().locator('.select-text', { hasText: /\S/ }).waitFor();
  assert.equal(await it.page.locator('sem-resposta').count(), 0);
});
