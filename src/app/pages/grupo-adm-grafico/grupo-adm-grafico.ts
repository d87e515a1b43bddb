import { Component, computed, inject, input } from '@angular/core';
import { Translator } from '../../base/translator';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { AppChart } from '../../widgets/media/chart';
import { calcBar, calcPie } from './graficos';

/** A group's attendance, meeting by meeting, and the ages of its people. */
@Component({
  selector: 'page-grupo-adm-grafico',
  imports: [AppChart, ComponentsModule],
  templateUrl: 'grupo-adm-grafico.html',
})
export class GrupoAdmGraficoPage {
  readonly idGrupo = input<Id>('');
  readonly grafico = reading(null, () => this.grupoProvider.grupoGrafico(this.idGrupo()));
  readonly bar = computed(() => calcBar(this.grafico()?.frequencia, this.translator));
  readonly pie = computed(() => calcPie(this.grafico()?.etaria, this.translator));
  readonly close = pageCloser();
  private readonly translator = inject(Translator);
  private readonly grupoProvider = inject(GrupoProvider);
}
