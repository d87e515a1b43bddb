// Style, types, unit tests and tests in a real browser; ends with the count of tests.
// "npm test -- login foto" runs only the test files whose paths hold one of those words, without the checks.
import { spawnSync } from 'node:child_process';
import { existsSync, globSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { executable } from './browser.ts';
import { build } from './build.ts';
import { check } from './check.ts';
import { prepareInstitution, root } from './institution.ts';

const wanted = process.argv.slice(2);
const words = new RegExp(wanted.join('|'));
const output = join(root, '.output');
rmSync(output, { recursive: true, force: true });
mkdirSync(output);

if (!wanted.length) check();

let passed = 0;
let failed = 0;

function node(...args: string[]) {
  return spawnSync(process.execPath, args, { cwd: root, stdio: 'inherit' }).status;
}

const named = (pattern: string) => globSync(pattern, { cwd: root }).filter((file) => words.test(file));

const units = named('src/**/*.spec.ts');
if (units.length) {
  await prepareInstitution();
  const report = join(output, 'units.json');
  const status = node(
    'node_modules/@angular/cli/bin/ng.js',
    'test',
    '--no-watch',
    '--reporters=default',
    '--reporters=json',
    `--output-file=${report}`,
    ...units.map((file) => `--include=${file}`),
  );
  const result = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : {};
  passed += result.numPassedTests ?? 0;
  failed += result.numFailedTests || (status ? 1 : 0);
}

const flows = named('e2e/**/*.test.ts');
if (flows.length) {
  await build();
  // The files run at the same time, and find the browser ready.
  process.env['CHROMIUM'] = await executable();
  const report = join(output, 'flows.tap');
  const status = node(
    '--test',
    '--test-concurrency=4',
    // A browser that dies leaves its test file waiting for it.
    '--test-timeout=120000',
    '--test-force-exit',
    '--test-reporter=spec',
    '--test-reporter-destination=stdout',
    '--test-reporter=tap',
    `--test-reporter-destination=${report}`,
    ...flows,
  );
  const tap = readFileSync(report, 'utf8');
  const count = (what: string) => Number(new RegExp(`^# ${what} (\\d+)$`, 'm').exec(tap)?.[1] ?? 0);
  passed += count('pass');
  failed += count('fail') + count('cancelled') || (status ? 1 : 0);
}

console.log(`${passed} passed, ${failed} failed`);
process.exit(failed || !passed ? 1 : 0);
