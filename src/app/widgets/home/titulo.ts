import { Component, computed, input } from '@angular/core';
import type { ItemLayout } from '../../services/aplicativo';
import { TranslatePipe } from '../../shell/translator';
import { estilo } from './botao';

/** A section's title. */
@Component({
  selector: 'titulo',
  imports: [TranslatePipe],
  template: `<h2 [style]="estilo()">{{ config().label | translate }}</h2>`,
  styleUrl: 'fonte.css',
  styles: `
    :host {
      flex: 1;
    }
    h2 {
      margin: 20px 4px 6px;
      color: var(--cor);
      font:
        var(--fonte, 1.25rem) / 1.2 'Nunito Black',
        var(--ion-font-family);
    }
  `,
})
export class TituloComponent {
  readonly config = input.required<ItemLayout>();
  protected readonly estilo = computed(() => estilo(this.config()));
}
