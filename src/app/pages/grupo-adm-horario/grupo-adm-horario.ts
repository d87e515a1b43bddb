import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type GrupoHorario, GrupoProvider } from '../../services/grupo';
import { diasDaSemana, frequencias } from '../../services/grupo-tipo';
import { ComponentsModule } from '../../widgets/components';
import { AddEntry } from '../../widgets/lists/add-entry';
import { BotaoOpcoes, rowActions } from '../../widgets/lists/row-actions';

/** When a group meets. */
@Component({
  selector: 'page-grupo-adm-horario',
  imports: [AddEntry, BotaoOpcoes, ComponentsModule],
  templateUrl: 'grupo-adm-horario.html',
})
export class GrupoAdmHorarioPage {
  /** The group's. */
  readonly id = input<Id>('');
  readonly horarios = reading(null, () => this.grupoProvider.getGrupoHorario(this.id()));
  readonly frequencias = frequencias;
  readonly close = pageCloser();
  private readonly actions = rowActions();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  getDiaSemana({ diaSemana }: GrupoHorario) {
    return diasDaSemana[Number(diaSemana) - 1] ?? 'Não Informado';
  }

  getHorario(hora: string | null | undefined) {
    return hora
      ? String(hora)
          .padStart(4, '0')
          .replace(/^(..)(..).*/, '$1:$2')
      : '--:--';
  }

  async addHorario(horario?: GrupoHorario) {
    await this.screen.open('GrupoAdmHorarioAddPage', { horario, id: horario?.id, idGrupo: this.id() });
    await this.horarios.again();
  }

  selecionarHorario(horario: GrupoHorario) {
    return this.actions.options([
      { text: 'Editar', run: () => this.editar(horario) },
      { text: 'Remover', destructive: true, run: () => this.remover(horario) },
    ]);
  }

  private async editar(tocado: GrupoHorario) {
    const horario = await this.horarios.currentRow(tocado);
    if (horario) await this.addHorario(horario);
  }

  private async remover({ id }: GrupoHorario) {
    const pergunta = { title: 'Atenção', message: 'Confirma exclusão de horário?', refused: this.horarios.again };
    if (!(await this.actions.remove(pergunta, () => this.grupoProvider.removerHorario(id!)))) return;
    void this.screen.toast('Horário removido sucesso!');
    this.horarios.update((horarios) => horarios.filter((horario) => horario.id !== id));
    await this.horarios.again();
  }
}
