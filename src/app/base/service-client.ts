import { HttpClient, HttpErrorResponse, HttpParams, type HttpResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';

/** What a reading operation gives: the reply, false when the back end refuses, undefined when the request is lost. */
export type Answer<T> = T | false | undefined;

export interface Refusal {
  error: unknown;
  message?: string;
  mensagem?: string;
  /** What the refusal is about. */
  item?: string;
}

/** A reply as it comes, its refusal included; undefined when the request is lost. */
export type Reply<T> = T | Refusal | undefined;

/** True for a refusal and for a lost request; a legitimate false, 0, null or empty text is an answer. */
export function refused<T>(reply: Reply<T>): reply is Refusal | undefined {
  return reply === undefined || Boolean((reply as Partial<Refusal> | null)?.error);
}

/** The refusal that has come this very moment, if the latest reply was one. */
let justRefused: Refusal | undefined;

/** How many replies were old ones, which the web build had kept: whoever asks compares it before and after. */
export let copies = 0;

/** How many saves the platform has accepted, or may have: what the web build had kept before lacks them. */
export let saves = 0;
export const countSave = () => saves++;

/** The reply that has come this very moment, and whether it is an old one: for whoever awaits it, as with `reasonOf`. */
export let justCame: { address: string; copied: boolean } | undefined;

/** The lists, by address, whose kept replies lack a save: they count as lost on every page, until a fresh one comes. */
export const outdated = new Set<string>();

function note<T>(response: HttpResponse<T>) {
  justCame = { address: String(response.url), copied: response.headers.has('X-Guardada') };
  if (justCame.copied) copies++;
  else outdated.delete(justCame.address);
  justRefused = refused<unknown>(response.body) ? response.body : undefined;
  setTimeout(() => (justRefused = justCame = undefined));
  return response;
}

/**
 * The platform's words for a refusal. A false carries none, so they are taken from the reply that has just come: each
 * arrives in a task of its own, and whoever awaits it runs within that task. Once that is over, a false has no words.
 */
export function reasonOf(reply: Refusal | false | null) {
  const refusal = reply === false ? justRefused : reply;
  return refusal?.message || refusal?.mensagem;
}

/** The rows of what should be a list, also one within a record: none if it is no list, and no null among them. */
export function rowsOf<T>(list: readonly (T | null | undefined)[] | null | undefined): T[] {
  return Array.isArray(list) ? list.filter((row) => row != null) : [];
}

const falseAsRefusal = <T>(reply: Reply<T>): Reply<T> => (reply === false ? { error: true } : reply);

const emptyAsRecord = <T>(reply: T) => (Array.isArray(reply) && !reply.length ? ({} as T) : reply);

/** Where a paged list stands. The counts are header texts: compare them as numbers. */
export interface Paginacao {
  currentPage: string | number | null;
  pageCount?: string | number | null;
  perPage?: string | null;
  totalCount?: string | null;
  totalPendente?: string | number | null;
}

/** One page of a list: its rows under the operation's own key. */
export type Pagina<K extends string, T> = Record<K, T[]> & { pagination: Paginacao };

export type Query = Record<string, string | number | boolean | null | undefined>;

const unkept = Symbol();

/**
 * The query of a GET that only the platform may answer, never a reply that the web build has kept: a write, or a
 * reading that decides whether one is allowed. The mark is no part of the address, and needs no leave of another origin.
 */
export const live = (query?: Query): Query => ({ ...query, [unkept]: true });

/** Any other key goes into the query. */
interface PageOptions {
  perPage?: string;
  body?: unknown;
  /** A reply that is no list is a refusal. */
  onlyList?: boolean;
  [key: string]: unknown;
}

interface RequestOptions {
  query?: Query;
  body?: unknown;
  headers?: Record<string, string>;
  /** The body is a file, not JSON. */
  asText?: boolean;
}

/**
 * The base of the service clients. Failures travel as values: no operation rejects, so nobody has to catch.
 * A path goes to the current interface; the legacy one is addressed through `antiga`.
 *
 * - `getList`, `postList`, `page`: rows; false when refused, undefined when lost.
 * - `get`, `post`: the body, which may be null; false when refused, undefined when lost.
 * - `getReply`, `postReply`, `deleteReply`: the body, or the refusal with its words; a bare false is one. For saves.
 * - `getRaw`, `postRaw`: the same, but false is an answer. For questions, and the saves to which false is no "no".
 * - `getRecord`, `postRecord`: the same where only a record will do: anything else, a list too, is a refusal without words.
 * - `getSparse`, `postSparse`: for a record that may have none of its keys, and may then come as an empty list.
 */
export abstract class ServiceClient {
  private readonly http = inject(HttpClient);
  protected readonly baseUrl = ApiConfig.API_URL;
  protected readonly baseAntigaUrl = ApiConfig.API_ANTIGA_URL;

  protected get<T>(path: string, query?: Query) {
    return this.answer<T | null>(this.getReply(path, query));
  }

  protected post<T>(path: string, body: unknown = {}) {
    return this.answer<T | null>(this.postReply(path, body));
  }

  protected async getRaw<T = unknown>(path: string, query?: Query): Promise<Reply<T | null>> {
    return (await this.response<T>('GET', path, { query }))?.body as Reply<T>;
  }

  protected async postRaw<T = unknown>(path: string, body: unknown = {}): Promise<Reply<T | null>> {
    return (await this.response<T>('POST', path, { body }))?.body as Reply<T>;
  }

  protected async getReply<T = unknown>(path: string, query?: Query) {
    return falseAsRefusal<T | null>(await this.getRaw<T>(path, query));
  }

  protected async postReply<T = unknown>(path: string, body: unknown = {}) {
    return falseAsRefusal<T | null>(await this.postRaw<T>(path, body));
  }

  protected async deleteReply<T = unknown>(path: string, query?: Query): Promise<Reply<T | null>> {
    return falseAsRefusal((await this.response<T>('DELETE', path, { query }))?.body);
  }

  protected getList<T>(path: string, query?: Query) {
    return this.list(this.getRaw<T[]>(path, query));
  }

  protected postList<T>(path: string, body: unknown = {}) {
    return this.list(this.postRaw<T[]>(path, body));
  }

  protected getRecord<T extends object>(path: string, query?: Query) {
    return this.record<T>(this.getReply<T>(path, query));
  }

  protected postRecord<T extends object>(path: string, body: unknown = {}) {
    return this.record<T>(this.postReply<T>(path, body));
  }

  protected getSparse<T extends object>(path: string, query?: Query) {
    return this.record<T>(this.getReply<T>(path, query).then(emptyAsRecord));
  }

  protected postSparse<T extends object>(path: string, body: unknown = {}) {
    return this.record<T>(this.postReply<T>(path, body).then(emptyAsRecord));
  }

  /** A page of a list. With a `body` the request is a POST. A reply that is no list counts as no rows. */
  protected async page<K extends string, T>(
    path: string,
    key: K,
    { currentPage }: Paginacao,
    { perPage = '10', body, onlyList, ...query }: PageOptions = {},
  ): Promise<Answer<Pagina<K, T>>> {
    const response = await this.response<T[]>(body === undefined ? 'GET' : 'POST', path, {
      body,
      query: { page: currentPage, 'per-page': perPage, ...(query as Query) },
    });
    if (!response) return undefined;
    if (refused<unknown>(response.body)) return false;
    if (onlyList && !Array.isArray(response.body)) return false;
    const header = (name: string) => response.headers.get(name);
    return {
      [key]: rowsOf(response.body),
      pagination: {
        currentPage: header('X-Pagination-Current-Page'),
        pageCount: header('X-Pagination-Page-Count'),
        perPage: header('X-Pagination-Per-Page'),
        totalCount: header('X-Pagination-Total-Count'),
        totalPendente: header('X-Count-Pedido-Oracao-Pendente'),
      },
    } as Pagina<K, T>;
  }

  /** The whole response, for the operations that read its headers; undefined when the request is lost. */
  protected async response<T>(
    method: 'GET' | 'POST' | 'DELETE',
    path: string,
    { query = {}, body, headers, asText }: RequestOptions = {},
  ): Promise<HttpResponse<T> | undefined> {
    const params = Object.entries(query).filter(([, value]) => value !== undefined && value !== null);
    try {
      return await firstValueFrom(
        this.http.request<T>(method, path.startsWith('/') ? this.baseUrl + path : path, {
          body,
          headers,
          cache: unkept in query && instituicaoConstants.IS_PWA ? 'no-store' : undefined,
          observe: 'response',
          responseType: (asText ? 'text' : 'json') as 'json',
          params: new HttpParams({ fromObject: Object.fromEntries(params) as Record<string, string> }),
        }),
      ).then(note);
    } catch (error) {
      if (error instanceof HttpErrorResponse) return undefined;
      throw error;
    }
  }

  protected antiga(path: string) {
    return this.baseAntigaUrl + path;
  }

  private async list<T>(asked: Promise<Reply<T[] | null>>): Promise<Answer<T[]>> {
    const reply = await asked;
    if (reply === undefined) return undefined;
    return refused(reply) ? false : rowsOf(reply);
  }

  private async record<T>(asked: Promise<Reply<T | null>>): Promise<Reply<T>> {
    const reply = await asked;
    if (reply === undefined) return undefined;
    return reply && typeof reply === 'object' && !Array.isArray(reply) ? reply : { error: true };
  }

  private async answer<T>(reply: Promise<Reply<T>>): Promise<Answer<T>> {
    const answer = await reply;
    if (answer === undefined) return undefined;
    return refused(answer) ? false : (answer as T);
  }
}
