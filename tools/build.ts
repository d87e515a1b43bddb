import { run } from './check.ts';
import { prepareInstitution } from './institution.ts';

/** Builds the web application of the institution that INSTITUTION names into dist/. */
export async function build() {
  await prepareInstitution();
  run('@angular/cli/bin/ng.js', 'build');
}

if (import.meta.main) await build();
