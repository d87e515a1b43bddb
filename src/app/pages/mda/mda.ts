import { Component, computed, inject } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Mda, MdaProvider } from '../../services/mda';
import { PessoaProvider } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { AbasMda } from '../../widgets/mda/abas-mda';
import { corDoAtraso } from './periodo';

/** One's own mentors and disciples; who has neither can ask to take part. */
@Component({
  selector: 'page-mda',
  imports: [ComponentsModule, PipesModule, AbasMda],
  templateUrl: 'mda.html',
  styles: `
    .verde {
      --cor-do-nome: var(--verde);
    }
    .laranja {
      --cor-do-nome: var(--laranja);
    }
    .vermelho {
      --cor-do-nome: var(--vermelho);
    }
    span {
      display: block;
    }
  `,
})
export class MdaPage {
  private readonly userProvider = inject(UserProvider);
  /** Read again only on the way back from a pair: these are still the person's pairs. */
  readonly mdas = reading('Carregando', () => this.mdaProvider.getMda(), { keep: true });
  /** A refused question counts as none. */
  readonly possuiSolicitacao = reading(null, () => this.pessoaProvider.possuiSolicitacao(this.idPessoa, 'MDA'));
  /** A platform that refuses to list them may only mean that there are none. */
  readonly semVinculos = computed(() => {
    const mdas = this.mdas();
    if (!mdas) return this.mdas.state() === 'refused';
    return !rowsOf(mdas.discipuladores).length && !rowsOf(mdas.discipulos).length;
  });
  readonly anonimo = this.userProvider.isAnonimo();
  readonly escondeParticipar = this.userProvider.hasConfig(230);
  readonly corDoAtraso = corDoAtraso;
  readonly close = pageCloser();
  readonly save = saver();
  private readonly idPessoa = this.userProvider.loggedUser?.id ?? '';
  private readonly screen = inject(Screen);
  private readonly mdaProvider = inject(MdaProvider);
  private readonly pessoaProvider = inject(PessoaProvider);

  async detalhes({ id }: Mda) {
    await this.screen.open('MdaDetalhesPage', { id });
    await this.mdas.again(null);
  }

  async solicitacao() {
    if (!(await this.save(null, () => this.mdaProvider.solicitacao()))) return;
    this.possuiSolicitacao.set(true);
    void this.screen.toast('Solicitação enviado com sucesso');
  }
}
