import { Component, inject, input, linkedSignal, signal } from '@angular/core';
import { type AbstractControl, Validators } from '@angular/forms';
import logoFacebook from 'ionicons/logo-facebook.svg';
import { type Facebook, SocialLogin } from '../../device/social-login';
import { type Campo, comRegistros, type Validacao } from '../../services/campo';
import { DynamicFormModule } from '../../forms/dynamic-form';
import { CadastroProvider, type PessoaForm } from '../../services/cadastro';
import type { Pessoa } from '../../services/pessoa';
import { type Refusal, refused } from '../../base/service-client';
import { UserProvider } from '../../services/user';
import { type Id, mesmoId } from '../../base/values';
import { Events } from '../../base/events';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';

const cadastrado = 'Cadastro realizado com sucesso!';
/** What a sign-up can find to be registered already. */
const repetidos: Record<string, string> = {
  email: 'Identificamos que já há um cadastro com seu e-mail. Caso não lembre sua senha, utilize o menu ',
  CPF: 'Identificamos que já há um cadastro com seu CPF. Caso não lembre sua senha, utilize o menu ',
};

/** Shows any form of a person that the back end defines, and saves it. */
@Component({
  selector: 'page-form-gerador',
  imports: [ComponentsModule, DynamicFormModule],
  templateUrl: 'form-gerador.html',
})
export class FormGeradorPage {
  /** The kind of form: "APP_CAD_INICIO" and "APP_EXT_OVEL" make a new account, all others save a person. */
  readonly form = input('');
  /** With `encrypt` it is the institution's token. */
  readonly idInstituicao = input<Id | null>(null);
  readonly encrypt = input(false);
  readonly idPessoaTipo = input<Id>();
  /** Whom to edit; none for a new person. */
  readonly idPessoa = input<Id>();
  /** A key of the translation tables, or a text as it is. */
  readonly titulo = input('');
  readonly facebook = input<Facebook | null>(null);
  readonly hideFacebook = input<boolean | undefined>(false);
  /** Opened as the only page: a new account leads to the home screen. */
  readonly hideBack = input(false);

  readonly campos = reading('Carregando', () => this.buscarCampos(), { refused: () => this.semCampos() });
  readonly repetido = signal<string | undefined>(undefined);
  readonly repetidos = repetidos;
  readonly perfil = linkedSignal(() => this.facebook());
  /** Closes with the saved person; a sign-up, with the new session. */
  readonly close = pageCloser<Pessoa>();
  protected readonly logoFacebook = logoFacebook;
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly events = inject(Events);
  protected readonly socialLogin = inject(SocialLogin);
  private readonly userProvider = inject(UserProvider);
  private readonly cadastroProvider = inject(CadastroProvider);
  private instituicao: Id | false | null | undefined;

  constructor() {
    this.events.subscribe('abrirTermo', () =>
      this.screen.open('PrivacidadePage', { idInstituicao: this.instituicao || null }),
    );
  }

  /** The link of an institution that the platform doesn't know leads no further. */
  private semCampos() {
    if (this.instituicao !== false || !this.hideBack()) return;
    void this.screen.toast('Link inválido');
    void this.screen.root('LoginPage');
  }

  private async buscarCampos() {
    const id = this.idInstituicao();
    if (!id) return false;
    this.instituicao = this.encrypt() ? await this.userProvider.getInstituicaoByToken(String(id)) : id;
    if (!this.instituicao) return false;
    if (this.contaNova()) this.userProvider.idInstituicao = this.instituicao;
    const campos = await this.cadastroProvider.buscarCampos(
      this.instituicao,
      this.form(),
      this.idPessoa(),
      this.idPessoaTipo(),
      this.userProvider.loggedUser?.id ?? 0,
    );
    return campos && completos(campos, this.form(), this.perfil());
  }

