import { Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { ComponentsModule } from '../components';

/** The first and the last day of a filter, written alike in every institution. */
@Component({
  selector: 'acompanhamento-dias',
  imports: [ComponentsModule],
  template: `
    <app-field label="Data Início">
      <date-field [formControl]="campos().dataInicio" displayFormat="DD/MM/YYYY" [clearable]="clearable()" />
    </app-field>
    <app-field label="Data Fim">
      <date-field [formControl]="campos().dataFim" displayFormat="DD/MM/YYYY" [clearable]="clearable()" />
    </app-field>
  `,
})
export class AcompanhamentoDias {
  readonly campos = input.required<Record<'dataInicio' | 'dataFim', FormControl<string | null>>>();
  /** The range may be left open at either end. */
  readonly clearable = input(false);
}
