import { Component, inject } from '@angular/core';
import { type AbstractControl, Validators } from '@angular/forms';
import { Events } from '../../base/events';
import { refused, type Reply } from '../../base/service-client';
import type { Id } from '../../base/values';
import { DynamicFormModule } from '../../forms/dynamic-form';
import { saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { CadastroProvider, type PessoaForm } from '../../services/cadastro';
import { type Campo, comRegistros, type Validacao } from '../../services/campo';
import { ContribuaProvider, type Pagador } from '../../services/contribua';
import { PessoaProvider } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';

/** Who pays. A visitor is found by their CPF, or signs up on the way. */
@Component({
  selector: 'contribua-pagamento-passo-1',
  imports: [ComponentsModule, DynamicFormModule],
  template: `
    @if (campos(); as campos) {
      <ion-card><dynamic-form [fields]="campos" (submit)="submit($event)" /></ion-card>
    }
    <list-end [list]="campos" />
  `,
  styles: 'ion-card { padding-bottom: 12px; }',
})
export class ContribuaPagamentoPasso1Component {
  readonly campos = reading('Carregando', () => this.criarFomulario());
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly events = inject(Events);
  private readonly userProvider = inject(UserProvider);
  private readonly pessoaProvider = inject(PessoaProvider);
  private readonly cadastroProvider = inject(CadastroProvider);
  private readonly contribuaProvider = inject(ContribuaProvider);
  private readonly idInstituicao = this.userProvider.loggedUser?.instituicao?.id;
  private identificado = Promise.resolve(false);

  private async criarFomulario() {
    const anonimo = this.userProvider.isAnonimo();
    // The payer may be whom an earlier checkout found or signed up, without a type: the form is the session's.
    const pessoa = await (anonimo
      ? this.pessoaProvider.getbyId(this.userProvider.idUsuario())
      : this.contribuaProvider.lerPessoa());
    if (!this.idInstituicao || (!pessoa && !anonimo)) return false;
    const { id, idPessoaTipo }: Partial<Pagador> = pessoa || {};
    const idPessoa = anonimo ? undefined : id;
    const campos = await this.cadastroProvider.buscarCampos(
      this.idInstituicao,
      'APP_CON_MEMBRO',
      idPessoa,
      idPessoaTipo,
      null,
    );
    return campos && campos.map((campo) => ({ ...campo, validations: regras(campo) }));
  }

  /** True only once the payer is known: nothing may be booked to the visitors' shared account. */
  async concluir() {
    if (!this.campos()) return false;
    if (await this.events.publish('contribua:submitPasso1').at(-1)) return this.identificado;
    void this.screen.toast('Preenchimento inválido, favor checar os campos.');
    return false;
  }

  submit(valores: PessoaForm) {
    if (!this.save.busy()) this.identificado = this.definirPagador(valores);
  }

  private async definirPagador(valores: PessoaForm) {
    const pessoa = this.userProvider.isAnonimo()
      ? (await this.save('Carregando', () => this.identificar(valores), 'toast'))?.reply
      : this.contribuaProvider.pessoa();
    if (!pessoa) return false;
    const { cpf, nome, email, anotacoes } = valores as Record<string, string>;
    this.contribuaProvider.pessoa.set({ ...pessoa, cpf, nome, anotacoes, contato: { ...pessoa.contato, email } });
    return true;
  }

  private async identificar(valores: PessoaForm): Promise<Reply<Pagador>> {
    const pagador = (id: Id) => ({ id, idInstituicao: this.idInstituicao });
    const dono = await this.pessoaProvider.cpfCadastrado(valores['cpf'] as string);
    if (refused(dono)) return dono;
    if (dono && dono.id) return pagador(dono.id);
    const respostas = comRegistros(valores, this.campos.rows());
    const cadastro = { ...respostas, idInstituicao: this.idInstituicao, idPessoaTipo: 5 };
    const nova = await this.cadastroProvider.salvarCadastroInicial(cadastro, null);
    if (refused(nova)) return nova;
    await this.contribuaProvider.entrarComCarrinho(nova.apiKey);
    return pagador(nova.id);
  }
}

/** A field finds a rule's message by the name of its error. */
function iscpfformat({ value }: AbstractControl) {
  return !value || /^\d{3}\.\d{3}\.\d{3}-\d{2}$/.test(value) ? null : { iscpfformat: true };
}

function regras({ name, requirido, tamanho }: Campo): Validacao[] {
  return [
    ...(requirido ? [{ name: 'required', validator: Validators.required }] : []),
    ...(tamanho ? [{ name: 'maxlength', validator: Validators.maxLength(tamanho) }] : []),
    ...(name === 'cpf' ? [{ name: 'iscpfformat', validator: iscpfformat }] : []),
  ];
}
