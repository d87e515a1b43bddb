import { inject } from '@angular/core';
import type { Reply } from '../../base/service-client';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';

/** A `saver()` for who joins a group, which the platform's rules may forbid. */
export function saverComRegra() {
  const screen = inject(Screen);
  const save = saver();
  const salvar = (work: () => Promise<Reply<unknown>>) =>
    save(null, work, ({ message }) => screen.alert('Atenção', message, 'Ok'));
  return Object.assign(salvar, { busy: save.busy });
}
