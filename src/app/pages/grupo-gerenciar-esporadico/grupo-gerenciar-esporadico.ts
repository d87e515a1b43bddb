import { Component, inject, input } from '@angular/core';
import { type Id, mesmoId } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Esporadico, GrupoProvider } from '../../services/grupo';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { PassoSeguinte } from '../../widgets/grupo/passo-seguinte';
import { AddEntry } from '../../widgets/lists/add-entry';
import { BotaoOpcoes, rowActions } from '../../widgets/lists/row-actions';

/** Who came to one meeting without belonging to its group. Closes with true to lead on to the summary. */
@Component({
  selector: 'page-grupo-gerenciar-esporadico',
  imports: [AddEntry, BotaoOpcoes, ComponentsModule, PassoSeguinte],
  templateUrl: 'grupo-gerenciar-esporadico.html',
})
export class GrupoGerenciarEsporadicoPage {
  readonly idReuniao = input<Id>('');
  readonly readOnly = input(false);

  private readonly screen = inject(Screen);
  private readonly usuario = inject(UserProvider);
  private readonly grupoProvider = inject(GrupoProvider);
  private readonly actions = rowActions();
  readonly visitantes = reading(null, () => this.grupoProvider.getEsporadicos(this.idReuniao()));
  readonly podeAdicionar = this.usuario.hasConfig(119) || this.usuario.hasConfig(120);
  readonly close = pageCloser<true>();

  async addVisitantes() {
    if (await this.screen.open('GrupoGerenciarEsporadicoAddPage', { idReuniao: this.idReuniao() }))
      await this.visitantes.again();
  }

  detalhes(visitante: Esporadico) {
    return this.actions.options([
      { text: 'Remover', config: 121, destructive: true, run: () => this.removerVisitante(visitante) },
    ]);
  }

  private async removerVisitante({ nome, idEsporadico }: Esporadico) {
    if (await this.actions.remove(nome, () => this.grupoProvider.removerEsporadico(idEsporadico)))
      this.visitantes.set(this.visitantes.rows().filter((outro) => !mesmoId(outro.idEsporadico, idEsporadico)));
  }
}
