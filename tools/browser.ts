// A real browser: the machine's own, or else the one that comes with the project.
import { spawnSync } from 'node:child_process';
import { existsSync, rmSync } from 'node:fs';
import { homedir } from 'node:os';
import { delimiter, join } from 'node:path';
import { chromium, type LaunchOptions } from 'playwright-core';

/** Where this system keeps its browsers. */
function places() {
  const within = (folders: (string | undefined)[], names: string[]) =>
    folders.flatMap((folder) => (folder ? names.map((name) => join(folder, name)) : []));
  if (process.platform === 'darwin') {
    return within(
      ['/Applications', join(homedir(), 'Applications')],
      ['Google Chrome', 'Chromium', 'Microsoft Edge'].map((name) => `${name}.app/Contents/MacOS/${name}`),
    );
  }
  if (process.platform === 'win32') {
    return within(
      ['ProgramFiles', 'ProgramFiles(x86)', 'LocalAppData'].map((name) => process.env[name]),
      ['Google/Chrome/Application/chrome.exe', 'Microsoft/Edge/Application/msedge.exe'],
    );
  }
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  return within((process.env['PATH'] ?? '').split(delimiter), names);
}

/** Its path; the project's own is unpacked when it is first needed, which only one process at a time may do. */
export async function executable() {
  if (process.env['CHROMIUM']) return process.env['CHROMIUM'];
  const found = places().find((path) => existsSync(path));
  if (found) return found;
  if (process.platform !== 'linux') {
    throw new Error("The project's own browser runs only on Linux: install Chrome or Edge, or name one in CHROMIUM.");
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
