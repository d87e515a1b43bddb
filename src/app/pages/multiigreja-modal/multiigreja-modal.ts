import { Component, computed, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { reading } from '../../screen/reading';
import { MultiigrejaProvider } from '../../services/multiigreja';
import { fichaDaIgreja } from '../../widgets/instituicao/ficha';
import { FichaInstituicao } from '../../widgets/instituicao/ficha-instituicao';

/** A church of the directory. */
@Component({
  selector: 'page-multiigreja-modal',
  imports: [ComponentsModule, PipesModule, FichaInstituicao],
  templateUrl: 'multiigreja-modal.html',
})
export class MultiigrejaModalPage {
  readonly id = input<Id>();
  readonly instituicaoFilha = reading('Carregando', () => this.multiigrejaProvider.getInstituicaoFilhas(this.id()));
  readonly linksList = reading(null, () => this.multiigrejaProvider.getLinksUteis(this.id()));
  /** A refused record hides no links: its contacts then stand as not given. */
  readonly ficha = computed(() => {
    const recusada = this.instituicaoFilha.state() === 'refused';
    const igreja = this.instituicaoFilha() ?? (recusada ? {} : undefined);
    return igreja && fichaDaIgreja(igreja);
  });
  readonly close = pageCloser();
  private readonly multiigrejaProvider = inject(MultiigrejaProvider);
}
