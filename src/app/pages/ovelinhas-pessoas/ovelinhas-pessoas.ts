import { Component, inject } from '@angular/core';
import ellipsisVertical from 'ionicons/ellipsis-vertical.svg';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { PessoaProvider } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';
import { AddEntry } from '../../widgets/lists/add-entry';
import { rowActions } from '../../widgets/lists/row-actions';
import { formDependente } from '../../widgets/ovelhinhas/form-dependente';

/** The guardian's dependants, as the platform's own form keeps them. */
@Component({
  selector: 'page-ovelinhas-pessoas',
  imports: [AddEntry, ComponentsModule],
  templateUrl: 'ovelinhas-pessoas.html',
})
export class OvelinhasPessoasPage {
  readonly familiares = reading('Carregando', () => this.pessoaProvider.getFamiliaresAutorizados());
  readonly dependente = formDependente();
  readonly mais = ellipsisVertical;
  readonly close = pageCloser();
  private readonly actions = rowActions();
  private readonly screen = inject(Screen);
  private readonly pessoaProvider = inject(PessoaProvider);

  async addDependente(idPessoa?: Id) {
    if (await this.dependente.abrir(idPessoa)) await this.familiares.again(null);
  }

  selecionarFamiliar(idPessoa: Id) {
    void this.actions.options([
      { text: 'Histórico', run: () => this.screen.open('OvelinhasPessoasHistoricoPage', { idPessoa }) },
      { text: 'Editar', run: () => this.addDependente(idPessoa) },
    ]);
  }
}
