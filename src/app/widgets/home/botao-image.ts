import { Component, computed, signal } from '@angular/core';
import { webAddress } from '../../device/links';
import { ImagemPipe } from '../../pipes/imagem';
import type { ItemLayout } from '../../services/aplicativo';
import { mesmoId } from '../../base/values';
import { TranslatePipe } from '../../base/translator';
import { Botao, tamanho } from './botao';
import { BotaoLegenda } from './botao-legenda';

/** Two items that institutions know by their ids are larger than their row. */
export function grande(item: ItemLayout) {
  return Boolean(item.image) && (mesmoId(item.id, 80262) || (mesmoId(item.id, 81708) && tamanho(item) === 4));
}

/** A tile's own picture, else that of its size. A file's name may well hold "http". */
export function imagem({ image, tamanho }: ItemLayout) {
  if (image) return webAddress(image) || (image.includes('https://') ? image : `${ApiConfig.DOWNLOAD_URL}/${image}`);
  return typeof tamanho === 'object' && tamanho?.imagem ? new ImagemPipe().transform(tamanho.imagem) : '';
}

/** A picture tile. */
@Component({
  selector: 'botao-image',
  imports: [BotaoLegenda, TranslatePipe],
  template: `
    <button type="button">
      @if (imagem(); as imagem) {
        <!-- A lost one stays unseen: its text would be drawn in the tile's colours, or not at all. -->
        <img
          [src]="imagem"
          [alt]="comLegenda() ? '' : (config().label | translate)"
          [style.opacity]="perdida() ? 0 : null"
          loading="lazy"
          (load)="perdida.set(false)"
          (error)="perdida.set(true)"
        />
      }
      <span class="degrade" [style.background]="degrade()"></span>
      @if (comLegenda()) {
        <botao-legenda [config]="config()" />
      } @else if (perdida()) {
        <span class="nome" aria-hidden="true">{{ config().label | translate }}</span>
      }
    </button>
  `,
  host: { '[class.grande]': 'novo()' },
  styleUrls: ['botao.css', 'botao-image.css'],
})
export class BotaoImage extends Botao {
  protected readonly novo = computed(() => grande(this.config()));
  protected readonly comLegenda = computed(() => Number(this.config().mostrar_label) === 1);
  protected readonly degrade = computed(
    () => `linear-gradient(${this.config().degrade_inicio}, ${this.config().degrade_fim})`,
  );
  protected readonly imagem = computed(() => imagem(this.config()));
  protected readonly perdida = signal(false);
}
