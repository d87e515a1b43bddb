import { Component } from '@angular/core';
import { ComponentsModule } from '../widgets/components';
import { Field } from './field-label';

@Component({
  selector: 'app-button',
  imports: [ComponentsModule],
  template: `
    <ion-item-divider>
      <h2>{{ field().label | translate }}</h2>
    </ion-item-divider>
  `,
  styles: `
    ion-item-divider {
      --color: var(--primaria-legivel);
      margin-block: 8px 4px;
    }
    h2 {
      margin: 0;
      font-size: 1rem;
      font-weight: 600;
    }
  `,
})
export class AppDividerComponent extends Field {}
