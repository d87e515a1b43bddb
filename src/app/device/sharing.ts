import { inject, Injectable } from '@angular/core';
import { Screen } from '../screen/screen';
import { Clipboard } from './clipboard';

export interface Mensagem {
  texto: string;
  assunto?: string;
  link?: string;
}

/** The system's share sheet. A browser without one copies the message, and says so. */
@Injectable({ providedIn: 'root' })
export class Sharing {
  private readonly clipboard = inject(Clipboard);
  private readonly screen = inject(Screen);

  async share({ texto, assunto, link }: Mensagem) {
    const message = { title: assunto, text: texto, url: link };
    try {
      if (!instituicaoConstants.IS_PWA) await (await import('@capacitor/share')).Share.share(message);
      else if ('share' in navigator) await navigator.share(message);
      else if (await this.clipboard.copy([texto, link].filter(Boolean).join('\n')))
        void this.screen.toast('Copiado para a área de transferência');
    } catch (error) {
      // Closing the sheet without a choice ends here too.
      console.log(error);
    }
  }
}
