// The web build without a network: keeps the build's own files, and the last reply to every question asked.

const files = 'arquivos';
/** The replies belong to the person who asked: the application deletes them at sign-in and sign-out. */
const replies = 'respostas';
/** So do the pictures from other hosts. A browser counts each as some 7 MB of its quota: only the newest are kept. */
const pictures = 'imagens';
const maxPictures = 48;
/** In milliseconds: after so much silence a kept picture shows. */
const patience = 3000;

/** Services that share the web build's address. */
const services = new URL(location.href).searchParams.getAll('servico');
const own = (address) =>
  address.startsWith(self.registration.scope) && !services.some((service) => address.startsWith(service));

/** The tables of the translated texts: the same for everybody, so they outlast a sign-in. */
const isTable = (address) => /\/translate\?lang=\w+$/.test(address);
/** The version check has a new address every time: a kept reply would never be asked for. */
const isVersion = (address) => address.includes('/assets/info/info.json');

self.addEventListener('install', (event) => event.waitUntil(install()));
self.addEventListener('activate', (event) => event.waitUntil(self.clients.claim()));
// What the page had loaded before there was a worker.
self.addEventListener('message', (event) => {
  const { loaded = [], shown = [] } = event.data;
  event.waitUntil(keepFiles(loaded.filter((name) => (own(name) && !isVersion(name)) || isTable(name))));
  const asPicture = (name) => networkFirst(event, new Request(name, { mode: 'no-cors', credentials: 'include' }));
  event.waitUntil(Promise.allSettled(shown.filter((name) => !own(name)).map(asPicture)));
});
self.addEventListener('fetch', (event) => {
  const { request } = event;
  const isPage = /\/(index\.html)?$/.test(new URL(request.url).pathname);
  if (request.destination === 'iframe' && !isPage) return event.respondWith(sandboxed(request));
  // Parts of a file cannot be kept, and a secret or a write's reply must not be. Other pages look after themselves.
  if (request.method !== 'GET' || request.headers.has('range') || request.cache === 'no-store') return;
  if (request.mode === 'navigate' && !isPage) return;
  if (isVersion(request.url)) return;
  // The start waits for a table: a kept one serves at once.
  event.respondWith(own(request.url) || isTable(request.url) ? fastest(event) : networkFirst(event));
});

/** A browser whose caches are damaged finds nothing in them, but still has the network. */
const open = (name) => caches.open(name).catch(() => ({ match: async () => {}, put: async () => {} }));

/** A foreign frame keeps its storage, and may move on to a file of our origin: that must not reach the session. */
async function sandboxed(request) {
  const reply = await fetch(request);
  if (reply.type === 'opaqueredirect') return reply;
  const headers = new Headers(reply.headers);
  headers.append('Content-Security-Policy', 'sandbox allow-scripts allow-forms allow-downloads allow-popups');
  return new Response(reply.body, { status: reply.status, headers });
}

async function install() {
  await keepPage(await fetch('./'));
  await self.skipWaiting();
}

async function keepFiles(names) {
  const cache = await caches.open(files);
  await Promise.allSettled(names.map((name) => cache.add(name)));
}

/** The page is kept once every file that it names is: a new one never stands there without its files. */
async function keepPage(page) {
  const cache = await caches.open(files);
  const text = await page.text();
  // A network's or a server's own page, such as one about maintenance, must not take the application's place.
  if (!text.includes('</app-root>')) throw new TypeError('Another page than ours');
  const names = [...new Set([...text.matchAll(/"([\w./-]+\.(?:js|css|json))"/g)].map(([, name]) => name))];
  const kept = await Promise.all(names.map((name) => cache.match(name)));
  await cache.addAll(names.filter((_, i) => !kept[i]));
  // A copy, since no browser opens a kept page that came by a redirect ("/" to "/index.html").
  await cache.put('./', new Response(text, page));
}

/** The cache and the network are asked at once. The first answer is used; the network's is kept for the next time. */
async function fastest(event) {
  const { request } = event;
  const cache = await open(files);
  const isPage = request.mode === 'navigate';
  const fresh = fetch(request).then((reply) => {
    // The page is the same for every link, and a link's tokens stay out of the cache.
    if (isPage && reply.ok) event.waitUntil(keepPage(reply.clone()));
    // Maintenance may answer for the files too: none of ours is a page.
    const isNotice = own(request.url) && reply.headers.get('Content-Type')?.startsWith('text/html');
    return isPage || isNotice ? reply : keep(event, cache, request, reply);
  });
  event.waitUntil(fresh.catch(() => {}));
  return (await cache.match(isPage ? './' : request.url).catch(() => {})) ?? fresh;
}

/**
 * The cache is opened before the question leaves: if its person has signed out when the answer comes, that cache is
 * deleted, and the answer with it.
 */
async function networkFirst(event, request = event.request) {
  const foreign = request.mode === 'no-cors' && new URL(request.url).origin !== location.origin;
  const cache = await open(foreign ? pictures : replies);
  const most = foreign ? maxPictures : undefined;
  const fresh = fetch(request).then((reply) => keep(event, cache, request, reply, most));
  event.waitUntil(fresh.catch(() => {}));
  const silence = new Promise((_, end) => request.destination === 'image' && setTimeout(end, patience));
  try {
    return await Promise.race([fresh, silence]);
  } catch {
    const kept = await cache.match(request.url);
    if (kept) return kept.type === 'opaque' ? kept : marked(kept);
    return fresh;
  }
}

/** What is old is for looking at: the application asks anew before it changes any of it. */
function marked(kept) {
  const headers = new Headers(kept.headers);
  headers.set('X-Guardada', '1');
  return new Response(kept.body, { status: kept.status, headers });
}

/** Under its address alone: a request's headers hold the session's token. */
function keep(event, cache, request, reply, most) {
  // Pictures from elsewhere don't tell how the request went.
  if (!reply.ok && reply.type !== 'opaque') return reply;
  const kept = cache.put(request.url, reply.clone()).catch(() => {});
  event.waitUntil(most ? kept.then(() => trim(cache, most)) : kept);
  return reply;
}

/** A cache lists what was put last at its end. The first screen's pictures, which the application names, go last of all. */
async function trim(cache, most) {
  const first = (await (await caches.match('primeira-tela', { cacheName: replies }))?.json()) ?? [];
  const kept = [...(await cache.keys())].sort((a, b) => first.includes(a.url) - first.includes(b.url));
  await Promise.all(kept.slice(0, -most).map((old) => cache.delete(old)));
}
