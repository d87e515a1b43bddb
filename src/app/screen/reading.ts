import { computed, DestroyRef, effect, inject, signal, untracked } from '@angular/core';
import { type ListState, type LoadPage, PagedList, type PagedListOptions } from '../base/paged-list';
import { type Id, mesmoId } from '../base/values';
import { endsInTime } from '../base/wait';
import { copies, justCame, outdated, reasonOf, type Refusal, refused, rowsOf, saves } from '../base/service-client';
import { pageCover } from './cover';
import { Screen } from './screen';

/** In milliseconds: an edit that began with older values would bring them back over what others have saved since. */
export const stillFresh = 60_000;

type Value<R> = Exclude<R, Refusal | false | null | undefined>;
type Row<T> = T extends readonly (infer R)[] ? R : never;

/** The handlers run once for each answer that counts: not for an overtaken one, nor after the page has closed. */
export interface ReadingOptions<T> {
  /** Nothing is asked until `start()` or `again()`. */
  later?: boolean;
  /** What is shown outlasts a refusal too. Say why, where it is set. */
  keep?: boolean;
  ready?: (value: T) => void;
  /** With the platform's own words, if it gave any. */
  refused?: (message: string | undefined) => void;
  lost?: () => void;
}

/**
 * What a page shows, asked for as it opens; the text, if any, covers the page meanwhile.
 *
 *     readonly grupos = reading('Carregando', () => this.grupoProvider.getGrupos());
 *
 * `grupos()` is undefined until there is a value, which outlasts a lost request but goes with a refusal. False and null
 * count as refusals. <list-end [list]="grupos" /> tells all that is not the value.
 */
export function reading<R>(text: string | null, ask: () => Promise<R>, options: ReadingOptions<Value<R>> = {}) {
  type T = Value<R>;
  const cover = pageCover();
  const screen = inject(Screen);
  const since = sinceSave(Array.isArray);
  const page = inject(DestroyRef);
  const value = signal<T | undefined>(undefined);
  const state = signal<ListState>(options.later ? 'new' : 'loading');
  const message = signal<string | undefined>(undefined);
  const rows = computed(() => rowsOf(value() as Row<T>[] | undefined));
  let questions = 0;
  /** What shows came from a kept reply. */
  let copied = false;
  let askedAt = 0;

  /** Gives the fresh value; undefined when it was refused, lost or overtaken, or the page has closed. */
  async function again(coverText = text): Promise<T | undefined> {
    if (page.destroyed) return undefined;
    const question = ++questions;
    const counts = () => question === questions && !page.destroyed;
    state.set('loading');
    message.set(undefined);
    try {
      const before = copies;
      const now = Date.now();
      const asked = untracked(() => cover(coverText, since(ask())));
      const shown = untracked(value);
      const reply = await asked;
      if (!counts()) return undefined;
      copied = copies !== before;
      askedAt = now;
      // What the page has changed meanwhile may be newer than this answer.
      return value() === shown ? take(reply) : again(coverText);
    } catch (error) {
      if (counts()) state.set('lost');
      throw error;
    }
  }

  /**
   * For an edit, or a step that hands on a row or an id that changes: the value, asked for anew if what shows is an old
   * copy, is over a minute old or could not be read again. Nothing if no fresh answer comes, which has then been told.
   * What was tapped may be gone. `thenSaves` is for a step that saves at once: whoever goes back in the same moment must
   * not find it undone, so for a while there is no way back.
   */
  async function current({ thenSaves = false } = {}): Promise<T | undefined> {
    if (state() === 'ready' && !copied && Date.now() - askedAt < stillFresh) return value();
    const asked = again(thenSaves ? null : (text ?? 'Carregando'));
    if (thenSaves) await screen.during('Carregando', endsInTime(asked));
    const fresh = await asked;
    // What is kept after a refusal must not be offered again.
    if (state() === 'refused') value.set(undefined);
    if (!fresh || !copied) return fresh;
    screen.connectionLost(true);
    return undefined;
  }

  /** The same for one row: of the list, or of one within the value. */
  async function currentRow<R extends { id?: Id | null }>(
    tapped: R,
    within: (shown: T) => readonly (R | null | undefined)[] | null | undefined = (shown) => shown as R[],
  ) {
    const shown = await current();
    return shown && rowsOf(within(shown)).find(({ id }) => mesmoId(id, tapped.id));
  }

  function take(reply: unknown) {
    if (reply === undefined) {
      state.set('lost');
      options.lost?.();
    } else if (reply === false || reply === null || refused(reply)) {
      if (!options.keep) value.set(undefined);
      message.set(reasonOf(reply as Refusal | false | null));
      state.set('refused');
      options.refused?.(message());
    } else {
      value.set(reply as T);
      state.set('ready');
      options.ready?.(reply as T);
      return reply as T;
    }
    return undefined;
  }

  /** Asks, unless that has been done: for a tab that is shown, the first time or again. */
  function start() {
    if (!questions) void again();
  }
  // By then the page has its parameters, and the question travels while it is being drawn.
  if (!options.later) queueMicrotask(start);

  return Object.assign(() => value(), {
    state: state.asReadonly(),
    /** The platform's words, while it stands refused. */
    message: message.asReadonly(),
    /** The value as a list: no rows until there is one. */
    rows,
    /** The platform has sent a list, and it has no rows. */
    empty: computed(() => state() === 'ready' && Array.isArray(value()) && !rows().length),
    set: (shown: T | undefined) => value.set(shown),
    /** Changes the value, if there is one: takes a row out, say. */
    update: (change: (shown: T) => T) => value.update((shown) => (shown === undefined ? shown : change(shown))),
    again,
    current,
    currentRow,
    start,
  });
}

