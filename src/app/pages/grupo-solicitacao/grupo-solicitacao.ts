import { Component, computed, inject, input, signal } from '@angular/core';
import people from 'ionicons/people.svg';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type GrupoPublico } from '../../services/grupo';
import { tipoDeGrupo } from '../../services/grupo-tipo';
import { ComponentsModule } from '../../widgets/components';
import { BuscaDeGrupos, semFiltro } from '../../widgets/grupo/busca-de-grupos';

/** Searches all groups of one kind, for one to join. */
@Component({
  selector: 'page-grupo-solicitacao',
  imports: [BuscaDeGrupos, ComponentsModule, PipesModule],
  templateUrl: 'grupo-solicitacao.html',
})
export class GrupoSolicitacaoPage {
  readonly tipo = input<Id>('1');
  readonly filtroExterno = signal(semFiltro);
  readonly termos = computed(() => tipoDeGrupo(this.tipo()).termos);
  readonly grupoList = pagedReading(
    null,
    (paginacao, texto) => {
      const { dia, tipo, regiao } = this.filtroExterno();
      return this.grupoProvider.getGruposGeral(texto, tipo ?? '', regiao ?? '', dia ?? '', this.tipo(), paginacao);
    },
    { firstPage: 0, cancel: 'nothing' },
  );
  readonly icones = { people };
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  detalhes(grupo: GrupoPublico) {
    return this.screen.open('GrupoProximoDetalhesPage', { grupo, tipo: this.tipo() });
  }
}
