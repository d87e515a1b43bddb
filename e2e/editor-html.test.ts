import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from './harness.ts';

const it = phone();
const html = '<h2>Pauta</h2><p>Louvor <b>e</b> palavra</p>';

test('a text is formatted with the keyboard alone, and the Tab key leaves it', async () => {
  const { page } = it;
  await it.open('EditorHtmlPage', { titulo: 'Pauta', html });
  const text = page.locator('.ql-editor');
  await text.focus();
  await page.keyboard.press('Control+End');
  await page.keyboard.press('Control+i');
  await page.keyboard.type(' viva');
  assert.equal(await text.locator('em').innerText(), ' viva');
  await page.keyboard.press('Tab');
  assert.equal(await page.getByRole('button', { name: 'Salvar' }).evaluate((b) => b.matches(':focus-within')), true);
});

test('a text to read has no editor, and its links open outside', async () => {
  await it.open('EditorHtmlPage', { html: '<p><a href="https://a.test/">Leia</a></p>', justText: true });
  const link = it.page.getByRole('link', { name: 'Leia' });
  assert.equal(await link.getAttribute('target'), '_blank');
  assert.equal(await it.page.locator('.ql-editor').count(), 0);
});
