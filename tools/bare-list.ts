import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonItem } from '@ionic/angular/ion-item';
import { IonToggle } from '@ionic/angular/ion-toggle';

/** The least list of switches. */
@Component({
  selector: 'bare-list',
  imports: [IonContent, IonItem, IonToggle],
  template: `
    <ion-content>
      @for (row of rows; track $index) {
        <ion-item
          ><ion-toggle>Row {{ $index }}</ion-toggle></ion-item
        >
      }
    </ion-content>
  `,
})
export class BareList {
  rows: unknown[] = [];
}
