import { Component, computed, input } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { elapsed } from '../../base/wait';
import { pageCloser } from '../../screen/page';
import type { Organizador } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';

const esperaDaLista = 2000;

@Component({
  selector: 'page-evento-organizadores',
  imports: [ComponentsModule],
  template: `
    <app-header titulo="Organizadores" (back)="close()" />
    <ion-content>
      @if (loaded()) {
        <ion-card class="surge">
          <card-head [texto]="'Organizadores' | translate" />
          @for (organizador of lista(); track $index) {
            <app-pessoa [pessoa]="organizador" [button]="false"
              ><span slot="marca">{{ 'Organizador' | translate }}</span></app-pessoa
            >
          }
        </ion-card>
      } @else {
        <p class="centro"><ion-spinner [attr.aria-label]="'Carregando' | translate" /></p>
      }
    </ion-content>
  `,
  styles: 'span { display: block; color: var(--texto-suave); font-size: 0.875rem; font-weight: 400; }',
})
export class EventoOrganizadoresPage {
  readonly organizadores = input<Organizador[]>();
  readonly lista = computed(() => rowsOf(this.organizadores()));
  readonly loaded = elapsed(esperaDaLista);
  readonly close = pageCloser();
}
