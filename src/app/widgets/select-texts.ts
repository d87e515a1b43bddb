import { Directive, effect, inject } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { type Id, mesmoId } from '../services/values';
import { Translator } from '../shell/translator';

/** Every select has the same two buttons, and takes "5" for the option 5. */
@Directive({ selector: 'ion-select' })
export class SelectTexts {
  constructor() {
    const select = inject(IonSelect);
    const translator = inject(Translator);
    select.compareWith = (a: Id, b: Id) => a === b || mesmoId(a, b);
    effect(() => {
      select.cancelText = translator.instant('Cancelar');
      select.okText = translator.instant('Confirmar');
    });
  }
}
