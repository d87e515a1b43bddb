import { DestroyRef, Directive, ElementRef, inject, linkedSignal, output } from '@angular/core';
import { type Id, mesmoId } from '../../base/values';

const HOLD_MS = 500;
/** A finger that goes further is scrolling. */
const SLACK_PX = 10;

/**
 * `<ion-item button (click)="abrir(row)" (longPress)="escolher(row)">`: the tap that ends a long press is no click.
 * Space and the context menu do the same for a keyboard and a mouse.
 */
@Directive({
  selector: '[longPress]',
  host: {
    style: 'user-select: none; -webkit-user-select: none; -webkit-touch-callout: none',
    '(contextmenu)': 'menu($event)',
    '(keydown.space)': 'space($event)',
    '(keyup.space)': '$event.preventDefault()',
  },
})
export class LongPress {
  readonly longPress = output();
  private timer?: ReturnType<typeof setTimeout>;
  private start?: PointerEvent;
  /** The press that is under way, or has just ended, was a long one. */
  private held = false;

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    host.addEventListener('pointerdown', (event) => this.press(event));
    host.addEventListener('pointermove', ({ clientX, clientY }) => {
      if (this.start && Math.hypot(clientX - this.start.clientX, clientY - this.start.clientY) > SLACK_PX) this.stop();
    });
    for (const end of ['pointerup', 'pointercancel', 'pointerleave']) host.addEventListener(end, () => this.stop());
    host.addEventListener('keydown', () => (this.held = false));
    host.addEventListener('click', (event) => this.swallow(event), { capture: true });
    inject(DestroyRef).onDestroy(() => this.stop());
  }

  /** Android answers a long press with its menu, before the timer or after it. */
  protected menu(event: Event) {
    event.preventDefault();
    if (!this.held) this.hold();
  }

  protected space(event: Event) {
    event.preventDefault();
    if (!(event as KeyboardEvent).repeat) this.longPress.emit();
  }

  private press(event: PointerEvent) {
    this.stop();
    this.held = false;
    if (event.button) return;
    this.start = event;
    this.timer = setTimeout(() => this.hold(), HOLD_MS);
  }

  private hold() {
    this.stop();
    this.held = true;
    this.longPress.emit();
  }

  private stop() {
    clearTimeout(this.timer);
    this.start = undefined;
  }

  private swallow(event: Event) {
    if (this.held) event.stopImmediatePropagation();
    this.held = false;
  }
}

/**
 * The chosen rows of a list, in the order chosen. With `idOf` they stay chosen whatever the list shows, until they are
 * toggled or dropped; without it, a row that no longer shows or was loaded again is no longer chosen.
 */
export function selection<T>(rows: () => T[], idOf?: (row: T) => Id) {
  const same = (a: T) => (b: T) => (idOf ? mesmoId(idOf(a), idOf(b)) : a === b);
  const chosen = linkedSignal<T[], T[]>({
    source: rows,
    computation: (shown, before) => before?.value.filter((row) => idOf || shown.includes(row)) ?? [],
  });
  const has = (row: T) => chosen().some(same(row));
  const drop = (gone: (row: T) => boolean) => chosen.set(chosen().filter((row) => !gone(row)));
  const toggle = (row: T) => (has(row) ? drop(same(row)) : chosen.set([...chosen(), row]));
  return Object.assign(chosen.asReadonly(), { has, toggle, drop });
}
