import { Component, input } from '@angular/core';
import { TranslatePipe } from '../../base/translator';
import type { Status } from './regras';

/** The labelled values of a card, two to a row; `class="inteiro"` takes a whole one. */
@Component({
  selector: 'contribua-dados',
  template: '<ng-content />',
  styles:
    ':host { display: grid; grid-template-columns: repeat(auto-fit, minmax(max(7rem, 40%), auto)); gap: 12px 8px; margin: 16px; }',
})
export class ContribuaDados {}

@Component({
  selector: 'contribua-dado',
  imports: [TranslatePipe],
  template: '<b>{{ label() | translate }}{{ sufixo() }}</b> <span><ng-content /></span>',
  styles: `
    :host {
      min-width: 0;
    }
    :host(.inteiro) {
      grid-column: 1 / -1;
    }
    :host(.inicio) {
      grid-column: 1;
    }
    b {
      color: var(--texto-suave);
      font-weight: 600;
    }
    span {
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: var(--linhas, 2);
      margin-top: 2px;
      font-size: 1rem;
      overflow-wrap: anywhere;
      text-transform: var(--letras, uppercase);
    }
  `,
})
export class ContribuaDado {
  readonly label = input.required<string>();
  /** Follows the translated label. */
  readonly sufixo = input('');
}

/** The colour lies behind the word: green and orange letters could hardly be read. */
@Component({
  selector: 'contribua-status',
  imports: [TranslatePipe],
  template: '{{ status().text | translate }}',
  host: { '[class]': 'status().cor' },
  styles: `
    :host {
      display: inline-block;
      padding: 3px 10px;
      border-radius: 99px;
      background: var(--ion-item-border-color);
      font-size: 0.8125rem;
      font-weight: 700;
    }
    :host(.verde) {
      background: #00ad55;
    }
    :host(.laranja) {
      background: #e09b06;
    }
    :host(.vermelho) {
      background: #cc1010;
      color: #fff;
    }
  `,
})
export class ContribuaStatus {
  readonly status = input.required<Status>();
}

export const DadosModule = [ContribuaDados, ContribuaDado, ContribuaStatus] as const;
