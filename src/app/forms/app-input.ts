import { Component, computed } from '@angular/core';
import type { IonInput } from '@ionic/angular';
import { ComponentsModule } from '../widgets/components';
import { DataField, FieldLabel } from './field-label';

/** What the phone may fill in by itself. */
const autocomplete: Record<string, IonInput['autocomplete']> = {
  nome: 'name',
  email: 'email',
  senha: 'new-password',
};

@Component({
  selector: 'app-input',
  imports: [ComponentsModule, FieldLabel],
  template: `
    <field-label [field]="field()" [group]="group()">
      <ion-input
        [name]="field().name"
        [type]="type() === 'number' ? 'text' : type()"
        [inputmode]="type() === 'number' ? 'decimal' : undefined"
        [autocomplete]="autocomplete()"
        [autocapitalize]="type() === 'text' ? 'words' : 'off'"
        [formControl]="control()"
      />
    </field-label>
  `,
})
export class AppInputComponent extends DataField {
  /** A number is typed as text: an input of numbers makes 123 of "00123". */
  protected readonly type = computed(() => (this.field().inputType || 'text') as IonInput['type']);
  protected readonly autocomplete = computed(() => autocomplete[this.field().name] ?? 'off');
}
