import { Component, inject, input } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import type { Id } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Acompanhamento, AcompanhamentoProvider, horarios } from '../../services/acompanhamento';
import { AcompanhamentoEscolha } from '../../widgets/acompanhamento/acompanhamento-escolha';
import { AcompanhamentoPeriodo } from '../../widgets/acompanhamento/acompanhamento-periodo';
import { camposDoPeriodo, validateAllFormFields } from '../../widgets/acompanhamento/formulario';
import { comStatus, porId } from '../../widgets/acompanhamento/regras';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** Moves a follow-up to another time, for a reason that becomes its status. Gives what has changed. */
@Component({
  selector: 'page-acompanhamento-reagendar',
  imports: [AcompanhamentoEscolha, AcompanhamentoPeriodo, ComponentsModule],
  templateUrl: 'acompanhamento-reagendar.html',
})
export class AcompanhamentoReagendarPage {
  readonly acompanhamento = input<Acompanhamento>();
  readonly statusList = reading('Carregando', () => this.acompanhamentoProvider.getStatusReagendar());
  readonly form = new FormGroup({ ...camposDoPeriodo(), idAcompanhamentoStatus: campo<Id>(Validators.required) });
  readonly close = pageCloser<Partial<Acompanhamento>>();
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly acompanhamentoProvider = inject(AcompanhamentoProvider);

  async reagendar() {
    const valor = this.form.getRawValue();
    const status = porId(this.statusList(), valor.idAcompanhamentoStatus);
    if (!validateAllFormFields(this.form) || !status) return;
    const dados = { idAcompanhamentoStatus: status.id, ...horarios(valor), id: this.acompanhamento()?.id };
    if (!(await this.save('Carregando', () => this.acompanhamentoProvider.reagendarAcompanhamento(dados)))) return;
    this.close({ ...comStatus(status), ...horarios(valor) });
    void this.screen.toast('Acompanhamento reagendado com sucesso');
  }
}
