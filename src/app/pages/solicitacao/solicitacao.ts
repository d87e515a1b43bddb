import { Component, inject } from '@angular/core';
import chatbubbles from 'ionicons/chatbubbles.svg';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type Solicitacao, SolicitacaoProvider } from '../../services/solicitacao';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { AddEntry } from '../../widgets/lists/add-entry';
import { BotaoOpcoes, rowActions } from '../../widgets/lists/row-actions';
import { BotaoModeracao } from '../../widgets/oracao/botao-moderacao';
import { exclusao, listaDePedidos } from '../../widgets/oracao/listas';
import { PedidoCard } from '../../widgets/oracao/pedido-card';

/** What the person has asked of the institution. */
@Component({
  selector: 'page-solicitacao',
  imports: [AddEntry, BotaoModeracao, BotaoOpcoes, ComponentsModule, PedidoCard, PipesModule],
  templateUrl: 'solicitacao.html',
  styles: 'add-entry { margin-block: 4px -8px; }',
})
export class SolicitacaoPage {
  readonly close = pageCloser();
  readonly chatbubbles = chatbubbles;
  private readonly actions = rowActions();
  private readonly screen = inject(Screen);
  private readonly solicitacaoProvider = inject(SolicitacaoProvider);
  private readonly excluir = exclusao(this.solicitacaoProvider);

  /** All visitors share one account: its list holds other people's requests. */
  readonly visitante = !inject(UserProvider).isPessoa();
  readonly minhas = listaDePedidos((paginacao) => this.solicitacaoProvider.getSolicitacoes(paginacao, 1), {
    later: this.visitante,
  });

  opcoesMinhas(solicitacao: Solicitacao) {
    const run = () => this.excluir(solicitacao, this.minhas);
    return this.actions.options([{ text: 'Excluir', destructive: true, run }], 'Cancelar');
  }

  async novoPedido() {
    if ((await this.screen.open('SolicitacaoAddPage')) && !this.visitante) await this.minhas.recomecar();
  }

  /** Offered on every row: this list doesn't say which ones have an answer. */
  respostas(oracao: Solicitacao) {
    return this.screen.open('SolicitacaoRespostaPage', { oracao });
  }

  adminMensagem() {
    return this.screen.open('SolicitacaoAdmPage');
  }
}
