import { Component, computed } from '@angular/core';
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
        <!-- A lost one stays unseen, since the button's name may be its own. -->
        <img
          #foto
          [src]="imagem"
          [alt]="comLegenda() ? '' : (config().label | translate)"
          loading="lazy"
          (load)="foto.style.opacity = ''"
          (error)="foto.style.opacity = '0'"
        />
      }
      <span class="degrade" [style.background]="degrade()"></span>
      @if (comLegenda()) {
        <botao-legenda [config]="config()" />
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
}
