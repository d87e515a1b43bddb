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
   * refused, declined or lost.
   */
  async follow(token: string, plan: string, usuario: Usuario | null) {
    const login = await this.screen.during(null, this.join(token, plan, usuario?.isAnonimo ? null : usuario));
    if (login === undefined) return false;
    await this.store.set('contribua_hideback', true);
    await this.store.set('contribua_login', login);
    await this.store.set('contribua_idPlanoContribuicao', plan);
    history.replaceState(null, '', `${location.origin}/#/contribua`);
    location.reload();
    return true;
  }

  /** True: whoever gives is signed in. False: the link's person gives to its plan, without a sign-in. */
  private async join(token: string, plan: string, person: Usuario | null) {
    if (!plan && !person) return this.signIn(token);
    const giver = await this.userProvider.getUserByToken(token);
    if (giver === false) void this.screen.toast('Link inválido');
    if (!giver) return undefined;
    // A member of the same institution gives as themselves.
    if (plan && person && mesmoId(giver.instituicao?.id, person.instituicao?.id)) return true;
    // The platform need not name the person: their own token does.
    const own = mesmoId(giver.id, person?.id) || token === (await this.store.get('token'));
    if (person && !own && !(await this.maySwitch(giver))) return undefined;
    if (!plan) return this.signIn(token);
    return (await this.userProvider.switchTo(token)) ? false : undefined;
  }

  /** Anybody can send a link to their own account, and would get what is then written or given. */
  private async maySwitch({ nome }: Usuario) {
    await this.userProvider.getIdioma();
    const question = 'Este link é desta pessoa. Deseja sair da sua conta e entrar na dela?';
    const yes = await this.screen.confirm('Atenção', question, { subtitle: nome });
    // Or it would be asked again at the next start.
    if (!yes) history.replaceState(null, '', location.pathname);
    return yes;
  }

  private async signIn(token: string) {
    const reply = await this.userProvider.loginByToken(token);
    if (!refused(reply)) return true;
    if (reply?.message) void this.screen.toast(reply.message);
    return undefined;
  }
}
