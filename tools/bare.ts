// The least page that this stack can show: the benchmark measures the application beside it.
import { afterNextRender, Component, inject, viewChild } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { IonApp } from '@ionic/angular/ion-app';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonNav } from '@ionic/angular/ion-nav';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { ModalController } from '@ionic/angular/modal-controller';
import { provideIonicAngular } from '@ionic/angular/provide';

/**
 * The button names are a contract with the benchmark, which finds "Page", "10" and "300" by their
 * exact text.
 */
@Component({
  selector: 'bare-page',
  imports: [IonContent, IonHeader, IonTitle, IonToolbar],
  template: `
    <ion-header>
      <ion-toolbar><ion-title>Bare</ion-title></ion-toolbar>
    </ion-header>
    <ion-content>
      <h1>Bare</h1>
      <button type="button" (click)="openPage()">Page</button>
      <button type="button" (click)="openList(10)">10</button>
      <button type="button" (click)="openList(300)">300</button>
    </ion-content>
  `,
})
class BarePage {
  private readonly modals = inject(ModalController);

  protected async openPage() {
    // Importing on the tap keeps the opened page out of the first load, so a first opening also
    // pays for fetching its module.
    const { BareOpened } = await import('./bare-opened');
    await (await this.modals.create({ component: BareOpened })).present();
  }

  protected async openList(length: number) {
    const { BareList } = await import('./bare-list');
    // Array(300) has length 300 but only holes: forEach and map skip them, whereas for...of yields
    // undefined 300 times.
    await (await this.modals.create({ component: BareList, componentProps: { rows: Array(length) } })).present();
  }
}

@Component({ selector: 'app-root', imports: [IonApp, IonNav], template: '<ion-app><ion-nav /></ion-app>' })
class BareRoot {
  private readonly stack = viewChild.required(IonNav);

  constructor() {
    // The required query throws if read before the view exists, so the root page is set once the
    // first render is done. The hook itself must be registered here, in an injection context.
    afterNextRender(() => void this.stack().setRoot(BarePage));
  }
}

// A fixed mode gives the same styles and transitions whatever device the browser claims to be.
void bootstrapApplication(BareRoot, { providers: [provideIonicAngular({ mode: 'md' })] });
