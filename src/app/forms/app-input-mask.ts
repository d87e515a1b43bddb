import { Component } from '@angular/core';
import { ComponentsModule } from '../widgets/components';
import { chavesDdi } from '../services/campo';
import { DataField, FieldLabel } from './field-label';

/** A phone number with its country, or a text in a fixed pattern. */
@Component({
  selector: 'app-input',
  imports: [ComponentsModule, FieldLabel],
  template: `
    <field-label [field]="field()" [group]="group()">
      @if (field().mask?.type === 'phone') {
        <phone-field [ddi]="ddi()" (ddiChange)="keepDdi($event)" [formControl]="control()" />
      } @else {
        <ion-input [type]="type()" [mask]="field().mask?.custom ?? ''" [formControl]="control()" />
      }
    </field-label>
  `,
})
export class AppInputMaskComponent extends DataField {
  /** Inputs of other types cannot hold a pattern's text, or keep its cursor. */
  protected type() {
    return (['tel', 'password'] as const).find((type) => type === this.field().inputType) ?? 'text';
  }

  protected ddi() {
    const field = this.field();
    return field.ddiTelCelular || field.ddiTelResidencial || field.ddiTelContato || field.ddiTelComercial;
  }

  /** The dialling code goes with the values from the field's own key. */
  protected keepDdi(ddi: string | null | undefined) {
    const key = chavesDdi[this.field().name as keyof typeof chavesDdi];
    if (key) this.field()[key] = ddi ?? undefined;
  }
}
