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

/** A form's values with what its fields' records hold besides: the address itself, and each phone's dialling code. */
export function comRegistros(valores: Record<string, unknown>, campos: Campo[]) {
  const completos = { ...valores };
  const endereco = campos.find(({ type }) => type === 'endereco');
  if (endereco) completos['endereco'] = endereco.value;
  for (const campo of campos) {
    const chave = chavesDdi[campo.name as keyof typeof chavesDdi];
    if (chave) completos[chave] = campo[chave];
  }
  return completos;
}
