import { globSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { run } from './check.ts';
import { prepareInstitution, root } from './institution.ts';

interface Stats {
  outputs: Record<string, { entryPoint?: string; imports: { path: string; kind: string }[] }>;
}

/** Builds the web application of the institution that INSTITUTION names into dist/. */
export async function build() {
  await prepareInstitution();
  run('@angular/cli/bin/ng.js', 'build', '--stats-json');
  preloadFirstPage();
  await compress('dist');
}

/** Lays a compressed copy beside every text file, as web servers like to find it. */
export async function compress(folder: string) {
  const files = globSync(join(root, folder, '**/*.{html,js,css,json,svg}'));
  await Promise.all(
    files.map(async (file) => writeFileSync(`${file}.br`, await promisify(brotliCompress)(readFileSync(file)))),
  );
}

/** On a slow network the first page's files must not wait for the application that asks for them. */
function preloadFirstPage() {
  const stats = join(root, 'dist/browser-stats.json');
  const { outputs }: Stats = JSON.parse(readFileSync(stats, 'utf8'));
  rmSync(stats);

  function files(segment: string) {
    const page = Object.keys(outputs).find(
      (file) => outputs[file]!.entryPoint === `src/app/pages/${segment}/${segment}.ts`,
    );
    const found = new Set(page ? [page] : []);
    for (const file of found) {
      for (const { path, kind } of outputs[file]!.imports) if (kind === 'import-statement') found.add(path);
    }
    return JSON.stringify([...found]);
  }

  const script = `<script>
      (localStorage.getItem('usuario') ? ${files('home-custom')} : ${files('login')}).forEach(function (file) {
        document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href: file, fetchPriority: 'low' }));
      });
    </script>`;
  const page = join(root, 'dist/index.html');
  writeFileSync(
    page,
    readFileSync(page, 'utf8').replace('</head>', () => `${script}</head>`),
  );
}

if (import.meta.main) await build();
