import { Component, input, output } from '@angular/core';
import funnel from 'ionicons/funnel.svg';
import { ComponentsModule } from '../components';

/** The funnel at the end of a list's header. */
@Component({
  selector: 'botao-filtro',
  imports: [ComponentsModule],
  template: `
    <ion-buttons>
      <ion-button [disabled]="disabled()" [attr.aria-label]="'Filtrar' | translate" (click)="filtrar.emit()">
        <ion-icon slot="icon-only" [icon]="funnel" aria-hidden="true" />
      </ion-button>
    </ion-buttons>
  `,
})
export class BotaoFiltro {
  readonly disabled = input(false);
  readonly filtrar = output();
  protected readonly funnel = funnel;
}
