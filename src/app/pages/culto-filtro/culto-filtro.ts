import { Component, inject, input, type OnInit } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { type Id, mesmoId } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading, unanswered } from '../../screen/reading';
import { CultpProvider, type FiltroCulto } from '../../services/culto';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** Narrows the services by days and type. Gives the new filter. */
@Component({ selector: 'page-culto-filtro', imports: [ComponentsModule], templateUrl: 'culto-filtro.html' })
export class CultoFiltroPage implements OnInit {
  readonly filtro = input<FiltroCulto>();
  readonly tipos = reading(null, () => this.cultoProvider.getTipos());
  readonly validations_form = new FormGroup({
    dataInicio: campo(Validators.required),
    dataFim: campo(Validators.required),
    tipo: campo<Id>(),
  });
  readonly close = pageCloser<FiltroCulto>();
  protected readonly semTipos = unanswered(this.tipos);
  protected readonly mesmoId = mesmoId;
  private readonly cultoProvider = inject(CultpProvider);

  ngOnInit() {
    this.validations_form.reset(this.filtro() ?? { tipo: 0 });
  }

  onSubmit() {
    if (this.validations_form.valid) this.close(this.validations_form.getRawValue());
  }
}
