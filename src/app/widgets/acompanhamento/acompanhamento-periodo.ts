import { Component, effect, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import type { Id } from '../../base/values';
import type { Periodo } from '../../services/acompanhamento';
import { ComponentsModule } from '../components';
import { obrigatorio } from './formulario';
import { changeData, changeHora } from './regras';

type Campo = keyof Periodo;

/** Start and end of a follow-up. The end follows what the person chooses for the start, never what a page loads. */
@Component({
  selector: 'acompanhamento-periodo',
  imports: [ComponentsModule],
  template: `
    @let c = campos();
    <app-field [label]="rotulos()[0]" [control]="c.dataHora_data" [messages]="obrigatorio">
      <date-field [formControl]="c.dataHora_data" />
    </app-field>
    <app-field [label]="rotulos()[1]" [control]="c.dataHora_hora" [messages]="obrigatorio">
      <time-field [formControl]="c.dataHora_hora" />
    </app-field>
    <app-field [label]="rotulos()[2]" [control]="c.dataHoraFim_data" [messages]="obrigatorio">
      <date-field [formControl]="c.dataHoraFim_data" />
    </app-field>
    <app-field [label]="rotulos()[3]" [control]="c.dataHoraFim_hora" [messages]="obrigatorio">
      <time-field [formControl]="c.dataHoraFim_hora" />
    </app-field>
  `,
})
export class AcompanhamentoPeriodo {
  readonly campos = input.required<Record<Campo, FormControl<string | null>>>();
  /** Of the start's date and time, then of the end's. */
  readonly rotulos = input.required<[string, string, string, string]>();
  /** The expected length in minutes, if one is known. */
  readonly duracao = input<Id | null>();
  protected readonly obrigatorio = obrigatorio;

  constructor() {
    effect((onCleanup) => {
      const { dataHora_data, dataHora_hora } = this.campos();
      const escolhas = this.aoEscolher(dataHora_data, changeData);
      escolhas.add(this.aoEscolher(dataHora_hora, (periodo) => changeHora(periodo, this.duracao())));
      onCleanup(() => escolhas.unsubscribe());
    });
  }

  private aoEscolher(inicio: FormControl, propor: (periodo: Periodo) => Partial<Periodo>) {
    return inicio.valueChanges.subscribe(() => {
      if (inicio.pristine) return;
      const fim = propor(inicio.parent!.getRawValue());
      for (const [nome, valor] of Object.entries(fim)) this.campos()[nome as Campo].setValue(valor);
    });
  }
}
