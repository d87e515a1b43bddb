/** Removes the platform's cached replies: they belong to the person who asked. */
export async function forgetReplies() {
  if (!('caches' in globalThis)) return;
  for (const name of await caches.keys()) {
    const cache = await caches.open(name);
    const requests = await cache.keys();
    await Promise.all(
      requests.filter(({ url }) => url.startsWith(ApiConfig.API_URL)).map((request) => cache.delete(request)),
    );
  }
}
