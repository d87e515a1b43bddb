import { inject } from '@angular/core';
import type { Reply } from '../../base/service-client';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import type { RespostaRegra } from '../../services/grupo';

/** For a save to which a bare false says no. */
export const semFalse = (reply: Reply<unknown>) => (reply === false ? { error: true } : reply);

/** For a save that answers with what it has made: an empty reply has made nothing. */
export const semVazio = (reply: Reply<unknown>) => (reply || reply === undefined ? reply : { error: true });

/** A rule's "no" carries no `error`: here it becomes a refusal like any other. */
export function comoRecusa(reply: Reply<RespostaRegra | false | null>): Reply<unknown> {
  const { status, message } = (reply || {}) as Partial<RespostaRegra>;
  return ([false, 0, '0'] as unknown[]).includes(status) ? { error: true, message } : semFalse(reply);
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
