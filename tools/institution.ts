// Turns an institution's folder into what the build reads: host page, manifest, colours, pictures and own texts.
import { cpSync, existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { EndpointConstants, InstituicaoConstants, ServicosExternos } from '../src/app/base/constants.ts';
import { idiomas, textos } from '../src/textos.ts';
import { legibleShade, primaryColour } from './shade.ts';
import { unfinished } from './stand-ins.ts';

export interface Institution {
  nome: string;
  /** Colour of the start screen, and of the system's bars around it. */
  cores: { fundo: string; tema: string };
  constants: InstituicaoConstants;
  /** Hosts of the institution platform. A path stands for the host that serves the web build. */
  hosts: { portal: string; legado: string; inscricoes: string };
  /** Build number, sent with the session refresh; the stores want a higher one with every upload. */
  build: string;
  servicos: ServicosExternos;
  /** For Android and iOS, with the files in the folder nativo/. */
  nativo?: {
    /** The application's id in both stores. */
    id: string;
    /** Where the web build is served: needed only when a host is written as a path. */
    site?: string;
    /** iOS is built as if there were no Facebook keys: no kit, no question about tracking, no button. */
    iosSemFacebook?: boolean;
  };
}

export const root = join(import.meta.dirname, '..');

export function apiConfig({ hosts, build }: Institution): EndpointConstants {
  return {
    API_URL: `${hosts.portal}/api/v4`,
    API_ANTIGA_URL: `${hosts.legado}/api/v3`,
    DOWNLOAD_URL: `${hosts.legado}/public/download`,
    IMG_URL: `${hosts.legado}/public/img`,
    BACKEND_IMG_URL: `${hosts.legado}/backend/anexo/img?f=`,
    URL_CONTRIBUA: `${hosts.portal}/frontend/contribuicao/listar?t=`,
    PORTAL_URL: hosts.portal,
    INTEGRACAO_URL: hosts.inscricoes,
    APP_VERSION: build,
  };
}

/** The records that the host page defines, as its script writes them. */
export function records(institution: Institution) {
  const record = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c');
  return {
    instituicaoConstants: record(institution.constants),
    ApiConfig: record(apiConfig(institution)),
    servicosExternos: record(institution.servicos),
  };
}

export const institutionName = process.env['INSTITUTION'] || 'demo';

/** The institution is the folder that INSTITUTION names; ends this program when there is none, or it is unfinished. */
export async function readInstitution({ native = false } = {}) {
  const folder = join(root, 'institutions', institutionName);
  const file = join(folder, 'institution.ts');
  if (/[\\/]|^\./.test(institutionName) || !existsSync(file)) {
    console.error(
      `INSTITUTION must name a folder of institutions/ with an institution.ts: "${institutionName}" doesn't.`,
    );
    process.exit(1);
  }
  // Windows would take a path's drive letter for a protocol.
  const institution: Institution = (await import(pathToFileURL(file).href)).default;
  const faults = institutionName === 'demo' ? [] : unfinished(institution, folder, native);
  if (faults.length) {
    console.error(
      [`institutions/${institutionName} is not ready (see docs/institution.md):`, ...faults].join('\n  - '),
    );
    process.exit(1);
  }
  return { institution, folder };
}

export async function prepareInstitution() {
  const { institution, folder } = await readInstitution();
  const target = join(root, '.institution');
  const values: Record<string, string> = {
    nome: institution.nome.replaceAll('&', '&amp;').replaceAll('<', '&lt;'),
    cor: institution.cores.tema,
    fundo: institution.cores.fundo,
    ...records(institution),
  };
  const page = readFileSync(join(root, 'src/index.html'), 'utf8');

  rmSync(target, { recursive: true, force: true });
  mkdirSync(join(target, 'public/assets/info'), { recursive: true });
  cpSync(join(folder, 'icones'), join(target, 'public/icones'), { recursive: true });
  const theme = readFileSync(join(folder, 'theme.css'), 'utf8');
  const shade = legibleShade(primaryColour(theme)!);
  writeFileSync(join(target, 'theme.css'), `${theme}\n:root { --primaria-legivel: ${shade}; }\n`);
  writeFileSync(
    join(target, 'index.html'),
    page.replace(/\{\{\s*(\w+)\s*\}\}/g, (_, key: string) => values[key]!),
  );
  writeFileSync(
    join(target, 'public/manifest.json'),
    JSON.stringify({
      name: institution.nome,
      short_name: institution.nome,
      start_url: './index.html',
      display: 'standalone',
      icons: [{ src: 'icones/logo.png', sizes: '512x512', type: 'image/png' }],
      background_color: institution.cores.fundo,
      theme_color: institution.cores.tema,
    }),
  );
  writeFileSync(join(target, 'public/assets/info/info.json'), JSON.stringify({ version: institution.servicos.VERSAO }));
  mkdirSync(join(target, 'public/assets/textos'));
  idiomas.forEach((idioma, coluna) => {
    const table = Object.fromEntries(Object.entries(textos).map(([texto, linha]) => [texto, linha[coluna]]));
    writeFileSync(join(target, `public/assets/textos/${idioma}.json`), JSON.stringify(table));
  });
  return institution;
}
