import { afterNextRender, signal } from '@angular/core';
import { wait } from '../../base/wait';
import { pageCover } from '../../screen/cover';

/** How long the ministry's pages hold a cover or a message back, in milliseconds. */
const esperas = { abertura: 1000, resposta: 100, marcacao: 500, escolha: 1000, recado: 1000 };

export const esperar = (qual: keyof typeof esperas) => wait(esperas[qual]);

/** The reply, once the wait after it is over. */
export const comEspera = <T>(qual: keyof typeof esperas, work: Promise<T>) => work.finally(() => esperar(qual));

/** Covers a page as it opens; true once its content may show. */
export function abertura() {
  const cover = pageCover();
  const loaded = signal(false);
  afterNextRender(() => void cover('Carregando', esperar('abertura')).then(() => loaded.set(true)));
  return loaded.asReadonly();
}
