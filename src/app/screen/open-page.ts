import { endsInTime, wait } from '../base/wait';
import { setCover } from './cover';

/** Those that nobody has left, the one in front last. */
let stack: OpenPage[] = [];

/** In milliseconds: by then another meeting may have begun. */
const longAway = 3_600_000;
let leftAt = Infinity;
document.addEventListener('visibilitychange', () => {
  if (document.hidden) leftAt = Date.now();
  else if (Date.now() - leftAt > longAway) {
    for (const page of stack) page.old = page.isSheet;
    void stack.at(-1)?.closeOld();
  }
});

/**
 * A page or dialog, from its opening until its opener has its result. That may be long after the person has left it:
 * the opener waits for every save that it started. Pages use it through `pageCloser()` and the savers.
 */
export class OpenPage {
  /** What it hands back when it closes without a result. */
  state?: () => unknown;
  /** Marks are taken on it, and it doesn't show for which meeting. */
  isSheet = false;
  /** Whether a text stands on it that could not be saved. */
  holdsText = () => false;
  old = false;
  private modal?: HTMLIonModalElement;
  private result: unknown;
  private left = false;
  /** For a moment: it is acting on a late result while another page lies over it. */
  private behind = false;
  /** With each, whether the opener is covered meanwhile. */
  private readonly saves = new Map<Promise<unknown>, boolean>();

  /** The person is somewhere else: it opens nothing and asks nothing. */
  get away() {
    return this.left || this.behind;
  }

  close(result: unknown) {
    // Null is a result too: an emptied text, say.
    if (this.result === undefined) this.result = result;
    void this.modal?.dismiss(result);
  }

  /**
   * A sheet that was left open for long would take the next meeting's marks for its own. The page beneath shows which
   * one is next. What was typed for it, also in a page over it, is saved first.
   */
  async closeOld() {
    if (!this.old) return;
    // A choice that lies over it would outlast it.
    await document.querySelector<HTMLIonAlertElement>('ion-alert, ion-action-sheet')?.onDidDismiss();
    await wait(0);
    await endsInTime(this.saved());
    if (stack.at(-1) === this && !this.holdsText()) this.close(undefined);
  }

  /**
   * The opener waits for this save too, and for what the page does with its reply at once. An uncovered one that hangs
   * doesn't hold back the opener's next step.
   */
  saving(save: Promise<unknown>, { covered = true } = {}) {
    const over: Promise<unknown> = covered ? Promise.allSettled([save]) : endsInTime(save);
    const ended: Promise<unknown> = over.then(() => this.saves.delete(ended));
    this.saves.set(ended, covered);
  }

  /** Gives the result, once the page has closed and its saves have ended. `text` covers the opener until then. */
  async shownIn(modal: HTMLIonModalElement, opener: OpenPage | undefined, text: string) {
    this.modal = modal;
    stack.push(this);
    await modal.onWillDismiss();
    this.left = true;
    stack = stack.filter((page) => page !== this);
    if (this.saves.size) await (opener?.awaits(this, text) ?? this.saved());
    // The opener goes on with the result first.
    setTimeout(() => void stack.at(-1)?.closeOld());
    return this.result === undefined ? this.state?.() : this.result;
  }

  /** What the saves are about to change is not offered meanwhile. The way back is, and then the next opener waits. */
  private async awaits(page: OpenPage, text: string) {
    const saved = page.saved();
    const covered = [...page.saves.values()].includes(true);
    this.saving(saved, { covered });
    const element = this.modal?.querySelector('.ion-page');
    if (covered && element) {
      setCover(element, page, text);
      void endsInTime(saved).then(() => setCover(element, page, undefined));
    }
    await saved;
    this.behind = stack.at(-1) !== this;
    setTimeout(() => (this.behind = false));
  }

  private async saved() {
    while (this.saves.size) {
      await Promise.all(this.saves.keys());
      // The page goes on with the reply: it closes with it, or starts its next save.
      await wait(0);
    }
  }
}
