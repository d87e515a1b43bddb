import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '../base/translator';

/** A page's own button in its header: <header-button slot="end" />. A tap is the page's own (click). */
@Component({
  selector: 'header-button',
  imports: [IonButton, IonButtons, IonIcon, TranslatePipe],
  template: `
    <ion-buttons>
      <ion-button [disabled]="disabled()" [attr.aria-label]="label() | translate">
        <ion-icon slot="icon-only" [icon]="icon()" aria-hidden="true" />
      </ion-button>
    </ion-buttons>
  `,
  // A disabled button leaves its taps to what lies around it.
  host: { '[style.pointer-events]': "disabled() ? 'none' : null" },
})
export class HeaderButton {
  /** What a screen reader says, as a key of the translation tables. */
  readonly label = input.required<string>();
  readonly icon = input.required<string>();
  readonly disabled = input(false);
}
