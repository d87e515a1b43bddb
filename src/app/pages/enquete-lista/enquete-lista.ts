import { Component, computed, inject } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Enquete, EnqueteProvider } from '../../services/enquete';
import { ComponentsModule } from '../../widgets/components';
import { situacao } from './situacao';

/** The polls on offer, each with how far the person has come. */
@Component({
  selector: 'page-enquete-lista',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'enquete-lista.html',
  styles: `
    preload-image {
      width: 72px;
      margin-block: 12px;
    }
    ion-label h2 {
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 2;
      font-weight: 600;
    }
    ion-label p {
      display: flex;
      align-items: center;
      gap: 4px;
    }
    ion-icon {
      flex: none;
      font-size: 1.125rem;
    }
  `,
})
export class EnqueteListaPage {
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly enqueteProvider = inject(EnqueteProvider);

  readonly enqueteList = reading(null, () => this.enqueteProvider.getEnquetes());
  readonly linhas = computed(() => this.enqueteList.rows().map((enquete) => ({ enquete, estado: situacao(enquete) })));
  readonly semImagem = `${ApiConfig.IMG_URL}/enquete_placeholder.png`;

  async abrirEnquete(enquete: Enquete) {
    const { id: idEnquete, nomenclaturaBotaoProximo } = enquete;
    const pagina = situacao(enquete)?.pagina;
    if (!pagina) return;
    if (pagina === 'EnqueteResultadoPage') await this.screen.open(pagina, { idEnquete });
    else await this.screen.open(pagina, { idEnquete, nomenclaturaBotaoProximo });
    await this.enqueteList.again();
  }
}
