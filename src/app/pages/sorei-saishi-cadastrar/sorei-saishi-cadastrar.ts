import { Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { today } from '../../base/dates';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { checkForm } from '../../widgets/fields/app-field';
import { campo } from '../../widgets/fields/field-control';

/** A lineage's form. It only checks its fields: the platform has no operation that stores a lineage. */
@Component({
  selector: 'page-sorei-saishi-cadastrar',
  imports: [ComponentsModule],
  templateUrl: 'sorei-saishi-cadastrar.html',
})
export class VudurOrovazCadastrarPage {
  readonly form = new FormGroup({
    observacao: campo(Validators.required),
    dt_assentamento: new FormControl(today(), Validators.required),
    linhagem_tipo: campo(Validators.required),
    linhagem_name: campo(Validators.required),
    status: campo(Validators.required),
    codigo: campo<number>(Validators.required),
  });
  readonly close = pageCloser();

  onSubmit() {
    checkForm(this.form);
  }
}