/**
 * An old copy that comes after a save lacks what was saved, and would seem to deny it: the question counts as lost. That
 * of a list does so also on a page opened anew, where a record is merely old.
 */
function sinceSave(isList: (reply: unknown) => boolean) {
  const screen = inject(Screen);
  const opened = saves;
  /** The saves that a fresh answer may hold, by address: another search was perhaps kept before them. */
  const known = new Map<string, number>();
  return async <R>(asked: Promise<R>) => {
    const then = saves;
    const reply = await asked;
    // Not by `copies`: one may have come for another question meanwhile, and this answer is good.
    const { address = '', copied } = justCame ?? {};
    if (copied && (saves !== (known.get(address) ?? opened) || outdated.has(address))) {
      if (isList(reply)) outdated.add(address);
      return void screen.connectionLost(true);
    }
    if (!copied && reply !== undefined) known.set(address, then);
    return reply;
  };
}

/**
 * Whether one of the readings was lost or refused, for a <sem-resposta> among a form's choices. `message` is the
 * platform's reason, if it gave one; `again` asks for those that are missing.
 */
export function unanswered(...readings: { state(): ListState; message(): string | undefined; again(): unknown }[]) {
  const missing = () => readings.filter(({ state }) => ['lost', 'refused'].includes(state()));
  return Object.assign(() => missing().length > 0, {
    message: () =>
      missing()
        .map(({ message }) => message())
        .find(Boolean),
    again: () => missing().forEach(({ again }) => again()),
  });
}

/**
 * A `PagedList` whose first page is asked for as the page opens, under the text if there is one. `again` starts over
 * in the same way; searches and further pages are never covered.
 */
export function pagedReading<T, K extends string>(
  text: string | null,
  load: LoadPage<T, K>,
  options: PagedListOptions & { later?: boolean } = {},
) {
  const cover = pageCover();
  const page = inject(DestroyRef);
  const since = sinceSave(Boolean);
  const list = new PagedList<T, K>((...question) => since(load(...question)), {
    ...options,
    reason: () => reasonOf(false),
  });

  /** True when the rows have come and the page is still open. */
  async function again(coverText = text) {
    return !page.destroyed && (await untracked(() => cover(coverText, list.reload()))) && !page.destroyed;
  }
  function start() {
    if (untracked(list.state) === 'new') void again();
  }
  if (!options.later) queueMicrotask(start);
  // A search that overtakes a covered question takes the cover away with its own answer.
  effect(() => {
    if (list.state() !== 'loading') void cover(null, Promise.resolve());
  });

  return Object.assign(list, { again, start });
}
