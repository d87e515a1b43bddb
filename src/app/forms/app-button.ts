import { Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { ComponentsModule } from '../widgets/components';
import type { Campo } from './campo';

@Component({
  selector: 'app-button',
  imports: [ComponentsModule],
  template: `
    <ion-button class="btn-zanthe ion-padding" type="submit" expand="block">{{ 'Cadastrar' | translate }}</ion-button>
  `,
})
export class AppButtonComponent {
  readonly field = input.required<Campo>();
  readonly group = input.required<FormGroup>();
}
