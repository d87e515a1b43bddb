import { Component, computed, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import checkmarkCircle from 'ionicons/checkmark-circle.svg';
import removeCircle from 'ionicons/remove-circle.svg';
import time from 'ionicons/time.svg';
import { TranslatePipe } from '../../base/translator';
import { type Id, mesmoId } from '../../base/values';

export const statusDeReuniao = [
  { valor: 0, rotulo: 'Agendado', icone: time, cor: 'primary' },
  { valor: 1, rotulo: 'Realizado', icone: checkmarkCircle, cor: 'success' },
  { valor: 2, rotulo: 'Cancelado', icone: removeCircle, cor: 'danger' },
];

/** A meeting's status as an icon, as large as the text around it. */
@Component({
  selector: 'status-reuniao',
  imports: [IonIcon, TranslatePipe],
  template: `
    @if (atual(); as atual) {
      <ion-icon [icon]="atual.icone" [color]="atual.cor" [attr.aria-label]="atual.rotulo | translate" />
    }
  `,
  styles: ':host { display: inline-flex; width: 1em; }',
})
export class StatusReuniao {
  readonly status = input.required<Id | undefined>();
  protected readonly atual = computed(() => statusDeReuniao.find(({ valor }) => mesmoId(valor, this.status())));
}
