import { Component, input } from '@angular/core';
import informationCircle from 'ionicons/information-circle.svg';
import location from 'ionicons/location.svg';
import { PipesModule } from '../../pipes/pipes';
import type { Encontro } from '../../services/evento';
import { ComponentsModule } from '../components';

/** An encounter in a list, with its event's title if one is given. A tap is the page's own (click). */
@Component({
  selector: 'encontro-item',
  imports: [ComponentsModule, PipesModule],
  template: `
    <ion-item button detail lines="full">
      <ion-label>
        <h2 class="uma-linha">{{ encontro().materia }}</h2>
        @if (encontro().dataInicio | data: 'DD MMM YYYY - HH:mm'; as inicio) {
          <ion-badge>{{ inicio }}</ion-badge>
        }
        @if (tema()) {
          <p class="com-icone maiusculas">
            <ion-icon [icon]="icones.informationCircle" aria-hidden="true" /><span class="uma-linha">{{ tema() }}</span>
          </p>
        }
        @if (encontro().localFisico; as local) {
          <p class="com-icone maiusculas">
            <ion-icon [icon]="icones.location" aria-hidden="true" /><b>{{ local }}</b>
          </p>
        }
      </ion-label>
    </ion-item>
  `,
  styleUrl: 'evento.css',
  styles: ':host { display: block; } ion-badge { margin-block: 4px 2px; padding: 4px 10px; }',
})
export class EncontroItem {
  readonly encontro = input.required<Encontro>();
  readonly tema = input<string>();
  protected readonly icones = { informationCircle, location };
}
