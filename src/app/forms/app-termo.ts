import { Component, inject } from '@angular/core';
import { Events } from '../base/events';
import { TranslatePipe } from '../base/translator';
import { Field } from './field-label';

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
export class AppTermoComponent extends Field {
  private readonly events = inject(Events);

  privacidade() {
    this.events.publish('abrirTermo');
  }
}
