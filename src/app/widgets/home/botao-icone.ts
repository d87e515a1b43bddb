import { Component, computed } from '@angular/core';
import type { ItemLayout } from '../../services/aplicativo';
import { Icone } from '../icone';
import { Botao } from './botao';
import { BotaoLegenda } from './botao-legenda';

/** An icon's style class: a bare name is completed. None for a picture's address, or for no icon. */
export function classeIcone({ icon }: ItemLayout) {
  if (!icon || icon.includes('http')) return '';
  return icon.includes(' fa-') ? icon : `fas fa-${icon}`;
}

/** An icon tile. */
@Component({
  selector: 'botao-icone',
  imports: [BotaoLegenda, Icone],
  template: `
    <button type="button" [style.background]="fundo()">
      @if (classe(); as classe) {
        <i [icone]="classe" aria-hidden="true"></i>
      } @else if (config().icon; as imagem) {
        <img [src]="imagem" alt="" loading="lazy" />
      }
      <botao-legenda [config]="config()" />
    </button>
  `,
  styleUrls: ['botao.css', 'botao-icone.css'],
})
export class BotaoIcone extends Botao {
  protected readonly classe = computed(() => classeIcone(this.config()));
  protected readonly fundo = computed(() => {
    const { icon_backcolor, icon_backcolor_transparent } = this.config();
    return Number(icon_backcolor_transparent) === 1 ? null : icon_backcolor;
  });
}
