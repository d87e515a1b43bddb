import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { AcompanhamentoProvider } from '../../services/acompanhamento';
import { AcompanhamentoLista } from '../../widgets/acompanhamento/acompanhamento-lista';
import { ComponentsModule } from '../../widgets/components';

/** All follow-ups of one person. */
@Component({
  selector: 'page-acompanhamento-pessoa',
  imports: [AcompanhamentoLista, ComponentsModule],
  template: `
    <app-header titulo="Acompanhamentos" (back)="close()" />
    <ion-content>
      <acompanhamento-lista lista="pessoa" [leitura]="historicoList" [linhas]="historicoList()" />
    </ion-content>
  `,
})
export class AcompanhamentoPessoaPage {
  readonly idPessoa = input<Id>();
  readonly historicoList = reading('Carregando', () =>
    this.acompanhamentoProvider.getHistoricoByIdPessoa(this.idPessoa()),
  );
  readonly close = pageCloser();
  private readonly acompanhamentoProvider = inject(AcompanhamentoProvider);
}
