// Serves a web build together with the demonstration platform.
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, statSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize, sep } from 'node:path';
import { criarPlataforma } from '../demo/platform.ts';
import { root } from './institution.ts';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.mp4': 'video/mp4',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
};

/** Port 0 takes any free one. Only this machine is served, unless HOST names an interface. */
export async function serve(port = 0, folder = join(root, 'dist')) {
  const { api, dados } = criarPlataforma();
  const files = new Map<string, { plain: Buffer; small?: Buffer; tag: string }>();

  function file(path: string) {
    const name = normalize(join(folder, decodeURIComponent(path === '/' ? '/index.html' : path)));
    if (!name.startsWith(folder + sep) || !existsSync(name) || !statSync(name).isFile()) return undefined;
    const key = `${name} ${statSync(name).mtimeMs}`;
    if (!files.has(key)) {
      const plain = readFileSync(name);
      const small = existsSync(`${name}.br`) ? readFileSync(`${name}.br`) : undefined;
      files.set(key, { plain, small, tag: `"${createHash('sha1').update(plain).digest('base64url')}"` });
    }
    return { ...files.get(key)!, type: types[extname(name)] ?? 'application/octet-stream' };
  }

  async function answer(request: IncomingMessage, response: ServerResponse) {
    if (await api.handle(request, response)) return;
    const { pathname } = new URL(request.url!, 'http://demo');
    const found = file(pathname);
    if (!found) return response.writeHead(404).end('Not found');
    // Files with a hash in their name never change.
    const hashed = /-[A-Za-z0-9_-]{8}\.(js|css|wasm|woff2)$/.test(pathname);
    const headers = { ETag: found.tag, 'Cache-Control': hashed ? 'max-age=31536000, immutable' : 'no-cache' };
    if (request.headers['if-none-match'] === found.tag) return response.writeHead(304, headers).end();
    const small = request.headers['accept-encoding']?.includes('br') ? found.small : undefined;
    return response
      .writeHead(200, { ...headers, 'Content-Type': found.type, ...(small && { 'Content-Encoding': 'br' }) })
      .end(small ?? found.plain);
  }

  // What throws here is an address or a body that cannot be read: the operations' own errors are answered already.
  const server = createServer((request, response) => {
    answer(request, response).catch(() =>
      response.headersSent ? response.destroy() : response.writeHead(400).end('Bad request'),
    );
  });
  await new Promise<void>((done) => server.listen(port, process.env['HOST'] || '127.0.0.1', done));
  const bound = server.address() as AddressInfo;
  const host = ['127.0.0.1', '0.0.0.0', '::'].includes(bound.address)
    ? 'localhost'
    : bound.family === 'IPv6'
      ? `[${bound.address}]`
      : bound.address;
  const address = `http://${host}:${bound.port}`;
  const close = () =>
    new Promise((done) => {
      server.close(done);
      // Browsers connect ahead. Where they then ask nothing, closing would wait for ever.
      server.closeAllConnections();
    });
  return { address, api, dados, close };
}

if (import.meta.main) await serve(Number(process.env['PORT']));
