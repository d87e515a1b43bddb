import { isDevMode } from '@angular/core';
import { wait } from '../base/wait';

/** When the session last changed: the pictures before that were another person's. */
let forgotten = 0;

/** Lets the web build work without a network, from now on. Call it when the first screen stands. */
export async function workOffline() {
  const { serviceWorker } = navigator;
  if (!serviceWorker) return;
  // While one works on the application, the worker of an earlier build would hide every change.
  if (isDevMode()) return void (await serviceWorker.getRegistration())?.unregister();
  const services = Object.values({ ...ApiConfig, ...servicosExternos });
  const here = services.filter((address) => address.startsWith(document.baseURI));
  serviceWorker.oncontrollerchange = handOver;
  await serviceWorker.register(`sw.js?${new URLSearchParams(here.map((address) => ['servico', address]))}`);
}

/** The first worker takes this page over, and keeps the files and pictures asked for before it, as they arrive. */
function handOver() {
  const now = performance.now();
  new PerformanceObserver((list) => {
    const before = (list.getEntries() as PerformanceResourceTiming[]).filter(({ startTime }) => startTime < now);
    if (!before.length) return;
    const pictures = before.filter((file) => /^(img|css)$/.test(file.initiatorType) && file.startTime > forgotten);
    const [loaded, shown] = [before, pictures].map((files) => files.map(({ name }) => name));
    navigator.serviceWorker.controller?.postMessage({ loaded, shown });
  }).observe({ type: 'resource', buffered: true });
}

/** The worker keeps only so many pictures: no list of photos shall push out those that the application starts with. */
export async function keepPictures(screen: Element) {
  if (!instituicaoConstants.IS_PWA || !('caches' in globalThis)) return;
  const grounds = [...screen.querySelectorAll<HTMLElement>('[style*="url("]')].flatMap(
    ({ style }) => /url\("(.+?)"\)/.exec(style.backgroundImage)?.[1] ?? [],
  );
  const addresses = [...grounds, ...[...screen.querySelectorAll('img')].map(({ src }) => src)];
  const whole = addresses.map((address) => new URL(address, document.baseURI).href);
  await (await caches.open('respostas')).put('primeira-tela', new Response(JSON.stringify(whole)));
}

/** Removes the cached replies of the platform and its files: they belong to the person who asked. */
export async function forgetReplies() {
  forgotten = performance.now();
  // Damaged caches can be neither read nor deleted, and must keep nobody from signing in or out.
  if ('caches' in globalThis) await Promise.allSettled([caches.delete('respostas'), caches.delete('imagens')]);
}

/** Everything comes from the network once more. */
export async function startAgain() {
  if ('caches' in globalThis) await Promise.all((await caches.keys()).map((name) => caches.delete(name)));
  await wait(2000);
  location.reload();
  // The cover stays until the new page is there.
  await new Promise(() => {});
}
