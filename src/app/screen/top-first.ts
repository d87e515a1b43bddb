// For a page that is slow to draw: what fills the screen comes first, the rest once that has been drawn.
import {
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

function afterTop(life: DestroyRef, drawRest: () => void) {
  untracked(() => waiting.update((count) => count + 1));
  requestAnimationFrame(() =>
    setTimeout(() => {
      if (!life.destroyed) drawRest();
      waiting.update((count) => count - 1);
    }),
  );
}

/** `@for (linha of linhas() | topFirst: 6; …)`, with as many as fill a phone. Rows that come later are drawn at once. */
@Pipe({ name: 'topFirst', pure: false })
export class TopFirstPipe implements PipeTransform {
  private readonly life = inject(DestroyRef);
  private readonly whole = signal(false);
  private begun = false;

  transform<T>(rows: readonly T[], count: number) {
    if (this.whole()) return rows;
    if (rows.length && !this.begun) afterTop(this.life, () => this.whole.set(true));
    this.begun ||= rows.length > 0;
    return rows.slice(0, count);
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
