import { Component, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import type { ListState } from '../../base/paged-list';
import { TranslatePipe } from '../../base/translator';

/** Stands in place of what was lost on its way, and offers to ask again. */
@Component({
  selector: 'sem-resposta',
  imports: [IonButton, TranslatePipe],
  template: `
    <p>{{ motivo() || 'Não foi possível carregar os dados.' | translate }}</p>
    <ion-button fill="outline" (click)="tentar.emit()">{{ 'Tentar novamente' | translate }}</ion-button>
  `,
  styles: `
    :host {
      display: block;
      padding: 24px 16px;
      text-align: center;
    }
    p {
      margin: 0 0 12px;
      color: var(--texto-suave);
    }
  `,
})
export class SemResposta {
  /** The platform's own words, if it has refused. */
  readonly motivo = input<string>();
  readonly tentar = output();
}

/** Whether one of a page's readings was lost, where a refusal is an answer; `again` asks for those that were. */
export function anyLost(readings: () => { state(): ListState; again(): unknown }[]) {
  const lost = () => readings().filter(({ state }) => state() === 'lost');
  return Object.assign(() => lost().length > 0, { again: () => lost().forEach(({ again }) => again()) });
}
