import { Component } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import type { Id } from '../../base/values';
import { ComponentsModule } from '../../widgets/components';
import { DocumentoLegal } from '../privacidade/documento-legal';

@Component({
  selector: 'page-termo-uso',
  imports: [ComponentsModule, PipesModule],
  templateUrl: '../privacidade/documento-legal.html',
})
export class TermoUsoPage extends DocumentoLegal {
  readonly titulo = 'Termos de Uso';

  protected buscar(idInstituicao: Id | null) {
    return this.userProvider.getTermoUso(idInstituicao);
  }
}
