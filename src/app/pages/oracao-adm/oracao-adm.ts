import { Component, computed, inject, input } from '@angular/core';
import { refused } from '../../base/service-client';
import { Translator } from '../../base/translator';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { optimisticRows, pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type Oracao, OracaoProvider } from '../../services/oracao';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { AddEntry } from '../../widgets/lists/add-entry';
import { BotaoFiltro } from '../../widgets/lists/botao-filtro';
import { BotaoOpcoes, rowActions } from '../../widgets/lists/row-actions';
import { AcoesModeracao } from '../../widgets/oracao/acoes-moderacao';
import { telaDeOracoes } from '../../widgets/oracao/filtro';
import { exclusao, moderacao } from '../../widgets/oracao/listas';
import { PedidoCard } from '../../widgets/oracao/pedido-card';
import { termosDeOracao } from '../../widgets/oracao/termos';

const formas: Record<string, string> = { SISTEMA: 'Sistema', APLICATIVO: 'Aplicativo', SITE: 'Site' };
const privacidades: Record<string, string> = { PUBLICO: 'Público', PRIVADO: 'Privado' };

/** The prayer team's list of everybody's requests and testimonies. */
@Component({
  selector: 'page-oracao-adm',
  imports: [AcoesModeracao, AddEntry, BotaoFiltro, BotaoOpcoes, ComponentsModule, PedidoCard, PipesModule],
  templateUrl: 'oracao-adm.html',
  styles: `
    add-entry {
      margin-block: 4px -8px;
    }
    .selos {
      display: flex;
      flex-wrap: wrap;
      gap: 6px;
      margin: 0 16px 12px;
    }
    ion-badge {
      --background: var(--superficie);
      --color: var(--texto-suave);
      padding: 6px 10px;
    }
  `,
})
export class OracaoAdmPage {
  /** 0 both kinds, 1 requests, 2 testimonies. */
  readonly tipo = input<Id>('0');

  readonly close = pageCloser();
  readonly termos = termosDeOracao();
  private readonly actions = rowActions();
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly usuario = inject(UserProvider);
  private readonly oracaoProvider = inject(OracaoProvider);

  readonly termo = computed(() => this.termos.doTipo(this.tipo()) || this.termos.ambos);
  readonly oracoes = moderacao({ filtro: {}, filtroTela: telaDeOracoes() }, (paginacao, filtro) =>
    this.oracaoProvider.getAdmOracoes(paginacao, filtro, this.tipo()),
  );
  readonly linhas = optimisticRows(
    this.oracoes.rows,
    ({ liberado }) => mesmoId(liberado, 1),
    (oracao, liberado) => this.mudarPublico(oracao, liberado),
  );
  readonly excluirOracao = exclusao(this.oracaoProvider, 'Deseja excluir ?');

  selos({ formaPedido, privacidade, isTestemunho }: Oracao) {
    const tipos = [this.termos.oracao, this.termos.testemunho];
    const tipo = tipos.find((_, i) => mesmoId(i, isTestemunho));
    return [formas[formaPedido ?? ''], privacidades[privacidade ?? ''], tipo].filter(Boolean);
  }

  readonly filtroMensagem = () =>
    this.screen.open('OracaoAdmFiltroPage', { filtro: this.oracoes.atual.filtroTela, tipo: this.tipo() });

  async openNova(pedido?: Oracao) {
    if (await this.screen.open('OracaoAdmAddPage', { pedido, tipo: this.tipo() })) await this.oracoes.recomecar();
  }

  async responder(oracao: Oracao) {
    if (await this.screen.open('OracaoRespostaPage', { oracao })) await this.oracoes.recomecar();
  }

  opcoesAdm(oracao: Oracao) {
    const pessoa = { text: 'Abrir dados da pessoa', run: () => this.oracoes.openModalPessoa(oracao) };
    return this.actions.options([
      ...(this.usuario.hasPermissao('ORACAO_DADOS_CONTATO') ? [pessoa] : []),
      { text: this.translator.instant('Usar como base para criar ') + this.termo(), run: () => this.openNova(oracao) },
    ]);
  }

  private mudarPublico({ id }: Oracao, liberado: boolean) {
    return this.oracoes.changing(async () => {
      const reply = await this.oracaoProvider.setPublico(id, liberado);
      const { filtro } = this.oracoes.atual;
      if (!refused(reply) && (liberado ? filtro.liberado : filtro.naoLiberado)) this.oracoes.left();
      return reply;
    });
  }
}
