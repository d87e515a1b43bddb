import { Component, computed, input, output, signal } from '@angular/core';
import star from 'ionicons/star.svg';
import time from 'ionicons/time.svg';
import { rowsOf } from '../../base/service-client';
import { DataPipe } from '../../pipes/data';
import type { MdaDetalhes, MdaEncontro } from '../../services/mda';
import { ComponentsModule } from '../../widgets/components';
import { situacao } from '../../widgets/mda/encontro';

const primeiros = 5;

/** The meetings that the disciple can rate or report. */
@Component({
  selector: 'encontros-passados',
  imports: [ComponentsModule, DataPipe],
  template: `
    <ion-card>
      <card-head [texto]="'Últimos Encontros' | translate" />
      @for (encontro of mostrados(); track encontro.id) {
        <ion-item button detail lines="full" (click)="avaliar.emit(encontro)">
          <ion-label>
            <h2>{{ situacao(encontro).rotulo | translate }}</h2>
            <p class="com-icone">
              <ion-icon [icon]="icones.star" aria-hidden="true" />
              @if (encontro.dataQualidadeDiscipulo; as avaliado) {
                {{ 'Avaliado no dia ' | translate }}{{ avaliado | data: 'LLL' }}
              } @else {
                {{ 'Não Avaliado' | translate }}
              }
            </p>
            <p class="com-icone">
              <ion-icon [icon]="icones.time" aria-hidden="true" />{{ encontro.data | data: 'LLL' }}
            </p>
          </ion-label>
        </ion-item>
      } @empty {
        <ul class="dados">
          <li>{{ 'Nenhum encontro encontrado' | translate }}</li>
        </ul>
      }
      @if (todos().length - mostrados().length; as ocultos) {
        <ion-item button detail lines="none" (click)="mostrarTodos.set(true)">
          <ion-label color="primary"
            >{{ 'Mostrar mais ' | translate }}{{ ocultos }} {{ 'Encontro(s) ' | translate }}</ion-label
          >
        </ion-item>
      }
    </ion-card>
  `,
})
export class EncontrosPassados {
  readonly mda = input.required<MdaDetalhes>();
  readonly avaliar = output<MdaEncontro>();

  protected readonly mostrarTodos = signal(false);
  protected readonly todos = computed(() => rowsOf(this.mda().ultimosEncontros));
  protected readonly mostrados = computed(() =>
    this.mostrarTodos() ? this.todos() : this.todos().slice(0, primeiros),
  );
  protected readonly situacao = situacao;
  protected readonly icones = { star, time };
}
