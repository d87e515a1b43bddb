import { Component, input } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import type { Bloco } from '../../services/evento';
import { ComponentsModule } from '../components';

/** A rich text, a video or a picture of a layout; nothing for another kind. */
@Component({
  selector: 'evento-bloco',
  imports: [ComponentsModule, PipesModule],
  template: `
    @let conteudo = bloco().conteudo ?? '';
    @switch (+bloco().tipo) {
      @case (1) {
        <div class="conteudo" [innerHTML]="conteudo | conteudo: modo()"></div>
      }
      @case (2) {
        <ion-card><video-player [video]="conteudo" [id]="bloco().ordem ?? 1" /></ion-card>
      }
      @case (3) {
        <img [src]="conteudo | imagem" alt="" loading="lazy" />
      }
    }
  `,
  styles: `
    :host,
    img {
      display: block;
      width: 100%;
    }
    .conteudo {
      display: flow-root;
      padding: 8px 16px;
    }
    /* As in the platform's editor: each line is a paragraph, and an empty one parts the text. */
    .conteudo ::ng-deep p {
      margin-block: 0;
    }
  `,
})
export class EventoBloco {
  readonly bloco = input.required<Bloco>();
  /** In an event's layout, the text's line ends count. */
  readonly modo = input<'layout' | 'html'>('layout');
}
