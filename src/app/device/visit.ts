import { DestroyRef, inject } from '@angular/core';
import { Links, newWindow, typedAddress } from './links';

/** A window tells nobody that it has closed. */
const lookEvery = 500;

/** The web build on an iPhone or iPad, which calls itself a Mac. */
export function iosWeb() {
  const { userAgent, maxTouchPoints } = navigator;
  const ios = /iPhone|iPad|iPod/.test(userAgent) || (userAgent.includes('Macintosh') && maxTouchPoints > 1);
  return ios && instituicaoConstants.IS_PWA;
}

/**
 * Opens a web page on which the person changes what the opening page shows, and calls `back` when it has closed. In
 * the web build also whenever the person comes back and leaves it open. The watch ends with the opening page.
 */
export function visitor() {
  const links = inject(Links);
  let stop = () => {};
  inject(DestroyRef).onDestroy(() => stop());

  return async (address: string | null | undefined, back: () => unknown) => {
    const url = typedAddress(address);
    // The door says what is wrong with it.
    if (!URL.canParse(url)) return links.open(address);
    stop();
    if (!instituicaoConstants.IS_PWA) {
      const { Browser } = await import('@capacitor/browser');
      const listener = await Browser.addListener('browserFinished', () => {
        stop();
        back();
      });
      stop = () => void listener.remove();
      return Browser.open({ url });
    }
    const opened = newWindow(url);
    if (!opened) links.openFromReply(url);
    const timer = setInterval(() => {
      if (!opened?.closed) return;
      clearInterval(timer);
      back();
    }, lookEvery);
    // Outlasts the timer: a page that isolates itself looks closed from the start.
    const shown = () => document.hidden || back();
    document.addEventListener('visibilitychange', shown);
    stop = () => {
      clearInterval(timer);
      document.removeEventListener('visibilitychange', shown);
    };
  };
}
