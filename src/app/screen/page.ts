import { computed, effect, ElementRef, inject, signal } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { countSave, reasonOf, type Refusal, refused, type Reply } from '../base/service-client';
import { endsInTime } from '../base/wait';
import { OpenPage } from './open-page';
import { focused, Screen } from './screen';
import { Translator } from '../base/translator';

export type PageCloser<R> = (result?: R) => void;

/**
 * Closes the page that asked for it, never another one that lies on top. A page at the root of the stack stays. The
 * result of a save reaches the opener also when the person went back before it came. `state` is what the page hands
 * back when it closes without a result, by whichever way back.
 */
export function pageCloser<R = never>(state?: () => R | undefined): PageCloser<R> {
  const page = inject(OpenPage, { optional: true });
  if (page && state) page.state = state;
  return (result) => page?.close(result);
}

/** A screen reader tells by its name which page or dialog has opened. */
export function dialogName(name: () => string) {
  const dialog = inject(IonModalToken, { optional: true })?.shadowRoot?.querySelector('[role=dialog]');
  effect(() => dialog?.setAttribute('aria-label', name()));
}

/** The back end's own words for a refusal, or a general text in the person's language. */
function reasons() {
  const translator = inject(Translator);
  return (refusal: Refusal) => reasonOf(refusal) || translator.instant('Não foi possível concluir. Tente novamente.');
}

/** How a refusal is told; the page keeps everything typed. */
type Tell = 'alert' | 'toast' | ((refusal: Refusal) => unknown);

/**
 * A save, one at a time: a second tap does nothing. Gives `{ reply }` when it was accepted, whatever the reply is, and
 * nothing when it was refused (its message has been shown) or lost. `busy` tells whether one is running. Whoever goes
 * back meanwhile finds the opener waiting for it, unless it only `reads`: fetches an invoice, say.
 */
export function saver({ reads = false } = {}) {
  const screen = inject(Screen);
  const page = reads ? null : inject(OpenPage, { optional: true });
  const why = reasons();
  const busy = signal(false);
  const host = inject<ElementRef<HTMLElement>>(ElementRef, { optional: true })?.nativeElement;

  /** What is typed during a save would not be in it, and would go with a page that closes under a word of success. */
  function hold(held: boolean) {
    busy.set(held);
    for (const part of host?.querySelectorAll<HTMLElement>('form, app-field') ?? []) {
      // Safari goes on typing into a field that has only become inert.
      if (held && part.contains(document.activeElement)) (document.activeElement as HTMLElement).blur();
      part.inert = held;
    }
  }

  async function save<T>(
    text: string | null,
    work: () => Promise<Reply<T>>,
    tell: Tell = 'alert',
  ): Promise<{ reply: T } | undefined> {
    if (busy()) return undefined;
    let typing = focused();
    hold(true);
    try {
      const request = screen.during(text, work());
      page?.saving(request);
      const reply = await request;
      if (!refused(reply)) {
        typing = null;
        if (!reads) countSave();
        return { reply: reply as T };
      }
      if (reply === undefined) return undefined;
      const message = why(reply);
      if (typeof tell === 'function') await tell({ ...reply, message });
      else if (tell === 'toast') void screen.toast(message);
      else await screen.alert('Erro', message);
      return undefined;
    } finally {
      hold(false);
      // The held form has taken the focus from its field: whoever is refused goes on typing there. The page stays where
      // it was scrolled to meanwhile.
      const goBack = () => focused() === document.body && typing?.focus({ preventScroll: true });
      goBack();
      // The button that sent the form is drawn as enabled a moment later.
      setTimeout(goBack, 100);
    }
  }

  let turn: Promise<unknown> = Promise.resolve();
  /** For what the person confirms while an uncovered save may still run: it waits, and is not dropped. */
  const inTurn: typeof save = (text, work, tell) => {
    const saved = turn.then(() => save(text, work, tell));
    turn = saved.catch(() => undefined);
    return saved;
  };

  return Object.assign(save, { busy: busy.asReadonly(), inTurn });
}

/** The uncovered save that ends a form: the page closes with the reply, and the toast tells of it. It stays busy. */
export function closingSaver(tell?: Tell) {
  const screen = inject(Screen);
  const page = inject(OpenPage, { optional: true });
  const save = saver();
  const done = signal(false);
  const busy = computed(() => save.busy() || done());

  async function submit(work: () => Promise<Reply<unknown>>, toast?: string) {
    const saved = !busy() && (await save(null, work, tell));
    if (!saved) return;
    done.set(Boolean(page));
    // An empty reply is no refusal, but no word of success either: the opener shows what has become of it.
    if (toast && saved.reply) void screen.toast(toast);
    page?.close(saved.reply || true);
  }

  return Object.assign(submit, { busy });
}

