import { Component, computed, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import open from 'ionicons/open.svg';
import { typedAddress } from '../../device/links';

/** Leads outside, to where a text comes from; without an address it leads nowhere. The word is not translated. */
@Component({
  selector: 'link-fonte',
  imports: [IonIcon],
  template: `<a [attr.href]="endereco() || null" target="_blank" rel="noopener"
    >Fonte <ion-icon [icon]="icones.open" aria-hidden="true"
  /></a>`,
  styles: `
    a {
      padding-block: 12px;
      font: 600 0.9375rem var(--ion-font-family);
      white-space: nowrap;
    }
    a:not([href]) {
      color: var(--texto-suave);
    }
  `,
})
export class LinkFonte {
  readonly link = input<string | null>();
  protected readonly endereco = computed(() => typedAddress(this.link()));
  protected readonly icones = { open };
}
