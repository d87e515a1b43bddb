import { Component, inject, input, signal } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { refused } from '../../base/service-client';
import type { Id } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type ParticipanteGrupo } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** Records why a member leaves, and then removes them. Closes with true once both are done. */
@Component({
  selector: 'page-grupo-motivo-desligamento',
  imports: [ComponentsModule],
  templateUrl: 'grupo-motivo-desligamento.html',
})
export class GrupoMotivoDesligamentoPage {
  readonly idGrupo = input<Id>(0);
  readonly participante = input<ParticipanteGrupo>();
  readonly tipo = input<Id>('1');

  readonly ocorrencias = reading(null, () => this.grupoProvider.getTipoOcorrencia());
  readonly form = new FormGroup({ anotacao: campo(Validators.required), ocorrencias: campo(Validators.required) });
  /** The platform has the request: another "Salvar" repeats only the removal. */
  readonly enviada = signal(false);
  readonly close = pageCloser<true>();
  readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  async onSubmit() {
    const participante = this.participante();
    if (!participante || !(await this.save(null, () => this.desligar(participante.id)))) return;
    void this.screen.toast('Sua solicitação foi enviada com sucesso!');
    this.close(true);
  }

  private async desligar(id: Id) {
    if (!this.enviada()) {
      const reply = await this.grupoProvider.solicitacaoDesligamento(
        this.idGrupo(),
        id,
        this.form.getRawValue(),
        this.tipo(),
      );
      if (refused(reply)) return reply;
      this.enviada.set(true);
      this.form.disable();
    }
    return this.grupoProvider.removerParticipante(this.idGrupo(), id);
  }
}
