import { readFileSync, writeFileSync } from 'node:fs';

/** Replaces passages of a file ("$&" is the passage), and fails on one that a newer template no longer has. */
export function edit(path: string, ...changes: [passage: string | RegExp, replacement: string][]) {
  let text = readFileSync(path, 'utf8');
  for (const [passage, replacement] of changes) {
    const found = typeof passage === 'string' ? text.includes(passage) : passage.test(text);
    if (!found) throw new Error(`${path} doesn't hold ${passage}`);
    text = text.replace(passage, replacement);
  }
  writeFileSync(path, text);
}
