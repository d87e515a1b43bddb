import { Component, inject } from '@angular/core';
import people from 'ionicons/people.svg';
import person from 'ionicons/person.svg';
import { Translator } from '../../base/translator';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';

const membro = { form: 'APP_CAD_MEMBRO', idPessoaTipo: 1, titulo: 'Cadastro de Membro' };
const visitante = { form: 'APP_CAD_VISIT', idPessoaTipo: 5, titulo: 'Cadastro de Visitante' };

/** Where staff find or register a member or a visitor, and go on to the record. */
@Component({
  selector: 'page-pessoa',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'pessoa.html',
  styles: 'ion-card-title { text-transform: capitalize; }',
})
export class PessoaPage {
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly user = inject(UserProvider);

  readonly cartoes = [
    { isVisitante: false, plural: 'membros', termo: 'membro', permissao: 'PESSOA' },
    { isVisitante: true, plural: 'visitantes', termo: 'visitante', permissao: 'VISITANTE' },
  ]
    .map(({ permissao, ...cartao }) => ({
      ...cartao,
      busca: this.user.hasPermissao(`${permissao}_VISUALIZAR`),
      cadastra: this.user.hasPermissao(`${permissao}_CADASTRAR`),
    }))
    .filter(({ busca, cadastra }) => busca || cadastra);
  readonly close = pageCloser();
  readonly icones = { people, person };

  async buscarPessoa(isVisitante: boolean) {
    const pessoa = await this.screen.open('BuscarPessoaPage', { isVisitante, showTipo: this.user.hasConfig(117) });
    if (pessoa) await this.screen.open('ModalPessoaPage', { idPessoa: pessoa.id });
  }

  async cadastrarPessoa(isVisitante: boolean) {
    const usuario = await this.user.getDados();
    if (!usuario) return;
    const tipo = isVisitante ? visitante : membro;
    const pessoa = await this.screen.open('FormGeradorPage', {
      ...tipo,
      titulo: this.translator.instant(tipo.titulo),
      idInstituicao: usuario.instituicao?.id ?? null,
    });
    if (pessoa) await this.screen.open('ModalPessoaPage', { idPessoa: pessoa.id });
  }
}
