import { Component, input, signal } from '@angular/core';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { listaDaEscala, PassoDaEscala } from '../../widgets/escala/passo';
import { BuscaDeGrupos, semFiltro } from '../../widgets/grupo/busca-de-grupos';

/** The groups or ministries in which to look for people for a roster. */
@Component({
  selector: 'page-escala-grupo',
  imports: [BuscaDeGrupos, ComponentsModule, PipesModule],
  template: `
    <busca-de-grupos
      [texto]="(mesmoId(tipo(), 1) ? 'grupo' : 'ministerio') | nomenclatura"
      [tipo]="tipo()"
      [list]="grupoList"
      [(filtro)]="filtroExterno"
      (back)="close()"
    >
      @for (grupo of grupoList.rows(); track $index) {
        <ion-item button detail [lines]="$last ? 'none' : 'full'" (click)="selecionarGrupo(grupo.id)">
          <ion-label>
            <h2>{{ grupo.nome }}</h2>
            <p>{{ grupo.grupoTipo }}</p>
            @if (grupo.cargo) {
              <p>{{ grupo.cargo }}</p>
            }
          </ion-label>
        </ion-item>
      }
    </busca-de-grupos>
  `,
})
export class EscalaGrupoPage extends PassoDaEscala {
  /** 1 groups, 2 ministries. */
  readonly tipo = input<Id>(1);
  readonly filtroExterno = signal(semFiltro);
  readonly grupoList = listaDaEscala((paginacao, filtro) => {
    const { tipo, regiao, dia } = this.filtroExterno();
    return this.escalaProvider.getGrupos(filtro, tipo || '', regiao || '', dia || '', this.tipo(), paginacao);
  });
  readonly close = pageCloser();
  protected readonly mesmoId = mesmoId;

  selecionarGrupo(grupo: Id) {
    return this.screen.open('EscalaPessoaPage', { ...this.escala(), grupo });
  }
}
