import { Component, inject } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { pagedReading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { HinarioProvider, type HinoListado } from '../../services/hinario';

@Component({
  selector: 'page-hinario-busca',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'hinario-busca.html',
})
export class HinarioBuscaPage {
  readonly hinoList = pagedReading(
    'Carregando',
    (paginacao, filtro) => this.hinarioProvider.getHinos(paginacao, filtro),
    {
      firstPage: 0,
      cancel: 'nothing',
    },
  );
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly hinarioProvider = inject(HinarioProvider);

  abrir({ id }: HinoListado) {
    void this.screen.open('HinarioDetalhesPage', { id });
  }
}
