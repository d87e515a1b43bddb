import { Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { ComponentsModule } from '../widgets/components';
import type { Campo } from './campo';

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
export class AppDividerComponent {
  readonly field = input.required<Campo>();
  readonly group = input.required<FormGroup>();
}
