import { booleanAttribute, Component, input, output } from '@angular/core';
import create from 'ionicons/create.svg';
import { PipesModule } from '../../pipes/pipes';
import type { ReuniaoOvelhinha } from '../../services/ovelhinhas';
import { ComponentsModule } from '../components';

/** A class's meeting in a list: one that is opened by a tap, or one with its status and a button that edits it. */
@Component({
  selector: 'reuniao-turma',
  imports: [ComponentsModule, PipesModule],
  template: `
    @let linha = reuniao();
    @let inicio = linha.data_inicio | data: 'DD/MM/YYYY';
    <ion-item [button]="!editavel()" [detail]="!editavel()" lines="full">
      <ion-label>
        <h2>
          <b>{{ linha.tema }}</b>
        </h2>
        <p>{{ 'Limite' | translate }}: {{ linha.limite || 'Não informado' }}</p>
        <p>{{ 'Início' | translate }}: {{ inicio || ('Não Informado' | translate) }}</p>
        @if (editavel()) {
          <p class="status">{{ 'Status' | translate }}: {{ linha.status || ('Não Informado' | translate) }}</p>
        }
      </ion-label>
      @if (editavel()) {
        <ion-button
          slot="end"
          fill="clear"
          [attr.aria-label]="('Editar' | translate) + ' ' + (linha.tema ?? '')"
          (click)="editar.emit()"
        >
          <ion-icon slot="icon-only" [icon]="create" aria-hidden="true" />
        </ion-button>
      }
    </ion-item>
  `,
  styles: ':host { display: block; } .status { text-transform: capitalize; }',
})
export class ReuniaoTurma {
  readonly reuniao = input.required<ReuniaoOvelhinha>();
  readonly editavel = input(false, { transform: booleanAttribute });
  readonly editar = output();
  protected readonly create = create;
}
