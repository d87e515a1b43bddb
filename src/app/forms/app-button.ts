import { Component } from '@angular/core';
import { ComponentsModule } from '../widgets/components';
import { Field } from './field-label';

@Component({
  selector: 'app-button',
  imports: [ComponentsModule],
  template: `
    <ion-button class="btn-zanthe ion-padding" type="submit" expand="block">{{ 'Cadastrar' | translate }}</ion-button>
  `,
})
export class AppButtonComponent extends Field {}
