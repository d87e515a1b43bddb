import { Component, computed, input } from '@angular/core';
import checkmark from 'ionicons/checkmark.svg';
import checkmarkDone from 'ionicons/checkmark-done.svg';
import close from 'ionicons/close.svg';
import type { InscritoReuniao } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { vinculoDe } from '../../widgets/grupo/inscrito';

function estadoDe({ checkin, checkout }: InscritoReuniao) {
  if (!checkin) return { icone: close, cor: undefined, rotulo: 'Check-in Não Realizado' };
  if (!checkout) return { icone: checkmark, cor: 'success', rotulo: 'Check-in realizado' };
  return { icone: checkmarkDone, cor: 'primary', rotulo: 'Check-out realizado' };
}

@Component({
  selector: 'linha-inscrito',
  imports: [ComponentsModule],
  template: `
    <app-pessoa [pessoa]="pessoa()">
      @if (vinculo(); as vinculo) {
        <span class="com-icone">
          <ion-icon [icon]="estado().icone" [color]="estado().cor" [attr.aria-label]="estado().rotulo | translate" />
          {{ vinculo | translate }}
        </span>
      }
    </app-pessoa>
  `,
  styles: ':host { display: block; } ion-icon { --ionicon-stroke-width: 56px; }',
})
export class LinhaInscrito {
  readonly pessoa = input.required<InscritoReuniao>();
  protected readonly vinculo = computed(() => vinculoDe(this.pessoa()));
  protected readonly estado = computed(() => estadoDe(this.pessoa()));
}
