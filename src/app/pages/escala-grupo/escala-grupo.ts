import { Component, input } from '@angular/core';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import type { FiltroGrupo } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { listaDaEscala, PassoDaEscala } from '../../widgets/escala/passo';
import { BotaoFiltro } from '../../widgets/lists/botao-filtro';

/** The groups or ministries in which to look for people for a roster. */
@Component({
  selector: 'page-escala-grupo',
  imports: [BotaoFiltro, ComponentsModule, PipesModule],
  template: `
    <app-header [texto]="(mesmoId(tipo(), 1) ? 'grupo' : 'ministerio') | nomenclatura" (back)="close()">
      <botao-filtro slot="end" (filtrar)="filtrar()" />
    </app-header>
    <ion-content>
      <ion-card>
        <ion-searchbar [list]="grupoList" />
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
        <list-end [list]="grupoList"><sem-registro texto="Nenhuma Registro Localizado" /></list-end>
      </ion-card>
    </ion-content>
  `,
  styles: 'h2 { font-weight: 600; }',
})
export class EscalaGrupoPage extends PassoDaEscala {
  /** 1 groups, 2 ministries. */
  readonly tipo = input<Id>(1);
  readonly grupoList = listaDaEscala((paginacao, filtro) => {
    const { tipo, regiao, dia } = this.filtroExterno;
    return this.escalaProvider.getGrupos(filtro, tipo || '', regiao || '', dia || '', this.tipo(), paginacao);
  });
  readonly close = pageCloser();
  protected readonly mesmoId = mesmoId;
  private filtroExterno: FiltroGrupo = { dia: null, tipo: null, regiao: null };

  async filtrar() {
    const filtro = await this.screen.open('GrupoFiltroPage', { filtro: this.filtroExterno, tipo: this.tipo() });
    if (!filtro) return;
    this.filtroExterno = filtro;
    await this.grupoList.again();
  }

  selecionarGrupo(grupo: Id) {
    return this.screen.open('EscalaPessoaPage', { ...this.escala(), grupo });
  }
}
