import { Injectable } from '@angular/core';

/** Where an address opens: the device's browser, or one inside the application. */
export type Target = '_system' | '_blank';

/** The one door to the outside. Only web, mail and telephone addresses pass. */
@Injectable({ providedIn: 'root' })
export class Links {
  async open(address: string | null | undefined, target: Target = '_system') {
    const url = outsideAddress(address);
    if (!url) return;
    if (instituicaoConstants.IS_PWA || target === '_system' || !webAddress(url)) window.open(url, '_blank', 'noopener');
    else await (await import('@capacitor/browser')).Browser.open({ url });
  }
}

/** The map at an address or a position. */
export function mapa(procura: string) {
  return `${servicosExternos.MAPA_URL}/?q=${encodeURIComponent(procura)}`;
}

/** A chat with a mobile number, the dialling code before it; both as they are stored. */
export function conversa(numero: string) {
  return `${servicosExternos.CHAT_URL}/send?phone=${encodeURIComponent(numero)}`;
}

/** An http(s) address, the only kind that frames and players take; empty for any other. */
export function webAddress(address: string | null | undefined) {
  // "//host" would take the application's own scheme, which on a phone is none of the web.
  const full = (address ?? '').trim().replace(/^\/\//, 'https://');
  return /^https?:\/\//i.test(full) ? full : '';
}

/** A web, mail or telephone address; empty for any other. */
export function outsideAddress(address: string | null | undefined) {
  const text = (address ?? '').trim();
  return /^(mailto|tel):/i.test(text) ? text : webAddress(text);
}
