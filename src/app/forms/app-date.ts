import { Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type { Campo } from './campo';

@Component({ selector: 'app-date', template: '' })
export class AppDateComponent {
  readonly field = input.required<Campo>();
  readonly group = input.required<FormGroup>();
}
