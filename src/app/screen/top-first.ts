import { afterRenderEffect, computed, signal } from '@angular/core';

/** The rows of a page that is slow to draw: those that fill the screen at first, and all once these have been drawn. */
export function topFirst<T>(count: number, rows: () => T[]) {
  const drawn = signal(false);
  afterRenderEffect(() => {
    if (!drawn() && rows().length) requestAnimationFrame(() => setTimeout(() => drawn.set(true)));
  });
  return computed(() => (drawn() ? rows() : rows().slice(0, count)));
}
