import { Component, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { ImagemPipe } from '../../pipes/imagem';
import { PreloadImageComponent } from '../media/preload-image';

/**
 * A person in a list: the photo, the name, and a second line inside. A tap is the page's own (click); `button` false
 * says that the row leads nowhere. Slot "marca" lies before the name, slot "end" at the end:
 * buttons, or a <botao-opcoes>. A row with a switch is a <pessoa-switch>.
 */
@Component({
  selector: 'app-pessoa',
  imports: [ImagemPipe, IonItem, IonLabel, PreloadImageComponent],
  template: `
    <ion-item [button]="button()" [detail]="button() && detail()" lines="full">
      <preload-image slot="start" class="avatar-image" [src]="pessoa().foto | imagem" />
      <ion-label>
        <h2><ng-content select="[slot=marca]" /> {{ pessoa().nome }}</h2>
        <p><ng-content /></p>
      </ion-label>
      <ng-content select="[slot=end]" />
    </ion-item>
  `,
  styles: `
    :host {
      display: block;
    }
    preload-image {
      width: 52px;
      margin-block: 8px;
    }
    h2 {
      color: var(--cor-do-nome, inherit);
      font-weight: 600;
    }
  `,
})
export class AppPessoa {
  readonly pessoa = input.required<{ nome: string; foto?: string | null }>();
  readonly button = input(true);
  /** False: no arrow, where the row has an end of its own or opens no page. */
  readonly detail = input(true);
}
