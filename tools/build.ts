import { globSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { run } from './check.ts';
import { prepareInstitution, root } from './institution.ts';
import { joinFiles } from './join.ts';

/** Builds the web application of the institution that INSTITUTION names into dist/. */
export async function build() {
  await prepareInstitution();
  run('@angular/cli/bin/ng.js', 'build', '--stats-json');
  loadTogether(await joinFiles(join(root, 'dist')));
  await compress('dist');
}

/** Lays a compressed copy beside every text file and program, as web servers like to find it. The icons are many and small. */
export async function compress(folder: string) {
  const files = globSync(join(root, folder, '**/*.{html,js,css,json,svg,wasm}'), { exclude: ['**/assets/icones/**'] });
  await Promise.all(
    files.map(async (file) => writeFileSync(`${file}.br`, await promisify(brotliCompress)(readFileSync(file)))),
  );
}

/**
 * Makes the files of a page come all at once, and its module only then: a browser that has missed a module never asks
 * for it again. The first page's files don't even wait for the application that asks for them.
 */
function loadTogether({ files, neededByFile, neededBy }: Awaited<ReturnType<typeof joinFiles>>) {
  const page = (segment: string) => JSON.stringify(neededBy(`pages/${segment}/${segment}`));
  const bring = (_: string, file: string) => `bring(${JSON.stringify(neededByFile(file))})`;

  function edit(file: string, change: (text: string) => string) {
    const path = join(root, 'dist', file);
    writeFileSync(path, change(readFileSync(path, 'utf8')));
  }
  for (const file of files) edit(file, (text) => text.replace(/\bimport\(.\.\/([\w-]+\.js).\)/g, bring));
  const script = `<script>
      const brought = {};
      async function bring(files) {
        await Promise.all(files.map((file) => (brought[file] ??= bringFile(file))));
        return import('./' + files[0]);
      }
      async function bringFile(file) {
        try {
          const reply = await fetch(file);
          if (!reply.ok) throw new Error(file + ' ' + reply.status);
          await reply.blob();
        } catch (error) {
          delete brought[file];
          throw error;
        }
      }
      for (const file of localStorage.getItem('usuario') ? ${page('home-custom')} : ${page('login')}) {
        brought[file] = true;
        document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href: file, fetchPriority: 'low', onerror: () => delete brought[file] }));
      }
    </script>`;
  edit('index.html', (text) => text.replace('</head>', () => `${script}</head>`));
}

if (import.meta.main) await build();
