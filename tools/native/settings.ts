// What the native projects need of an institution, checked before anything is written.
import { existsSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { InstituicaoConstants, ServicosExternos } from '../../src/app/base/constants.ts';
import { root, type Institution } from '../institution.ts';
import { optionalServices, wholeAddress } from '../stand-ins.ts';

export class SettingsError extends Error {}

export type NativeSettings = ReturnType<typeof nativeSettings>;

const forms = {
  text: [/\S/, 'a text'],
  // The native tools would read these signs as references, variables or escapes.
  name: [/^(?![\s@?])[^$\\<>\p{Cc}]+$/u, 'one line without $ \\ < >, and without @ or ? at its start'],
  language: [/^(pt|en|es|it)$/, 'pt, en, es or it'],
  id: [/^[a-z][a-z\d]*(\.[a-z][a-z\d]*)+$/i, 'words of letters and digits joined by dots, as in org.example.app'],
  version: [/^\d+(\.\d+){0,2}$/, 'up to three numbers joined by dots'],
  build: [/^[1-9]\d{0,8}$/, 'a number from 1 to 999999999'],
  digits: [/^\d+$/, 'digits'],
  token: [/^\w+$/, 'letters and digits'],
  colour: [/^#[\da-f]{6}$/i, 'a colour such as #26237c'],
  address: [wholeAddress, 'an https address without a trailing slash, or a path on nativo.site'],
} as const;

type Form = keyof typeof forms;

/** Nothing checks an institution's types when it is built, so what it must hold is listed here. */
const constantTypes = {
  INSTITUICAO: 'number',
  BUSCAR_INTITUICOES: 'number',
  TOKEN_ANONIMO: 'string',
  DARK: 'boolean',
} satisfies Partial<Record<keyof InstituicaoConstants, string>>;

/** Needed once one of the two keys is given. */
const facebookForms = {
  FACEBOOK_APP_ID: 'digits',
  FACEBOOK_CLIENT_TOKEN: 'token',
  FACEBOOK_GRAPH_URL: 'address',
} as const;

const serviceForms: Record<Exclude<keyof ServicosExternos, keyof typeof facebookForms>, Form> = {
  VERSAO: 'version',
  BIBLIA_URL: 'address',
  GEOCODING_URL: 'address',
  GEOCODING_KEY: 'text',
  TRILHO_URL: 'address',
  CHAT_URL: 'address',
  PLACES_URL: 'address',
  PLACES_KEY: 'text',
  FACEBOOK_URL: 'address',
  VIMEO_URL: 'address',
  VIMEO_PLAYER_URL: 'address',
  YOUTUBE_URL: 'address',
  YOUTUBE_CURTO_URL: 'address',
  IUGU_URL: 'address',
  MAPA_URL: 'address',
};

const entries = <T extends object>(record: T) => Object.entries(record) as [keyof T, T[keyof T]][];

/** The institution as a native build has it. Throws a SettingsError that names all that is missing or wrong. */
export function nativeSettings(institution: Institution, folder: string) {
  const { nome, cores, constants, hosts, build, servicos, nativo } = institution;
  const faults: string[] = [];

  function setting(name: string, value: string | undefined, form: Form) {
    if (value === '' && optionalServices.includes(name)) return value;
    const [pattern, wanted] = forms[form];
    // A phone has no server of its own on which a path could lie.
    if (form === 'address' && String(value).startsWith('/')) value = (nativo?.site ?? '') + value;
    if (!value) faults.push(`${name} is missing`);
    else if (typeof value !== 'string') faults.push(`${name} must be in quotes`);
    else if (!pattern.test(value)) faults.push(`${name} must be ${wanted}`);
    return value ?? '';
  }

  function file(name: string, fault: (content: Buffer) => string | false) {
    const path = join(folder, 'nativo', name);
    const found = existsSync(path) ? fault(readFileSync(path)) : 'is missing';
    if (found) faults.push(`nativo/${name} ${found}`);
    return path;
  }
  const pictureFault = (png: Buffer, side: number) =>
    squareSide(png) < side && `must be a square PNG of at least ${side} px`;

  const id = setting('nativo.id', nativo?.id, 'id');
  const sender = setting('constants.ZANTHE_FIREBASE', constants?.ZANTHE_FIREBASE, 'digits');
  for (const [key, type] of entries(constantTypes)) {
    const value = constants?.[key];
    if (typeof value !== type)
      faults.push(`constants.${key} ${value === undefined ? 'is missing' : `must be a ${type}`}`);
  }
  setting('constants.LINGUAGEM', constants?.LINGUAGEM ?? 'pt', 'language');
  if (nativo?.site && !forms.address[0].test(nativo.site)) {
    faults.push('nativo.site must be an https address without a trailing slash');
  }
  for (const name of ['theme.css', 'icones/logo.png']) {
    if (!existsSync(join(folder, name))) faults.push(`${name} is missing`);
  }
  if (typeof (nativo?.iosSemFacebook ?? false) !== 'boolean') faults.push('nativo.iosSemFacebook must be a boolean');
  const facebook = Boolean(servicos?.FACEBOOK_APP_ID || servicos?.FACEBOOK_CLIENT_TOKEN);
  const needed: Partial<Record<keyof ServicosExternos, Form>> = { ...serviceForms, ...(facebook && facebookForms) };
  const settings = {
    id,
    /** Which of the projects get the social login. */
    facebook: { android: facebook, ios: facebook && !nativo?.iosSemFacebook },
    nome: setting('nome', nome, 'name'),
    cores: {
      fundo: setting('cores.fundo', cores?.fundo, 'colour'),
      tema: setting('cores.tema', cores?.tema, 'colour'),
    },
    build: setting('build', build, 'build'),
    constants: { ...constants, IS_PWA: false },
    hosts: {
      portal: setting('hosts.portal', hosts?.portal, 'address'),
      legado: setting('hosts.legado', hosts?.legado, 'address'),
      inscricoes: setting('hosts.inscricoes', hosts?.inscricoes, 'address'),
    },
    servicos: {
      ...servicos,
      ...Object.fromEntries(
        entries(needed).map(([key, form]) => [key, setting(`servicos.${key}`, servicos?.[key], form!)]),
      ),
    },
    files: {
      logo: file('logo.png', (png) => pictureFault(png, 1024) || greyFault(png)),
      notification: file('notificacao.png', (png) => pictureFault(png, 96)),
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

/** iOS's icon is drawn with the logo's own colours: its ground would be as grey as a greyscale logo, or black. */
function greyFault(png: Buffer) {
  const colours = png[25]! & 2;
  return !colours && 'is a greyscale PNG: save it in colour (RGBA), also if it is white';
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
