import { Component } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import type { Id } from '../../base/values';
import { ComponentsModule } from '../../widgets/components';
import { DocumentoLegal } from './documento-legal';

@Component({
  selector: 'page-privacidade',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'documento-legal.html',
})
export class PrivacidadePage extends DocumentoLegal {
  readonly titulo = 'Políticas de Privacidade';

  protected buscar(idInstituicao: Id | null) {
    return this.userProvider.getPrivacidade(idInstituicao);
  }
}
