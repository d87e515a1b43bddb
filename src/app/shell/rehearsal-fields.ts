import { Component } from '@angular/core';
import { ComponentsModule } from '../widgets/components';

@Component({
  selector: 'rehearsed-fields',
  imports: [ComponentsModule],
  template: `
    <ion-searchbar />
    <ion-segment><ion-segment-button /></ion-segment>
    <ion-input />
    <ion-textarea />
    <ion-select />
    <ion-toggle />
  `,
})
export class RehearsedFields {}
