// The application as one works on it: every change shows at once, in the pages and in the demonstration platform.
import { spawn } from 'node:child_process';
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { run } from './check.ts';
import { prepareInstitution, root } from './institution.ts';

const port = Number(process.env['PORT'] ?? 8100);
await prepareInstitution();
const platform = spawn(process.execPath, ['--watch', join(root, 'tools/server.ts')], {
  env: { ...process.env, PORT: String(port + 1) },
  stdio: 'inherit',
});
process.on('exit', () => platform.kill());

const proxy = join(root, '.institution/proxy.json');
const paths = ['/portal', '/legado', '/inscricoes', '/fora', '/demo'];
const target = { target: `http://localhost:${port + 1}`, secure: false };
writeFileSync(proxy, JSON.stringify(Object.fromEntries(paths.map((path) => [path, target]))));
run('@angular/cli/bin/ng.js', 'serve', '--port', String(port), '--proxy-config', proxy);
