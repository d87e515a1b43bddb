import { Component, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { today } from '../../base/dates';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { Screen } from '../../screen/screen';
import type { Pessoa } from '../../services/pessoa';
import { UserProvider } from '../../services/user';
import { checkForm } from '../../widgets/fields/app-field';
import { campo } from '../../widgets/fields/field-control';

/** A spirit's form. It only checks its fields: the platform has no operation that stores a spirit. */
@Component({
  selector: 'page-sorei-saishi-cadastrar-espirito',
  imports: [ComponentsModule],
  templateUrl: 'sorei-saishi-cadastrar-espirito.html',
  styles: `
    .botoes {
      display: flex;
      flex-wrap: wrap;
      gap: 0 8px;
      padding: 6px 16px 0;
    }
    .botoes ion-button {
      --padding-start: 8px;
      --padding-end: 8px;
      flex: 1 0 8em;
    }
    app-pessoa {
      text-transform: capitalize;
    }
  `,
})
export class VudurOrovazCadastrarEspiritoPage {
  /** The lineage. */
  readonly idL = input<Id>();
  readonly pessoa = signal<Pick<Pessoa, 'nome' | 'foto'> | undefined>(undefined);
  readonly form = new FormGroup({
    espirito_tipo: campo(Validators.required),
    sexo: campo(Validators.required),
    idade_falecimento: campo<number>(Validators.required),
    dt_assentamento: new FormControl(today(), Validators.required),
    dt_falecimento: new FormControl(today(), Validators.required),
  });
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);

  async buscarPessoa() {
    const pessoa = await this.screen.open('BuscarPessoaPage', { buscarGeral: true });
    if (pessoa) this.pessoa.set(pessoa);
  }

  async cadastrarPessoa() {
    const usuario = await this.userProvider.getDados();
    if (!usuario) return;
    const antes = this.pessoa();
    const pessoa = await this.screen.open('FormGeradorPage', {
      form: 'APP_CAD_VISIT',
      idPessoaTipo: 5,
      titulo: 'Cadastro de Visitante',
      idInstituicao: usuario.instituicao?.id ?? null,
    });
    // A slow registration may end after somebody else was picked.
    if (pessoa && this.pessoa() === antes) this.pessoa.set(pessoa);
  }

  onSubmit() {
    checkForm(this.form);
  }
}
