import { computed, Directive, input } from '@angular/core';
import type { ItemLayout } from '../../services/aplicativo';
import type { Id } from '../../base/values';

/** An item's own style values; what it leaves out, the widgets' styles decide. */
export function estilo(item: ItemLayout) {
  // Pixels that grow with the text size that the person chose.
  const size = (pixels: Id | undefined) => (Number(pixels) ? `${Number(pixels) / 16}rem` : undefined);
  return {
    '--cor': item.font_color,
    '--fonte': size(item.font_size),
    '--peso': peso(item),
    '--borda': Number(item.border_size) ? `${item.border_size}px solid ${item.border_color}` : undefined,
    '--icone': size(item.icon_size),
  };
}

/** The caption's emphasis: `negrito` decides, and without it the item's own weight. */
export function peso({ negrito, font_weight, tipo_botao }: ItemLayout) {
  if (Number(negrito)) return Number(negrito) === 1 ? 400 : 900;
  if (!Number(font_weight)) return undefined;
  return Number(font_weight) + (Number(tipo_botao) === 1 ? 0 : 100);
}

/** The size code of a tile. */
export function tamanho({ tamanho }: ItemLayout) {
  return Number(typeof tamanho === 'object' ? tamanho?.id : tamanho);
}

/** What the three tiles share: a real button in a box of the code's size. */
@Directive({ host: { '[class]': 'classes()', '[style]': 'estilo()' } })
export abstract class Botao {
  readonly config = input.required<ItemLayout>();
  protected readonly estilo = computed(() => estilo(this.config()));
  protected readonly classes = computed(() => {
    const { margem, ordem, font_align, negrito } = this.config();
    return {
      [`t${tamanho(this.config())}`]: true,
      [`o${ordem}`]: true,
      [font_align ?? 'center']: true,
      margem: Number(margem) === 1,
      display: Number(negrito) === 3,
    };
  });
}
