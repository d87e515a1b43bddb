// How quick the application is on a slow phone. "npm run bench -- home rows" measures only the figures so named.
import { loadavg } from 'node:os';
import { join } from 'node:path';
import { launch } from './browser.ts';
import { build, compress } from './build.ts';
import { run } from './check.ts';
import { figures } from './figures.ts';
import { root } from './institution.ts';
import { serve } from './server.ts';

const names = Object.keys(figures);
const wanted = process.argv.length > 2 ? process.argv.slice(2) : names;
if (wanted.some((name) => !names.includes(name))) {
  console.error(`The figures are: ${names.join(', ')}`);
  process.exit(1);
}

await build();
run('@angular/cli/bin/ng.js', 'build', '--configuration', 'production,bare');
await compress('.output/bare');
const bare = await serve(0, join(root, '.output/bare'));
const browser = await launch();
for (const name of wanted) {
  console.log(`\n${name}`);
  await figures[name]!(browser, bare.address);
  console.log(`  the machine's load: ${loadavg()[0]!.toFixed(1)}`);
}
await browser.close();
await bare.close();
