import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { CaixaForm, type Movimento } from '../../widgets/grupo/caixa-form';

/** Hands a group's cash over to the institution. Whether there is enough is the platform's to say. */
@Component({
  selector: 'page-grupo-caixa-transferencia',
  imports: [CaixaForm, ComponentsModule],
  template: `
    <app-header titulo="Transferir para Igreja" (back)="close()" />
    <ion-content>
      <caixa-form sucesso="Transferência realizada com sucesso!" [idGrupoCaixa]="idGrupoCaixa()" [salvar]="salvar" />
    </ion-content>
  `,
})
export class GrupoCaixaTransferenciaPage {
  readonly idGrupoCaixa = input<Id>('');
  readonly close = pageCloser<unknown>();
  private readonly grupoProvider = inject(GrupoProvider);

  readonly salvar = (movimento: Movimento) =>
    this.grupoProvider.salvarCaixaTransferencia({ ...movimento, idPessoa: null });
}
