import { computed, Directive, inject, input } from '@angular/core';
import type { LoadPage } from '../../base/paged-list';
import type { Id } from '../../base/values';
import { pagedReading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { EscalaProvider } from '../../services/escala';

/** What the roster's pages share: whose roster it is, which each hands on to the next. */
@Directive()
export abstract class PassoDaEscala {
  readonly entidade = input('');
  readonly idEntidade = input<Id>('');
  readonly idEscala = input<Id | null | undefined>();
  readonly isEnsino = input<unknown>();
  protected readonly escala = computed(() => ({
    entidade: this.entidade(),
    idEntidade: this.idEntidade(),
    idEscala: this.idEscala(),
    isEnsino: this.isEnsino(),
  }));
  protected readonly screen = inject(Screen);
  protected readonly escalaProvider = inject(EscalaProvider);
}

/** A list of roles or groups: cancelling a search brings it back whole, cancelling none empties it. */
export function listaDaEscala<T, K extends string>(load: LoadPage<T, K>) {
  const lista = pagedReading(null, load, { firstPage: 0 });
  async function cancel() {
    if (lista.text()) return lista.search('');
    lista.clear();
    return false;
  }
  return Object.assign(lista, { cancel });
}
