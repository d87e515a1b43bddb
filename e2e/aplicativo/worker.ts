// What the tests with the web build's worker wait for.
import assert from 'node:assert/strict';
import type { Phone } from '../harness.ts';

export function worker(it: Phone) {
  /** Everything that the worker keeps, as text. */
  const kept = () =>
    it.page.evaluate(async () => {
      const texts: string[] = [];
      for (const name of await caches.keys()) {
        const cache = await caches.open(name);
        for (const request of await cache.keys())
          texts.push(request.url, JSON.stringify([...request.headers]), await (await cache.match(request))!.text());
      }
      return texts.join('\n');
    });

  async function until(condition: () => Promise<unknown>) {
    for (let tries = 0; !(await condition()); tries++) {
      assert.ok(tries < 200, 'it never came');
      await it.page.waitForTimeout(50);
    }
  }

  /** The worker answers this page, and has what the page was made of. */
  const ready = () =>
    until(() =>
      it.page.evaluate(async () => {
        const files = performance.getEntriesByType('resource').filter(({ name }) => name.includes('/chunk-'));
        const found = await Promise.all(files.map(({ name }) => caches.match(name)));
        return navigator.serviceWorker.controller && found.every(Boolean);
      }),
    );

  return { kept, ready, until };
}
