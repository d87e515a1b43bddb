import { Component, input } from '@angular/core';
import type { Acompanhamento } from '../../services/acompanhamento';
import { Icone } from '../icone';
import { getIcon } from './regras';

/** The icon of a follow-up's category, and what the page puts beside it: an h2, a p beneath. */
@Component({
  selector: 'acompanhamento-titulo',
  imports: [Icone],
  template: `
    <i class="icone-acompanhamento" [icone]="getIcon(de().icone)" [style.color]="de().cor" aria-hidden="true"></i>
    <div><ng-content /></div>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 14px;
      padding: 16px 16px 12px;
    }
    i {
      flex: none;
      width: 40px;
      font-size: 30px;
    }
    div {
      min-width: 0;
    }
  `,
})
export class AcompanhamentoTitulo {
  readonly de = input.required<Acompanhamento>();
  protected readonly getIcon = getIcon;
}
