import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { pageCover } from '../../screen/cover';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type ParticipanteGrupo } from '../../services/grupo';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { ListaDePessoas } from '../../widgets/grupo/lista-de-pessoas';
import { AddEntry } from '../../widgets/lists/add-entry';
import { rowActions } from '../../widgets/lists/row-actions';

/** A group's members, for its leader. Starts from the group page's list, and closes with what has become of it. */
@Component({
  selector: 'page-grupo-gerenciar-participantes',
  imports: [AddEntry, ComponentsModule, ListaDePessoas],
  templateUrl: 'grupo-gerenciar-participantes.html',
})
export class GrupoGerenciarParticipantesPage {
  readonly idGrupo = input<Id>(0);
  readonly participantes = input<ParticipanteGrupo[] | null>();
  readonly tipo = input<Id>('1');

  readonly lista = linkedSignal(() => rowsOf(this.participantes()));
  readonly podeAdicionar = computed(() => this.usuario.hasConfig(122) || this.usuario.hasConfig(123));
  readonly close = pageCloser<ParticipanteGrupo[]>(this.lista);
  /** Whose removal is on its way: editing them would add them again. */
  private readonly saindo = new Set<string>();
  private readonly actions = rowActions();
  private readonly cover = pageCover();
  private readonly screen = inject(Screen);
  private readonly usuario = inject(UserProvider);
  private readonly grupoProvider = inject(GrupoProvider);

  /** With a member, edits them. */
  async addParticipantes(participante?: ParticipanteGrupo) {
    const lista = await this.screen.open('GrupoGerenciarParticipantesAddPage', this.parametros(participante));
    if (lista) this.lista.set(lista);
  }

  detalhes(participante: ParticipanteGrupo) {
    if (this.saindo.has(String(participante.id))) return this.screen.toast('Salvando');
    const sair = async (pagina: 'GrupoMotivoDesligamentoPage' | 'GrupoTransferirParticipantesPage') =>
      (await this.screen.open(pagina, this.parametros(participante))) && this.tirar(participante);
    return this.actions.options([
      { text: 'Editar', config: 123, run: () => this.editar(participante) },
      { text: 'Remover', config: 124, destructive: true, run: () => this.removerParticipante(participante) },
      { text: 'Solicitação de desligamento', config: 165, run: () => sair('GrupoMotivoDesligamentoPage') },
      { text: 'Transferência de Participante', config: 166, run: () => sair('GrupoTransferirParticipantesPage') },
    ]);
  }

  /** As they are now: an old role or right would come back, and so would a member whom another leader has removed. */
  private async editar({ id }: ParticipanteGrupo) {
    const lista = await this.cover('Carregando', this.grupoProvider.getParticipantesGrupo(this.idGrupo()));
    if (lista === undefined) return;
    // Not everybody who manages a group is shown its members.
    if (lista && lista.length) this.lista.set(lista);
    const participante = this.lista().find((um) => mesmoId(um.id, id));
    if (participante) await this.addParticipantes(participante);
  }

  private async removerParticipante(participante: ParticipanteGrupo) {
    const remover = () => {
      this.saindo.add(String(participante.id));
      return this.grupoProvider.removerParticipante(this.idGrupo(), participante.id);
    };
    if (await this.actions.remove(participante.nome, remover)) this.tirar(participante);
    this.saindo.delete(String(participante.id));
  }

  private tirar(participante: ParticipanteGrupo) {
    this.lista.update((lista) => lista.filter((outro) => !mesmoId(outro.id, participante.id)));
  }

  private parametros(participante?: ParticipanteGrupo) {
    return { idGrupo: this.idGrupo(), participante, tipo: this.tipo() };
  }
}
