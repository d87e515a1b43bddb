import { Component, inject, input } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { Id } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { MdaProvider } from '../../services/mda';
import { ComponentsModule } from '../../widgets/components';
import { textoObrigatorio } from '../../widgets/fields/field-control';
import { DataEHora } from '../../widgets/mda/data-e-hora';

/** Schedules a pair's next meeting. */
@Component({
  selector: 'page-mda-encontro',
  imports: [ComponentsModule, DataEHora],
  templateUrl: 'mda-encontro.html',
})
export class MdaEncontroPage {
  readonly idMda = input<Id>('');
  readonly idMdaEncontroTipo = input<Id | null>(null);
  readonly form = new FormGroup({ data: textoObrigatorio(), hora: textoObrigatorio(), descricao: textoObrigatorio() });
  readonly close = pageCloser();
  private readonly save = saver();
  private readonly mdaProvider = inject(MdaProvider);

  async onSubmit() {
    if (this.form.invalid) return;
    const encontro = { ...this.form.getRawValue(), idMda: this.idMda(), idMdaEncontroTipo: this.idMdaEncontroTipo() };
    if (await this.save('Carregando', () => this.mdaProvider.salvarMda(encontro))) this.close();
  }
}
