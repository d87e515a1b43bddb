import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from '../harness.ts';

const it = phone();

test('a web page shows inside the application', async () => {
  await it.open('HtmlEmbedPage', { link: { nome: 'Vídeo', url: `${it.platform.address}/fora/video/embed/abc` } });
  await it.page.frameLocator('page-html-embed iframe').getByText('abc').waitFor();
  const frame = await it.page.locator('page-html-embed iframe').boundingBox();
  // Its scroll bar lies outside the screen.
  assert.equal(frame?.width, 378);
});

test('an address that runs code is no page', async () => {
  await it.open('HtmlEmbedPage', { link: { nome: 'Nada', url: 'javascript:alert(1)' } });
  await it.page.getByText('Nada', { exact: true }).waitFor();
  assert.equal(await it.page.locator('page-html-embed iframe').count(), 0);
});
