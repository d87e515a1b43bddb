import { Component } from '@angular/core';
import type { IonInput } from '@ionic/angular';
import { ComponentsModule } from '../widgets/components';
import { DataField, FieldLabel } from './field-label';

@Component({
  selector: 'app-input',
  imports: [ComponentsModule, FieldLabel],
  template: `
    <field-label [field]="field()" [group]="group()">
      <ion-input [type]="type()" [formControl]="control()" />
    </field-label>
  `,
})
export class AppInputComponent extends DataField {
  protected type() {
    return (this.field().inputType || 'text') as IonInput['type'];
  }
}
