import { Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type { Campo } from './campo';

@Component({ selector: 'app-select', template: '' })
export class AppSelectComponent {
  readonly field = input.required<Campo>();
  readonly group = input.required<FormGroup>();
}
