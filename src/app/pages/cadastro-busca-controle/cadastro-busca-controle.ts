import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { type Facebook, UserProvider } from '../../services/user';
import type { Id } from '../../services/values';
import { pageCloser } from '../../shell/page';
import { Screen } from '../../shell/screen';
import { ComponentsModule } from '../../widgets/components';

/** Lets a newcomer choose the church, and closes with the new session. */
@Component({
  selector: 'page-cadastro-busca-controle',
  imports: [ComponentsModule],
  templateUrl: 'cadastro-busca-controle.html',
})
export class CadastroBuscaControlePage implements OnInit {
  readonly facebook = input<Facebook | null>(null);
  readonly instituicoes = signal<{ id: Id; nome: string }[] | undefined>(undefined);
  readonly close = pageCloser<unknown>();
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);
  private q = '';

  ngOnInit() {
    return this.loadInstituicoes('Carregando');
  }

  buscar(q: string) {
    this.q = q;
    return this.loadInstituicoes(null);
  }

  private async loadInstituicoes(texto: string | null) {
    const { q } = this;
    const busca = this.userProvider.getIgrejasFilhas(instituicaoConstants.INSTITUICAO, q);
    const reply = await this.screen.during(texto, busca);
    // The answer to an earlier text comes too late.
    if (reply === undefined || q !== this.q) return;
    this.instituicoes.set(reply ? reply.instituicoes : []);
  }

  async selecionar({ id }: { id: Id }) {
    const sessao = await this.screen.open('FormGeradorPage', {
      form: 'APP_CAD_INICIO',
      idPessoaTipo: 5,
      titulo: 'Novo Cadastro',
      idInstituicao: id,
      facebook: this.facebook(),
    });
    if (sessao) this.close(sessao);
  }
}
