import { Component, computed, input } from '@angular/core';
import type { AtividadeNota } from '../../services/evento';
import { ComponentsModule } from '../components';

/** One activity's grade, in points. A choice goes into the record itself. */
@Component({
  selector: 'form-atividade-nota',
  imports: [ComponentsModule],
  template: `
    <ion-card>
      <app-field label="Nome">
        <ion-textarea [value]="atividade().nome" [readonly]="true" [rows]="1" [autoGrow]="true" />
      </app-field>
      <app-field label="Nota" [obrigatorio]="true">
        <!-- A grade with a fraction is none of the options, and still shows. -->
        <ion-select
          [value]="atividade().nota"
          [selectedText]="'' + atividade().nota"
          (ionChange)="atividade().nota = $event.detail.value"
        >
          @for (nota of counter(); track nota) {
            <ion-select-option [value]="nota">{{ nota }}</ion-select-option>
          }
        </ion-select>
      </app-field>
    </ion-card>
  `,
  host: { role: 'group', '[attr.aria-label]': 'atividade().nome' },
  styles: ':host { display: block; }',
})
export class FormAtividadeNota {
  readonly atividade = input.required<AtividadeNota>();
  protected readonly counter = computed(() =>
    Array.from({ length: Math.max(0, Number(this.atividade().valor) || 0) + 1 }, (_, nota) => nota),
  );
}
