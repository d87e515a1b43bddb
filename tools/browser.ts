// A real browser: the machine's own, or else the one that comes with the project.
import { spawnSync } from 'node:child_process';
import { existsSync, rmSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium, type LaunchOptions } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** Its path; the project's own is unpacked when it is first needed, which only one process at a time may do. */
export async function executable() {
  if (process.env['CHROMIUM']) return process.env['CHROMIUM'];
  for (const folder of (process.env['PATH'] ?? '').split(delimiter)) {
    const found = names.map((name) => join(folder, name)).find((path) => existsSync(path));
    if (found) return found;
  }
  // Tells the package to bring its system libraries along, which a bare machine lacks.
  process.env['AWS_EXECUTION_ENV'] ??= 'AWS_Lambda_nodejs22.x';
  const { default: own } = await import('@sparticuz/chromium');
  const path = await own.executablePath();
  if (spawnSync(path, ['--version']).status === 0) return path;
  // An earlier unpacking was cut short.
  rmSync(path, { force: true });
  return own.executablePath();
}

export async function launch(options: LaunchOptions = {}) {
  return chromium.launch({ executablePath: await executable(), ...options });
}
