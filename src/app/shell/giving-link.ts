import { inject, Injectable } from '@angular/core';
import { Store } from '../device/store';
import { refused } from '../base/service-client';
import { UserProvider, type Usuario } from '../services/user';
import { mesmoId } from '../base/values';
import { Screen } from '../screen/screen';

/** A link to the giving page, with the session token of the person that it was sent to. */
@Injectable({ providedIn: 'root' })
export class GivingLink {
  private readonly screen = inject(Screen);
  private readonly store = inject(Store);
  private readonly userProvider = inject(UserProvider);

  /**
   * Restarts the application at the giving page, which then finds the session and the plan. False when the link is
   * refused or lost.
   */
  async follow(token: string, plan: string, usuario: Usuario | null) {
    const login = await this.screen.during(null, plan ? this.join(token, usuario) : this.signIn(token));
    if (login === undefined) return false;
    await this.store.set('contribua_hideback', true);
    await this.store.set('contribua_login', login);
    await this.store.set('contribua_idPlanoContribuicao', plan);
    history.replaceState(null, '', `${location.origin}/#/contribua`);
    location.reload();
    return true;
  }

  /** True: a member of the same institution is signed in, and gives. False: the link's person does. */
  private async join(token: string, usuario: Usuario | null) {
    const giver = await this.userProvider.getUserByToken(token);
    if (giver === false) void this.screen.toast('Link inválido');
    if (!giver) return undefined;
    if (usuario && !usuario.isAnonimo && mesmoId(giver.instituicao?.id, usuario.instituicao?.id)) return true;
    return (await this.userProvider.switchTo(token)) ? false : undefined;
  }

  private async signIn(token: string) {
    const reply = await this.userProvider.loginByToken(token);
    if (!refused(reply)) return true;
    if (reply?.message) void this.screen.toast(reply.message);
    return undefined;
  }
}
