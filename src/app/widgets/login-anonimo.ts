import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonCard } from '@ionic/angular/ion-card';
import { Screen } from '../screen/screen';
import { TranslatePipe } from '../base/translator';

/** Stands in place of what only a signed-in person may see. */
@Component({
  selector: 'login-anonimo',
  imports: [IonButton, IonCard, TranslatePipe],
  template: `
    <ion-card class="ion-padding centro">
      <p>{{ 'Para utilizar essa funcionalidade é necessário fazer login' | translate }}</p>
      <ion-button class="btn-zanthe" expand="block" (click)="login()">{{ 'Fazer Login' | translate }}</ion-button>
    </ion-card>
  `,
})
export class LoginAnonimoComponent {
  private readonly screen = inject(Screen);

  login() {
    return this.screen.open('LoginPage', { mostrarHeader: true });
  }
}
