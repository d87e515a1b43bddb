// Turns an institution's folder into what the build reads: host page, manifest, colours, pictures and own texts.
import { cpSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { EndpointConstants, InstituicaoConstants, ServicosExternos } from '../src/app/base/constants.ts';
import { idiomas, textos } from '../src/textos.ts';

export interface Institution {
  nome: string;
  /** Colour of the start screen, and of the system's bars around it. */
  cores: { fundo: string; tema: string };
  constants: InstituicaoConstants;
  /** Hosts of the institution platform. A path stands for the host that serves the web build. */
  hosts: { portal: string; legado: string; inscricoes: string };
  /** Build number, sent with the session refresh. */
  build: string;
  servicos: ServicosExternos;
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

/** The institution is the folder that INSTITUTION names. */
export async function prepareInstitution(name = process.env['INSTITUTION'] ?? 'demo') {
  const folder = join(root, 'institutions', name);
  const institution: Institution = (await import(join(folder, 'institution.ts'))).default;
  const target = join(root, '.institution');
  const record = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c');
  const values: Record<string, string> = {
    nome: institution.nome.replaceAll('&', '&amp;').replaceAll('<', '&lt;'),
    cor: institution.cores.tema,
    fundo: institution.cores.fundo,
    instituicaoConstants: record(institution.constants),
    ApiConfig: record(apiConfig(institution)),
    servicosExternos: record(institution.servicos),
  };
  const page = readFileSync(join(root, 'src/index.html'), 'utf8');

  rmSync(target, { recursive: true, force: true });
  mkdirSync(join(target, 'public/assets/info'), { recursive: true });
  cpSync(join(folder, 'icones'), join(target, 'public/icones'), { recursive: true });
  cpSync(join(folder, 'theme.css'), join(target, 'theme.css'));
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
