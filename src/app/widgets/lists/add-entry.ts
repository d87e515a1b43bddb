import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import add from 'ionicons/add.svg';
import { TranslatePipe } from '../../base/translator';

/** The button above a list that adds to it. A tap is the page's own (click). */
@Component({
  selector: 'add-entry',
  imports: [IonButton, IonIcon, TranslatePipe],
  template: `
    <ion-button fill="outline" expand="block">
      <ion-icon slot="start" [icon]="icon()" aria-hidden="true" />
      {{ label() | translate }}
    </ion-button>
  `,
  styles: `
    :host {
      display: block;
      max-width: 664px;
      margin-inline: auto;
      padding: 2px 16px;
    }
    ion-button {
      --background: var(--ion-background-color);
      --padding-start: 16px;
      --padding-end: 16px;
      overflow-wrap: anywhere;
    }
  `,
})
export class AddEntry {
  /** A key of the translation tables. */
  readonly label = input.required<string>();
  readonly icon = input(add);
}
