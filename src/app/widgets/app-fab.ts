import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import add from 'ionicons/add.svg';
import { TranslatePipe } from '../base/translator';

/** A page's floating button, in its ion-content. A tap is the page's own (click). */
@Component({
  selector: 'app-fab',
  imports: [IonButton, IonIcon, TranslatePipe],
  host: { slot: 'fixed' },
  template: `
    <ion-button shape="round" [attr.aria-label]="label() | translate">
      <ion-icon slot="icon-only" [icon]="icon()" aria-hidden="true" />
    </ion-button>
  `,
  styles: `
    :host {
      position: absolute;
      inset-inline-end: max(16px, 50% - 332px);
      bottom: calc(16px + var(--ion-safe-area-bottom, 0px));
    }
    ion-button {
      --border-radius: 50%;
      width: 56px;
      height: 56px;
      margin: 0;
    }
  `,
})
export class AppFab {
  /** What a screen reader says, as a key of the translation tables. */
  readonly label = input.required<string>();
  readonly icon = input(add);
}
