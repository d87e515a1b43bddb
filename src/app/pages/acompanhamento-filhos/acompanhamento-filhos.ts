import { Component, computed, inject, input } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { type Acompanhamento, AcompanhamentoProvider } from '../../services/acompanhamento';
import { AcompanhamentoTitulo } from '../../widgets/acompanhamento/acompanhamento-titulo';
import { ComponentsModule } from '../../widgets/components';

/** The category of a chain, and a blank row for each follow-up forwarded into it. No other page leads here. */
@Component({
  selector: 'page-acompanhamento-filhos',
  imports: [AcompanhamentoTitulo, ComponentsModule],
  template: `
    <app-header titulo="Lista de Históricos" (back)="close()" />
    <ion-content>
      <ion-card>
        @if (cadeia()?.acompanhamentoPai; as pai) {
          <acompanhamento-titulo [de]="pai"
            ><strong class="categoria">{{ pai.categoria }}</strong></acompanhamento-titulo
          >
        }
        @for (filho of filhos(); track $index) {
          <ion-item />
        }
      </ion-card>
      <list-end [list]="cadeia" />
    </ion-content>
  `,
  styles: '.categoria { font-size: 1.125rem; text-transform: capitalize; }',
})
export class AcompanhamentoFilhosPage {
  readonly acompanhamento = input<Acompanhamento>();
  readonly cadeia = reading('Carregando', () =>
    this.acompanhamentoProvider.acompanhamentosFilhos({
      idAcompanhamentoPai: this.acompanhamento()?.idAcompanhamentoPai,
      idAcompanhamento: this.acompanhamento()?.id,
    }),
  );
  readonly filhos = computed(() => rowsOf(this.cadeia()?.acompanhamentoFilho));
  readonly close = pageCloser();
  private readonly acompanhamentoProvider = inject(AcompanhamentoProvider);
}
