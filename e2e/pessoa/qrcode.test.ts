/*
 * Opens the page with a member's code, takes a picture of the screen and decodes it inside the
 * same browser page. The text read is compared character by character.
 */
import assert from 'node:assert/strict';
import { join } from 'node:path';
import { test } from 'node:test';
import type jsQR from 'jsqr';
import { root } from '../../tools/institution.ts';
import { phone } from '../harness.ts';

const it = phone();

/** What a scanner reads from a picture of the screen. */
async function scan(picture: Buffer) {
  const { page } = it;
  // Loaded as a script, the library becomes a global of the page. The function below runs there
  // too, so it can't use the import and gets the picture as an argument.
  await page.addScriptTag({ path: join(root, 'node_modules/jsqr/dist/jsQR.js') });
  return page.evaluate(
    async (address) => {
      const image = new Image();
      image.src = address;
      await image.decode();
      const canvas = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
      canvas.drawImage(image, 0, 0);
      // The decoder wants raw pixels, which a canvas can give back.
      const { data, width, height } = canvas.getImageData(0, 0, image.width, image.height);
      return (globalThis as unknown as { jsQR: typeof jsQR }).jsQR(data, width, height)?.data;
    },
    `data:image/png;base64,${picture.toString('base64')}`,
  );
}

test('a scanner reads the member from the code on the screen', async () => {
  await it.open('QrcodePage', { idPessoa: 14, nome: 'João "Jô" D’Ávila', idInstituicao: '1' });
  // Once the page has slid in.
  await it.page.getByRole('img', { name: /João/ }).scrollIntoViewIfNeeded();
  // Quotes inside the name must be escaped, accents must survive, and the id stays a number while
  // the institution stays text.
  assert.equal(await scan(await it.page.screenshot()), '{"C":14,"N":"João \\"Jô\\" D’Ávila","I":"1"}');
});
