import { Directive, inject, inputBinding, type OnInit, type Type, ViewContainerRef } from '@angular/core';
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
import type { TipoCampo } from '../services/campo';
import { Field } from './field-label';

/** They are only ever created from here, never by their selectors, which several share. */
const components: Record<TipoCampo, Type<unknown>> = {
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

/** Puts a field's component in its place; a type that nobody knows shows nothing. */
@Directive({ selector: '[dynamicField]' })
export class DynamicFieldDirective extends Field implements OnInit {
  private readonly place = inject(ViewContainerRef);

  ngOnInit() {
    const component = components[this.field().type];
    if (!component) return;
    this.place.createComponent(component, {
      bindings: [inputBinding('field', this.field), inputBinding('group', this.group)],
    });
  }
}
