import { Component, computed, Directive, inject, input } from '@angular/core';
import type { FormControl, FormGroup } from '@angular/forms';
import { Translator } from '../base/translator';
import { AppField } from '../widgets/fields/app-field';
import type { Campo } from '../services/campo';

/** What every field component is given. */
@Directive()
export abstract class Field {
  readonly field = input.required<Campo>();
  readonly group = input.required<FormGroup>();
}

/** A field with a control. */
@Directive()
export abstract class DataField extends Field {
  protected readonly control = computed(() => this.group().controls[this.field().name] as FormControl);
}

/** Stands around a field's control: its label with the asterisk, and the messages of the rules that it breaks. */
@Component({
  selector: 'field-label',
  imports: [AppField],
  template: `
    <app-field
      [label]="field().label ?? ''"
      [control]="control()"
      [obrigatorio]="field().validations?.[0]?.name === 'required'"
      [messages]="messages()"
    >
      <ng-content />
    </app-field>
  `,
})
export class FieldLabel extends DataField {
  private readonly translator = inject(Translator);

  protected readonly messages = computed(() => {
    const { type, tamanho, validations = [] } = this.field();
    const required = 'Campo Obrigatório';
    const ofInput: Record<string, string> = {
      required,
      maxlength: `${this.translator.instant('Campo deve conter no máximo')} ${tamanho} caracteres`,
      email: 'E-mail Inválido',
      minlength: 'A senha deve conter no mínimo 6 caracteres',
    };
    return type === 'input' ? ofInput : Object.fromEntries(validations.map(({ name }) => [name, required]));
  });
}
