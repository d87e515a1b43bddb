import { FormControl, type FormGroup, Validators } from '@angular/forms';
import { today } from '../../base/dates';
import { checkForm } from '../fields/app-field';
import { campo } from '../fields/field-control';

export const obrigatorio = { required: 'Campo Obrigatório' };

/** The controls of <acompanhamento-periodo>: today, at no time yet. */
export const camposDoPeriodo = () => ({
  dataHora_data: new FormControl<string | null>(today(), Validators.required),
  dataHora_hora: campo(Validators.required),
  dataHoraFim_data: new FormControl<string | null>(today(), Validators.required),
  dataHoraFim_hora: campo(Validators.required),
});

/** Shows every broken rule, and gives true when there is none. A locked field is sent too, so it counts. */
export function validateAllFormFields(form: FormGroup) {
  const controls = Object.values(form.controls);
  for (const control of controls) if (control.disabled) control.setErrors(control.validator?.(control) ?? null);
  checkForm(form);
  return controls.every(({ errors }) => !errors);
}
