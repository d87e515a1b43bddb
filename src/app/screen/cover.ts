import { DestroyRef, ElementRef, inject } from '@angular/core';
import { Translator } from '../base/translator';
import { Screen } from './screen';

/** A page has one cover, however many wait under it: each with its text. */
const covers = new WeakMap<Element, { element: HTMLElement; texts: Map<object, string> }>();

/**
 * For what is read, as `Screen.during` is for what is saved: covers the page but not its header, so that the way back
 * stays open. The cover goes when the latest work has ended, or with whoever asked for it.
 */
export function pageCover() {
  const screen = inject(Screen);
  const translator = inject(Translator);
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const life = inject(DestroyRef);
  const owner = {};
  let page: Element | undefined;
  let latest: unknown;

  const uncover = () => page && draw(page, owner);
  life.onDestroy(uncover);

  return async <T>(text: string | null, work: Promise<T>) => {
    latest = work;
    if (text !== null && !life.destroyed) {
      page ??= host.closest('.ion-page') ?? host;
      draw(page, owner, translator.instant(text));
    }
    try {
      return await screen.during(null, work);
    } finally {
      if (latest === work) uncover();
    }
  };
}

function draw(page: Element, owner: object, text?: string) {
  const cover = covers.get(page) ?? { element: document.createElement('page-cover'), texts: new Map() };
  covers.set(page, cover);
  const { element, texts } = cover;
  if (text === undefined) texts.delete(owner);
  else texts.set(owner, text);
  page.classList.toggle('coberta', texts.size > 0);
  if (!texts.size) return element.remove();
  const textContent = [...texts.values()].at(-1);
  element.replaceChildren(Object.assign(document.createElement('p'), { role: 'status', textContent }));
  page.append(element);
}
