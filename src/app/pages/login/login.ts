import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { addIcons } from 'ionicons';
import { arrowBack, eye, eyeOff, key, logoFacebook, person } from 'ionicons/icons';
import { SocialLogin } from '../../device/social-login';
import { instituicaoLogin } from '../../services/user';
import { pageCloser } from '../../shell/page';
import { ComponentsModule } from '../../widgets/components';
import { Entrada } from './entrada';

@Component({ selector: 'page-login', imports: [ComponentsModule], templateUrl: 'login.html', styleUrl: 'login.css' })
export class LoginPage extends Entrada implements OnInit {
  /** Opened over another page: shows the way back. */
  readonly mostrarHeader = input(false);
  /** Hidden until the back end allows them. */
  readonly esconderCadastro = signal(true);
  readonly esconderFacebook = signal(true);
  readonly carregado = signal(performance.now() > 1000);
  readonly senhaEscondida = signal(true);
  readonly close = pageCloser();
  private readonly socialLogin = inject(SocialLogin);

  constructor() {
    super();
    addIcons({ arrowBack, eye, eyeOff, key, logoFacebook, person });
    // The picture has the screen to itself for the application's first second.
    if (!this.carregado()) setTimeout(() => this.carregado.set(true), 1000 - performance.now());
  }

  async ngOnInit() {
    const { INSTITUICAO } = instituicaoConstants;
    const hide = (reply: unknown) => reply === undefined || Boolean(reply);
    if (INSTITUICAO === 0) {
      this.esconderCadastro.set(false);
      this.esconderFacebook.set(hide(await this.userProvider.esconderFBZanthe()));
    } else {
      void this.userProvider.esconderCadastro(INSTITUICAO).then((reply) => this.esconderCadastro.set(hide(reply)));
      void this.userProvider.esconderFB(INSTITUICAO).then((reply) => this.esconderFacebook.set(hide(reply)));
    }
  }

  async loginFacebook() {
    const facebook = await this.socialLogin.profile();
    const refusal = facebook && (await this.signIn({ facebook, instituicao: instituicaoLogin() }));
    if (!refusal) return;
    const semConta = 'redirectCadastro' in refusal && refusal.redirectCadastro;
    await this.screen.alert('Erro', semConta ? 'Nenhum usuário encontrado vinculado a esse facebook' : refusal.message);
  }
}