/** By a sheet's name, the end of all its saves so far: they outlast its page. */
const sheetSaves = new Map<string, Promise<unknown>>();

/**
 * For a sheet that may be left and opened again during a save: awaited before it reads its rows, or they would show what
 * is about to change. Gives what has become of the saves: "hanging" if one holds the sheet up too long.
 */
export async function earlierSaves(sheet: string) {
  const saves = sheetSaves.get(sheet);
  if (!saves) return 'none';
  return (await endsInTime(saves)) ? 'ended' : 'hanging';
}

/**
 * Makes values that change at once and are saved behind, one save after the other. One goes back, with a message, when
 * its save is refused or lost. However quickly it is changed, it ends as the person left it. A `sheet` that awaits its
 * `earlierSaves()` gives its name.
 */
export function optimistic(sheet?: () => string) {
  const page = inject(OpenPage, { optional: true });
  if (sheet && page) page.isSheet = true;
  const screen = inject(Screen);
  const why = reasons();

  return <T>(start: T, save: (value: T) => Promise<Reply<unknown>>): Optimistic<T> => {
    const value = signal(start);
    const failed = signal(false);
    let saving: Promise<boolean> | undefined;

    function change(to: T) {
      const before = value();
      value.set(to);
      failed.set(false);
      saving ??= send(before);
      if (sheet) sheetSaves.set(sheet(), Promise.allSettled([sheetSaves.get(sheet()), saving]));
      page?.saving(saving, { covered: false });
      return saving;
    }

    /** Shows what others have made of it, unless a save of one's own is under way. */
    function renew(to: T) {
      if (saving) return;
      value.set(to);
      failed.set(false);
    }

    async function send(saved: T) {
      let sent: T;
      let reply: Reply<unknown>;
      do {
        sent = value();
        reply = await screen.during(null, save(sent));
        if (refused(reply)) continue;
        saved = sent;
        countSave();
      } while (value() !== sent);
      saving = undefined;
      if (!refused(reply)) return true;
      value.set(saved);
      failed.set(true);
      if (reply) void screen.toast(why(reply));
      return false;
    }

    return Object.assign(value.asReadonly(), { change, renew, failed: failed.asReadonly(), saving: () => saving });
  };
}

export interface Optimistic<T> {
  (): T;
  /** True once the platform has it as the person left it. */
  change(to: T): Promise<boolean>;
  renew(to: T): void;
  failed(): boolean;
  saving(): Promise<boolean> | undefined;
}

/** The flip of an optimistic switch. `toggle` is the control that the person has moved. */
export function flipper(on: () => boolean, change: (to: boolean) => Promise<boolean>) {
  return (toggle?: { checked: boolean }) => {
    const saving = change(!on());
    // With no network a save can fail before the page is drawn again: a binding then sees no change to undo.
    if (toggle) void saving.then(() => (toggle.checked = on()));
    return saving;
  };
}

/** Makes optimistic switches. */
export function switches(sheet?: () => string) {
  const create = optimistic(sheet);
  return (start: boolean, save: (on: boolean) => Promise<Reply<unknown>>) => {
    const on = create(start, save);
    return Object.assign(on, { flip: flipper(on, on.change) });
  };
}

export type Switch = ReturnType<ReturnType<typeof switches>>;

/**
 * Gives each row of a list a switch of its own, for <pessoa-switch>. `settled()` waits for the saves that are under
 * way: true when no row is left unsaved, however long ago it failed. `sheet` is as for `optimistic()`.
 */
export function optimisticRows<T extends object>(
  rows: () => T[],
  isOn: (row: T) => boolean,
  save: (row: T, on: boolean) => Promise<Reply<unknown>>,
  sheet?: () => string,
) {
  const create = switches(sheet);
  const known = new WeakMap<T, Switch>();
  const latest = new Map<string, Switch>();
  const all = computed(() =>
    rows().map((row) => {
      const on = known.get(row) ?? overtaken(row) ?? create(isOn(row), (on) => save(row, on));
      known.set(row, on);
      latest.set(idOf(row), on);
      return { row, on };
    }),
  );

  /** A search may overtake a row's save, and bring the row as it was before. */
  function overtaken(row: T) {
    const before = idOf(row) ? latest.get(idOf(row)) : undefined;
    return before?.saving() && before;
  }

  async function settled() {
    await endsInTime(Promise.all(all().map(({ on }) => on.saving())));
    return !all().some(({ on }) => on.failed() || on.saving());
  }

  return Object.assign(() => all(), { settled });
}

const idOf = (row: { id?: unknown }) => String(row.id ?? '');
