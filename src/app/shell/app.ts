import { Component, inject, viewChild, afterNextRender } from '@angular/core';
import { IonApp, IonNav } from '@ionic/angular';
import { Screen } from './screen';

/** The root component: one navigation stack, which starts with the page that suits the session. */
@Component({
  selector: 'app-root',
  imports: [IonApp, IonNav],
  template: '<ion-app><ion-nav [swipeGesture]="false" /></ion-app>',
})
export class AppRootComponent {
  private readonly screen = inject(Screen);
  private readonly stack = viewChild.required(IonNav);

  constructor() {
    afterNextRender(() => {
      this.screen.stack = this.stack();
      void this.screen.root('LoginPage');
    });
  }
}
