// The first thing every npm script runs, with whatever Node.js is on the machine: installs what is missing,
// then goes on with the project's own Node.js.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const [command, ...args] = process.argv.slice(2);
const node = join(root, 'node_modules/node/bin', process.platform === 'win32' ? 'node.exe' : 'node');
const stamp = join(root, 'node_modules/.installed');
const lock = createHash('sha256')
  .update(readFileSync(join(root, 'package-lock.json')))
  .digest('hex');

function run(program, parameters, options) {
  const { status, error } = spawnSync(program, parameters, { cwd: root, stdio: 'inherit', ...options });
  if (error) throw error;
  if (status !== 0) process.exit(status ?? 1);
}

if (!existsSync(stamp) || !existsSync(node) || readFileSync(stamp, 'utf8') !== lock) {
  console.log('Installing what the project needs ...');
  // A clean install takes long: what is there already is only brought up to date.
  const how = existsSync(stamp) ? 'install' : 'ci';
  // On Windows npm is a script, which only a shell starts.
  run(`npm ${how} --no-audit --no-fund --loglevel=error`, [], { shell: true });
  writeFileSync(stamp, lock);
}
run(node, [join(root, 'tools', `${command}.ts`), ...args]);
