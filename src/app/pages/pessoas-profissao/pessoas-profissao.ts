import { Component, inject, input } from '@angular/core';
import { soDigitos } from '../../base/values';
import { conversa } from '../../device/links';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { type Opcao, type PessoaProfissao, PessoaProvider } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { ContatoCard } from '../../widgets/pessoa/contato-card';
import { divulgacao } from './divulgacao';

@Component({
  selector: 'page-pessoas-profissao',
  imports: [ComponentsModule, ContatoCard],
  template: `
    <app-header titulo="Pessoas por Profissão" (back)="close()" />
    <ion-content>
      @for (pessoa of pessoas.rows() | topFirst: 6; track $index) {
        <contato-card
          [pessoa]="pessoa"
          [conversa]="conversa(pessoa)"
          [divulgacao]="divulgacao(pessoa.divulgarContato)"
          [profissao]="profissao()"
        />
      }
      <list-end [list]="pessoas" />
    </ion-content>
  `,
})
export class PessoasProfissaoPage {
  readonly profissao = input<Opcao>({ id: '', nome: '' });
  readonly pessoas = reading(null, () => this.pessoaProvider.getPessoasProfissao(this.profissao().id));
  readonly divulgacao = divulgacao;
  readonly close = pageCloser();
  private readonly ddi = inject(UserProvider).loggedUser?.config?.ddi || '55';
  private readonly pessoaProvider = inject(PessoaProvider);

  /** The viewer's dialling code serves only a number without its own: else the chat would go to a stranger. */
  conversa({ ddiTelCelular, telCelular }: PessoaProfissao) {
    return conversa(`${soDigitos(ddiTelCelular) || this.ddi}${telCelular}`);
  }
}
