import { inject } from '@angular/core';
import type { Reply } from '../../base/service-client';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import type { RespostaRegra } from '../../services/grupo';

/** A rule's "no" carries no `error`: here it becomes a refusal like any other. */
export function comoRecusa(reply: Reply<RespostaRegra | false | null>): Reply<unknown> {
  if (reply === false) return { error: true };
  const negada = reply && 'status' in reply && ([false, 0, '0'] as unknown[]).includes(reply.status);
  return negada ? { error: true, message: reply.message } : reply;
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
