import { inject, Injectable } from '@angular/core';
import { Screen } from '../screen/screen';

/** Where an address opens: the device's browser, or one inside the application. */
export type Target = '_system' | '_blank';

/** The one door to the outside. Only web, mail and telephone addresses pass. */
@Injectable({ providedIn: 'root' })
export class Links {
  private readonly screen = inject(Screen);

  async open(address: string | null | undefined, target: Target = '_system') {
    const url = outsideAddress(address);
    if (!URL.canParse(url)) return void this.screen.toast('Link inválido');
    if (instituicaoConstants.IS_PWA) window.open(url, '_blank', 'noopener');
    else await (await import('./native')).openOutside(url, target === '_blank' && Boolean(webAddress(url)));
  }

  /**
   * For a web address that came with a reply. By then the tap is long past and a browser may block the window: the
   * person gets a link to tap. False when the reply holds no web address.
   */
  openFromReply(address: unknown, target: Target = '_system') {
    const url = typeof address === 'string' ? webAddress(address) : '';
    if (!url) return false;
    if (!instituicaoConstants.IS_PWA) void this.open(url, target);
    else if (!newWindow(url)) {
      void this.screen.show(() => import('./link-dialog').then((m) => m.LinkDialog), { address: url }, 'dialogo');
    }
    return true;
  }
}

/** None when it was blocked, which "noopener" would not tell: the tie is cut by hand, before the page is there. */
export function newWindow(url: string) {
  const opened = window.open(url, '_blank');
  if (opened) opened.opener = null;
  return opened;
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

/** A host's name, alone or before its port and path. What ends like a file is none. */
const bareHost =
  /^(?:[\p{L}\d-]+\.)+(?!(?:html?|php|pdf|docx?|jpe?g|png|gif|mov|zip)(?:[?#]|$))\p{L}{2,}(?::\d+)?(?:[/?#]|$)/iu;

/** The same for an address that somebody typed, who may have left out its scheme. Not for what may be a file's path. */
export function typedAddress(address: string | null | undefined) {
  const text = (address ?? '').trim();
  return bareHost.test(text) ? `https://${text}` : webAddress(text);
}

/** A web, mail or telephone address; empty for any other. */
export function outsideAddress(address: string | null | undefined) {
  const text = (address ?? '').trim();
  return /^(mailto|tel):/i.test(text) ? text : typedAddress(text);
}
