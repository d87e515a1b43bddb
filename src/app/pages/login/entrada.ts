import { DestroyRef, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { InstituicaoProvider } from '../../services/instituicao';
import { refused } from '../../base/service-client';
import type { Facebook } from '../../device/social-login';
import { type Credenciais, instituicaoLogin, novoCadastro, type RecusaLogin, UserProvider } from '../../services/user';
import { Events } from '../../base/events';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';

/** What the two sign-in pages share: signing in with a password, signing up, recovering a password. */
export abstract class Entrada {
  readonly form = new FormGroup({
    usuario: new FormControl('', { nonNullable: true, validators: Validators.required }),
    password: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });
  /** Shows the error line, from the first refusal on. */
  readonly error = signal(false);

  protected readonly screen = inject(Screen);
  protected readonly userProvider = inject(UserProvider);
  protected readonly save = saver();
  private readonly find = saver({ reads: true });
  private readonly page = inject(DestroyRef);
  private readonly events = inject(Events);
  private readonly instituicaoProvider = inject(InstituicaoProvider);

  doLogin() {
    const { usuario, password: senha } = this.form.getRawValue();
    return this.signIn({ usuario, senha, instituicao: instituicaoLogin() }, () => this.error.set(true));
  }

  /** The screen stays covered until the home screen is there. */
  protected async signIn(credenciais: Credenciais, tell: (recusa: RecusaLogin) => unknown) {
    const work = async () => {
      const reply = await this.userProvider.login(credenciais);
      if (refused(reply)) return reply;
      if (instituicaoConstants.IS_PWA === false) this.events.publish('changeTokenPush');
      await this.screen.root('HomeCustomPage');
      return reply;
    };
    await this.save('Validando', work, tell);
  }

  async goToSignup(facebook: Facebook | null = null, hideFacebook?: boolean) {
    if (await this.signUp(facebook, hideFacebook)) await this.screen.root('HomeCustomPage');
  }

  private async signUp(facebook: Facebook | null, hideFacebook?: boolean) {
    const { BUSCAR_INTITUICOES, INSTITUICAO } = instituicaoConstants;
    if (BUSCAR_INTITUICOES === 2) return this.screen.open('CadastroBuscaControlePage', { facebook });
    if (BUSCAR_INTITUICOES !== 0) return this.screen.open('CadastroBuscaCodigoPage', { facebook });
    const instituicao = await this.find(
      null,
      () => this.instituicaoProvider.getInstituicaoCadastro(INSTITUICAO),
      () => this.error.set(true),
    );
    if (!instituicao || this.page.destroyed) return undefined;
    return this.screen.open('FormGeradorPage', {
      ...novoCadastro,
      idInstituicao: instituicao.reply.id,
      facebook,
      hideFacebook,
    });
  }

  goToForgotPassword() {
    return this.screen.open('RecuperarSenhaPage');
  }
}
