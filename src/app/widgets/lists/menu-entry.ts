import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';

/** A line of a card that leads on: an icon, and the label inside. A tap is the page's own (click). */
@Component({
  selector: 'menu-entry',
  imports: [IonIcon, IonItem, IonLabel],
  template: `
    <ion-item button detail lines="none">
      <ion-icon slot="start" [icon]="icone()" aria-hidden="true" />
      <ion-label><ng-content /></ion-label>
      <ng-content select="[slot=end]" />
    </ion-item>
  `,
  styles: `
    :host {
      display: block;
    }
    ion-icon {
      margin-inline-end: 14px;
      color: var(--texto-suave);
      font-size: 20px;
    }
    /* An institution's words come as they are written inside a sentence. */
    ion-label::first-letter {
      text-transform: uppercase;
    }
  `,
})
export class MenuEntry {
  readonly icone = input.required<string>();
}
