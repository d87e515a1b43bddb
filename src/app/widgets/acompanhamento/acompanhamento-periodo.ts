import { Component, effect, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import type { Id } from '../../base/values';
import type { Periodo } from '../../services/acompanhamento';
import { ComponentsModule } from '../components';
import { obrigatorio } from './formulario';
import { changeData, changeHora } from './regras';

const aoEscolher = (campo: FormControl, reagir: () => void) =>
  campo.valueChanges.subscribe(() => campo.dirty && reagir());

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
  readonly campos = input.required<Record<keyof Periodo, FormControl<string | null>>>();
  /** Of the start's date and time, then of the end's. */
  readonly rotulos = input.required<[string, string, string, string]>();
  /** The expected length in minutes, if one is known. */
  readonly duracao = input<Id | null>();
  protected readonly obrigatorio = obrigatorio;

  constructor() {
    effect((onCleanup) => {
      const { dataHora_data, dataHora_hora, dataHoraFim_data, dataHoraFim_hora } = this.campos();
      const periodo = (): Periodo => dataHora_data.parent!.getRawValue();
      // An end date that somebody chose, here or for a record of several days, stays until the start date changes.
      let escolhida = ![null, dataHora_data.value, changeData(periodo())].includes(dataHoraFim_data.value);
      let inicio = dataHora_data.value;
      const seguir = () => {
        if (!escolhida && dataHoraFim_data.pristine) dataHoraFim_data.setValue(changeData(periodo()));
      };
      const escolhas = [
        aoEscolher(dataHora_data, () => {
          if (dataHora_data.value === inicio) return;
          inicio = dataHora_data.value;
          escolhida = false;
          dataHoraFim_data.markAsPristine();
          seguir();
        }),
        aoEscolher(dataHora_hora, () => {
          const fim = changeHora(periodo(), this.duracao());
          if (fim) dataHoraFim_hora.setValue(fim);
          seguir();
        }),
        aoEscolher(dataHoraFim_hora, seguir),
      ];
      onCleanup(() => escolhas.forEach((escolha) => escolha.unsubscribe()));
    });
  }
}
