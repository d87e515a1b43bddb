import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from '../harness.ts';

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

test('saves the text as it came, with its blank lines, or none when it was emptied', async () => {
  const { page } = it;
  await it.open('EditorHtmlPage', { html });
  for (const [keys, saved] of [
    [[], html],
    [['End', 'Enter', 'Enter', 'x'], '<h2>Pauta</h2><p><br></p><p>x</p><p>Louvor <strong>e</strong> palavra</p>'],
    [['Control+a', 'Delete'], null],
  ] as const) {
    // A page that has wholly come takes the focus.
    await page.waitForFunction(() => document.querySelector('ion-modal')?.matches(':focus-within'));
    const text = page.locator('.ql-editor');
    await text.focus();
    await page.keyboard.press('Control+Home');
    for (const key of keys) await page.keyboard.press(key);
    const closing = page.evaluate(
      () =>
        new Promise((done) => {
          const close = ({ detail }: CustomEventInit) => done(detail.data);
          document.addEventListener('ionModalWillDismiss', close, { once: true });
        }),
    );
    await page.getByRole('button', { name: 'Salvar' }).click();
    assert.equal(await closing, saved);
    await text.waitFor({ state: 'detached' });
    await page.getByRole('button', { name: 'EditorHtmlPage' }).click();
  }
});

test('a text to read has no editor, and its links open outside', async () => {
  await it.open('EditorHtmlPage', { html: '<p><a href="https://a.test/">Leia</a></p>', justText: true });
  const link = it.page.getByRole('link', { name: 'Leia' });
  assert.equal(await link.getAttribute('target'), '_blank');
  assert.equal(await it.page.locator('.ql-editor').count(), 0);
});
