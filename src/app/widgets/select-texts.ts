import { Directive, inject } from '@angular/core';
import { IonSelect } from '@ionic/angular';
import { Translator } from '../shell/translator';

/** Every select has the same two buttons. */
@Directive({ selector: 'ion-select' })
export class SelectTexts {
  constructor() {
    const select = inject(IonSelect);
    const translator = inject(Translator);
    select.cancelText = translator.instant('Cancelar');
    select.okText = translator.instant('Confirmar');
  }
}
