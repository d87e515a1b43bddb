import { DestroyRef, inject, Injectable } from '@angular/core';

/** What each topic carries. A topic that carries a record is added where the record is declared. */
export interface Topics {
  changeTokenPush: void;
  logout: void;
  abrirTermo: void;
  'prece:salva': void;
  /** A cash book may have a new movement: its save was accepted, or the answer was lost. */
  'caixa:movimentado': void;
  'contribua:submitPasso1': void;
}

type Handler = (payload: never) => unknown;

@Injectable({ providedIn: 'root' })
export class Events {
  private readonly handlers = new Map<keyof Topics, Set<Handler>>();

  /** Call it while the subscriber is being created: the subscription ends with it. */
  subscribe<T extends keyof Topics>(topic: T, handler: (payload: Topics[T]) => unknown) {
    const handlers = this.handlers.get(topic) ?? new Set();
    this.handlers.set(topic, handlers.add(handler));
    inject(DestroyRef).onDestroy(() => handlers.delete(handler));
  }

  /** Gives the handlers' answers, in the order in which they subscribed. */
  publish<T extends keyof Topics>(topic: T, ...[payload]: Topics[T] extends void ? [] : [Topics[T]]): unknown[] {
    return [...(this.handlers.get(topic) ?? [])].map((handler) => handler(payload as never));
  }
}
