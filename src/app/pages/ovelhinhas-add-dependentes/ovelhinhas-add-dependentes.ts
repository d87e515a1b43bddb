import { Component, inject, input, linkedSignal } from '@angular/core';
import { type Id, mesmoId } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import type { Anos, Familiar } from '../../services/ovelhinhas';
import { AddEntry } from '../../widgets/lists/add-entry';
import { PassoPessoas, type TextosDoPasso } from '../../widgets/lists/passo-pessoas';

/** Gathers the children that a guardian brings; the opener links and registers them. */
@Component({
  selector: 'page-ovelhinhas-add-dependentes',
  imports: [AddEntry, PassoPessoas],
  templateUrl: 'ovelhinhas-add-dependentes.html',
})
export class OvelhinhasAddDependentesPage {
  readonly idade = input<Anos>();
  /** The guardian. */
  readonly idDependente = input<Id>();
  /** Those gathered for a try that failed. */
  readonly dependentes = input<Familiar[]>([]);

  readonly dependentesList = linkedSignal(() => this.dependentes());
  readonly textos: TextosDoPasso = {
    titulo: 'Adicionar Dependentes',
    rotulo: 'Dependente',
    vazia: 'Nenhum Dependente Cadastrado',
    adicionar: 'Selecionar Dependente',
    minimo: 'Erro! Necessário informar no mínimo um dependente',
  };
  readonly close = pageCloser<Familiar[]>();
  private readonly screen = inject(Screen);

  async add() {
    const busca = {
      buscarGeral: false,
      idade: this.idade(),
      dependenteOvelhinha: this.idDependente(),
      showQrCode: true,
    };
    this.incluir(await this.screen.open('BuscarPessoaPage', busca));
  }

  async criar() {
    this.incluir(await this.screen.open('OvelhinhasEditarFamiliarPage', { pessoa: '' as const }));
  }

  private incluir(pessoa: Familiar | undefined) {
    if (pessoa && !this.dependentesList().some(({ id }) => mesmoId(id, pessoa.id)))
      this.dependentesList.update((lista) => [...lista, pessoa]);
  }
}
