import { afterNextRender, inject, signal } from '@angular/core';
import type { Answer } from '../base/service-client';
import { Screen } from './screen';

/**
 * What a page shows, asked for as it opens; the text, if any, covers the screen meanwhile. Null while it is on its way,
 * false when it was refused, undefined when it was lost. `again` asks once more.
 */
export function reading<T>(text: string | null, ask: () => Promise<Answer<T>>) {
  const screen = inject(Screen);
  const answer = signal<Answer<T> | null>(null);

  async function again() {
    answer.set(null);
    answer.set(await screen.during(text, ask()));
  }
  // By then the page has its parameters.
  afterNextRender(() => void again());

  return Object.assign(answer, { again });
}
