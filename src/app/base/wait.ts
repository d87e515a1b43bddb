import { DestroyRef, inject, signal } from '@angular/core';

export const wait = (milliseconds: number) => new Promise<void>((done) => setTimeout(done, milliseconds));

/** Milliseconds after which a save that hangs holds nobody up any longer. */
export const longestWait = 20_000;

/** True once the work has ended, in whatever way; false when it hangs. */
export const endsInTime = (work: Promise<unknown>) =>
  Promise.race([Promise.allSettled([work]).then(() => true), wait(longestWait).then(() => false)]);

/** True once the page has been open so long. */
export function elapsed(milliseconds: number) {
  const over = signal(false);
  const timer = setTimeout(() => over.set(true), milliseconds);
  inject(DestroyRef).onDestroy(() => clearTimeout(timer));
  return over.asReadonly();
}
