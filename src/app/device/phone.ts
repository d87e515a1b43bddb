import { Injectable } from '@angular/core';

/** What the application does to the phone around it. A browser looks after itself. */
@Injectable({ providedIn: 'root' })
export class Phone {
  /** Takes the splash screen away and colours the status bar. */
  async ready() {
    if (!instituicaoConstants.IS_PWA) await (await import('./native')).showApplication();
  }

  /** Ends the application. */
  async exit() {
    if (!instituicaoConstants.IS_PWA) await (await import('@capacitor/app')).App.exitApp();
  }
}
