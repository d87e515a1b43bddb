import { Component, computed, inject } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Linhagem, VudurOrovazProvider } from '../../services/sorei-saishi';
import { CartaoTitulo } from '../../widgets/sorei-saishi/cartao-titulo';

/** The person's lineages. */
@Component({
  selector: 'page-sorei-saishi',
  imports: [ComponentsModule, PipesModule, CartaoTitulo],
  templateUrl: 'sorei-saishi.html',
  styleUrl: '../../widgets/sorei-saishi/cartoes.css',
})
export class VudurOrovazPage {
  readonly periodo = reading('Carregando', () => this.vudurOrovazProvider.getPeriodoNensai('', ''));
  readonly linhagensList = computed(() => rowsOf(this.periodo()?.linhagens));
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly vudurOrovazProvider = inject(VudurOrovazProvider);

  openList({ id }: Linhagem) {
    void this.screen.open('VudurOrovazListagemPage', { id });
  }

  /** No control leads here while the platform cannot store a lineage. */
  async newLineage() {
    if (await this.screen.open('VudurOrovazCadastrarPage')) await this.periodo.again();
  }
}
