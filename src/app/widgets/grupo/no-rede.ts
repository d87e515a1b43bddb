import { Component, input, output } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import type { NoRede } from '../../services/grupo';
import { ComponentsModule } from '../components';
import { Icone } from '../icone';

/** A row of the network tree. */
@Component({
  selector: 'no-rede',
  imports: [ComponentsModule, Icone, PipesModule],
  template: `
    <ion-item button detail (click)="abrir.emit()">
      <i slot="start" [icone]="no().icon" aria-hidden="true"></i>
      <ion-label class="ion-text-wrap">
        <h2>{{ no().text }}</h2>
        @if (!topo() && +(no().participantes ?? 0)) {
          <p class="com-icone">
            <i [icone]="no().icons" aria-hidden="true"></i>{{ 'Participantes: ' | translate }}{{ no().participantes }}
          </p>
        }
        @if (no().totais; as totais) {
          <p class="com-icone">
            <i [icone]="topo() ? no().iconP : no().icons" aria-hidden="true"></i>{{ 'Participantes: ' | translate
            }}{{ totais.totalPessoas }}
          </p>
          <p class="com-icone">
            <i [icone]="no().iconG" aria-hidden="true"></i>{{ termo() | nomenclatura }}: {{ totais.totalGrupos }}
          </p>
        }
      </ion-label>
    </ion-item>
  `,
  styles: `
    :host(:last-of-type) ion-item {
      --inner-border-width: 0;
    }
    [slot='start'] {
      width: 1.25em;
      margin-inline-end: 16px;
      color: var(--primaria-legivel);
      font-size: 20px;
    }
  `,
})
export class NoRedeRow {
  readonly no = input.required<NoRede>();
  /** The key of the institution's word for what the node counts. */
  readonly termo = input.required<string>();
  /** The top level has its people icon under another key, and totals only. */
  readonly topo = input(false);
  readonly abrir = output();
}
