import { computed, inject, signal } from '@angular/core';
import { SocialLogin } from '../../device/social-login';
import { instituicaoLogin, UserProvider } from '../../services/user';
import { Events } from '../../base/events';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';

/** What the signed-in person does with their own account. Created with the page that offers it. */
export class Conta {
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);
  private readonly socialLogin = inject(SocialLogin);
  private readonly events = inject(Events);
  private readonly save = saver();

  private readonly hasFacebook = signal(false);
  /** Neither of the social actions is offered before the back end allows it. */
  private readonly escondido = signal(true);
  readonly social = computed(() => {
    if (this.escondido()) return undefined;
    // A link that was made elsewhere can be undone without the network.
    if (this.hasFacebook()) return 'desvincular';
    return this.socialLogin.offered ? 'vincular' : undefined;
  });

  private readonly close: () => void;

  constructor(close: () => void) {
    this.close = close;
  }

  async carregar() {
    const { INSTITUICAO } = instituicaoConstants;
    const instituicao = INSTITUICAO || this.userProvider.loggedUser?.instituicao?.id;
    const [hasFacebook, ...esconder] = await Promise.all([
      this.userProvider.hasFacebook(),
      instituicao && this.userProvider.esconderCadastro(instituicao),
      INSTITUICAO ? this.userProvider.esconderFB(INSTITUICAO) : this.userProvider.esconderFBZanthe(),
    ]);
    this.hasFacebook.set(Boolean(hasFacebook));
    this.escondido.set(esconder.some((reply) => reply === undefined || Boolean(reply)));
  }

  async sair() {
    const sair = await this.screen.confirm(
      'Sair do Aplicativo',
      'Após sair será necessário informar seu usuário e senha novamente para acessar o aplicativo!',
      { yes: 'Sair', no: 'Cancelar', danger: true },
    );
    if (sair) await this.encerrar();
  }

  /** The back end removes the profile as soon as the password is right. */
  async excluir() {
    const senha = await this.screen.prompt(
      'Confirme sua senha',
      'Após confirmar sua senha, seu perfil será excluido.',
      { placeholder: 'Senha', type: 'password' },
    );
    if (!senha) return;
    const usuario = this.userProvider.loggedUser?.login ?? '';
    const excluido = await this.save(
      'Carregando',
      () => this.userProvider.validaSenha({ usuario, senha, instituicao: instituicaoLogin() }),
      ({ message }) => this.screen.alert('', message, 'Fechar'),
    );
    if (!excluido) return;
    await this.screen.alert('', excluido.reply.message);
    await this.encerrar();
  }

  /** Nothing changes when the person gives up, or the social network fails. */
  async vincular() {
    const facebook = await this.socialLogin.profile();
    if (!facebook) return;
    if (await this.save(null, () => this.userProvider.vincularFacebook(facebook))) this.hasFacebook.set(true);
  }

  async desvincular() {
    if (!(await this.screen.confirm('Atenção', 'Deseja realmente desvincular seu facebook?'))) return;
    if (await this.save('Desvinculando', () => this.userProvider.desvincularFacebook())) this.hasFacebook.set(false);
  }

  private async encerrar() {
    const { TOKEN_ANONIMO } = instituicaoConstants;
    if (TOKEN_ANONIMO) {
      this.close();
      await this.userProvider.continueAs(TOKEN_ANONIMO);
      this.events.publish('logout');
    } else {
      await this.userProvider.logout();
      await this.screen.root('LoginPage');
    }
  }
}
