import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';

/** What was booked under one account, month by month. */
@Component({
  selector: 'page-contribuicoes-detalhes',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'contribuicoes-detalhes.html',
})
export class ContribuicoesDetalhesPage {
  readonly idPessoa = input<Id>();
  readonly idPlanoContas = input<Id>();
  readonly close = pageCloser();
  readonly detalhes = reading('Carregando', () =>
    this.userProvider.contribuicoesDetalhes(this.idPessoa(), this.idPlanoContas()),
  );
  private readonly userProvider = inject(UserProvider);
}
