// The native halves of `Phone`, `Links` and the sign-out, which the web build never loads.
import { AppLauncher } from '@capacitor/app-launcher';
import { Browser } from '@capacitor/browser';
import { Capacitor, SystemBars, SystemBarsStyle, SystemBarType } from '@capacitor/core';
import { PushNotifications } from '@capacitor/push-notifications';
import { SplashScreen } from '@capacitor/splash-screen';
import { StatusBar, Style } from '@capacitor/status-bar';

/** The status bar has light icons. Pages reach beneath it in any colour, so it gets a dark ground of its own. */
export async function showApplication() {
  const android = Capacitor.getPlatform() === 'android';
  const ground = document.createElement('div');
  ground.style.cssText = 'position: fixed; inset: 0 0 auto; height: env(safe-area-inset-top); pointer-events: none';
  ground.style.background = android ? '#000' : 'rgb(0 0 0 / 0.5)';
  document.body.append(ground);
  // Whatever the status bar refuses, the splash screen must go.
  await Promise.allSettled([
    StatusBar.setStyle({ style: Style.Dark }),
    // When the phone is turned, each of the two plugins puts its own style back.
    android && SystemBars.setStyle({ style: SystemBarsStyle.Dark, bar: SystemBarType.StatusBar }),
    // Heeded up to Android 14.
    android && StatusBar.setBackgroundColor({ color: '#000000' }),
    SplashScreen.hide(),
  ]);
}

/** Not by `window.open`: once the tap is past, iOS blocks that without a word. */
export async function openOutside(address: string, inApp: boolean) {
  // The systems are stricter than a browser about capitals in a scheme, spaces and accents.
  const url = URL.canParse(address) ? new URL(address).href : address;
  await (inApp ? Browser.open({ url }) : AppLauncher.openUrl({ url }));
}

/** They are the person's who signs out. The next sign-in registers the phone anew. */
export async function stopNotifications() {
  // iOS refuses to remove any before the phone has been registered.
  await Promise.allSettled([PushNotifications.removeAllDeliveredNotifications(), PushNotifications.unregister()]);
}
