import { DestroyRef, inject, signal } from '@angular/core';

export const wait = (milliseconds: number) => new Promise<void>((done) => setTimeout(done, milliseconds));

/** True once the page has been open so long. */
export function elapsed(milliseconds: number) {
  const over = signal(false);
  const timer = setTimeout(() => over.set(true), milliseconds);
  inject(DestroyRef).onDestroy(() => clearTimeout(timer));
  return over.asReadonly();
}
