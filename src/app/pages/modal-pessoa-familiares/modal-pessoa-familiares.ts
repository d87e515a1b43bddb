import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { type Familiar, PessoaProvider } from '../../services/pessoa';
import type { Answer } from '../../services/service-client';
import { UserProvider } from '../../services/user';
import type { Id } from '../../services/values';
import { pageCloser } from '../../shell/page';
import { Screen } from '../../shell/screen';
import { ComponentsModule } from '../../widgets/components';

@Component({
  selector: 'page-modal-pessoa-familiares',
  imports: [ComponentsModule],
  templateUrl: 'modal-pessoa-familiares.html',
})
export class ModalPessoaFamiliaresPage implements OnInit {
  readonly idPessoa = input<Id>();
  /** Null while they are on their way. */
  readonly familiares = signal<Answer<Familiar[]> | null>(null);
  readonly visualizar = inject(UserProvider).hasPermissao('PESSOA_VISUALIZAR');
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly pessoaProvider = inject(PessoaProvider);

  ngOnInit() {
    return this.carregar();
  }

  async carregar() {
    const familiares = this.pessoaProvider.getFamiliaresbyId(this.idPessoa()!);
    this.familiares.set(await this.screen.during('Carregando', familiares));
  }

  selecionar({ id }: Familiar) {
    if (this.visualizar) void this.screen.open('ModalPessoaPage', { idPessoa: id });
  }
}
