import { Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import type { Id } from '../../base/values';
import { ComponentsModule } from '../components';
import { obrigatorio } from './formulario';

/** A required choice among the platform's categories, actions or statuses. */
@Component({
  selector: 'acompanhamento-escolha',
  imports: [ComponentsModule],
  template: `
    <app-field [label]="label()" [control]="control()" [obrigatorio]="true" [messages]="obrigatorio">
      <ion-select [formControl]="control()" [keepsUnlisted]="keepsUnlisted()">
        @for (opcao of opcoes(); track opcao.id) {
          <ion-select-option [value]="opcao.id">{{ opcao.nome ?? opcao.titulo }}</ion-select-option>
        }
      </ion-select>
    </app-field>
  `,
})
export class AcompanhamentoEscolha {
  readonly label = input.required<string>();
  readonly control = input.required<FormControl<Id | null>>();
  readonly opcoes = input.required<{ id: Id; nome?: string; titulo?: string }[]>();
  readonly keepsUnlisted = input(false);
  protected readonly obrigatorio = obrigatorio;
}
