import { Component, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonCardTitle } from '@ionic/angular/ion-card-title';
import { IonIcon } from '@ionic/angular/ion-icon';
import pencil from 'ionicons/pencil.svg';
import { TranslatePipe } from '../base/translator';

/** A card's title, and a pencil for whoever may edit what the card shows. */
@Component({
  selector: 'card-head',
  imports: [IonButton, IonCardTitle, IonIcon, TranslatePipe],
  template: `
    <ion-card-title>{{ texto() }}</ion-card-title>
    @if (editavel()) {
      <ion-button fill="clear" (click)="editar.emit()" [attr.aria-label]="('Editar' | translate) + ' ' + texto()">
        <ion-icon slot="icon-only" [icon]="pencil" aria-hidden="true" />
      </ion-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      min-height: 48px;
      padding: 4px 4px 0 16px;
    }
    /* The pencil goes beneath only where it leaves the longest word no room. */
    ion-card-title {
      flex: 1 1 min-content;
      padding-block: 8px;
    }
    ion-button {
      margin-inline-start: auto;
    }
    ion-icon {
      font-size: 20px;
    }
  `,
})
export class CardHead {
  /** The title as it is. */
  readonly texto = input.required<string>();
  readonly editavel = input(false);
  readonly editar = output();
  protected readonly pencil = pencil;
}
