import type { ValidatorFn } from '@angular/forms';
import type { Id } from '../base/values';

export type TipoCampo =
  | 'input'
  | 'button'
  | 'select'
  | 'date'
  | 'checkbox'
  | 'divider'
  | 'inputmask'
  | 'textarea'
  | 'termo'
  | 'multiselect'
  | 'profissaoselect'
  | 'endereco';

/** An option of a select has an `id`, one of the searchable selectors a `value`. */
export interface Opcao {
  id?: Id;
  value?: Id;
  label: string;
}

/** A rule of a field: `name` chooses the message, `validator` is the check itself. */
export interface Validacao {
  name: string;
  validator: ValidatorFn;
}

/** The phone fields whose dialling code lies in a key of its own. */
export const chavesDdi = {
  telCelular: 'ddiTelCelular',
  telResidencial: 'ddiTelResidencial',
  telContato: 'ddiTelContato',
  telComercial: 'ddiTelComercial',
} as const;

/** One field of a form that the back end defines. */
export interface Campo {
  name: string;
  type: TipoCampo;
  label?: string;
  value?: unknown;
  inputType?: string;
  requirido?: unknown;
  tamanho?: number;
  options?: Opcao[];
  mask?: { type: 'phone' | 'custom'; custom?: string };
  ddiTelCelular?: string;
  ddiTelResidencial?: string;
  ddiTelContato?: string;
  ddiTelComercial?: string;
  displayFormat?: string;
  pickerFormat?: string;
  /** Set: no profession can be added. */
  configAdd?: unknown;
  /** Attached by the page that asked for the fields. */
  validations?: Validacao[];
}
