import { booleanAttribute, Component, input } from '@angular/core';
import informationCircle from 'ionicons/information-circle.svg';
import time from 'ionicons/time.svg';
import { PipesModule } from '../../pipes/pipes';
import type { ReuniaoOvelhinhas } from '../../services/grupo';
import { ComponentsModule } from '../components';

/** A children's meeting as guardians see it. A tap is the page's own (click). */
@Component({
  selector: 'encontro-infantil',
  imports: [ComponentsModule, PipesModule],
  template: `
    <ion-item [button]="button()" [detail]="button()" lines="full">
      <ion-label>
        <h2>
          <b>{{ reuniao().tema }}</b>
        </h2>
        <p class="com-icone">
          <ion-icon [icon]="icones.informationCircle" aria-hidden="true" />{{ reuniao().grupoNome }}
        </p>
        <p class="com-icone">
          <ion-icon [icon]="icones.time" aria-hidden="true" />{{ reuniao().dataInicio | data: 'L • HH:mm' }}
          {{ 'Até' | translate }} {{ reuniao().dataFim | data: 'HH:mm' }}
        </p>
      </ion-label>
    </ion-item>
  `,
  styles: ':host { display: block; }',
})
export class EncontroInfantil {
  readonly reuniao = input.required<ReuniaoOvelhinhas>();
  readonly button = input(false, { transform: booleanAttribute });
  protected readonly icones = { informationCircle, time };
}