  async submit(valores: PessoaForm) {
    const pessoa = this.pessoa(valores);
    if (this.contaNova()) return this.cadastrar(pessoa);
    const idPessoaAtual = this.userProvider.loggedUser?.id;
    const salvar = () => this.cadastroProvider.salvarCadastro({ ...pessoa, idPessoaAtual });
    const salva = await this.save('Salvando', salvar, 'toast');
    if (!salva) return;
    if (mesmoId(salva.reply.id, idPessoaAtual)) void this.userProvider.atualizarDadosPessoa();
    void this.screen.toast(cadastrado);
    this.close(salva.reply);
  }

  private async cadastrar(pessoa: PessoaForm) {
    const entrada = await this.save(
      'Salvando',
      async () => {
        const conta = await this.cadastroProvider.salvarCadastroInicial(pessoa, this.perfil());
        if (refused(conta)) return conta;
        const credenciais = {
          usuario: conta.login,
          senha: String(pessoa['senha']),
          instituicao: this.instituicao as Id,
        };
        return { sessao: await this.userProvider.login(credenciais) };
      },
      (recusa) => this.recusado(recusa),
    );
    if (!entrada) return;
    if (refused(entrada.reply.sessao)) {
      await this.screen.alert(cadastrado, 'Agora entre com seu usuário e sua senha.');
      await this.screen.root('LoginPage');
      return;
    }
    void this.screen.toast(cadastrado);
    if (this.form() === 'APP_EXT_OVEL') await this.screen.root('HomeCustomPage', { ovelinhas: true });
    else if (this.hideBack()) await this.screen.root('HomeCustomPage');
    else this.close(entrada.reply.sessao as never);
  }

  private async recusado({ item = '', message }: Refusal) {
    const repetido = repetidos[item];
    if (!repetido) return this.screen.alert('Erro', message);
    if (this.form() === 'APP_CAD_INICIO') return this.repetido.set(item);
    await this.screen.alert('Erro', `${repetido}'Esqueceu sua senha?' para resgatá-la`, 'Ok');
    await this.screen.root('LoginPage');
  }

  async esqueceuSenha() {
    this.close();
    // Opened by a link, the page has none beneath it to go back to.
    if (this.hideBack()) await this.screen.root('LoginPage');
    await this.screen.open('RecuperarSenhaPage');
  }

  async vincularFacebook() {
    const facebook = await this.socialLogin.profile();
    if (!facebook) return;
    const doOutro = await this.screen.during(null, this.userProvider.hasFacebookByKey(facebook.id));
    if (doOutro) await this.screen.alert('Erro', 'Essa conta do facebook já está vinculada a outro usuário');
    if (doOutro || doOutro === undefined) return;
    this.perfil.set(facebook);
    this.events.publish('user:facebook', facebook);
  }

  private contaNova() {
    return ['APP_CAD_INICIO', 'APP_EXT_OVEL'].includes(this.form());
  }

  private pessoa(valores: PessoaForm): PessoaForm {
    return {
      ...comRegistros(valores, this.campos.rows()),
      idInstituicao: this.instituicao,
      idPessoaTipo: this.idPessoaTipo(),
      id: this.idPessoa(),
    };
  }
}

/** The form's fields with their rules, and what every form ends with. */
function completos(campos: Campo[], form: string, perfil: Facebook | null): Campo[] {
  const doPerfil: Record<string, unknown> = perfil ? { nome: perfil.nome, email: perfil.email } : {};
  return [
    ...campos.map((campo) => ({ ...campo, value: doPerfil[campo.name] ?? campo.value, validations: regras(campo) })),
    ...(form === 'APP_CAD_INICIO' ? [{ name: '', type: 'termo' as const }] : []),
    { name: '', type: 'button' },
  ];
}

function regras({ requirido, tamanho, inputType }: Campo) {
  const regras: Validacao[] = [];
  if (requirido) {
    const required = Validators.compose([Validators.required, noWhitespaceValidator])!;
    regras.push({ name: 'required', validator: required });
  }
  if (tamanho) regras.push({ name: 'maxlength', validator: Validators.maxLength(tamanho) });
  if (inputType === 'password') regras.push({ name: 'minlength', validator: Validators.minLength(6) });
  return regras;
}

function noWhitespaceValidator({ value }: AbstractControl) {
  return typeof value === 'string' && value && !value.trim() ? { required: true } : null;
}
