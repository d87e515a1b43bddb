import { Component } from '@angular/core';

/** Shows a field's value, and opens what it is chosen with: <button field (click)="pick()">{{ text() }}</button>. */
@Component({
  selector: 'button[field]',
  template: '<ng-content />',
  styles: `
    :host {
      flex: 1;
      min-width: 0;
      padding: 8px 12px;
      color: inherit;
      font: inherit;
      text-align: start;
      overflow-wrap: anywhere;
    }
  `,
  host: { type: 'button', role: 'combobox', 'aria-haspopup': 'dialog', 'aria-expanded': 'false' },
})
export class FieldButton {}
