import { Component, inject, input, type OnInit } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import type { Id } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Acompanhamento, AcompanhamentoProvider } from '../../services/acompanhamento';
import { AcompanhamentoEscolha } from '../../widgets/acompanhamento/acompanhamento-escolha';
import { validateAllFormFields } from '../../widgets/acompanhamento/formulario';
import { comStatus, porId } from '../../widgets/acompanhamento/regras';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** Ends a follow-up with a final status and its description. Gives what has changed. */
@Component({
  selector: 'page-acompanhamento-finalizar',
  imports: [AcompanhamentoEscolha, ComponentsModule],
  templateUrl: 'acompanhamento-finalizar.html',
})
export class AcompanhamentoFinalizarPage implements OnInit {
  readonly acompanhamento = input<Acompanhamento>();
  readonly statusList = reading('Carregando', () => this.acompanhamentoProvider.getStatusFinalizar());
  readonly form = new FormGroup({
    idAcompanhamentoStatus: campo<Id>(Validators.required),
    descricao: campo(Validators.required),
  });
  readonly close = pageCloser<Partial<Acompanhamento>>();
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly acompanhamentoProvider = inject(AcompanhamentoProvider);

  ngOnInit() {
    this.form.patchValue({ descricao: this.acompanhamento()?.descricao ?? null });
  }

  async salvar() {
    const { idAcompanhamentoStatus, descricao } = this.form.getRawValue();
    const status = porId(this.statusList(), idAcompanhamentoStatus);
    if (!validateAllFormFields(this.form) || !status) return;
    const finalizar = () =>
      this.acompanhamentoProvider.finalizarAcompanhamento(this.acompanhamento()?.id, status.id, descricao);
    if (!(await this.save('Carregando', finalizar))) return;
    this.close({ ...comStatus(status), descricao });
    void this.screen.toast('Acompanhamento finalizado com sucesso');
  }
}
