import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type PessoaGrupo } from '../../services/grupo';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { ListaDePessoas } from '../../widgets/grupo/lista-de-pessoas';
import { AddEntry } from '../../widgets/lists/add-entry';
import { rowActions } from '../../widgets/lists/row-actions';

/** A group's visitors, for its leader. Closes with their list, or with "migracao" when one has become a member. */
@Component({
  selector: 'page-grupo-gerenciar-visitantes',
  imports: [AddEntry, ComponentsModule, ListaDePessoas],
  templateUrl: 'grupo-gerenciar-visitantes.html',
})
export class GrupoGerenciarVisitantesPage {
  readonly idGrupo = input<Id>(0);
  readonly visitantes = input<PessoaGrupo[] | null>();

  readonly lista = linkedSignal(() => rowsOf(this.visitantes()));
  readonly podeAdicionar = computed(() => this.usuario.hasConfig(119) || this.usuario.hasConfig(120));
  readonly close = pageCloser<PessoaGrupo[] | 'migracao'>(this.lista);
  private readonly actions = rowActions();
  private readonly screen = inject(Screen);
  private readonly usuario = inject(UserProvider);
  private readonly grupoProvider = inject(GrupoProvider);

  async addVisitante() {
    const lista = await this.screen.open('GrupoGerenciarVisitantesAddPage', { idGrupo: this.idGrupo() });
    if (lista) this.lista.set(lista);
  }

  detalhes(visitante: PessoaGrupo) {
    return this.actions.options([
      { text: 'Migrar', config: 125, run: () => this.migrar(visitante) },
      { text: 'Remover', config: 121, destructive: true, run: () => this.removerVisitante(visitante) },
    ]);
  }

  private async migrar(pessoa: PessoaGrupo) {
    if (!(await this.screen.open('GrupoMigrarVisitantePage', { pessoa, idGrupo: this.idGrupo() }))) return;
    void this.screen.toast('Migração realizada com sucesso!');
    this.close('migracao');
  }

  private async removerVisitante({ id, nome }: PessoaGrupo) {
    if (!(await this.actions.remove(nome, () => this.grupoProvider.removerVisitante(this.idGrupo(), id)))) return;
    this.lista.update((lista) => lista.filter((outro) => !mesmoId(outro.id, id)));
  }
}
