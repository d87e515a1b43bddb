import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { PessoaProvider } from '../../services/pessoa';
import { TextForm } from '../../widgets/text-form';

@Component({
  selector: 'page-anotacao-add',
  imports: [TextForm],
  template: `
    <text-form
      titulo="Nova Anotação"
      label="Descrição da Anotação"
      botao="Criar Anotação"
      sucesso="Anotação criado com sucesso!"
      [save]="onSubmit"
    />
  `,
})
export class AnotacaoAddPage {
  /** The kind of record that the note is about. */
  readonly entidade = input('');
  readonly idEntidade = input<Id>('');
  readonly close = pageCloser<unknown>();
  private readonly pessoaProvider = inject(PessoaProvider);

  readonly onSubmit = (texto: string) => this.pessoaProvider.criarAnotacao(this.entidade(), this.idEntidade(), texto);
}
