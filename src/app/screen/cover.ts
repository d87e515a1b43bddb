import { DestroyRef, ElementRef, inject } from '@angular/core';
import { Translator } from '../base/translator';
import { Screen } from './screen';

/** A page has one cover, however many wait under it: each with its text. */
const covers = new WeakMap<Element, { element: HTMLElement; texts: Map<object, string> }>();

/**
 * For what is read, as `Screen.during` is for what is saved: covers the page, but leaves its header's way back, tabs
 * and search open. The cover goes when the latest work has ended, or with whoever asked for it.
 */
export function pageCover() {
  const screen = inject(Screen);
  const translator = inject(Translator);
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const life = inject(DestroyRef);
  const owner = {};
  let page: Element | undefined;
  let latest: unknown;

  const uncover = () => page && setCover(page, owner, undefined);
  life.onDestroy(uncover);

  return async <T>(text: string | null, work: Promise<T>) => {
    latest = work;
    if (text !== null && !life.destroyed) {
      page ??= host.closest('.ion-page') ?? host;
      setCover(page, owner, translator.instant(text));
    }
    try {
      return await screen.during(null, work);
    } finally {
      if (latest === work) uncover();
    }
  };
}

/** Without a text, the owner no longer needs the cover. */
export function setCover(page: Element, owner: object, text: string | undefined) {
  const { element, texts } = covers.get(page) ?? newCover(page);
  if (text === undefined) texts.delete(owner);
  else texts.set(owner, text);
  page.classList.toggle('coberta', texts.size > 0);
  if (!texts.size) return element.remove();
  const textContent = [...texts.values()].at(-1);
  element.replaceChildren(Object.assign(document.createElement('p'), { role: 'status', textContent }));
  page.append(element);
}

function newCover(page: Element) {
  const cover = { element: document.createElement('page-cover'), texts: new Map<object, string>() };
  covers.set(page, cover);
  // The cover stops taps, but not Enter or a screen reader's click, which could send a form that is still being filled.
  // `inert` would stop those too, but takes the focus from the field being typed in and closes the phone's keyboard.
  for (const type of ['click', 'keydown'])
    page.addEventListener(type, (event) => cover.texts.size && holdBack(event), { capture: true });
  return cover;
}

function holdBack(event: Event) {
  const target = event.target as Element;
  const open = target.closest('app-header, ion-header') && !target.closest('[slot=end]');
  if (open || !event.isTrusted) return;
  if (
    event instanceof KeyboardEvent &&
    event.key !== 'Enter' &&
    (event.key !== ' ' || target.matches('input, textarea'))
  )
    return;
  event.preventDefault();
  event.stopPropagation();
}
