import { Component, inject } from '@angular/core';
import { pageCloser } from '../../screen/page';
import { SolicitacaoProvider } from '../../services/solicitacao';
import { UserProvider } from '../../services/user';
import { PersonHead } from '../../widgets/person-head';
import { TextForm } from '../../widgets/text-form';

@Component({
  selector: 'page-solicitacao-add',
  imports: [PersonHead, TextForm],
  template: `
    <text-form
      titulo="Nova Solicitação"
      label="Solicitação"
      botao="Salvar"
      [messages]="{ required: 'A solicitação deve ser informado' }"
      cover="Salvando"
      sucesso="Solicitação cadastrada com sucesso!"
      [rows]="5"
      [disabled]="!pessoa?.id"
      [save]="onSubmit"
    >
      <person-head slot="head" [pessoa]="pessoa" />
    </text-form>
  `,
})
export class SolicitacaoAddPage {
  readonly close = pageCloser<unknown>();
  readonly pessoa = inject(UserProvider).loggedUser;
  private readonly solicitacaoProvider = inject(SolicitacaoProvider);

  readonly onSubmit = (pedido: string) => this.solicitacaoProvider.criarSolicitacao(pedido, true);
}
