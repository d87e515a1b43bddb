import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe, Translator } from '../base/translator';
import { dialogName, pageCloser } from '../screen/page';

/** A real link, which no browser blocks. */
@Component({
  selector: 'link-dialog',
  imports: [IonButton, TranslatePipe],
  template: `
    <p>{{ 'Toque no link para abrir a página.' | translate }}</p>
    <footer>
      <ion-button fill="clear" (click)="close()">{{ 'Cancelar' | translate }}</ion-button>
      <ion-button [href]="address()" target="_blank" rel="noopener" (click)="close()">
        {{ 'Abrir página' | translate }}
      </ion-button>
    </footer>
  `,
})
export class LinkDialog {
  readonly address = input<string>();
  readonly close = pageCloser();

  constructor() {
    const translator = inject(Translator);
    dialogName(() => translator.instant('Abrir página'));
  }
}
