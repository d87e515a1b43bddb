import { Component, input } from '@angular/core';
import { DataPipe } from '../../pipes/data';
import { ComponentsModule } from '../components';

/** A text under its date. */
@Component({
  selector: 'cartao-datado',
  imports: [ComponentsModule, DataPipe],
  template: `
    <ion-card class="ion-padding">
      <ion-card-title class="centro">{{ data() === null ? '---' : (data() | data: formato()) }}</ion-card-title>
      @if (texto()) {
        <p>{{ texto() }}</p>
      }
    </ion-card>
  `,
  styles: 'p { margin: 8px 0 0; font-size: 1rem; overflow-wrap: anywhere; white-space: pre-line; }',
})
export class CartaoDatado {
  readonly data = input.required<string | null | undefined>();
  readonly formato = input.required<string>();
  readonly texto = input.required<string | null | undefined>();
}
