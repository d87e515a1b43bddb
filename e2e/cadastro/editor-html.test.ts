/*
 * Opens the text editor in a modal and checks what it shows, what the keyboard does in it and
 * which HTML it hands back on saving. `it.open` takes the page's name and its parameters; the
 * result is the data with which the modal closes, caught from the `ionModalWillDismiss` event. The
 * listener therefore has to be in place before "Salvar" is pressed. Text that was changed comes
 * back in the editor's own markup, while untouched text must return exactly as it came.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { phone } from '../harness.ts';

const it = phone();
/**
 * The bold word uses a b element, which the editor turns into strong once the text is changed. A
 * saved text thus shows whether it was rewritten.
 */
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
  // Tab must lead out to the buttons and not put a tab into the text, or the keyboard alone could
  // not leave the editor.
  await page.keyboard.press('Tab');
  assert.equal(await page.getByRole('button', { name: 'Salvar' }).evaluate((b) => b.matches(':focus-within')), true);
});

test('saves the text as it came, with its blank lines, or none when it was emptied', async () => {
  const { page } = it;
  await it.open('EditorHtmlPage', { html });
  // Each row gives the keys to press from the start of the text and the result. With no keys the
  // original string returns, b element included. The second row ends the heading, leaves one blank
  // line and writes an x. An emptied text is saved as null, not as an empty paragraph.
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
    // Deliberately not awaited here: the promise settles only when the modal closes, which the
    // click below brings about. `once` removes the listener, so that the next round has only its
    // own.
    const closing = page.evaluate(
      () =>
        new Promise((done) => {
          const close = ({ detail }: CustomEventInit) => done(detail.data);
          document.addEventListener('ionModalWillDismiss', close, { once: true });
        }),
    );
    await page.getByRole('button', { name: 'Salvar' }).click();
    assert.equal(await closing, saved);
    // The old editor must be gone before the page is opened again, or the next round could find
    // two.
    await text.waitFor({ state: 'detached' });
    await page.getByRole('button', { name: 'EditorHtmlPage' }).click();
  }
});

test('a text with a formula can be edited, and keeps what the toolbar doesn’t make', async () => {
  const { page } = it;
  const lista =
    '<ul><li>Louvor</li></ul><p class="ql-align-center">E = <span class="ql-formula" data-value="m">m</span></p>';
  await it.open('EditorHtmlPage', { html: lista });
  await page.locator('.ql-editor').focus();
  await page.keyboard.press('Control+End');
  await page.keyboard.type('!');
  // Keeps the result in `window.name`, from where it is read after the modal has closed.
  await page.evaluate(() =>
    document.addEventListener('ionModalWillDismiss', ({ detail }: CustomEventInit) => (window.name = detail.data)),
  );
  await page.getByRole('button', { name: 'Salvar' }).click();
  await page.locator('.ql-editor').waitFor({ state: 'detached' });
  // The list stays a bulleted one, the alignment class becomes an inline style, and the formula is
  // reduced to its text, m. The typed exclamation mark follows it.
  const saved = '<ul><li>Louvor</li></ul><p style="text-align: center;">E = m!</p>';
  assert.equal(await page.evaluate(() => window.name), saved);
});

test('a text to read has no editor, and its links open outside', async () => {
  await it.open('EditorHtmlPage', { html: '<p><a href="https://a.test/">Leia</a></p>', justText: true });
  const link = it.page.getByRole('link', { name: 'Leia' });
  assert.equal(await link.getAttribute('target'), '_blank');
  // The link has been found by now, so the page is there and a count of zero means that no editor
  // was made.
  assert.equal(await it.page.locator('.ql-editor').count(), 0);
});

test('only players load in the editor, in a sandbox, and every frame is saved as it came', async () => {
  const { page, platform } = it;
  // Reading local storage throws in a sandboxed frame that has no origin of its own. The frame
  // then shows "denied", which the test waits for.
  const spy = '<body><script>try { document.write(localStorage.token) } catch { document.write("denied") }</script>';
  // Tries to lead the whole app away from within the frame; the button's text changes to "denied"
  // when the browser forbids it.
  const hop = `<button onclick="try { top.location = '/fora/anexo' } catch { this.innerText = 'denied' }">go</button>`;
  const players = [`${platform.address}/fora/video/embed/louvor`, 'https://www.youtube.com/embed/louvor'];
  // Both players are answered by the test itself, so nothing is fetched from outside.
  await page.route(players[0]!, (route) => route.fulfill({ contentType: 'text/html', body: spy }));
  await page.route(players[1]!, (route) => route.fulfill({ contentType: 'text/html', body: hop }));
  // Addresses that must not load: a foreign site, the same without its scheme, a path that starts
  // like the player's but climbs out of it with two dots, and a relative one.
  const others = [
    'https://a.test/entrar',
    '//a.test/entrar',
    `${platform.address}/fora/video/embed/../entrar`,
    '/entrar',
  ];
  const addresses = [...players, ...others];
  const frames = addresses.map((address) => `<iframe src="${address}" height="60"></iframe>`);
  await it.open('EditorHtmlPage', { html: `${frames.join('')}<p>Pauta</p>` });
  const shown = page.locator('.ql-editor iframe');
  await shown.nth(0).contentFrame().getByText('denied').waitFor();
  await shown.nth(1).contentFrame().getByText('go').click();
  await shown.nth(1).contentFrame().getByText('denied').waitFor();

  // Puts the caret into the paragraph behind the frames, so the new video becomes the last one.
  await page.getByText('Pauta', { exact: true }).click();
  await page.getByRole('button', { name: 'Vídeo' }).click();
  await page.locator('.ql-tooltip input').fill('https://a.test/novo');
  await page.keyboard.press('Enter');
  // Counting starts at 0: two players and four others take 0 to 5, and the new frame is number 6.
  await shown.nth(addresses.length).waitFor({ state: 'attached' });
  const loaded = await shown.evaluateAll((all) => all.map((frame) => frame.getAttribute('src')));
  // In the editor only the players have an address to load. The other frames are there without
  // one, the new video included.
  assert.deepEqual(loaded.filter(Boolean), players);
  await page.evaluate(() =>
    document.addEventListener('ionModalWillDismiss', ({ detail }: CustomEventInit) => (window.name = detail.data)),
  );
  await page.getByRole('button', { name: 'Salvar' }).click();
  await page.locator('.ql-editor').waitFor({ state: 'detached' });
  const saved = await page.evaluate(() => window.name);
  // Saving gives all seven frames their addresses back, in their order and spelled as they came.
  assert.deepEqual(
    [...saved.matchAll(/src="(.*?)"/g)].map(([, address]) => address),
    [...addresses, 'https://a.test/novo'],
  );
  // Six heights for seven frames: the video added from the toolbar has none.
  assert.equal(saved.match(/height="60"/g)?.length, addresses.length);
  // The sandbox belongs to the editor's display and must not get into the saved text.
  assert.doesNotMatch(saved, /sandbox/);
});
