import { Component, inject, input, type OnInit } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { type Id, mesmoId } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { EventoProvider, type FiltroHistorico } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { campo } from '../../widgets/fields/field-control';

/** Narrows a history by type, role and days. Gives the new filter. */
@Component({
  selector: 'page-historico-eventos-filtro',
  imports: [ComponentsModule],
  templateUrl: 'historico-eventos-filtro.html',
})
export class HistoricoEventosFiltroPage implements OnInit {
  readonly filtro = input<FiltroHistorico>();
  readonly tipos = reading(null, () => this.eventoProvider.getTipos());
  readonly form = new FormGroup({
    tipoProjeto: campo<Id>(),
    filtroResponsavel: campo<Id>(),
    dataInicio: campo(),
    dataFim: campo(),
  });
  readonly close = pageCloser<FiltroHistorico>();
  protected readonly mesmoId = mesmoId;
  private readonly eventoProvider = inject(EventoProvider);

  ngOnInit() {
    this.form.reset(this.filtro() ?? {});
  }
}
