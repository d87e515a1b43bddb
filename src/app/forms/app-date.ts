import { Component } from '@angular/core';
import { ComponentsModule } from '../widgets/components';
import { DataField, FieldLabel } from './field-label';

@Component({
  selector: 'app-date',
  imports: [ComponentsModule, FieldLabel],
  template: `
    <field-label [field]="field()" [group]="group()">
      <date-field
        clearable
        [displayFormat]="field().displayFormat"
        [pickerFormat]="field().pickerFormat"
        [formControl]="control()"
      />
    </field-label>
  `,
})
export class AppDateComponent extends DataField {}
