import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { PessoaProvider } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { TextForm } from '../../widgets/text-form';

@Component({
  selector: 'page-anotacao-add',
  imports: [ComponentsModule, TextForm],
  template: `
    <text-form
      titulo="Nova Anotação"
      label="Descrição da Anotação"
      botao="Criar Anotação"
      sucesso="Anotação criado com sucesso!"
      [editing]="!visitante"
      [save]="onSubmit"
    >
      @if (visitante) {
        <login-anonimo slot="foot" />
      }
    </text-form>
  `,
})
export class AnotacaoAddPage {
  /** The kind of record that the note is about. */
  readonly entidade = input('');
  readonly idEntidade = input<Id>('');
  /** All visitors share one account, where nobody would find the note again. */
  readonly visitante = !inject(UserProvider).isPessoa();
  readonly close = pageCloser<unknown>();
  private readonly pessoaProvider = inject(PessoaProvider);

  readonly onSubmit = (texto: string) => this.pessoaProvider.criarAnotacao(this.entidade(), this.idEntidade(), texto);
}
