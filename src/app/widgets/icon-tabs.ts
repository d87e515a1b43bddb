import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { TranslatePipe } from '../base/translator';

/** Up to four tabs in a page's header, each an icon over its label. */
@Component({
  selector: 'icon-tabs',
  imports: [IonIcon, IonLabel, IonSegment, IonSegmentButton, TranslatePipe],
  template: `
    <ion-segment class="com-icones" [value]="value()" (ionChange)="chosen.emit($any($event.detail.value))">
      @for (aba of abas(); track aba.valor) {
        <ion-segment-button [value]="aba.valor">
          <ion-icon [icon]="aba.icone" aria-hidden="true" />
          <ion-label>{{ aba.rotulo | translate }}</ion-label>
        </ion-segment-button>
      }
    </ion-segment>
  `,
  styles: ':host { display: block; }',
})
export class IconTabs<T extends string> {
  readonly abas = input.required<readonly { valor: T; rotulo: string; icone: string }[]>();
  readonly value = input.required<T>();
  readonly chosen = output<T>();
}
