import { Component, input, output } from '@angular/core';
import checkmark from 'ionicons/checkmark.svg';
import checkmarkDone from 'ionicons/checkmark-done.svg';
import time from 'ionicons/time.svg';
import { PipesModule } from '../../pipes/pipes';
import type { EncontroDaInscricao } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { passagens } from './regras';

/** A registration's encounters with their checks; no card without any. */
@Component({
  selector: 'encontros-card',
  imports: [ComponentsModule, PipesModule],
  template: `
    @if (encontros().length) {
      <ion-card>
        <card-head [texto]="titulo() | translate" />
        @for (encontro of encontros(); track $index) {
          @let feito = passagens(encontro);
          <ion-item button detail [lines]="$last ? 'none' : 'full'" (click)="escolher.emit(encontro)">
            <ion-label>
              <h2 class="uma-linha">{{ encontro.materia }}</h2>
              <p class="com-icone">
                <ion-icon [icon]="icones.time" aria-hidden="true" />{{ encontro.dataInicio | data: 'DD/MM • HH:mm' }}
              </p>
              <p class="com-icone" [class.feito]="feito.entrou">
                <ion-icon [icon]="icones.checkmark" aria-hidden="true" />
                {{ (feito.entrou ? 'Check-in realizado' : 'Check-in não realizado') | translate }}
              </p>
              <p class="com-icone" [class.feito]="feito.saiu">
                <ion-icon [icon]="icones.checkmarkDone" aria-hidden="true" />
                {{ (feito.saiu ? 'Check-out realizado' : 'Check-out não realizado') | translate }}
              </p>
            </ion-label>
          </ion-item>
        }
      </ion-card>
    }
  `,
  styleUrl: '../../widgets/evento/evento.css',
  styles: 'ion-label p.feito { color: var(--primaria-legivel); font-weight: 700; }',
})
export class EncontrosCard {
  readonly titulo = input.required<string>();
  readonly encontros = input.required<EncontroDaInscricao[]>();
  readonly escolher = output<EncontroDaInscricao>();
  protected readonly passagens = passagens;
  protected readonly icones = { checkmark, checkmarkDone, time };
}
