import { Component, input, type OnInit } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import type { FiltroHistorico } from '../../services/acompanhamento';
import { AcompanhamentoDias } from '../../widgets/acompanhamento/acompanhamento-dias';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** Whose follow-ups the history lists, and of which days. */
@Component({
  selector: 'page-acompanhamento-filtro-historico',
  imports: [AcompanhamentoDias, ComponentsModule],
  templateUrl: 'acompanhamento-filtro-historico.html',
})
export class AcompanhamentoFiltroHistoricoPage implements OnInit {
  readonly filtro = input<FiltroHistorico>();
  readonly form = new FormGroup({ filtroResponsavel: campo<Id>(), dataInicio: campo(), dataFim: campo() });
  readonly close = pageCloser<FiltroHistorico>();

  ngOnInit() {
    this.form.reset(this.filtro() ?? {});
  }
}
