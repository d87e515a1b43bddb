import { Component, inject } from '@angular/core';
import chevronForward from 'ionicons/chevron-forward.svg';
import logoFacebook from 'ionicons/logo-facebook.svg';
import logoWhatsapp from 'ionicons/logo-whatsapp.svg';
import { Sharing } from '../../device/sharing';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Anotacao, PessoaProvider } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';

/** The person's own notes. */
@Component({
  selector: 'page-anotacao-list',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'anotacao-list.html',
  styleUrl: 'anotacao-list.css',
})
export class AnotacaoListPage {
  /** All visitors share one account: its list holds other people's notes. */
  readonly visitante = !inject(UserProvider).isPessoa();
  readonly anotacoes = reading(null, () => this.pessoaProvider.getAnotacao(), { later: this.visitante });
  readonly escondeSeta = inject(UserProvider).hasConfig(156);
  readonly close = pageCloser();
  protected readonly icones = { chevronForward, logoFacebook, logoWhatsapp };
  private readonly screen = inject(Screen);
  private readonly sharing = inject(Sharing);
  private readonly pessoaProvider = inject(PessoaProvider);

  share({ entidade, anotacao }: Anotacao) {
    return this.sharing.share({ texto: `Minha Anotação - ${entidade ?? ''} - ${anotacao ?? ''}` });
  }

  async editAnotacao(tocada: Anotacao) {
    const atual = await this.anotacoes.currentRow(tocada);
    if (!atual) return;
    await this.screen.open('AnotacaoEditPage', { id: atual.id, anotacao: atual.anotacao });
    await this.anotacoes.again('Carregando');
  }
}
