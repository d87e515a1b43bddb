import { Component } from '@angular/core';
import { ComponentsModule } from '../widgets/components';
import { DataField, FieldLabel } from './field-label';

@Component({
  selector: 'app-input',
  imports: [ComponentsModule, FieldLabel],
  template: `
    <field-label [field]="field()" [group]="group()">
      <ion-textarea autocapitalize="sentences" [rows]="3" [formControl]="control()" />
    </field-label>
  `,
})
export class AppTextareaComponent extends DataField {}
