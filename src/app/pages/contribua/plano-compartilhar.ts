import { Component, inject, input } from '@angular/core';
import logoTwitter from 'ionicons/logo-twitter.svg';
import logoWhatsapp from 'ionicons/logo-whatsapp.svg';
import shareSocial from 'ionicons/share-social.svg';
import { webAddress } from '../../device/links';
import { Sharing } from '../../device/sharing';
import type { PlanoContribuicao } from '../../services/contribua';
import { ComponentsModule } from '../../widgets/components';

@Component({
  selector: 'plano-compartilhar',
  imports: [ComponentsModule],
  template: `
    @if (isPWA) {
      @if (web(plano().facebookShareUrl); as endereco) {
        <iframe [address]="endereco" title="Facebook" width="105" height="20" scrolling="no"></iframe>
      }
      @if (web(plano().twitterShareUrl); as endereco) {
        <a [href]="endereco" target="_blank" rel="noopener"
          ><ion-icon [icon]="icones.logoTwitter" aria-hidden="true" /> Tweeter</a
        >
      }
      @if (mensagem(plano().whatsappShareUrl); as endereco) {
        <a [href]="endereco" target="_blank" rel="noopener"
          ><ion-icon [icon]="icones.logoWhatsapp" aria-hidden="true" /> Mensagem</a
        >
      }
    } @else if (mostraCompartilhar) {
      <ion-button fill="clear" (click)="notPwaShareUrl(plano())">
        <ion-icon slot="start" [icon]="icones.shareSocial" aria-hidden="true" /> Compartilhar
      </ion-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
    }
    iframe {
      border: 0;
    }
    a {
      display: flex;
      align-items: center;
      gap: 4px;
      min-height: 44px;
      text-decoration: none;
    }
  `,
})
export class PlanoCompartilhar {
  readonly plano = input.required<PlanoContribuicao>();
  protected readonly isPWA = instituicaoConstants.IS_PWA;
  /** Whoever gets the link must be able to give without an account. */
  protected readonly mostraCompartilhar = Boolean(instituicaoConstants.TOKEN_ANONIMO);
  protected readonly web = webAddress;
  protected readonly icones = { logoTwitter, logoWhatsapp, shareSocial };
  private readonly sharing = inject(Sharing);

  /** The messenger's own scheme passes here too. */
  protected mensagem(endereco: string | null | undefined) {
    return /^whatsapp:\/\//i.test(endereco ?? '') ? endereco : webAddress(endereco);
  }

  protected notPwaShareUrl({ nome, subtitulo, pwa, token }: PlanoContribuicao) {
    void this.sharing.share({ texto: nome, assunto: subtitulo ?? undefined, link: `${pwa}?pc=${token}` });
  }
}
