import { Component, computed, inject, input } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { reading } from '../../screen/reading';
import { type Espirito, type Periodo, VudurOrovazProvider } from '../../services/sorei-saishi';
import { CartaoTitulo } from '../../widgets/sorei-saishi/cartao-titulo';
import { EscolhaRito } from '../../widgets/sorei-saishi/escolha-rito';
import { datasDoRito } from './datas';

/** The dates of one spirit's rites. Some of its labels are the same in every language. */
@Component({
  selector: 'page-sorei-saishi-list',
  imports: [ComponentsModule, PipesModule, CartaoTitulo, EscolhaRito],
  templateUrl: 'sorei-saishi-list.html',
  styleUrl: '../../widgets/sorei-saishi/cartoes.css',
})
export class VudurOrovazListPage {
  /** The spirit's whole row, despite the name. */
  readonly idEspirito = input<Espirito>();
  readonly periodo = reading(null, async () => {
    const id = this.idEspirito()?.id;
    return id ? this.vudurOrovazProvider.getPeriodoNensai('', id) : ({} as Periodo);
  });
  readonly proximos = computed(() => rowsOf(this.periodo()?.one));
  readonly datasDoRito = datasDoRito;
  readonly close = pageCloser();
  private readonly vudurOrovazProvider = inject(VudurOrovazProvider);
}
