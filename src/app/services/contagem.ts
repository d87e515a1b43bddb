import { inject } from '@angular/core';
import type { Answer } from '../base/service-client';
import { UserProvider } from './user';
import type { Id } from '../base/values';

/** A count that the back end keeps for the signed-in person, as it last said. */
export class Contagem {
  private readonly userProvider = inject(UserProvider);
  readonly total = this.userProvider.perPerson<Id>(0);

  /** Takes an answer over, unless it is a refusal or came too late: for somebody who has left. */
  async keep(answer: Promise<Answer<Id | null>>) {
    const asker = this.userProvider.idUsuario();
    const total = await answer;
    if (total !== false && total !== undefined && asker === this.userProvider.idUsuario()) this.total.set(total ?? 0);
    return total;
  }
}
