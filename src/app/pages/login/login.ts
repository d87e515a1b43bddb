import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import arrowBack from 'ionicons/arrow-back.svg';
import close from 'ionicons/close.svg';
import eye from 'ionicons/eye.svg';
import eyeOff from 'ionicons/eye-off.svg';
import key from 'ionicons/key.svg';
import logoFacebook from 'ionicons/logo-facebook.svg';
import person from 'ionicons/person.svg';
import { SocialLogin } from '../../device/social-login';
import { instituicaoLogin } from '../../services/user';
import { dialogName, pageCloser } from '../../screen/page';
import { TranslatePipe, Translator } from '../../base/translator';
import { Entrada } from './entrada';

/** The first thing that most people see: made of the browser's own controls, it is there at once. */
@Component({
  selector: 'page-login',
  imports: [ReactiveFormsModule, TranslatePipe],
  templateUrl: 'login.html',
  styleUrl: 'login.css',
})
export class LoginPage extends Entrada implements OnInit {
  /** Opened over another page: shows the way back. */
  readonly mostrarHeader = input(false);
  /** Hidden until the back end allows them. */
  readonly esconderCadastro = signal(true);
  readonly esconderFacebook = signal(true);
  readonly carregado = signal(performance.now() > 1000);
  readonly senhaEscondida = signal(true);
  readonly icones = { arrowBack, close, eye, eyeOff, key, logoFacebook, person };
  readonly close = pageCloser();
  protected readonly socialLogin = inject(SocialLogin);

  constructor() {
    super();
    const translator = inject(Translator);
    dialogName(() => translator.instant('Fazer Login'));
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
    if (!facebook) return;
    const semConta = 'Nenhum usuário encontrado vinculado a esse facebook';
    await this.signIn({ facebook, instituicao: instituicaoLogin() }, ({ redirectCadastro, message }) =>
      this.screen.alert('Erro', redirectCadastro ? semConta : message),
    );
  }
}
