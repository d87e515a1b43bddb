import { computed, type Signal, signal } from '@angular/core';
import { simples } from '../../base/values';
import type { Searchable } from '../lists/list-search';

/** What a searchable list shows of an item; the `id` tells it from the others. */
export interface Line<T> {
  id: string;
  item: T;
  text: string;
  detail?: string;
  /** The address of a small picture. */
  image?: string;
}

export interface Search<T> extends Searchable {
  readonly found: Signal<Line<T>[]>;
}

/** Finds the lines that hold the text searched for. */
export function searchIn<T>(lines: () => Line<T>[]): Search<T> {
  const text = signal('');
  const plain = computed(() => lines().map((line) => ({ line, plain: simples(`${line.text} ${line.detail ?? ''}`) })));
  const found = computed(() => {
    const wanted = simples(text()).trim();
    if (!wanted) return lines();
    return plain()
      .filter((entry) => entry.plain.includes(wanted))
      .map(({ line }) => line);
  });
  return { text, found, search: (wanted) => text.set(wanted ?? ''), cancel: () => text.set('') };
}
