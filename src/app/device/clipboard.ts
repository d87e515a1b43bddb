import { Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class Clipboard {
  /** False when the text could not be copied. */
  async copy(text: string) {
    try {
      if (instituicaoConstants.IS_PWA) await navigator.clipboard.writeText(text);
      else await (await import('@capacitor/clipboard')).Clipboard.write({ string: text });
      return true;
    } catch (error) {
      console.log(error);
      return false;
    }
  }
}
