import { Component, computed, inject, input } from '@angular/core';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { GrupoProvider } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { GrupoEstrutura } from '../../widgets/grupo/grupo-estrutura';

/** Who holds the roles of a group or a ministry. */
@Component({
  selector: 'page-meus-grupos-ministerios-detalhes',
  imports: [ComponentsModule, GrupoEstrutura, PipesModule],
  templateUrl: 'meus-grupos-ministerios-detalhes.html',
})
export class MeusGruposMinisteriosDetalhesPage {
  readonly idGrupo = input<Id>();
  readonly tipo = input<Id>(1);
  readonly termo = computed(() => (mesmoId(this.tipo(), 1) ? 'grupo' : 'ministerio'));
  readonly estrutura = reading(null, () => this.grupoProvider.getHierarquia(this.idGrupo()!, this.tipo()));
  readonly close = pageCloser();
  private readonly grupoProvider = inject(GrupoProvider);
}
