import { Component, inject, input } from '@angular/core';
import { type Familiar, PessoaProvider } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';

@Component({
  selector: 'page-modal-pessoa-familiares',
  imports: [ComponentsModule],
  templateUrl: 'modal-pessoa-familiares.html',
})
export class ModalPessoaFamiliaresPage {
  readonly idPessoa = input<Id>();
  readonly familiares = reading('Carregando', () => this.pessoaProvider.getFamiliaresbyId(this.idPessoa()!));
  readonly visualizar = inject(UserProvider).hasPermissao('PESSOA_VISUALIZAR');
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly pessoaProvider = inject(PessoaProvider);

  selecionar({ id }: Familiar) {
    if (this.visualizar) void this.screen.open('ModalPessoaPage', { idPessoa: id });
  }
}
