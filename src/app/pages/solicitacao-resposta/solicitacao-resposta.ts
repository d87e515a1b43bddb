import { Component, inject, input } from '@angular/core';
import { pageCloser } from '../../screen/page';
import { type Solicitacao, SolicitacaoProvider } from '../../services/solicitacao';
import { RespostasPedido } from '../../widgets/oracao/respostas-pedido';

@Component({
  selector: 'page-solicitacao-resposta',
  imports: [RespostasPedido],
  template: `
    <respostas-pedido
      sucesso="Solicitação respondida com sucesso!"
      [client]="solicitacaoProvider"
      [pedido]="oracao()"
      [liberado]="0"
      [html]="true"
    />
  `,
})
export class SolicitacaoRespostaPage {
  readonly oracao = input<Solicitacao>();
  readonly close = pageCloser<unknown>();
  readonly solicitacaoProvider = inject(SolicitacaoProvider);
}
