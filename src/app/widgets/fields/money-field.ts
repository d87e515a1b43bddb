import { Component, computed, inject, input } from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import { ConfigProvider } from '../../services/config';
import { quantia, soDigitos } from '../../base/values';
import { FieldControl } from './field-control';
import { rewrite } from './mask';

/** Not by `maxlength`, which would cut a pasted text before its digits are read. */
const mostDigits = 14;

/** An amount in the session's currency: whole cents or null. */
@Component({
  selector: 'money-field',
  imports: [IonInput],
  template: `
    <ion-input
      inputmode="numeric"
      [disabled]="disabled()"
      [placeholder]="placeholder()"
      [value]="text()"
      (ionInput)="type($event.target, $event.detail)"
      (ionBlur)="touch()"
    >
      <span slot="start">{{ placeholder() && !text() ? '' : currency() }}</span>
    </ion-input>
  `,
})
export class MoneyField extends FieldControl<number> {
  /** Stands in place of the currency too, until there is an amount. */
  readonly placeholder = input<string>();
  /** A typed zero is an amount; deleting down to zero still empties the field. */
  readonly aceitaZero = input(false);
  /** For what the platform takes with two decimals, whatever the currency. */
  readonly comCentavos = input(false);
  private readonly configProvider = inject(ConfigProvider);
  protected readonly currency = computed(() => this.configProvider.getCurrencySymbol().currency ?? '');
  protected readonly text = computed(() => {
    const cents = this.value();
    return cents === null ? '' : quantia(cents, this.comCentavos() ? '' : this.currency());
  });

  protected read(value: unknown) {
    return value == null || value === '' || Number.isNaN(Number(value)) ? null : Number(value);
  }

  /** The digits move in from the right. */
  protected type(field: HTMLIonInputElement, detail?: { event?: Partial<InputEvent> }) {
    const digits = soDigitos(String(field.value)).slice(0, mostDigits);
    const zero = this.aceitaZero() && digits && !detail?.event?.inputType?.startsWith('delete');
    this.change(Number(digits) || (zero ? 0 : null));
    rewrite(field, this.text());
  }
}
