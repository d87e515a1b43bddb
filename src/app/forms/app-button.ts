import { Component } from '@angular/core';
import { ComponentsModule } from '../widgets/components';
import { Field } from './field-label';

@Component({
  selector: 'app-button',
  imports: [ComponentsModule],
  template: ` <submit-button texto="Cadastrar" /> `,
})
export class AppButtonComponent extends Field {}
