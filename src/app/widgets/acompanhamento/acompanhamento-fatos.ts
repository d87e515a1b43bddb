import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import calendar from 'ionicons/calendar.svg';
import eye from 'ionicons/eye.svg';
import informationCircle from 'ionicons/information-circle.svg';
import time from 'ionicons/time.svg';
import { TranslatePipe } from '../../base/translator';
import { DataPipe } from '../../pipes/data';
import type { Acompanhamento } from '../../services/acompanhamento';
import { corDoStatus, ehRestrito, isAtrasado } from './regras';

/** Status, date, visibility and late mark of a follow-up. */
@Component({
  selector: 'acompanhamento-fatos',
  imports: [DataPipe, IonIcon, TranslatePipe],
  template: `
    <ul class="dados">
      @if (!soData()) {
        <li [class]="corDoStatus(de().tipo)">
          <ion-icon [icon]="icones.informationCircle" aria-hidden="true" />{{ de().status }}
        </li>
      }
      <li><ion-icon [icon]="icones.calendar" aria-hidden="true" />{{ de().datahora | data: 'llll' }}</li>
      @if (!soData()) {
        <li>
          <ion-icon [icon]="icones.eye" aria-hidden="true" />{{
            (ehRestrito(de()) ? 'RESTRITO' : 'PÚBLICO') | translate
          }}
        </li>
        @if (comAtraso() && isAtrasado(de().datahora)) {
          <li class="red"><ion-icon [icon]="icones.time" aria-hidden="true" />{{ 'ATRASADO' | translate }}</li>
        }
      }
    </ul>
  `,
  styles: `
    ul {
      padding-bottom: 4px;
    }
    li {
      min-height: 32px;
      text-transform: uppercase;
    }
    .green {
      --cor-do-icone: #00ad55;
      color: var(--verde);
    }
    .orange {
      --cor-do-icone: #e09204;
      color: var(--laranja);
    }
    .red {
      --cor-do-icone: #cc1010;
      color: var(--vermelho);
    }
    :is(.green, .orange, .red) {
      font-weight: 600;
    }
    li:is(.green, .orange, .red) > ion-icon {
      color: var(--cor-do-icone);
    }
  `,
})
export class AcompanhamentoFatos {
  readonly de = input.required<Acompanhamento>();
  readonly soData = input(false);
  readonly comAtraso = input(false);
  protected readonly corDoStatus = corDoStatus;
  protected readonly ehRestrito = ehRestrito;
  protected readonly isAtrasado = isAtrasado;
  protected readonly icones = { calendar, eye, informationCircle, time };
}
