import { Component, input } from '@angular/core';
import book from 'ionicons/book.svg';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import type { Liturgia } from '../../services/santo';
import { LinkFonte } from '../../widgets/santo/link-fonte';

@Component({
  selector: 'page-liturgia-detalhes',
  imports: [ComponentsModule, PipesModule, LinkFonte],
  templateUrl: 'liturgia-detalhes.html',
})
export class LiturgiaDetalhesPage {
  readonly liturgia = input<Liturgia>();
  readonly close = pageCloser();
  protected readonly book = book;
}
