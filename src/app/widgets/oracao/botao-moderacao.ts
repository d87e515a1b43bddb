import { Component, computed, inject, input, output } from '@angular/core';
import settings from 'ionicons/settings.svg';
import type { Paginacao } from '../../base/service-client';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../components';

/** The prayer team's gear at the end of a header, with the count of what waits for them. */
@Component({
  selector: 'botao-moderacao',
  imports: [ComponentsModule],
  template: `
    @if (usuario.isAdmOracao()) {
      <header-button label="Gerenciar" [icon]="settings" (click)="abrir.emit()" />
      @if (pendentes()) {
        <ion-badge color="danger">{{ pendentes() }}</ion-badge>
      }
    }
  `,
  styles: `
    :host {
      position: relative;
      margin-inline-end: 4px;
    }
    ion-badge {
      position: absolute;
      top: 0;
      inset-inline-end: 0;
      pointer-events: none;
      font-size: 13px;
    }
  `,
})
export class BotaoModeracao {
  /** That of the list's latest page. */
  readonly paginacao = input.required<Paginacao>();
  readonly abrir = output();
  protected readonly usuario = inject(UserProvider);
  protected readonly pendentes = computed(() => Number(this.paginacao().totalPendente));
  protected readonly settings = settings;
}
