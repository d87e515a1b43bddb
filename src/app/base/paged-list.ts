import { computed, signal } from '@angular/core';
// Types alone: a test runs this file in plain Node.js, which finds no other file of ours.
import type { Answer, Pagina, Paginacao } from './service-client';

/** Milliseconds after which a change that hangs no longer holds further pages back. */
export const longestChange = 20_000;

/** How the latest question stands; "new" until the first. */
export type ListState = 'new' | 'loading' | 'ready' | 'refused' | 'lost';

export type LoadPage<T, K extends string> = (paging: Paginacao, text: string) => Promise<Answer<Pagina<K, T>>>;

export interface PagedListOptions {
  /** The number by which the first page is asked for. */
  firstPage?: 0 | 1;
  /** The fewest characters that are searched for. */
  minText?: number;
  /** A shorter text changes nothing, and none at all brings the whole list back; or every shorter text clears it. */
  shortText?: 'keep' | 'clear';
  /** What cancelling the search leaves: the whole list, or nothing until the next text. */
  cancel?: 'all' | 'nothing';
  /** What shows while a search is on its way, and after one that was lost: the rows from before, or none. */
  searching?: 'keep' | 'clear';
  /** The field that tells rows apart: none is then shown twice. Without it, `id` does so once rows have left. */
  key?: string;
  /** The platform's words for the page that has just been refused. `pagedReading()` supplies them. */
  reason?: () => string | undefined;
}

/**
 * A list that comes page by page:
 *
 *     readonly pessoas = pagedReading(null, (paginacao, texto) => this.pessoaProvider.getContatos(texto, paginacao));
 *
 * `reload` asks for the first page, <list-end> for the others, <ion-searchbar [list]> searches. Rows stay until others
 * take their place or a first page is refused, and the answer to an old question is dropped. A lost or refused page
 * is asked for again. A page makes its own with `pagedReading()`.
 */
export class PagedList<T, K extends string = string> {
  /** A page may change a row; one that the platform no longer lists goes through `remove`. */
  readonly rows = signal<T[]>([]);
  /** What the search field holds. */
  readonly text = signal('');
  readonly state = signal<ListState>('new');
  /** The platform's words for its last refusal. */
  readonly message = signal<string | undefined>(undefined);
  /** What the latest page said of the list. */
  readonly pagination = computed(() => this.paging());
  /** A further page may be asked for now. */
  readonly more = computed(() => this.unfinished() && !this.changes());
  /** There are no rows, for sure. */
  readonly empty = computed(() => this.state() === 'ready' && !this.rows().length && !this.unfinished());

  private readonly load: (paging: Paginacao, text: string) => Promise<Answer<object>>;
  private readonly options: PagedListOptions;
  private readonly paging = signal<Paginacao>({ currentPage: 0, pageCount: 0 });
  private readonly unfinished = computed(() => Number(this.paging().currentPage) < Number(this.paging().pageCount));
  private readonly changes = signal(0);
  private question = 0;
  private searched = '';
  /** The rows answer an earlier search or filter. */
  private outdated = true;
  /** How many rows have left the platform's list since its last page came: those behind them have moved up. */
  private gone = 0;
  private longestPage = 1;

  /** `load` reads the page's own filter, if it has one, each time it is called. */
  constructor(load: LoadPage<T, K>, options: PagedListOptions = {}) {
    this.load = load;
    this.options = options;
  }

  /** Starts over with the same search. True when the rows have come, unless a newer question has overtaken this one. */
  reload() {
    this.outdated = true;
    return this.ask();
  }

  /** The next page, or the first one again if that was lost. Does nothing while rows are on their way. */
  async next() {
    return this.state() !== 'loading' && (this.outdated || this.more()) && this.ask();
  }

  async search(text: string | null | undefined) {
    this.text.set(text ?? '');
    const { minText = 0, shortText = 'keep' } = this.options;
    if (this.text().length >= minText || (shortText === 'keep' && !this.text())) return this.find();
    if (shortText === 'clear') this.clear();
    return false;
  }

  async cancel() {
    this.text.set('');
    if (this.options.cancel !== 'nothing') return this.find();
    this.clear();
    return false;
  }

  /**
   * For work that ends with `remove` or `left`. No further page is asked for meanwhile, unless it hangs: it might
   * already lack the rows that moved up.
   */
  async changing<R>(work: () => Promise<R>) {
    this.changes.update((count) => count + 1);
    // Work that throws at once is let go of like any other.
    const working = (async () => work())();
    await Promise.race([Promise.allSettled([working]), new Promise((done) => setTimeout(done, longestChange))]);
    this.changes.update((count) => count - 1);
    return working;
  }

  /** Takes out the rows that the platform has deleted. The next page then skips none of those that moved up. */
  remove(deleted: (row: T) => boolean) {
    const before = this.rows().length;
    this.rows.update((rows) => rows.filter((row) => !deleted(row)));
    this.left(before - this.rows().length);
  }

  /** So many rows are no longer in the platform's list, though they may still show: answered ones among the open. */
  left(count = 1) {
    this.gone += count;
    // What is on its way may have been counted before they left, or after.
    if (count && this.state() === 'loading') void this.ask();
  }

  /** No rows and no further pages, whatever is on its way. */
  clear() {
    this.question++;
    this.searched = '';
    this.show({ pagination: { currentPage: 0, pageCount: 0 } }, true);
  }

  private find() {
    this.searched = this.text();
    if (this.options.searching === 'clear') this.rows.set([]);
    return this.reload();
  }

  private nextPage() {
    const { currentPage, perPage } = this.paging();
    const back = Math.ceil(this.gone / (Number(perPage) || this.longestPage));
    // A row may be counted twice: when it left, and when it was deleted.
    return Math.max(1, Number(currentPage) + 1 - back);
  }

  private unseen(rows: T[]) {
    const key = this.options.key ?? (this.gone ? 'id' : undefined);
    if (!key) return rows;
    const idOf = (row: T) => String((row as Record<string, unknown>)[key] ?? '');
    const shown = new Set(this.rows().map(idOf));
    return rows.filter((row) => !idOf(row) || !shown.has(idOf(row)));
  }

  private async ask() {
    const question = ++this.question;
    const fresh = this.outdated;
    const currentPage = fresh ? (this.options.firstPage ?? 1) : this.nextPage();
    this.state.set('loading');
    let page: Answer<object>;
    try {
      page = await this.load({ ...this.paging(), currentPage }, this.searched);
    } catch (error) {
      // Or the list would be on its way for good, with no way to ask again.
      if (question === this.question) this.state.set('lost');
      throw error;
    }
    if (question !== this.question) return false;
    if (page) this.show(page as Pagina<string, T>, fresh);
    else if (page === false) this.refuse(fresh);
    else this.state.set('lost');
    return Boolean(page);
  }

  /** The pages before a refused one still answer the question; those of an earlier question don't. */
  private refuse(fresh: boolean) {
    if (fresh) {
      this.rows.set([]);
      this.paging.set({ currentPage: 0, pageCount: 0 });
    }
    this.message.set(this.options.reason?.());
    this.state.set('refused');
  }

  private show({ pagination, ...lists }: { pagination: Paginacao }, fresh: boolean) {
    const [rows = []] = Object.values(lists) as T[][];
    this.rows.update((shown) => (fresh ? rows : [...shown, ...this.unseen(rows)]));
    this.longestPage = Math.max(this.longestPage, rows.length);
    this.gone = 0;
    this.paging.set(pagination);
    this.outdated = false;
    this.state.set('ready');
  }
}
