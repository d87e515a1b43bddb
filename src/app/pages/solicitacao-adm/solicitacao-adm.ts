import { Component, inject } from '@angular/core';
import funnel from 'ionicons/funnel.svg';
import information from 'ionicons/information-circle-outline.svg';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type Solicitacao, SolicitacaoProvider } from '../../services/solicitacao';
import { ComponentsModule } from '../../widgets/components';
import { AddEntry } from '../../widgets/lists/add-entry';
import { AcoesModeracao } from '../../widgets/oracao/acoes-moderacao';
import { telaDeSolicitacoes } from '../../widgets/oracao/filtro';
import { exclusao, moderacao } from '../../widgets/oracao/listas';
import { PedidoCard } from '../../widgets/oracao/pedido-card';

/** The team's list of what members have asked of the institution. */
@Component({
  selector: 'page-solicitacao-adm',
  imports: [AcoesModeracao, AddEntry, ComponentsModule, PedidoCard, PipesModule],
  templateUrl: 'solicitacao-adm.html',
  styles: 'add-entry { margin-block: 4px -8px; } ion-button { margin-inline: 0 -12px; }',
})
export class SolicitacaoAdmPage {
  readonly close = pageCloser();
  readonly icones = { funnel, information };
  private readonly screen = inject(Screen);
  private readonly solicitacaoProvider = inject(SolicitacaoProvider);

  readonly oracoes = moderacao({ filtro: { status: '1' }, filtroTela: telaDeSolicitacoes() }, (paginacao, filtro) =>
    this.solicitacaoProvider.getAdmSolicitacoes(paginacao, filtro),
  );
  readonly excluirOracao = exclusao(this.solicitacaoProvider, 'Deseja excluir a solicitação selecionada?');

  async filtroMensagem() {
    this.oracoes.filtrar(await this.screen.open('SolicitacaoAdmFiltroPage', { filtro: this.oracoes.atual.filtroTela }));
  }

  responder(oracao: Solicitacao) {
    return this.oracoes.changing(async () => {
      if (!(await this.screen.open('SolicitacaoRespostaPage', { oracao }))) return;
      this.oracoes.mudar(oracao, { status: '2' });
      if (this.oracoes.atual.filtro.status === '1') this.oracoes.left();
    });
  }
}
