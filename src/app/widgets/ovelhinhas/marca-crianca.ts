import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '../../base/translator';
import { Icone } from '../icone';

const marcas = {
  especial: { classe: 'fas fa-wheelchair', rotulo: 'Necessidades Especiais' },
  alimenticia: { classe: 'fas fa-utensils', rotulo: 'Necessidades Alimenticia' },
  primeira: { classe: '', rotulo: 'Primeira participação' },
};

/** The icon of a child's needs, or of its first visit, which the platform names. */
@Component({
  selector: 'marca-crianca',
  imports: [Icone, TranslatePipe],
  template: `
    <i
      role="img"
      [icone]="icone() || marca().classe"
      [class.riscada]="tipo() === 'alimenticia'"
      [attr.aria-label]="marca().rotulo | translate"
    ></i>
  `,
  styles: `
    :host {
      position: relative;
      display: inline-block;
      flex: none;
      width: 1.25rem;
      text-align: center;
    }
    .riscada::after {
      content: '';
      position: absolute;
      inset: calc(50% - 1px) -2px auto;
      border-top: 2px solid;
      outline: 1px solid var(--ion-background-color);
      rotate: 45deg;
    }
  `,
})
export class MarcaCrianca {
  readonly tipo = input.required<keyof typeof marcas>();
  readonly icone = input<string | null>();
  protected readonly marca = computed(() => marcas[this.tipo()]);
}
