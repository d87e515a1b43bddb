import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { UserProvider } from '../../services/user';
import { Screen } from '../../screen/screen';
import { TranslatePipe } from '../../base/translator';

/** The two buttons that open the legal documents of the person's institution. */
@Component({
  selector: 'documentos-legais',
  imports: [IonButton, TranslatePipe],
  template: `
    <ion-button class="btn-zanthe" expand="block" (click)="abrir('PrivacidadePage')">
      {{ 'Políticas de Privacidade' | translate }}
    </ion-button>
    <ion-button class="btn-zanthe" expand="block" (click)="abrir('TermoUsoPage')">
      {{ 'Termos de Uso' | translate }}
    </ion-button>
  `,
})
export class DocumentosLegais {
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);

  abrir(page: 'PrivacidadePage' | 'TermoUsoPage') {
    return this.screen.open(page, { idInstituicao: this.userProvider.loggedUser?.instituicao?.id });
  }
}
