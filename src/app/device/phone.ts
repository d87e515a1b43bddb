import { Injectable } from '@angular/core';

/** What the application does to the phone around it. A browser looks after itself. */
@Injectable({ providedIn: 'root' })
export class Phone {
  /** Takes the splash screen away and colours the status bar. */
  async ready() {
    if (instituicaoConstants.IS_PWA) return;
    const [{ Capacitor }, { StatusBar, Style }, { SplashScreen }] = await Promise.all([
      import('@capacitor/core'),
      import('@capacitor/status-bar'),
      import('@capacitor/splash-screen'),
    ]);
    // Whatever the status bar refuses, the splash screen must go.
    await Promise.allSettled([
      StatusBar.setStyle({ style: Style.Default }),
      Capacitor.getPlatform() === 'android' && StatusBar.setBackgroundColor({ color: '#000000' }),
      SplashScreen.hide(),
    ]);
  }

  /** Ends the application. */
  async exit() {
    if (!instituicaoConstants.IS_PWA) await (await import('@capacitor/app')).App.exitApp();
  }
}
