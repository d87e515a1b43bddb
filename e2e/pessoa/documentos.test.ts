/*
 * Checks that documents and certificates open as PDF files, and that the lists stay usable when a
 * reply is refused, empty, malformed or lost. Routes and modes are set before the request they are
 * meant for, on opening or on changing the segment.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from '../harness.ts';

const it = phone();

test('documents and certificates open outside the application', async () => {
  const { page } = it;
  await it.open('DocumentosPage', { idPessoa: 1 });
  for (const nome of ['Ficha de membro', 'FUNDAMENTOS DA FÉ']) {
    // Listening on the whole context also catches a file that opens in a new page, and
    // isNavigationRequest leaves out images and scripts. The address is then fetched again to look
    // at the bytes, which in a PDF begin with %PDF.
    const request = page.context().waitForEvent('request', (sent) => sent.isNavigationRequest());
    await page.getByRole('button', { name: `Baixar ${nome}` }).click();
    const file = await page.request.get((await request).url());
    assert.match(await file.text(), /^%PDF/);
  }
});

test('only an empty list counts as empty, not a refused one', async () => {
  const { page, platform } = it;
  platform.api.modos = [{ modo: 'recusar', caminho: '/pessoa/get-documentos' }];
  // An empty body counts as an empty list, while the refused documents next to it must show the
  // refusal and not "none found".
  await page.route('**/get-eventos-ensinos-certificados?*', (route) => route.fulfill({ body: '' }));
  await it.open('DocumentosPage', { idPessoa: 1 });
  await page.getByText('Nenhum certificado encontrado').waitFor();
  await page.getByText('Operação recusada pela demonstração').waitFor();
});

test('participations show both kinds from one reply', async () => {
  const { page, platform } = it;
  await it.open('PessoaProjetosEnsinosPage', { idPessoa: 1 });
  await page.getByRole('button', { name: /Retiro de Famílias/ }).waitFor();
  // From here on calls fail, so the other segment has to be filled from what the first reply
  // brought.
  platform.api.modos = [{ modo: 'falhar' }];
  await page.locator('ion-segment-button', { hasText: 'ensinos' }).click();
  await page.getByRole('button', { name: /Fundamentos da Fé.* • 19:30/s }).waitFor();
});

test('an odd certificate, or a body that is no list, leaves the rest of the page', async () => {
  const { page } = it;
  await page.route('**/get-documentos?*', (route) => route.fulfill({ json: { total: 0 } }));
  // The null is dropped, while the entry without a theme still gets its button: two buttons in
  // all. The documents add none, since their reply is an object and not a list.
  const json = [{ id: 1 }, null, { id: 2, tema: 'Batismo' }];
  await page.route('**/get-eventos-ensinos-certificados?*', (route) => route.fulfill({ json }));
  await it.open('DocumentosPage', { idPessoa: 1 });
  await page.getByText('Nenhum documento encontrado').waitFor();
  await page.getByText('BATISMO', { exact: true }).waitFor();
  assert.equal(await page.getByRole('button', { name: /^Baixar/ }).count(), 2);
});
