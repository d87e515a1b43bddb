import { isDevMode } from '@angular/core';

/** Lets the web build work without a network, from now on. Call it when the first screen stands. */
export async function workOffline() {
  const { serviceWorker } = navigator;
  if (!serviceWorker) return;
  // While one works on the application, the worker of an earlier build would hide every change.
  if (isDevMode()) return void (await serviceWorker.getRegistration())?.unregister();
  const services = Object.values({ ...ApiConfig, ...servicosExternos });
  const here = services.filter((address) => address.startsWith(document.baseURI));
  // The first worker takes this page over, and keeps the files that came before it.
  serviceWorker.oncontrollerchange = () =>
    serviceWorker.controller?.postMessage(performance.getEntriesByType('resource').map(({ name }) => name));
  await serviceWorker.register(`sw.js?${new URLSearchParams(here.map((address) => ['servico', address]))}`);
}

/** Removes the cached replies of the platform and its files: they belong to the person who asked. */
export async function forgetReplies() {
  if ('caches' in globalThis) await caches.delete('respostas');
}

/** Everything comes from the network once more. */
export async function startAgain() {
  if ('caches' in globalThis) await Promise.all((await caches.keys()).map((name) => caches.delete(name)));
  await new Promise((done) => setTimeout(done, 2000));
  location.reload();
  // The cover stays until the new page is there.
  await new Promise(() => {});
}
