import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe } from '../../base/translator';

/** The button at a form's foot, which sends the form around it. */
@Component({
  selector: 'submit-button',
  imports: [IonButton, TranslatePipe],
  template: `
    <ion-button class="btn-zanthe" type="submit" expand="block" [disabled]="disabled()">
      {{ literal() ? texto() : (texto() | translate) }}
    </ion-button>
  `,
  styles: ':host { display: flow-root; padding: 6px 16px; }',
})
export class SubmitButton {
  readonly texto = input('Salvar');
  /** The text is shown as it is given, in every language. */
  readonly literal = input(false);
  readonly disabled = input(false);
}
