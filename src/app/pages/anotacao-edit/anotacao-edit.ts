import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { PessoaProvider } from '../../services/pessoa';
import { TextForm } from '../../widgets/text-form';

@Component({
  selector: 'page-anotacao-edit',
  imports: [TextForm],
  template: `
    <text-form
      titulo="Editar Anotação"
      label="Descrição da Anotação"
      botao="Salvar Anotação"
      sucesso="Anotação alterada com sucesso!"
      [value]="anotacao()"
      [disabled]="!id()"
      [save]="onSubmit"
    />
  `,
})
export class AnotacaoEditPage {
  readonly id = input<Id>('');
  readonly anotacao = input<string | null>('');
  readonly close = pageCloser<unknown>();
  private readonly pessoaProvider = inject(PessoaProvider);

  readonly onSubmit = (texto: string) => this.pessoaProvider.editAnotacao(this.id(), texto);
}
