// The compiler makes a file of everything that two pages share, down to a single icon, and a phone pays for each file.
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { rolldown } from 'rolldown';
import { root } from './institution.ts';

interface Stats {
  outputs: Record<string, { bytes: number; entryPoint?: string; imports: { path: string; kind: string }[] }>;
}

const firstScreens = ['pages/login/login', 'pages/home-custom/home-custom'];
const overlays = 'screen/overlays-code';
/** What a start may load: none of them takes along what only another needs. */
const starts = [...firstScreens, overlays];
/** One common file holds what this share of the pages needs, and what is too small for a file of its own. */
const common = { share: 1 / 6, bytes: 3500 };

/** The file, and those that it cannot do without. */
function withImports(file: string, imports: (file: string) => string[]) {
  const found = new Set([file]);
  for (const each of found) for (const other of imports(each)) found.add(other);
  return [...found];
}

/** Joins the shared files of a build. Tells which files a module then needs, by its file or its path in src/app/. */
export async function joinFiles(folder: string) {
  const stats = join(folder, 'browser-stats.json');
  const { outputs }: Stats = JSON.parse(readFileSync(stats, 'utf8'));
  rmSync(stats);
  const files = Object.keys(outputs).filter((file) => file.endsWith('.js'));
  const main = files.find((file) => file.startsWith('main-'))!;
  const fileOf = (path: string) => files.find((file) => outputs[file]!.entryPoint === `src/app/${path}.ts`)!;
  const needs = (file: string) =>
    withImports(file, (each) => outputs[each]!.imports.flatMap((i) => (i.kind === 'import-statement' ? [i.path] : [])));

  const initial = needs(main);
  const first = starts.map((path) => needs(fileOf(path)));
  const code = (file: string) => readFileSync(join(folder, file), 'utf8');
  const table = [
    ...readFileSync(join(root, 'src/app/shell/pages.ts'), 'utf8').matchAll(/(\w+): \(\) =>\s+import\('..\/(.+?)'/g),
  ];
  const pages = table.map(([, , path]) => needs(fileOf(path!)));
  // What a form needs and a list doesn't has a common file of its own.
  const list = needs(fileOf('shell/rehearsal-list'));
  const fields = needs(fileOf('shell/rehearsal-form')).filter((file) => !list.includes(file));

  /** The other pages whose names stand in a page's code, or in that of its widgets: shell/ahead.ts fetches them. */
  const leadsTo = Object.fromEntries(
    table.map(([, name], i) => {
      const own = pages[i]!.filter((file) => !initial.includes(file)).map(code);
      const named = own.flatMap((text) => text.match(/(?<=["'`])\w+Page(?=["'`])/g) ?? []);
      return [name, [...new Set(named)].filter((other) => other !== name)];
    }),
  );

  function groupOf(file: string): string | null {
    if (initial.includes(file)) return 'main';
    const atStarts = first.map((needed) => Number(needed.includes(file))).join('');
    if (atStarts.includes('1')) return outputs[file]!.entryPoint?.includes('/pages/') ? null : `start-${atStarts}`;
    const users = pages.filter((needed) => needed.includes(file)).length;
    const small = users > 1 && outputs[file]!.bytes < common.bytes && needs(file).slice(1).every(groupOf);
    if (!small && users < pages.length * common.share) return null;
    return needs(file).some((each) => fields.includes(each)) ? 'common-fields' : 'common';
  }
  const groups = new Map(files.map((file) => [file, groupOf(file)]));

  const bundle = await rolldown({
    input: { main },
    preserveEntrySignatures: 'allow-extension',
    treeshake: false,
    plugins: [
      {
        name: 'build',
        resolveId: (id) => id.replace('./', ''),
        load: (id) => (groups.has(id) ? code(id).replace('globalThis.LEADS_TO', JSON.stringify(leadsTo)) : null),
      },
    ],
  });
  const { output } = await bundle.generate({
    entryFileNames: 'main-[hash].js',
    chunkFileNames: 'chunk-[hash].js',
    minify: { mangle: true, compress: false },
    codeSplitting: {
      includeDependenciesRecursively: false,
      groups: [{ debugName: 'shared', name: (id) => groups.get(id) }],
    },
  });
  await bundle.close();

  const chunks = new Map(output.flatMap((each) => (each.type === 'chunk' ? [[each.fileName, each] as const] : [])));
  const needed = (file: string) => withImports(file, (each) => chunks.get(each)!.imports);
  const joined = (file: string) => [...chunks.values()].find(({ moduleIds }) => moduleIds.includes(file))!.fileName;
  const neededFor = (paths: string[]) => new Set(paths.flatMap((path) => needed(joined(fileOf(path)))));
  // What is fetched ahead is also compiled ahead, by the browsers that take the hint. A first screen can't wait for that.
  const ahead = neededFor([overlays, ...table.map(([, , path]) => path!)]);
  for (const file of neededFor(firstScreens)) ahead.delete(file);
  for (const file of files) rmSync(join(folder, file));
  for (const [file, { code: text, imports }] of chunks) {
    // One of them would run before what it needs.
    if (imports.some((other) => needed(other).includes(file))) throw new Error(`${file} imports itself in a circle`);
    writeFileSync(join(folder, file), ahead.has(file) ? `//# allFunctionsCalledOnLoad\n${text}` : text);
  }
  const index = join(folder, 'index.html');
  writeFileSync(index, readFileSync(index, 'utf8').replace(main, output[0].fileName));

  /** The main file is always there. */
  const lazy = (file: string) => needed(file).filter((each) => each === file || each !== output[0].fileName);
  return { files: [...chunks.keys()], neededByFile: lazy, neededBy: (path: string) => lazy(joined(fileOf(path))) };
}
