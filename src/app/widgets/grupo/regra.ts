import { inject, signal } from '@angular/core';
import type { Reply } from '../../base/service-client';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';

/** A `saver()` for who joins a group, which the platform's rules may forbid: it is then `recusado`. */
export function saverComRegra() {
  const screen = inject(Screen);
  const save = saver();
  const recusado = signal(false);
  function salvar(work: () => Promise<Reply<unknown>>) {
    recusado.set(false);
    return save(null, work, ({ message }) => {
      recusado.set(true);
      return screen.alert('Atenção', message, 'Ok');
    });
  }
  return Object.assign(salvar, { busy: save.busy, recusado: recusado.asReadonly() });
}
