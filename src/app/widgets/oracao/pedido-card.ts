import { Component, input, ViewEncapsulation } from '@angular/core';
import { ImagemPipe } from '../../pipes/imagem';
import type { Autor } from '../../services/pedidos';
import { ComponentsModule } from '../components';

/**
 * A prayer, a request or an answer. Slot "head" holds the lines under the title, slot "end" a button beside them; the
 * rest follows the text: markup as `class="texto conteudo"`, buttons in a <footer>.
 */
@Component({
  selector: 'pedido-card',
  imports: [ComponentsModule, ImagemPipe],
  template: `
    <ion-card>
      <header>
        @if (!semFoto()) {
          <preload-image class="avatar-image" [src]="autor()?.foto | imagem" />
        }
        <div>
          @if (titulo() ?? autor()?.nome; as titulo) {
            <h2>{{ titulo }}</h2>
          }
          <ng-content select="[slot=head]" />
        </div>
        <ng-content select="[slot=end]" />
      </header>
      @if (texto()) {
        <p class="texto">{{ texto() }}</p>
      }
      <ng-content />
    </ion-card>
  `,
  encapsulation: ViewEncapsulation.None,
  styleUrl: 'pedido-card.css',
})
export class PedidoCard {
  readonly autor = input<Autor | null>();
  readonly semFoto = input(false);
  /** By default the author's name. */
  readonly titulo = input<string | null>();
  /** Plain text. */
  readonly texto = input<string | null>();
}
