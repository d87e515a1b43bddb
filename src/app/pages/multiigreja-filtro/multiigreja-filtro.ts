import { Component, inject, input, type OnInit } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { mesmoId } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { reading } from '../../screen/reading';
import { type FiltroIgrejas, MultiigrejaProvider, semFiltro } from '../../services/multiigreja';
import { anyLost } from '../../widgets/lists/sem-resposta';

@Component({ selector: 'page-multiigreja-filtro', imports: [ComponentsModule], templateUrl: 'multiigreja-filtro.html' })
export class MultiigrejaFiltroPage implements OnInit {
  readonly filtro = input(semFiltro);
  readonly form = inject(NonNullableFormBuilder).group(semFiltro);
  readonly close = pageCloser<FiltroIgrejas>();
  private readonly multiigrejaProvider = inject(MultiigrejaProvider);
  private readonly campos = this.form.controls;

  readonly setorList = reading(null, () => this.multiigrejaProvider.getSetorFiltro());
  readonly estadoList = reading(null, () => this.multiigrejaProvider.getEstado(), {
    ready: () => Number(this.campos.filtrarEstado.value) && this.cidadeList.start(),
  });
  readonly cidadeList = reading(null, () => this.multiigrejaProvider.getCidade(this.campos.filtrarEstado.value), {
    later: true,
  });
  readonly perdidas = anyLost(() => [this.setorList, this.estadoList, this.cidadeList]);

  ngOnInit() {
    this.form.patchValue(this.filtro());
  }

  /** A city of the state before would match no church, and the field could not even show it. */
  async mudarEstado() {
    const { filtrarCidade } = this.campos;
    const cidade = filtrarCidade.value;
    if (Number(cidade)) filtrarCidade.setValue('');
    this.cidadeList.set(undefined);
    const cidades = await this.cidadeList.again();
    if (cidades?.some(({ id }) => mesmoId(id, cidade))) filtrarCidade.setValue(cidade);
  }

  onSubmit() {
    this.close(this.form.getRawValue());
  }
}
