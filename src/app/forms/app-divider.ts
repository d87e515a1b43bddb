import { Component } from '@angular/core';
import { ComponentsModule } from '../widgets/components';
import { Field } from './field-label';

@Component({
  selector: 'app-button',
  imports: [ComponentsModule],
  template: `
    <ion-item-divider>
      <ion-label>
        <h2>{{ field().label | translate }}</h2>
      </ion-label>
    </ion-item-divider>
  `,
})
export class AppDividerComponent extends Field {}
