// Style and types. The application's own types are checked by its build.
import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { root } from './institution.ts';

/** Runs a program that the project installed; ends this one when it fails. */
export function run(script: string, ...args: string[]) {
  const { status } = spawnSync(process.execPath, [join(root, 'node_modules', script), ...args], {
    cwd: root,
    stdio: 'inherit',
  });
  if (status !== 0) process.exit(status ?? 1);
}

export function check() {
  run('prettier/bin/prettier.cjs', '--check', '--log-level', 'warn', '.');
  run('typescript/bin/tsc', '-p', 'tsconfig.node.json');
  run('eslint/bin/eslint.js', '--max-warnings', '0', '.');
}

if (import.meta.main) check();
