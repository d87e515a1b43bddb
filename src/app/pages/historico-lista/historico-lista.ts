import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { MdaProvider } from '../../services/mda';
import { ComponentsModule } from '../../widgets/components';
import { AddEntry } from '../../widgets/lists/add-entry';
import { CartaoDatado } from '../../widgets/mda/cartao-datado';

/** What a mentor has written down about a pair. */
@Component({
  selector: 'page-historico-lista',
  imports: [ComponentsModule, AddEntry, CartaoDatado],
  template: `
    <app-header titulo="Lista de Históricos" (back)="close()" />
    <ion-content>
      <add-entry label="Adicionar Histórico" (click)="addHistorico()" />
      @for (historico of historicos.rows(); track $index) {
        <cartao-datado formato="L" [data]="historico.data" [texto]="historico.resumo" />
      }
      <list-end [list]="historicos"><sem-registro texto="Nenhum registro localizado" /></list-end>
    </ion-content>
  `,
})
export class HistoricoListaPage {
  readonly idMda = input<Id>('');
  readonly historicos = reading('Carregando', () => this.mdaProvider.getHistoricos(this.idMda()));
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly mdaProvider = inject(MdaProvider);

  async addHistorico() {
    await this.screen.open('HistoricoPage', { idMda: this.idMda(), idMdaEncontro: false as const });
    await this.historicos.again(null);
  }
}
