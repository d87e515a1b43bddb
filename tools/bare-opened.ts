import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';

/** The least page that opens over another, from a file of its own. */
@Component({
  selector: 'bare-opened',
  imports: [IonContent, IonHeader, IonTitle, IonToolbar],
  template: `
    <ion-header>
      <ion-toolbar><ion-title>Opened</ion-title></ion-toolbar>
    </ion-header>
    <ion-content><h1>Opened</h1></ion-content>
  `,
})
export class BareOpened {}
