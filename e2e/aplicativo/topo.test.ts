// A new tab, search or filter starts at the page's top; nothing else takes the person's place from them.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { becomes, phone, watch } from '../harness.ts';
import { naTela, noTopo } from '../passos.ts';

// Low, so that every list is longer than the screen.
const it = phone({ viewport: { width: 360, height: 400 } });
const { aba, fechada } = naTela(it);
const { botao, topo } = noTopo(it);
/**
 * Stays with the first sheet even when the filter lies over it as a second one, so the place read
 * is always the list's own.
 */
const scroller = () => it.page.locator('ion-modal').first().locator('ion-content .inner-scroll');
/**
 * A browser may keep a fraction in scrollTop, which would fail an exact comparison with 0 or 150.
 */
const place = () => scroller().evaluate(({ scrollTop }) => Math.round(scrollTop));
/**
 * Reads back what the browser made of the value. A list that is still too short clamps 150 to
 * less, so the two agree only once there are enough rows to scroll.
 */
const scroll = (to = 150) =>
  becomes(() => scroller().evaluate((list, to) => ((list.scrollTop = to), list.scrollTop), to), to);

test('a new tab starts at its top', async () => {
  await it.open('ContribuicoesMinhasPage');
  await scroll(100);
  await aba('Parcelas Em Aberto');
  await topo().getByText('VENCIDO').waitFor();
  await becomes(place, 0);
});

test('a new search starts at its top, and leaving its field keeps the place', async () => {
  const calm = watch(it.page);
  await it.open('BuscarPessoaPage', null, 'equipe');
  await scroll();
  await topo().getByRole('searchbox').fill('a');
  await becomes(place, 0);
  await calm();
  // The search has put the list back to 0, so it needs a place again before the blur could lose
  // one.
  await scroll();
  await topo().getByRole('searchbox').blur();
  await calm();
  assert.equal(await place(), 150);
  await topo().getByRole('radio', { name: 'Identificação' }).click();
  await becomes(place, 0);
});

test('an applied filter starts at its top, and one that is left keeps the place', async () => {
  const calm = watch(it.page);
  await it.open('MultiigrejaPage');
  await scroll();
  await botao('Filtrar').click();
  await it.page.locator('page-multiigreja-filtro').getByRole('button', { name: 'Voltar' }).click();
  await fechada('page-multiigreja-filtro');
  await calm();
  assert.equal(await place(), 150);
  // The list still stands at 150 from the scroll above, so reaching 0 here can only come from
  // applying the filter.
  await botao('Filtrar').click();
  await it.page.locator('page-multiigreja-filtro').getByRole('button', { name: 'Filtrar' }).click();
  await becomes(place, 0);
});
