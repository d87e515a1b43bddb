import { Component, computed } from '@angular/core';
import { mesmoId } from '../base/values';
import { ComponentsModule } from '../widgets/components';
import { DataField } from './field-label';

/** The starting value stays as it came until the person switches. */
@Component({
  selector: 'app-checkbox',
  imports: [ComponentsModule],
  template: `
    <ion-item lines="none">
      <ion-toggle [checked]="ligado()" (ionChange)="change($event.detail.checked)">
        {{ field().label | translate }}
      </ion-toggle>
    </ion-item>
  `,
})
export class AppCheckboxComponent extends DataField {
  protected readonly ligado = computed(() => {
    const { value } = this.control();
    return Boolean(value) && !mesmoId(value, 0);
  });

  protected change(ligado: boolean) {
    this.control().setValue(ligado);
    this.control().markAsDirty();
  }
}
