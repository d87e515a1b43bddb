import { Component, computed, inject, input } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { Id } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type InscritoReuniao } from '../../services/grupo';
import type { Familiar } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';
import { InscritoHead } from '../../widgets/grupo/inscrito';

/** Records a check-in, or the check-out of whoever has one. Closes with true once the platform has it. */
@Component({
  selector: 'page-grupo-check-pessoa-detalhes',
  imports: [ComponentsModule, InscritoHead],
  templateUrl: 'grupo-check-pessoa-detalhes.html',
})
export class GrupoCheckPessoaDetalhesPage {
  readonly pessoa = input<InscritoReuniao>();
  readonly responsavel = input<Familiar | null>(null);
  readonly isMenor = input(false);
  readonly idReuniao = input<Id>('');

  readonly sentido = computed(() => (this.pessoa()?.checkin ? 'Checkout' : 'Checkin'));
  readonly form = new FormGroup({ observacao: new FormControl('') });
  readonly close = pageCloser<true>();
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  async onSubmit({ id, entidade, idEntidade, checkin }: InscritoReuniao) {
    const { observacao } = this.form.value;
    const idResponsavel = this.responsavel()?.id ?? null;
    const check = () =>
      this.grupoProvider.check(id, entidade, idEntidade, observacao, idResponsavel, !checkin, this.idReuniao());
    if (!(await this.save('Salvando', check))) return;
    void this.screen.toast(checkin ? 'Checkout realizado com sucesso!' : 'Checkin realizado com sucesso!');
    this.close(true);
  }
}
