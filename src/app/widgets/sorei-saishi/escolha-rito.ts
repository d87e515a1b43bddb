import { Component, signal } from '@angular/core';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { TranslatePipe } from '../../base/translator';

/** Chooses between the two rites: the periodic memorial service, and a spirit's own memorial. */
@Component({
  selector: 'escolha-rito',
  imports: [IonSegment, IonSegmentButton, TranslatePipe],
  template: `
    <ion-segment [value]="tipoSegment()" (ionChange)="tipoSegment.set($any($event.detail.value))">
      <ion-segment-button value="nensai">{{ 'Nensai' | translate }}</ion-segment-button>
      <ion-segment-button value="ireisai">{{ 'Ireisai' | translate }}</ion-segment-button>
    </ion-segment>
  `,
  styles: ':host { display: block; max-width: 664px; margin-inline: auto; }',
})
export class EscolhaRito {
  readonly tipoSegment = signal<'nensai' | 'ireisai'>('nensai');
}
