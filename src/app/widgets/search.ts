import { computed, signal } from '@angular/core';
import { simples } from '../services/values';

/** What a searchable list shows of an item; the `id` tells it from the others. */
export interface Line<T> {
  id: string;
  item: T;
  text: string;
  detail?: string;
  /** The address of a small picture. */
  image?: string;
}

/** The lines of a searchable list, and which of them hold the text searched for. */
export class Search<T> {
  readonly text = signal('');
  private readonly plain = computed(() =>
    this.lines().map((line) => ({ line, plain: simples(`${line.text} ${line.detail ?? ''}`) })),
  );
  readonly found = computed(() => {
    const text = simples(this.text());
    return this.plain()
      .filter(({ plain }) => plain.includes(text))
      .map(({ line }) => line);
  });

  constructor(
    readonly lines: () => Line<T>[],
    private readonly report: (text: string, found: boolean) => void = () => {},
  ) {}

  run(text: string) {
    this.text.set(text);
    this.report(text, this.found().length > 0);
  }
}
