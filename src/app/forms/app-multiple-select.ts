import { Component } from '@angular/core';
import { ComponentsModule } from '../widgets/components';
import { DataField, FieldLabel } from './field-label';

@Component({
  selector: 'app-multiple-select',
  imports: [ComponentsModule, FieldLabel],
  template: `
    <field-label [field]="field()" [group]="group()">
      <search-select
        multiple
        [items]="field().options"
        [formControl]="control()"
        (valueChange)="field().value = $event"
      />
    </field-label>
  `,
})
export class AppMultipleSelectComponent extends DataField {}
