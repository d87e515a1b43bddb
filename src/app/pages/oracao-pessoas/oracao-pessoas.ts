import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { OracaoProvider } from '../../services/oracao';
import { ComponentsModule } from '../../widgets/components';

/** Who has marked one of the person's own items. */
@Component({
  selector: 'page-oracao-pessoas',
  imports: [ComponentsModule, PipesModule],
  template: `
    <app-header
      [texto]="
        isTestemunho()
          ? ('Pessoas deram ' | translate) + ' ' + ('amem' | nomenclatura)
          : ('Pessoas orando por você' | translate)
      "
      (back)="close()"
    />
    <ion-content>
      <ion-card>
        @for (pessoa of pessoas.rows(); track $index) {
          <app-pessoa [pessoa]="pessoa" [button]="false" />
        }
      </ion-card>
      <list-end [list]="pessoas"><sem-registro texto="Nenhum Registro Localizado" /></list-end>
    </ion-content>
  `,
})
export class OracaoPessoasPage {
  readonly idOracao = input<Id>();
  readonly isTestemunho = input(false);
  readonly pessoas = reading('Carregando', () => this.oracaoProvider.getPessoaOrando(this.idOracao()));
  readonly close = pageCloser();
  private readonly oracaoProvider = inject(OracaoProvider);
}
