/*
 * Checks the birthday screens through what they show and through the queries the demonstration
 * platform receives. Before each test one record gets today's day and month, so beatriz() has a
 * row to wait for. The function segmento switches between day, month and groups and waits until
 * the page is uncovered. The long test is a single walk: the queries it expects depend on the
 * group and period chosen in earlier steps, so its steps cannot be reordered.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { dia } from '../../demo/datas.ts';
import { barriers } from '../audit.ts';
import { phone, uncovered } from '../harness.ts';

const it = phone();
const grupos = '/aniversariantes/busca-grupos';
const beatriz = () => it.page.locator('app-pessoa', { hasText: 'Beatriz Ferreira Lima' }).first();

// A leap year, so that today exists in it.
beforeEach(() => (it.platform.dados.pessoas[0]!.nascimento = `1988${dia().slice(4)}`));

async function segmento(nome: string) {
  await it.page.locator('page-aniversariantes ion-segment-button', { hasText: nome }).click();
  await uncovered(it.page);
}

test('staff see the birthdays of the day, the month and a group, and open a record', async () => {
  const { page } = it;
  const query = { page: '0', 'per-page': '10', q: '', idGrupo: '', dayMonth: 'false', participante: '0' };
  const ultima = () => it.sent(grupos).at(-1)!.query;
  await it.start('equipe');
  await page.getByText('Comunidade', { exact: true }).first().click();
  await page.getByRole('button', { name: 'Aniversários' }).click();
  await beatriz().getByText('Tipo: Membro').waitFor();
  // The groups are asked for on opening, before their segment is touched.
  assert.deepEqual((await it.request(grupos)).query, query);

  await segmento('Mês');
  await beatriz()
    .getByText(/^\d\d de \p{L}+$/u)
    .waitFor();
  await segmento('grupos');
  await beatriz().getByText('grupo - Casais da Consolação').waitFor();
  assert.deepEqual(await barriers(page), []);

  await page.getByRole('button', { name: 'Selecionar grupo' }).click();
  const linhas = page.locator('page-aniversariantes-grupo ion-item');
  await linhas.first().waitFor();
  // Two letters empty the list, though "Recepção" begins with them; five bring the group back.
  await page.getByRole('searchbox').fill('re');
  await linhas.first().waitFor({ state: 'detached' });
  await page.getByRole('searchbox').fill('recep');
  await linhas.getByText('Recepção').click();
  await beatriz().getByText('grupo - Recepção').waitFor();
  // Choosing a group sends its id and blanks participante, which was "0" before.
  assert.deepEqual(ultima(), { ...query, idGrupo: '16', participante: '' });
  // What is typed to find a group must not leak into the birthday query.
  assert.ok(it.sent(grupos).every(({ query }) => query['q'] !== 're'));

  // Counted before the tap, so that the request awaited below is the new one and not an earlier
  // one.
  const pedidos = it.sent(grupos).length;
  await page.getByText('Aniversariantes do dia').click();
  assert.deepEqual((await it.request(grupos, pedidos + 1)).query, { ...query, idGrupo: '16', dayMonth: 'true' });
  await segmento('Mês');
  await segmento('grupos');
  // Leaving the segment forgets the group but keeps the choice of the day.
  assert.deepEqual((await it.request(grupos, pedidos + 2)).query, { ...query, dayMonth: 'true' });
  // The month was opened twice and asked for once.
  assert.equal(it.sent('/aniversariantes/aniversariantes-mes').length, 1);

  await segmento('Dia');
  await beatriz().click();
  await page.locator('page-modal-pessoa').getByText('Beatriz Ferreira Lima').waitFor();
});

test('cancelling the search of a group brings all of them back', async () => {
  const { page } = it;
  await it.open('AniversariantesGrupoPage', null, 'equipe');
  await page.getByRole('searchbox').fill('recep');
  await page.getByText('Bela Vista').waitFor({ state: 'detached' });
  await page.getByText('Recepção').waitFor();
  await page.locator('.searchbar-cancel-button').click();
  await page.getByText('Bela Vista').waitFor();
  assert.equal(await page.getByRole('searchbox').inputValue(), '');
});

test('who has no group gets no third segment, and without the permission a row leads nowhere', async () => {
  // The empty reply has to be set before the page opens, since it decides whether the third
  // segment stays.
  it.reply(grupos, null);
  await it.open('AniversariantesPage');
  await beatriz().waitFor();
  await it.page.locator('ion-segment-button', { hasText: 'grupos' }).waitFor({ state: 'detached' });
  // The whole text is compared, so a line such as "Tipo: Membro", which staff see, would fail
  // here.
  assert.equal((await beatriz().innerText()).trim(), 'Beatriz Ferreira Lima');
  assert.equal(await beatriz().getByRole('button').count(), 0);
});

test('the other institution has its own word for groups', async () => {
  await it.start('outra');
  await it.page.getByRole('button', { name: 'Cumpleaños' }).click();
  await segmento('Células');
  await it.page.getByRole('button', { name: 'Selecionar Célula' }).waitFor();
});
