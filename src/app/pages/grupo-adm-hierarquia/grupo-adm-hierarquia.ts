import { Component, computed, inject, input } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type HierarquiaFuncao, type HierarquiaGrupoFuncao } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { BotaoOpcoes, rowActions } from '../../widgets/lists/row-actions';

/** The roles of a group's structure, and who holds each. */
@Component({
  selector: 'page-grupo-adm-hierarquia',
  imports: [BotaoOpcoes, ComponentsModule],
  templateUrl: 'grupo-adm-hierarquia.html',
})
export class GrupoAdmHierarquiaPage {
  readonly idGrupo = input<Id>('');
  readonly tipo = input<Id>();
  readonly estrutura = reading(null, () => this.grupoProvider.getHierarquia(this.idGrupo(), this.tipo()));
  readonly funcoes = computed(() => this.estrutura.rows().flatMap(({ funcoes }) => rowsOf(funcoes)));
  readonly close = pageCloser();
  private readonly actions = rowActions();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  selecionarHierarquiaNova(funcao: HierarquiaFuncao) {
    return this.actions.options([{ text: 'Vincular Pessoa', run: () => this.vincular(funcao) }]);
  }

  selecionarHierarquia(funcao: HierarquiaFuncao, vinculo: HierarquiaGrupoFuncao) {
    return this.actions.options([
      { text: 'Editar Vinculo', run: () => this.vincular(funcao) },
      { text: 'Desvincular Pessoa', destructive: true, run: () => this.desvincular(vinculo) },
    ]);
  }

  private async vincular(tocada: HierarquiaFuncao) {
    const funcao = await this.estrutura.currentRow(tocada, () => this.funcoes());
    if (!funcao) return;
    await this.screen.open('GrupoAdmHierarquiaAddPage', { funcao, idGrupo: this.idGrupo() });
    await this.estrutura.again();
  }

  private async desvincular({ id }: HierarquiaGrupoFuncao) {
    const pergunta = {
      title: 'Atenção',
      message: 'Deseja desvincular essa pessoa dessa função?',
      refused: this.estrutura.again,
    };
    if (!(await this.actions.remove(pergunta, () => this.grupoProvider.removerHierarquia(id)))) return;
    void this.screen.toast('Pessoa desvinculada com sucesso!');
    const semVinculo = (funcao: HierarquiaFuncao) =>
      mesmoId(funcao.hierarquiaGrupoFuncao?.id, id) ? { ...funcao, hierarquiaGrupoFuncao: null } : funcao;
    this.estrutura.update((niveis) =>
      rowsOf(niveis).map(({ funcoes }) => ({ funcoes: rowsOf(funcoes).map(semVinculo) })),
    );
    await this.estrutura.again();
  }
}
