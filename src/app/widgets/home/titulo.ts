import { Component, computed, input } from '@angular/core';
import type { ItemLayout } from '../../services/aplicativo';
import { TranslatePipe } from '../../base/translator';
import { estilo } from './botao';

/** A section's title. */
@Component({
  selector: 'titulo',
  imports: [TranslatePipe],
  template: `
    <h2 [style]="estilo()">
      @if (config().target) {
        <button type="button">{{ config().label | translate }}</button>
      } @else {
        {{ config().label | translate }}
      }
    </h2>
  `,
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
    button {
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
    }
  `,
})
export class TituloComponent {
  readonly config = input.required<ItemLayout>();
  protected readonly estilo = computed(() => estilo(this.config()));
}
