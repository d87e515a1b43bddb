import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type RegistroContribuicao, UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';

/** The accounts under which the institution has booked the member's gifts. */
@Component({
  selector: 'page-minhas-contribuicoes',
  imports: [ComponentsModule],
  templateUrl: 'minhas-contribuicoes.html',
})
export class MinhasContribuicoesPage {
  readonly idPessoa = input<Id>();
  readonly close = pageCloser();
  readonly contribuicoes = reading('Carregando', () => this.userProvider.contribuicoes());
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);

  detalhes({ idPlanoConta }: RegistroContribuicao) {
    void this.screen.open('ContribuicoesDetalhesPage', { idPessoa: this.idPessoa(), idPlanoContas: idPlanoConta });
  }
}
