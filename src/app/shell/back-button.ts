// The phone's way back: a button, or a gesture.

const overPages = 'ion-loading, ion-modal, ion-alert, ion-action-sheet, ion-popover';

const shown = (selector: string) =>
  [...document.querySelectorAll<HTMLIonModalElement>(selector)].filter(
    ({ classList }) => !classList.contains('overlay-hidden'),
  );

/** What lies in front of the pages. */
export const frontOverlay = () => shown(overPages).at(-1) ?? shown('ion-toast').at(-1);

/** The button of a native build. */
export function onBackButton(back: () => unknown) {
  document.addEventListener('ionBackButton', (event) =>
    // Before the framework's own handler, which leaves some overlays standing.
    (event as CustomEvent<{ register(priority: number, handler: () => unknown): void }>).detail.register(101, back),
  );
}

/** Not yet in the language's own types. */
interface CloseWatcher {
  onclose: () => unknown;
  destroy(): void;
}

/** The gesture of an installed web application: it closes what lies over the first page, and only then leaves. */
export function onBackGesture(back: () => unknown) {
  const { CloseWatcher } = window as { CloseWatcher?: new () => CloseWatcher };
  if (!CloseWatcher) return;
  let watcher: CloseWatcher | undefined;

  function watch() {
    const needed = shown(overPages).length > 0;
    if (!needed) watcher?.destroy();
    watcher = needed ? (watcher ?? new CloseWatcher!()) : undefined;
    if (watcher) watcher.onclose = close;
  }
  async function close() {
    watcher = undefined;
    await back();
    watch();
  }
  onOverlays(watch);
}

/** Tells whenever something has come to lie over the pages, or has gone. */
export function onOverlays(tell: () => void) {
  for (const kind of ['Loading', 'Modal', 'Alert', 'ActionSheet', 'Popover']) {
    for (const event of ['DidPresent', 'DidDismiss']) {
      // The overlay comes or goes wholly right after it has told so.
      document.addEventListener(`ion${kind}${event}`, () => setTimeout(tell));
    }
  }
}
