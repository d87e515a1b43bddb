// What the native projects need of an institution, checked before anything is written.
import { existsSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { root, type Institution } from '../institution.ts';

export class SettingsError extends Error {}

export type NativeSettings = ReturnType<typeof nativeSettings>;

const forms = {
  text: [/\S/, 'a text'],
  id: [/^[a-z][a-z\d]*(\.[a-z][a-z\d]*)+$/i, 'words of letters and digits joined by dots, as in org.example.app'],
  version: [/^\d+(\.\d+){0,2}$/, 'up to three numbers joined by dots'],
  build: [/^[1-9]\d{0,8}$/, 'a number from 1 to 999999999'],
  digits: [/^\d+$/, 'digits'],
  token: [/^\w+$/, 'letters and digits'],
  colour: [/^#[\da-f]{6}$/i, 'a colour such as #26237c'],
  address: [/^https:\/\/[^\s/]\S*[^\s/]$/, 'an https address without a trailing slash, or a path on nativo.site'],
} as const;

/** The institution as a native build has it. Throws a SettingsError that names all that is missing or wrong. */
export function nativeSettings(institution: Institution, folder: string) {
  const { nome, cores, constants, hosts, build, servicos, nativo } = institution;
  const faults: string[] = [];

  function setting(name: string, value: string | undefined, form: keyof typeof forms) {
    const [pattern, wanted] = forms[form];
    if (!value) faults.push(`${name} is missing`);
    else if (!pattern.test(value)) faults.push(`${name} must be ${wanted}`);
    return value ?? '';
  }
  /** A phone has no server of its own on which a path could lie. */
  const absolute = (name: string, value: string | undefined) =>
    setting(name, value?.startsWith('/') ? (nativo?.site ?? '') + value : value, 'address');

  function file(name: string, fault: (content: Buffer) => string | false) {
    const path = join(folder, 'nativo', name);
    const found = existsSync(path) ? fault(readFileSync(path)) : 'is missing';
    if (found) faults.push(`nativo/${name} ${found}`);
    return path;
  }
  const picture = (name: string, side: number) =>
    file(name, (png) => squareSide(png) < side && `must be a square PNG of at least ${side} px`);

  const id = setting('nativo.id', nativo?.id, 'id');
  const sender = setting('constants.ZANTHE_FIREBASE', constants?.ZANTHE_FIREBASE, 'digits');
  const addresses = Object.entries(servicos ?? {}).filter(([key]) => key.endsWith('_URL'));
  const settings = {
    id,
    nome: setting('nome', nome, 'text'),
    cores: { ...cores, fundo: setting('cores.fundo', cores?.fundo, 'colour') },
    build: setting('build', build, 'build'),
    constants: { ...constants, IS_PWA: false },
    hosts: {
      portal: absolute('hosts.portal', hosts?.portal),
      legado: absolute('hosts.legado', hosts?.legado),
      inscricoes: absolute('hosts.inscricoes', hosts?.inscricoes),
    },
    servicos: {
      ...servicos,
      ...Object.fromEntries(addresses.map(([key, value]) => [key, absolute(`servicos.${key}`, value)])),
      VERSAO: setting('servicos.VERSAO', servicos?.VERSAO, 'version'),
      FACEBOOK_APP_ID: setting('servicos.FACEBOOK_APP_ID', servicos?.FACEBOOK_APP_ID, 'digits'),
      FACEBOOK_CLIENT_TOKEN: setting('servicos.FACEBOOK_CLIENT_TOKEN', servicos?.FACEBOOK_CLIENT_TOKEN, 'token'),
    },
    files: {
      logo: picture('logo.png', 1024),
      notification: picture('notificacao.png', 96),
      push: file('google-services.json', (content) => pushFault(content, id, sender)),
    },
  };
  if (!faults.length) return settings;
  throw new SettingsError([`${relative(root, folder)} is not ready for a native build:`, ...faults].join('\n  - '));
}

/** 0 for what is no square PNG. */
function squareSide(png: Buffer) {
  if (png.length < 24 || png.toString('latin1', 1, 4) !== 'PNG') return 0;
  return png.readUInt32BE(16) === png.readUInt32BE(20) ? png.readUInt32BE(16) : 0;
}

interface PushFile {
  project_info: { project_number: string };
  client: { client_info: { android_client_info?: { package_name: string } } }[];
}

/** Android takes the sender from this file: with another project's, notifications would silently never come. */
function pushFault(content: Buffer, id: string, sender: string) {
  try {
    const { project_info, client }: PushFile = JSON.parse(content.toString());
    const ids = client.map(({ client_info }) => client_info.android_client_info?.package_name);
    if (id && !ids.includes(id)) return `has no application ${id}`;
    return !!sender && project_info.project_number !== sender && `is not of the sender ${sender} (ZANTHE_FIREBASE)`;
  } catch {
    return "is not the push service's configuration file";
  }
}
