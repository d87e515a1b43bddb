import { Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { ComponentsModule } from '../components';

/** When a meeting takes place. */
@Component({
  selector: 'data-e-hora',
  imports: [ComponentsModule],
  template: `
    @let campos = controls();
    <app-field label="Data" [control]="campos.data" [messages]="{ required: 'A data deve ser informada' }">
      <date-field [formControl]="campos.data" pickerFormat="DD-MM-YYYY" />
    </app-field>
    <app-field label="Hora" [control]="campos.hora" [messages]="{ required: 'A hora deve ser informada' }">
      <time-field [formControl]="campos.hora" />
    </app-field>
  `,
})
export class DataEHora {
  readonly controls = input.required<Record<'data' | 'hora', FormControl<string>>>();
}
