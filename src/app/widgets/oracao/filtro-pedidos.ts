import { Component, input, type OnInit, output } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { ComponentsModule } from '../components';
import { campo } from '../fields/field-control';
import { type Chave, type Filtrado, filtrar, type FiltroTela } from './filtro';

export interface Interruptor {
  chave: Chave;
  /** A key of the translation tables; or `texto`, a word of the institution. */
  label?: string;
  texto?: string;
}

export const respondidos: Interruptor[] = [
  { chave: 'respondido', label: 'Respondido' },
  { chave: 'naoRespondido', label: 'Não Respondido' },
];

/** A moderation's whole filter page. It writes into the list's own `tela`, so that a change outlasts the way back. */
@Component({
  selector: 'filtro-pedidos',
  imports: [ComponentsModule],
  template: `
    <app-header titulo="Filtros" (back)="done.emit(undefined)" />
    <ion-content>
      <ion-card>
        @for (um of interruptores(); track um.chave) {
          <ion-item [lines]="$last ? 'none' : 'full'">
            <ion-toggle [checked]="tela()[um.chave]" (ionChange)="tela()[um.chave] = $event.detail.checked">
              {{ um.texto ?? (um.label | translate) }}
            </ion-toggle>
          </ion-item>
        }
      </ion-card>
      <ion-card [formGroup]="datas">
        <app-field label="Data Inicial"
          ><date-field formControlName="dtInicial" pickerFormat="DD-MM-YYYY" [clearable]="clearable()"
        /></app-field>
        <app-field label="Data Final"
          ><date-field formControlName="dtFinal" pickerFormat="DD-MM-YYYY" [clearable]="clearable()"
        /></app-field>
      </ion-card>
      <ng-content />
      <ion-button class="btn-zanthe ion-padding-horizontal" expand="block" (click)="filtrar()">{{
        'Filtrar' | translate
      }}</ion-button>
    </ion-content>
  `,
  styles: ':host { display: contents; }',
})
export class FiltroPedidosForm implements OnInit {
  readonly tela = input.required<FiltroTela>();
  readonly interruptores = input.required<Interruptor[]>();
  /** An empty date leaves the range open. */
  readonly clearable = input(false);
  readonly done = output<Filtrado | undefined>();

  protected readonly datas = new FormGroup({ dtInicial: campo(), dtFinal: campo() });

  ngOnInit() {
    this.datas.patchValue(this.tela());
    this.datas.valueChanges.subscribe(({ dtInicial, dtFinal }) =>
      Object.assign(this.tela(), { dtInicial: dtInicial ?? '', dtFinal: dtFinal ?? '' }),
    );
  }

  protected filtrar() {
    this.done.emit({ filtroTela: this.tela(), filtro: filtrar(this.tela()) });
  }
}
