import { Injectable } from '@angular/core';

/** Where an address opens: the device's browser, or one inside the application. */
export type Target = '_system' | '_blank';

/** The one door to the outside. Only web, mail and telephone addresses pass. */
@Injectable({ providedIn: 'root' })
export class Links {
  async open(address: string | null | undefined, target: Target = '_system') {
    if (!isOutside(address)) return;
    if (instituicaoConstants.IS_PWA || target === '_system' || !isWeb(address))
      window.open(address, '_blank', 'noopener');
    else await (await import('@capacitor/browser')).Browser.open({ url: address });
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

/** An http(s) address: the only kind that frames and players take. */
export function isWeb(address: string | null | undefined): address is string {
  return /^https?:\/\//i.test(address?.trim() ?? '');
}

export function isOutside(address: string | null | undefined): address is string {
  return /^(https?:\/\/|mailto:|tel:)/i.test(address?.trim() ?? '');
}
