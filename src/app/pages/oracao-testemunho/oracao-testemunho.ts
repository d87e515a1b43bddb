import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { OracaoProvider } from '../../services/oracao';
import { ComponentsModule } from '../../widgets/components';
import { PedidoCard } from '../../widgets/oracao/pedido-card';
import { termosDeOracao } from '../../widgets/oracao/termos';

/** One item by itself: a request's testimony, or a testimony's request. */
@Component({
  selector: 'page-oracao-testemunho',
  imports: [ComponentsModule, PedidoCard, PipesModule],
  template: `
    <app-header [texto]="termos.nome(isTestemunho())" (back)="close()" />
    <ion-content>
      @let lida = oracao();
      @if (lida && lida.id) {
        <pedido-card [autor]="lida.pessoa">
          <p slot="head">{{ lida.data | data: 'L HH:mm' }}</p>
          <div class="texto conteudo" [innerHTML]="lida.pedido | conteudo: 'membro'"></div>
        </pedido-card>
      } @else if (lida) {
        <sem-registro />
      }
      <list-end [list]="oracao" />
    </ion-content>
  `,
})
export class OracaoTestemunhoPage {
  readonly id = input<Id>();
  /** Only chooses the title. */
  readonly isTestemunho = input(false);
  readonly oracao = reading(null, () => this.oracaoProvider.getOracao(this.id()));
  readonly termos = termosDeOracao();
  readonly close = pageCloser();
  private readonly oracaoProvider = inject(OracaoProvider);
}
