/*
 * Drives the saints page with the browser's clock set to 23:00 on 10 March 2025, and checks which
 * day is asked of the platform and what is shown for it. The first two tests enter through
 * openAtNight and change the day with pick. The requests are read back from it.sent, and
 * platform.api.modos makes a path fail or refuse until the list is set again. The last test opens
 * the detail page alone and needs no clock.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone, uncovered } from '../harness.ts';

const it = phone();
const doDia = '/santo/get-santo-dia';

/** Late in the evening, when Greenwich has the next day already. */
async function openAtNight() {
  // Installed before the page opens, so that its first request already sees this time. 23:00 at
  // -03:00 is 02:00 on 11 March in UTC: a day taken from UTC would be the 11th, where the first
  // test expects 2025-03-10.
  await it.page.clock.install({ time: new Date('2025-03-10T23:00:00-03:00') });
  await it.open('SantosPage');
  await it.page.getByText('Liturgia Diária').waitFor();
  await uncovered(it.page);
}

async function pick(day: number) {
  await it.page.locator('page-santos ion-item').click();
  // The name must match exactly: as a substring, day 2 would also find 12 and 22.
  await it.page
    .locator('calendar-dialog')
    .getByRole('button', { name: `${day} de março de 2025`, exact: true })
    .click();
  await it.page.getByRole('button', { name: 'Confirmar' }).click();
  await it.page.locator('calendar-dialog').waitFor({ state: 'detached' });
}

test('a member reads the saint and a reading of another day at 23:00', async () => {
  const { page } = it;
  await openAtNight();
  await pick(12);
  await page.getByRole('heading', { name: 'São Bento' }).waitFor();
  assert.deepEqual(
    it.sent(doDia).map(({ body }) => body),
    [{ data: '2025-03-10' }, { data: '2025-03-12' }],
  );
  await page.getByRole('button', { name: 'Mais...' }).first().click();
  await page.getByText('Morreu em 1226.').waitFor();
  assert.equal(await page.getByRole('link', { name: 'Fonte' }).getAttribute('target'), '_blank');
  await page.locator('page-santos-detalhes').getByRole('button', { name: 'Voltar' }).click();
  await page.locator('page-santos-detalhes').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Iniciar Leitura' }).first().click();
  await page.getByText('Palavra do Senhor.').waitFor();
  assert.equal(await page.getByRole('link', { name: 'Fonte' }).getAttribute('target'), '_blank');
});

test('a lost day says so and can be asked for again; a refused one shows no other day’s saints', async () => {
  const { page, platform } = it;
  await openAtNight();
  platform.api.modos = [{ modo: 'falhar', caminho: doDia }];
  await pick(13);
  await page.locator('sem-resposta').waitFor();
  platform.api.modos = [];
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await page.getByText('Liturgia Diária').waitFor({ state: 'detached' });
  platform.api.modos = [{ modo: 'recusar', caminho: doDia }];
  await pick(14);
  await page.locator('sem-resposta').waitFor();
  // count() does not wait, so it comes only after the refusal is on the screen.
  assert.equal(await page.getByRole('button', { name: 'Mais...' }).count(), 0);
});

test('a source without an address leads nowhere', async () => {
  await it.open('SantosDetalhesPage', { santo: { nome: 'São Bento', link: '' } });
  // getAttribute gives null only if the attribute is absent, so the word must stand there without
  // any href.
  assert.equal(await it.page.getByText('Fonte', { exact: true }).getAttribute('href'), null);
});
