import { Component } from '@angular/core';
import people from 'ionicons/people.svg';
import person from 'ionicons/person.svg';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import type { FuncaoEscala } from '../../services/escala';
import { ComponentsModule } from '../../widgets/components';
import { FuncoesLivres } from '../../widgets/escala/funcoes-livres';
import { listaDaEscala, PassoDaEscala } from '../../widgets/escala/passo';

/** Fills the roster of a service or an encounter: by group, by person or by role. */
@Component({
  selector: 'page-escala',
  imports: [ComponentsModule, FuncoesLivres, PipesModule],
  template: `
    <app-header titulo="Escala" (back)="close()" />
    <ion-content>
      @let por = 'Buscar por ' | translate;
      <ion-card>
        <menu-entry [icone]="icones.people" (click)="buscarGrupo(1)">{{ por }} {{ 'grupo' | nomenclatura }}</menu-entry>
        <menu-entry [icone]="icones.people" (click)="buscarGrupo(2)"
          >{{ por }} {{ 'ministerio' | nomenclatura }}</menu-entry
        >
        <menu-entry [icone]="icones.person" (click)="buscarPessoa()">{{ 'Buscar Pessoa' | translate }}</menu-entry>
      </ion-card>
      @if (idEscala()) {
        <funcoes-livres [lista]="funcoesList" (escolher)="selecionarFuncao($event)" />
      }
    </ion-content>
  `,
})
export class EscalaPage extends PassoDaEscala {
  readonly funcoesList = listaDaEscala((paginacao, filtro) =>
    this.escalaProvider.getFuncoesSemPessoa(this.entidade(), this.idEntidade(), paginacao, filtro),
  );
  readonly close = pageCloser();
  protected readonly icones = { people, person };

  async buscarGrupo(tipo: number) {
    await this.screen.open('EscalaGrupoPage', { ...this.escala(), tipo });
    await this.funcoesList.again();
  }

  async buscarPessoa(idFuncao: FuncaoEscala['id'] = '') {
    await this.screen.open('EscalaPessoaPage', { ...this.escala(), idFuncao });
    await this.funcoesList.again();
  }

  selecionarFuncao({ id }: FuncaoEscala) {
    return this.buscarPessoa(id);
  }
}
