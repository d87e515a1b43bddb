import { Component, input } from '@angular/core';
import { TranslatePipe } from '../../base/translator';

/** An appointment's title and details, each if it has one. */
@Component({
  selector: 'compromisso-textos',
  imports: [TranslatePipe],
  template: `
    @if (titulo()) {
      <h3>{{ 'TÍTULO' | translate }}</h3>
      <p class="texto">{{ titulo() }}</p>
    }
    @if (descricao()) {
      <h3>{{ 'DETALHES' | translate }}</h3>
      <p class="texto">{{ descricao() }}</p>
    }
  `,
  styleUrl: 'acompanhamento.css',
})
export class CompromissoTextos {
  readonly titulo = input<string | null>();
  readonly descricao = input<string | null>();
}
