// How long the first screens take on a slow phone with an empty cache, beside a bare page of the same framework.
import { join } from 'node:path';
import type { Browser, BrowserContextOptions } from 'playwright-core';
import { launch } from './browser.ts';
import { build, compress } from './build.ts';
import { run } from './check.ts';
import { root } from './institution.ts';
import { serve } from './server.ts';

const rounds = 7;
const slowPhone = { processor: 4, latency: 150, bytesPerSecond: 1.6e6 / 8 };

/** Milliseconds until the first page shows words, and the kilobytes that came by then and in the seconds after it. */
async function measure(browser: Browser, address: string, options: BrowserContextOptions = {}) {
  const context = await browser.newContext({ viewport: { width: 360, height: 740 }, isMobile: true, ...options });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  let bytes = 0;
  devtools.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength));
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: slowPhone.latency,
    downloadThroughput: slowPhone.bytesPerSecond,
    uploadThroughput: slowPhone.bytesPerSecond,
  });
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowPhone.processor });
  await page.goto(address, { waitUntil: 'commit' });
  const shown = await page.waitForFunction(() => {
    const first = document.querySelector<HTMLElement>('ion-nav > .ion-page:not(.ion-page-invisible)');
    return first?.innerText.trim() ? performance.now() : false;
  });
  const time = Number(await shown.jsonValue());
  await page.waitForTimeout(4000);
  await context.close();
  return { time, kilobytes: bytes / 1024 };
}

async function signedIn(browser: Browser, address: string) {
  const context = await browser.newContext();
  const page = await context.newPage();
  await page.goto(address);
  await page.getByLabel('Usuário').fill('membro');
  await page.getByLabel('Senha', { exact: true }).fill('demonstracao');
  await page.getByText('ENTRAR', { exact: true }).click();
  await page.waitForFunction(() => localStorage.getItem('usuario'));
  const storageState = await context.storageState();
  await context.close();
  return { storageState };
}

await build();
run('@angular/cli/bin/ng.js', 'build', '--configuration', 'production,bare');
await compress('.output/bare');
const bare = await serve(0, join(root, '.output/bare'));
const application = await serve();
const browser = await launch();

const screens = {
  'bare page': { address: bare.address, options: {} },
  'sign-in page': { address: application.address, options: {} },
  'home screen': { address: application.address, options: await signedIn(browser, application.address) },
};
const results = Object.keys(screens).map((name) => ({ name, time: Infinity, kilobytes: 0 }));
for (let round = 0; round < rounds; round++) {
  for (const result of results) {
    const { address, options } = screens[result.name as keyof typeof screens];
    const { time, kilobytes } = await measure(browser, address, options);
    // Whatever else the machine does only ever adds to the time.
    Object.assign(result, { time: Math.min(result.time, time), kilobytes });
  }
}

console.log(`\nUntil the first words show, the quickest of ${rounds}:`);
for (const { name, time, kilobytes } of results) {
  const ratio = (time / results[0]!.time).toFixed(2);
  console.log(`${name}: ${time.toFixed(0)} ms, ${ratio} times the bare page, ${kilobytes.toFixed(0)} KiB`);
}
await browser.close();
await bare.close();
await application.close();
