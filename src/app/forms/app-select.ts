import { Component } from '@angular/core';
import { ComponentsModule } from '../widgets/components';
import { DataField, FieldLabel } from './field-label';

@Component({
  selector: 'app-select',
  imports: [ComponentsModule, FieldLabel],
  template: `
    <field-label [field]="field()" [group]="group()">
      <!-- The value is the platform's own, also where it no longer offers it. -->
      <ion-select [formControl]="control()" keepsUnlisted>
        @for (option of field().options; track option) {
          <ion-select-option [value]="option.id">{{ option.label | translate }}</ion-select-option>
        }
      </ion-select>
    </field-label>
  `,
})
export class AppSelectComponent extends DataField {}
