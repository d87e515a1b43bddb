import { Component, input } from '@angular/core';
import flame from 'ionicons/flame.svg';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import type { Santo } from '../../services/santo';
import { LinkFonte } from '../../widgets/santo/link-fonte';

@Component({
  selector: 'page-santos-detalhes',
  imports: [ComponentsModule, PipesModule, LinkFonte],
  templateUrl: 'santos-detalhes.html',
  styles: `
    img {
      display: block;
      width: 100%;
      max-height: 50vh;
      background: var(--superficie);
      object-fit: contain;
    }
    ion-card-header + .leitura {
      padding-top: 0;
      font-style: italic;
    }
    ion-icon {
      vertical-align: -0.15em;
    }
  `,
})
export class SantosDetalhesPage {
  readonly santo = input<Santo>();
  readonly close = pageCloser();
  protected readonly flame = flame;
}
