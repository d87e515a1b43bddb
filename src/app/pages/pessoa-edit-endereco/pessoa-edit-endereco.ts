import { Component, inject, input } from '@angular/core';
import { logLost } from '../../base/replies';
import { PessoaProvider } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import { pageCloser, saver } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { type Edicao, EnderecoEditor } from '../../widgets/endereco/endereco-editor';
import type { EnderecoEditado } from '../../widgets/endereco/endereco-regras';

/** A person's address: saved here, or given back to the form that it belongs to. */
@Component({
  selector: 'page-pessoa-edit-endereco',
  imports: [ComponentsModule, EnderecoEditor],
  templateUrl: 'pessoa-edit-endereco.html',
})
export class PessoaEditEnderecoPage {
  readonly endereco = input<EnderecoEditado>({});
  /** The form that opened the page saves the address with its other answers. */
  readonly fromForm = input(false);
  /** Nobody is signed in who could save an address that comes from a place. */
  readonly semSalvar = input(false);
  readonly close = pageCloser<EnderecoEditado>();
  readonly save = saver();
  private readonly pessoaProvider = inject(PessoaProvider);
  private readonly userProvider = inject(UserProvider);
  readonly comPosicao = this.userProvider.hasConfig(144);
  readonly idInstituicao = this.instituicao();

  async salvar({ endereco, lugar }: Edicao) {
    const { idEndereco, formatado, idPais } = endereco;
    // A place goes to the platform at once, unless the address belongs to nobody yet.
    if (lugar ? this.semSalvar() || (this.fromForm() && !idEndereco) : this.fromForm()) return this.close(endereco);
    const salvo = await this.save('Salvando', () =>
      lugar
        ? this.pessoaProvider.salvarEnderecoGoogle(idEndereco, formatado!, idPais!, endereco)
        : this.pessoaProvider.salvarEndereco(endereco).then(logLost('Erro ao salvar o endereço:')),
    );
    if (salvo) this.close(salvo.reply ?? endereco);
  }

  /** Signing up, people may have chosen another institution than the session's. */
  private instituicao() {
    const { idInstituicao, loggedUser } = this.userProvider;
    const daSessao = loggedUser?.instituicao?.id;
    return instituicaoConstants.BUSCAR_INTITUICOES === 2 ? (idInstituicao ?? daSessao) : (daSessao ?? idInstituicao);
  }
}
