// An institution's folder begins as a copy of the demonstration's. What is left of that would build, and fail in use.
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import demo from '../institutions/demo/institution.ts';
import type { Institution } from './institution.ts';
import { primaryColour } from './shade.ts';

const demoFolder = join(import.meta.dirname, '../institutions/demo');

/** An institution that doesn't use one of these services says so with ''. */
export const optionalServices = [
  'servicos.BIBLIA_URL',
  'servicos.GEOCODING_URL',
  'servicos.GEOCODING_KEY',
  'servicos.PLACES_URL',
  'servicos.PLACES_KEY',
  'servicos.TRILHO_URL',
  'servicos.IUGU_URL',
];

/** What follows an address begins with a slash of its own. */
export const wholeAddress = /^https:\/\/[^\s/]\S*[^\s/]$/;

/** By their names, the settings whose values in the demonstration are made up. */
function madeUp({ nome, constants, hosts, servicos, nativo }: Institution, native: boolean): Record<string, unknown> {
  const named = (group: string, record = {}) =>
    Object.entries(record).map(([key, value]) => [`${group}.${key}`, value]);
  return Object.fromEntries([
    ['nome', nome],
    ...named('hosts', hosts),
    ...named('servicos', servicos).filter(([name]) => name !== 'servicos.VERSAO'),
    ['constants.ZANTHE_FIREBASE', constants?.ZANTHE_FIREBASE],
    ...named('nativo', native ? nativo : {}),
  ]);
}

/** What a folder still holds of the demonstration, and what no build can do without. Only a native one reads `nativo`. */
export function unfinished(institution: Institution, folder: string, native: boolean) {
  const faults: string[] = [];
  const own = madeUp(institution, native);
  const mayBeAbsent = /^(constants\.|nativo\.|servicos\.FACEBOOK_(APP_ID|CLIENT_TOKEN)$)/;
  for (const [name, standIn] of Object.entries(madeUp(demo, native))) {
    const value = own[name];
    const unused =
      mayBeAbsent.test(name) ||
      (value === '' && optionalServices.includes(name)) ||
      (name === 'servicos.FACEBOOK_GRAPH_URL' && !own['servicos.FACEBOOK_APP_ID']);
    if (value === standIn || String(value).startsWith('/fora/')) faults.push(`${name} is still a stand-in: ${value}`);
    else if (!value && !unused) faults.push(`${name} is missing`);
    else if (value && /^hosts\.|_URL$/.test(name) && !wholeAddress.test(String(value).replace(/^\//, 'https://web/')))
      faults.push(`${name} must be an https address or a path, without a trailing slash: ${value}`);
  }
  const services = Object.entries(institution.servicos ?? {}).map(([key, value]) => [`servicos.${key}`, value]);
  for (const [name, value] of [['build', institution.build], ...services]) {
    // The build takes it, but the application would then never work offline.
    if (value !== undefined && typeof value !== 'string') faults.push(`${name} must be in quotes`);
  }

  const read = (place: string, name: string) => existsSync(join(place, name)) && readFileSync(join(place, name));
  const forWeb = ['icones/logo.png', 'icones/login.png'];
  const forPhones = native ? ['nativo/logo.png', 'nativo/notificacao.png', 'nativo/google-services.json'] : [];
  for (const name of [...forWeb, ...forPhones]) {
    const content = read(folder, name);
    if (!content) faults.push(`${name} is missing`);
    else if (content.equals(readFileSync(join(demoFolder, name)))) faults.push(`${name} is still the demonstration's`);
  }
  if (!primaryColour(String(read(folder, 'theme.css') || ''))) {
    faults.push('theme.css must give --ion-color-primary as a colour such as #26237c');
  }
  return faults;
}
