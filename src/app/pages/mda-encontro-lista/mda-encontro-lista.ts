import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { MdaProvider } from '../../services/mda';
import { ComponentsModule } from '../../widgets/components';
import { CartaoDatado } from '../../widgets/mda/cartao-datado';

@Component({
  selector: 'page-mda-encontro-lista',
  imports: [ComponentsModule, CartaoDatado],
  template: `
    <app-header titulo="Últimos Encontros" (back)="close()" />
    <ion-content>
      @for (encontro of encontros.rows(); track $index) {
        <cartao-datado formato="L HH:mm" [data]="encontro.data" [texto]="encontro.descricao" />
      }
      <list-end [list]="encontros"><sem-registro texto="Nenhum registro localizado" /></list-end>
    </ion-content>
  `,
})
export class MdaEncontroListaPage {
  readonly idMda = input<Id>('');
  readonly encontros = reading('Carregando', () => this.mdaProvider.ultimosEncontros(this.idMda()));
  readonly close = pageCloser();
  private readonly mdaProvider = inject(MdaProvider);
}
