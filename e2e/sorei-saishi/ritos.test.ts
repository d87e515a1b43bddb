/*
 * Checks how a member asks for the two rites, nensai and ireisai, and how the lists of spirits and
 * dates behave around it. The buttons are found through card, by the name on the spirit's card.
 * Requests are held, refused or lost through the harness, then compared with what the page shows
 * and what the platform has recorded. The last test covers the form for a new spirit, which sends
 * nothing.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { becomes, phone, uncovered } from '../harness.ts';

const it = phone();
const api = '/pessoa-linhagem-espirito-api';
/**
 * Limited to visible cards that have a request button, so a card with the same name in a hidden
 * part of the page is not taken.
 */
const card = (name: string) => it.page.locator('ion-card:has(botao-solicitar):visible', { hasText: name });

test('a member requests both rites, and a double tap requests once', async () => {
  const { page, platform } = it;
  // The reply is held back so that the second tap falls while the first request is still open.
  // After release, the count must still be one.
  const release = it.hold(`${api}/solicitacao-culto`);
  await it.open('VudurOrovazPage');
  await page.getByRole('button', { name: /Antepassados vindos/ }).click();
  await card('Antônio').getByRole('button', { name: 'Solicitar' }).dblclick();
  const { body } = await it.request(`${api}/solicitacao-culto`);
  release();
  await page.getByText('Solicitação enviada com sucesso!').waitFor();
  await becomes(() => card('Antônio').getByRole('button', { name: 'Solicitado' }).isDisabled());
  assert.deepEqual([Number(body.id), body.data], [1, platform.dados.espiritos[0]!.proximoNensai!.data]);
  assert.equal(it.sent(`${api}/solicitacao-culto`).length, 1);
  // Three readings of the list: one without a lineage on opening, one for lineage 1 once it is
  // chosen, and one more after the request was accepted.
  const asked = it.sent(`${api}/periodo-nensai`).map(({ body }) => [String(body.id), body.idEspirito]);
  assert.deepEqual(asked, [
    ['', ''],
    ['1', ''],
    ['1', ''],
  ]);

  await page.locator('ion-segment-button', { hasText: 'Ireisai' }).click();
  await page.getByRole('heading', { name: 'Espíritos solicitação Ireisai' }).waitFor();
  await card('Maria das Dores').getByRole('button', { name: 'Solicitar' }).click();
  await card('Maria das Dores').getByRole('button', { name: 'Solicitado' }).waitFor();
  assert.deepEqual(
    platform.dados.ritosSolicitados.map(({ rito, idEspirito }) => [rito, idEspirito]),
    [
      ['nensai', 1],
      ['ireisai', 2],
    ],
  );
});

test('a refused or lost request says so, and can be made again', async () => {
  const { page, platform } = it;
  await it.open('VudurOrovazListagemPage', { id: 1 });
  for (const [modo, words] of [
    ['recusar', 'Operação recusada'],
    ['falhar', 'Conexão perdida'],
  ] as const) {
    // The mode names only the path of the request, so it leaves the list of spirits alone and the
    // card stays there for the second round.
    platform.api.modos = [{ modo, caminho: `${api}/solicitacao-culto` }];
    await card('Antônio').getByRole('button', { name: 'Solicitar' }).click();
    await page.locator('ion-toast', { hasText: words }).waitFor();
  }
  assert.equal(await page.getByText(/Solicitado|com sucesso/).count(), 0);
});

test('an accepted request is not offered again when the fresh list is lost', async () => {
  const { page, platform } = it;
  await it.open('VudurOrovazListagemPage', { id: 1 });
  const button = (name: string) => card('Antônio').getByRole('button', { name });
  await button('Solicitar').waitFor();
  // Set only after the list has arrived, so that it hits the reading that follows the request and
  // not the first one.
  platform.api.modos = [{ modo: 'falhar', caminho: `${api}/periodo-nensai` }];
  await button('Solicitar').click();
  await page.locator('sem-resposta').waitFor();
  await uncovered(page);
  // The request went through, but the list that would say "Solicitado" did not arrive. The button
  // keeps its old word and must be disabled, or the same rite could be asked for twice; the other
  // spirit's button stays usable.
  await becomes(() => button('Solicitar').isDisabled());
  await becomes(() => card('Maria das Dores').getByRole('button', { name: 'Solicitar' }).isEnabled());
  platform.api.modos = [];
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await button('Solicitado').waitFor();
});

test('the spirits of all the reply’s lineages show, and each leads to its dates', async () => {
  const { page, platform } = it;
  // Written into the platform's data before the page opens. 2019-03-05 must then appear as
  // 05/03/2019.
  platform.dados.espiritos[0]!.nensais = ['2019-03-05'];
  await it.open('VudurOrovazListagemPage');
  await page.getByText("Cecília Sant'Anna").waitFor();
  await page.getByText('Antônio Ferreira').click();
  const dates = page.locator('page-sorei-saishi-list');
  await dates.getByText('05/03/2019').waitFor();
  // The last reading is the one made by the page of dates: it names the spirit and leaves the
  // lineage empty.
  const { body } = it.sent(`${api}/periodo-nensai`).at(-1)!;
  assert.deepEqual([body.id, Number(body.idEspirito)], ['', 1]);
});

test('a spirit without dates says so for each rite', async () => {
  const { page } = it;
  await it.open('VudurOrovazListPage', { idEspirito: { id: 3 } });
  await page.getByText('Nenhum culto realizado').waitFor();
  await page.locator('ion-segment-button', { hasText: 'Ireisai' }).click();
  await page.getByText('Nenhuma data agendada').waitFor();
});

test('the spirit’s form takes a person from the picker, and sends and logs nothing', async () => {
  const { page } = it;
  await it.open('VudurOrovazCadastrarEspiritoPage', { idL: 1 }, 'equipe');
  await page.getByRole('button', { name: 'Buscar pessoa' }).click();
  await page.locator('ion-searchbar input').fill('Beatriz');
  await page.getByRole('button', { name: /Beatriz Ferreira Lima/ }).click();
  await page.getByRole('button', { name: 'Alterar pessoa' }).waitFor();
  const logged: string[] = [];
  // The test's browser tells, in its own time, that it has blocked the offline worker.
  page.on('console', (message) => message.text().startsWith('Service Worker') || logged.push(message.text()));
  await page.getByRole('button', { name: 'Salvar' }).click();
  // These classes are set by Angular on a field that was touched and is not valid. Waiting for
  // them makes sure that Salvar has been handled before the two lists are found empty.
  await page.locator('ion-textarea.ng-touched.ng-invalid').waitFor();
  assert.deepEqual([logged, it.sent().filter(({ caminho }) => caminho.startsWith(api))], [[], []]);
});
