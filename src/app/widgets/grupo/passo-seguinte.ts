import { Component, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonFooter } from '@ionic/angular/ion-footer';
import { TranslatePipe } from '../../base/translator';

/** The foot of a step of the attendance: under the thumb, however long the list. */
@Component({
  selector: 'passo-seguinte',
  imports: [IonButton, IonFooter, TranslatePipe],
  template: `
    <ion-footer class="ion-padding-horizontal">
      <ion-button class="btn-zanthe" expand="block" (click)="proximo.emit()">{{ 'Próximo' | translate }}</ion-button>
    </ion-footer>
  `,
  styles: ':host { display: contents; } ion-button[expand] { max-width: 632px; margin-inline: auto; }',
})
export class PassoSeguinte {
  readonly proximo = output();
}
