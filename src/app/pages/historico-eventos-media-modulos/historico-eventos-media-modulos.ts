import { Component, computed, input } from '@angular/core';
import book from 'ionicons/book.svg';
import { rowsOf } from '../../base/service-client';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import type { ModuloBoletim } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { centesimos } from '../../widgets/evento/notas';

/** The report card of one module. */
@Component({
  selector: 'page-historico-eventos-media-modulos',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'historico-eventos-media-modulos.html',
  styles: `
    section {
      padding: 12px 16px;
      border-top: 1px solid var(--ion-item-border-color);
    }
    dl {
      display: grid;
      flex: 1;
      grid-template-columns: repeat(auto-fit, minmax(max(6rem, 40%), 1fr));
      gap: 8px 12px;
      margin: 0;
      overflow-wrap: anywhere;
    }
    dl > :first-child {
      grid-column: 1 / -1;
    }
    dt,
    ion-icon {
      color: var(--texto-suave);
    }
    dd {
      margin: 0;
      font-size: 1rem;
      font-weight: 600;
    }
  `,
})
export class HistoricoEventosMediaModulosPage {
  /** The module's record, whatever the name says. */
  readonly isEncontros = input<ModuloBoletim>();
  readonly encontroList = computed(() => rowsOf(this.isEncontros()?.encontros));
  readonly close = pageCloser();
  protected readonly book = book;
  protected readonly centesimos = centesimos;
}
