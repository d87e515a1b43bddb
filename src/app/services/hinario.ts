/*
 * Asks the platform for hymns a page at a time and for one hymn by id; the text in `letra` is
 * declared for the single hymn, not for the rows of the list.
 */
import { Injectable } from '@angular/core';
import { type Paginacao, ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

export interface HinoListado {
  id: Id;
  titulo: string;
  autor?: string | null;
}

export interface Hino {
  titulo?: string | null;
  autor?: string | null;
  /** Markup. */
  letra?: string | null;
}

@Injectable({ providedIn: 'root' })
export class HinarioProvider extends ServiceClient {
  getHinos(paginacao: Paginacao, f: string) {
    // The second argument, like the first type argument, names the key `hinos`; the two must stay
    // alike.
    return this.page<'hinos', HinoListado>('/hinario/get-hinos', 'hinos', paginacao, { f });
  }

  getHino(id: Id | undefined) {
    return this.post<Hino>('/hinario/get-hino', { id });
  }
}
