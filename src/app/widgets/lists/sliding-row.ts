import { Component, ElementRef, inject, input, signal, viewChild } from '@angular/core';
import { IonItemOption } from '@ionic/angular/ion-item-option';
import { IonItemOptions } from '@ionic/angular/ion-item-options';
import { IonItemSliding } from '@ionic/angular/ion-item-sliding';
import { TranslatePipe } from '../../base/translator';
import { BotaoOpcoes, type RowAction, rowActions } from './row-actions';

/**
 * A row with actions behind its two ends, which sliding it shows. The keyboard and a screen reader find them all behind
 * a "more" button that shows only while it has the focus. `--acao-start` and `--acao-end` are the width of one action.
 */
@Component({
  selector: 'sliding-row',
  imports: [BotaoOpcoes, IonItemOption, IonItemOptions, IonItemSliding, TranslatePipe],
  template: `
    <ion-item-sliding [disabled]="!start().length && !end().length" (ionDrag)="dragged.set(true)">
      <ng-content />
      @for (side of sides; track side) {
        <ion-item-options [side]="side">
          @for (action of side === 'start' ? start() : end(); track action.text) {
            <ion-item-option
              [color]="action.destructive ? 'danger' : 'primary'"
              [style.width]="'var(--acao-' + side + ', 104px)'"
              (click)="run(action, $event)"
            >
              {{ action.text | translate }}
            </ion-item-option>
          }
        </ion-item-options>
      }
    </ion-item-sliding>
    @if (start().length || end().length) {
      <botao-opcoes [nome]="nome()" (click)="options($event)" />
    }
  `,
  host: { '(pointerdown)': 'press()', '(click)': 'openOption()' },
  styles: `
    :host {
      position: relative;
      display: block;
    }
    ion-item-option {
      font-weight: 600;
      text-transform: none;
    }
    botao-opcoes {
      position: absolute;
      bottom: 4px;
      inset-inline-start: 20px;
      z-index: 2;
      border-radius: 12px;
      background: var(--superficie);
    }
    botao-opcoes:not(:focus-within) {
      opacity: 0;
      pointer-events: none;
    }
  `,
})
export class SlidingRow {
  /** Whose row, for a screen reader. */
  readonly nome = input.required<string>();
  readonly start = input<RowAction[]>([]);
  readonly end = input<RowAction[]>([]);
  /** A tap shows the end's actions too, or those of the side named, unless it closes a row that is open. */
  readonly tap = input<boolean | 'start' | 'end'>(false);

  protected readonly sides = ['start', 'end'] as const;
  /** A mouse ends its drag with a click. */
  protected readonly dragged = signal(false);
  /** Another row closes as the finger comes down, before the click. */
  private wasOpen = false;
  private readonly sliding = viewChild.required(IonItemSliding);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly actions = rowActions();

  protected press() {
    this.dragged.set(false);
    this.wasOpen = Boolean(document.querySelector('.item-sliding-active-slide:not(.item-sliding-closing)'));
  }

  protected async openOption() {
    if (this.dragged() || (await this.sliding().closeOpened()) || this.wasOpen) return;
    const side = this.tap() === 'start' ? 'start' : 'end';
    if (!this.tap() || !this[side]().length) return;
    // Opened while it still closes, the framework's row would keep its actions dead for good.
    while (this.host.querySelector('.item-sliding-closing')) await new Promise(requestAnimationFrame);
    await this.sliding().open(side);
  }

  protected run(action: RowAction, event: Event) {
    event.stopPropagation();
    void this.sliding().close();
    action.run();
  }

  protected options(event: Event) {
    event.stopPropagation();
    return this.actions.options([...this.end(), ...this.start()]);
  }
}
