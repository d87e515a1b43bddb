import { Component, computed, input } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { pageCloser } from '../../screen/page';
import type { CultoProgramacao } from '../../services/culto';
import { ComponentsModule } from '../../widgets/components';

/** One item of a service's programme, and who is in charge of it. */
@Component({
  selector: 'page-encontro-programacao',
  imports: [ComponentsModule],
  template: `
    <app-header titulo="Programação" (back)="close()" />
    <ion-content>
      @if (programacao(); as item) {
        <ion-card>
          <ion-item lines="none">
            <ion-label>
              <h2 class="uma-linha">{{ item.descricao }}</h2>
              <p>{{ item.horaInicio }} {{ 'Até' | translate }} {{ item.horaFim }}</p>
              <p class="uma-linha">{{ item.cultoProgramacaoTipo?.descricao }}</p>
            </ion-label>
          </ion-item>
        </ion-card>
      }
      <ion-card>
        <card-head [texto]="'Responsáveis' | translate" />
        @for (pessoa of responsaveis(); track $index) {
          <app-pessoa [pessoa]="pessoa" [button]="false" />
        } @empty {
          <sem-registro />
        }
      </ion-card>
    </ion-content>
  `,
  styleUrl: '../../widgets/culto/culto.css',
  styles: 'h2 { text-transform: uppercase; }',
})
export class EncontroProgramacaoPage {
  readonly programacao = input<CultoProgramacao>();
  readonly responsaveis = computed(() =>
    rowsOf(this.programacao()?.responsaveis).flatMap(({ pessoa }) => pessoa ?? []),
  );
  readonly close = pageCloser();
}
