import { Component, input } from '@angular/core';
import { IonItem, IonLabel } from '@ionic/angular';
import { ImagemPipe } from '../pipes/imagem';

/**
 * A person in a list: the photo, the name, and a second line inside. A tap is the page's own (click); `button` false
 * says that the row leads nowhere.
 */
@Component({
  selector: 'app-pessoa',
  imports: [ImagemPipe, IonItem, IonLabel],
  template: `
    <ion-item [button]="button()" [detail]="button()" lines="full">
      <img slot="start" [src]="pessoa().foto | imagem" alt="" width="52" height="52" loading="lazy" />
      <ion-label>
        <h2>{{ pessoa().nome }}</h2>
        <p><ng-content /></p>
      </ion-label>
    </ion-item>
  `,
  styles: `
    :host {
      display: block;
    }
    img {
      margin-block: 8px;
      border-radius: 12px;
      background: var(--superficie);
      object-fit: cover;
    }
    h2 {
      font-weight: 600;
    }
  `,
})
export class AppPessoa {
  readonly pessoa = input.required<{ nome: string; foto?: string | null }>();
  readonly button = input(true);
}
