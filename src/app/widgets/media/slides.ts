import {
  afterNextRender,
  booleanAttribute,
  Component,
  contentChildren,
  effect,
  ElementRef,
  input,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';

/**
 * Slides side by side, to be swiped, scrolled, or walked through with the keyboard. Each is marked as one:
 * <app-slides [autoplay]="3000" pager><button #slide>...</button></app-slides>
 */
@Component({
  selector: 'app-slides',
  // The slides belong to the page that writes them: its styles don't reach them from in here otherwise.
  encapsulation: ViewEncapsulation.None,
  template: `
    <div
      #track
      tabindex="0"
      role="group"
      [attr.aria-label]="label()"
      [style.--per-view]="perView()"
      [style.--gap.px]="gap()"
      (pointerenter)="pointed.set(true)"
      (pointerleave)="pointed.set(false)"
    >
      <ng-content />
    </div>
    @if (pager() && slides().length > 1) {
      <p aria-hidden="true">
        @for (slide of slides(); track $index) {
          <i [class.current]="$index === current()"></i>
        }
      </p>
    }
  `,
  styles: `
    app-slides {
      display: block;
      position: relative;
    }
    app-slides > div {
      display: grid;
      grid-auto-flow: column;
      grid-auto-columns: calc((100% - (var(--per-view) - 1) * var(--gap)) / var(--per-view));
      gap: var(--gap);
      overflow-x: auto;
      scroll-snap-type: x mandatory;
      scrollbar-width: none;
    }
    app-slides > div > * {
      position: relative;
      scroll-snap-align: start;
    }
    /* The pictures would cover an outline. */
    app-slides:has(> div:focus-visible)::after,
    app-slides > div > :focus-visible::after {
      content: '';
      position: absolute;
      inset: 0;
      border: 3px solid var(--ion-color-secondary);
      pointer-events: none;
    }
    app-slides > p {
      position: absolute;
      bottom: 6px;
      left: 50%;
      display: flex;
      gap: 6px;
      margin: 0;
      padding: 5px 8px;
      border-radius: 99px;
      background: rgb(0 0 0 / 35%);
      translate: -50%;
      pointer-events: none;
    }
    app-slides > p > i {
      width: 7px;
      height: 7px;
      border-radius: 4px;
      background: #fff;
      opacity: 0.6;
      transition: width 0.2s;
    }
    app-slides > p > i.current {
      width: 18px;
      opacity: 1;
    }
  `,
})
export class Slides {
  /** What the slides are, for those who cannot see them. */
  readonly label = input<string>();
  /** Milliseconds until the next slide; 0: they wait to be moved. They rest under a finger, the mouse or the keyboard. */
  readonly autoplay = input(0);
  readonly pager = input(false, { transform: booleanAttribute });
  readonly perView = input(1);
  /** Pixels between two slides. */
  readonly gap = input(0);

  protected readonly slides = contentChildren('slide', { read: ElementRef<HTMLElement> });
  protected readonly current = signal(0);
  protected readonly pointed = signal(false);
  /** A swipe ends the pointer's events while the finger is still there. */
  private readonly touched = signal(false);
  private readonly track = viewChild.required<ElementRef<HTMLElement>>('track');

  constructor() {
    const still = matchMedia('(prefers-reduced-motion: reduce)').matches;
    effect((onCleanup) => {
      if (!this.autoplay() || this.pointed() || this.touched() || still) return;
      const timer = setInterval(() => this.next(), this.autoplay());
      onCleanup(() => clearInterval(timer));
    });
    // Not in the template, where every event of a swipe would have the page checked.
    afterNextRender(() => {
      const track = this.track().nativeElement;
      for (const type of ['touchstart', 'touchend', 'touchcancel'])
        track.addEventListener(type, () => this.touched.set(type === 'touchstart'), { passive: true });
      track.addEventListener('scroll', () => {
        const way = track.scrollLeft / (track.scrollWidth - track.clientWidth);
        this.current.set(Math.round(way * (this.slides().length - 1)));
      });
    });
  }

  private next() {
    const slides = this.slides();
    const next = slides[(this.current() + 1) % slides.length];
    const track = this.track().nativeElement;
    if (!next || document.hidden || track.parentElement!.querySelector(':focus-visible')) return;
    track.scrollTo({ left: next.nativeElement.offsetLeft, behavior: 'smooth' });
  }
}
