// The least page that this stack can show: the benchmark measures the application's first screens beside it.
import { afterNextRender, Component, inject, viewChild } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import {
  IonApp,
  IonContent,
  IonHeader,
  IonNav,
  IonTitle,
  IonToolbar,
  ModalController,
  provideIonicAngular,
} from '@ionic/angular';

@Component({
  selector: 'bare-page',
  imports: [IonContent, IonHeader, IonTitle, IonToolbar],
  template: `
    <ion-header>
      <ion-toolbar><ion-title>Bare</ion-title></ion-toolbar>
    </ion-header>
    <ion-content><h1>Bare</h1></ion-content>
  `,
})
class BarePage {
  protected readonly modals = inject(ModalController);
}

@Component({ selector: 'app-root', imports: [IonApp, IonNav], template: '<ion-app><ion-nav /></ion-app>' })
class BareRoot {
  private readonly stack = viewChild.required(IonNav);

  constructor() {
    afterNextRender(() => void this.stack().setRoot(BarePage));
  }
}

void bootstrapApplication(BareRoot, { providers: [provideIonicAngular({ mode: 'md' })] });
