import { Component, inject, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { Events } from '../shell/events';
import { TranslatePipe } from '../shell/translator';
import type { Campo } from './campo';

@Component({
  selector: 'app-button',
  imports: [TranslatePipe],
  template: `
    <p class="ion-padding-horizontal">
      {{ 'Ao clicar em cadastrar, você concorda com nossos' | translate }}
      <button type="button" class="link" (click)="privacidade()">
        {{ 'Termos de Uso e Política de Privacidade' | translate }}.
      </button>
    </p>
  `,
})
export class AppTermoComponent {
  readonly field = input.required<Campo>();
  readonly group = input.required<FormGroup>();
  private readonly events = inject(Events);

  privacidade() {
    this.events.publish('abrirTermo');
  }
}
