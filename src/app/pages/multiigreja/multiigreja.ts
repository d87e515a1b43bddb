import { Component, inject, linkedSignal } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { pagedReading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type IgrejaListada, MultiigrejaProvider, semFiltro } from '../../services/multiigreja';
import { BotaoFiltro } from '../../widgets/lists/botao-filtro';

/** The directory of the network's churches. */
@Component({
  selector: 'page-multiigreja',
  imports: [ComponentsModule, PipesModule, BotaoFiltro],
  templateUrl: 'multiigreja.html',
})
export class MultiigrejaPage {
  readonly instituicaoList = pagedReading(
    null,
    (paginacao, texto) => {
      const { filtrarSetor, filtrarEstado, filtrarCidade } = this.filtro;
      return this.multiigrejaProvider.getInstituicaoList(texto, paginacao, filtrarSetor, filtrarEstado, filtrarCidade);
    },
    { firstPage: 0 },
  );
  /** The directory has churches, whatever a search finds: only then is there something to search and to filter. */
  readonly instituicaoL = linkedSignal<number, boolean>({
    source: () => this.instituicaoList.rows().length,
    computation: (igrejas, antes) => antes?.value || igrejas > 0,
  });
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly multiigrejaProvider = inject(MultiigrejaProvider);
  private filtro = semFiltro;

  readonly filtrar = () => this.screen.open('MultiigrejaFiltroPage', { filtro: this.filtro });

  async aplicar(filtro: typeof semFiltro) {
    this.filtro = filtro;
    await this.instituicaoList.again();
  }

  openPage({ id }: IgrejaListada) {
    if (id) void this.screen.open('MultiigrejaModalPage', { id });
  }
}
