import { inject } from '@angular/core';
import { refuseFalse } from '../../base/replies';
import type { Reply } from '../../base/service-client';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import type { RespostaRegra } from '../../services/grupo';

/** A rule's "no" carries no `error`: here it becomes a refusal like any other. */
export function comoRecusa(reply: Reply<RespostaRegra | false | null>): Reply<unknown> {
  const { status, message } = (reply || {}) as Partial<RespostaRegra>;
  return ([false, 0, '0'] as unknown[]).includes(status) ? { error: true, message } : refuseFalse(reply);
}

/** A `saver()` for who joins a group, which the platform's rules may forbid. */
export function saverComRegra() {
  const screen = inject(Screen);
  const save = saver();
  const salvar = (work: () => Promise<Reply<RespostaRegra | null>>) =>
    save(
      null,
      async () => comoRecusa(await work()),
      ({ message }) => screen.alert('Atenção', message, 'Ok'),
    );
  return Object.assign(salvar, { busy: save.busy });
}
