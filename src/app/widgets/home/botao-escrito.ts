import { Component } from '@angular/core';
import { Botao } from './botao';
import { BotaoLegenda } from './botao-legenda';

/** A text tile. */
@Component({
  selector: 'botao-escrito',
  imports: [BotaoLegenda],
  template: `
    <button type="button" [style.background]="config().icon_backcolor">
      <botao-legenda [config]="config()" />
    </button>
  `,
  styleUrls: ['botao.css', 'botao-escrito.css'],
})
export class BotaoEscrito extends Botao {}
