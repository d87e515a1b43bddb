import { effect, type Signal, signal } from '@angular/core';

/** An address, a second after it came: a player is built once the page that shows it has slid in, and only for the last. */
export function settled(address: Signal<string | undefined>) {
  const ready = signal<string | undefined>(undefined);
  effect((onCleanup) => {
    const latest = address();
    ready.set(undefined);
    const timer = setTimeout(() => ready.set(latest), 1000);
    onCleanup(() => clearTimeout(timer));
  });
  return ready.asReadonly();
}
