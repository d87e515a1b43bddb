import { Component, input } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import type { PlanoContribuicao } from '../../services/contribua';
import { ComponentsModule } from '../components';

/** What a page about one plan ends with. */
@Component({
  selector: 'plano-descricao',
  imports: [ComponentsModule, PipesModule],
  template: `
    @if (plano().observacao; as observacao) {
      <ion-card><ion-card-content class="conteudo" [innerHTML]="observacao | conteudo: 'html'" /></ion-card>
    }
  `,
})
export class PlanoDescricao {
  readonly plano = input.required<PlanoContribuicao>();
}
