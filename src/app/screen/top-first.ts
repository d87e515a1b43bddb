// For a page that is slow to draw: what fills the screen comes first, the rest once that has been drawn.
import {
  ChangeDetectorRef,
  DestroyRef,
  Directive,
  inject,
  Pipe,
  type PipeTransform,
  signal,
  TemplateRef,
  untracked,
  ViewContainerRef,
} from '@angular/core';

const waiting = signal(0);
/** Something is not drawn yet: the foot of a list only seems to be near. */
export const heldBack = () => waiting() > 0;

function afterTop(life: DestroyRef, drawRest: () => void, held = 1) {
  untracked(() => waiting.update((count) => count + held));
  requestAnimationFrame(() =>
    setTimeout(() => {
      if (!life.destroyed) drawRest();
      waiting.update((count) => count - held);
    }),
  );
}

const share = 20;

/** How far a list may be drawn in one piece: up to a share of rows that the last one hadn't. Without ids, it had all. */
function untilNew(last: readonly unknown[], rows: readonly unknown[], key: string) {
  const idOf = (row: unknown) => String((row as Record<string, unknown> | null)?.[key]);
  const known = new Set(last.map(idOf));
  let others = 0;
  const end = rows.findIndex((row) => !known.has(idOf(row)) && ++others > share);
  return end < 0 ? Infinity : end;
}

/**
 * `@for (linha of linhas() | topFirst: 6; …)`, with as many as fill a phone. The rest follows share by share, so that a
 * long list never keeps a tap waiting. A further page comes at once, and so does the same list read again.
 *
 * Where another long list may take its place, and the rows are tracked by a key, the key is named: `topFirst: 3 : 'id'`.
 * They are then drawn anew, and come in shares too. By `$index` the old rows take the new values, which is quick.
 */
@Pipe({ name: 'topFirst', pure: false })
export class TopFirstPipe implements PipeTransform {
  private readonly life = inject(DestroyRef);
  private readonly view = inject(ChangeDetectorRef);
  /** So many rows may be drawn by now. */
  private room = 0;
  private asked = false;
  private last: readonly unknown[] = [];

  transform<T>(rows: readonly T[], count: number, key?: string) {
    if (key && rows !== this.last) this.room = Math.min(this.room, untilNew(this.last, rows, key));
    this.last = rows;
    this.room = Math.max(this.room, count);
    if (rows.length <= this.room) {
      this.room = rows.length && rows.length + share;
      return rows;
    }
    if (!this.asked) {
      this.asked = true;
      const drawShare = () => {
        this.asked = false;
        this.room += share;
        this.view.markForCheck();
      };
      // Beyond the top the foot is far enough, and a long list takes seconds: no other page's list waits for it.
      afterTop(this.life, drawShare, this.room > count ? 0 : 1);
    }
    return rows.slice(0, this.room);
  }
}

/** `<ion-card *belowFold>`: what no phone shows without scrolling. */
@Directive({ selector: '[belowFold]' })
export class BelowFold {
  constructor() {
    const [place, content] = [inject(ViewContainerRef), inject(TemplateRef)];
    // Checked at once: a reading within it asks in a moment, and needs its inputs by then.
    afterTop(inject(DestroyRef), () => place.createEmbeddedView(content).detectChanges());
  }
}
