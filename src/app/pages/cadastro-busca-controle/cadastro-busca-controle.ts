import { Component, inject, input } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import type { Facebook } from '../../device/social-login';
import { novoCadastro, UserProvider } from '../../services/user';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';

interface Igreja {
  id: Id;
  nome: string;
}

/** Lets a newcomer choose the church, and closes with the new session. */
@Component({
  selector: 'page-cadastro-busca-controle',
  imports: [ComponentsModule],
  templateUrl: 'cadastro-busca-controle.html',
})
export class CadastroBuscaControlePage {
  readonly facebook = input<Facebook | null>(null);
  /** They come all at once. */
  readonly instituicoes = pagedReading<Igreja, 'instituicoes'>('Carregando', async (_, filtro) => {
    const reply = await this.userProvider.getIgrejasFilhas(instituicaoConstants.INSTITUICAO, filtro);
    if (reply === undefined || reply === false) return reply;
    return { instituicoes: rowsOf(reply?.instituicoes), pagination: { currentPage: 1 } };
  });
  readonly close = pageCloser<unknown>();
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);

  async selecionar({ id }: Igreja) {
    const sessao = await this.screen.open('FormGeradorPage', {
      ...novoCadastro,
      idInstituicao: id,
      facebook: this.facebook(),
    });
    if (sessao) this.close(sessao);
  }
}
