import { Directive, inject, input, inputBinding, type OnInit, type Type, ViewContainerRef } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { AppButtonComponent } from './app-button';
import { AppCheckboxComponent } from './app-checkbox';
import { AppDateComponent } from './app-date';
import { AppDividerComponent } from './app-divider';
import { AppEnderecoComponent } from './app-endereco';
import { AppInputComponent } from './app-input';
import { AppInputMaskComponent } from './app-input-mask';
import { AppMultipleSelectComponent } from './app-multiple-select';
import { AppProfissaoSelectComponent } from './app-profissao-select';
import { AppSelectComponent } from './app-select';
import { AppTermoComponent } from './app-termo';
import { AppTextareaComponent } from './app-textarea';
import type { Campo, FieldInputs, TipoCampo } from './campo';

const components: Record<TipoCampo, Type<FieldInputs>> = {
  input: AppInputComponent,
  button: AppButtonComponent,
  select: AppSelectComponent,
  date: AppDateComponent,
  checkbox: AppCheckboxComponent,
  divider: AppDividerComponent,
  inputmask: AppInputMaskComponent,
  textarea: AppTextareaComponent,
  termo: AppTermoComponent,
  multiselect: AppMultipleSelectComponent,
  profissaoselect: AppProfissaoSelectComponent,
  endereco: AppEnderecoComponent,
};
