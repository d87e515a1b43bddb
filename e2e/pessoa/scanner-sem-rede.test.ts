/*
 * Scans once with a network and once without, reloading the page before each scan. The first scan
 * has to come after the service worker took control, so that what the scanner loads passes through
 * it.
 */
import { test } from 'node:test';
import { cameraOff, showCode } from '../camera.ts';
import { phone } from '../harness.ts';

const it = phone({ serviceWorkers: 'allow', animations: true });

test('a scanner that was used once starts without a network', async () => {
  const { page } = it;
  async function scan() {
    // The code is nonsense on purpose: the message that it is invalid proves that it was read.
    await showCode(page, 'sem sentido');
    await page.locator('page-buscar-pessoa').getByRole('button', { name: 'QR Code' }).click();
    await page.getByText('Código inválido').waitFor();
    await cameraOff(page);
  }
  await it.open('BuscarPessoaPage', { showQrCode: true }, 'equipe');
  await page.waitForFunction(() => navigator.serviceWorker.controller);
  // Everything passes through the worker from here on.
  await page.reload();
  await page.getByRole('button', { name: 'BuscarPessoaPage' }).click();
  await scan();

  await page.context().setOffline(true);
  await page.reload();
  await page.getByRole('button', { name: 'BuscarPessoaPage' }).click();
  await scan();
});
