import { Component, inject, input, model, output } from '@angular/core';
import type { PagedList } from '../../base/paged-list';
import type { Id } from '../../base/values';
import { Screen } from '../../screen/screen';
import type { FiltroGrupo } from '../../services/grupo';
import { ComponentsModule } from '../components';
import { BotaoFiltro } from '../lists/botao-filtro';

export const semFiltro: FiltroGrupo = { dia: null, tipo: null, regiao: null };

/** A whole page that searches the groups of one kind, by text and by the group filter. The rows go inside. */
@Component({
  selector: 'busca-de-grupos',
  imports: [BotaoFiltro, ComponentsModule],
  template: `
    <app-header [texto]="texto()" (back)="back.emit()">
      <botao-filtro slot="end" [filtrar]="filtrar" (aplicado)="aplicar($event)" />
    </app-header>
    <ion-content>
      <ion-card>
        <ion-searchbar [list]="list()" />
        <ng-content />
        <list-end [list]="list()"><sem-registro texto="Nenhuma Registro Localizado" /></list-end>
      </ion-card>
    </ion-content>
  `,
  styles: ':host { display: contents; }',
})
export class BuscaDeGrupos<T, K extends string> {
  readonly texto = input.required<string>();
  readonly tipo = input.required<Id>();
  readonly list = input.required<PagedList<T, K> & { again(): unknown }>();
  readonly filtro = model.required<FiltroGrupo>();
  readonly back = output();
  private readonly screen = inject(Screen);

  protected readonly filtrar = () => this.screen.open('GrupoFiltroPage', { filtro: this.filtro(), tipo: this.tipo() });

  protected async aplicar(filtro: FiltroGrupo) {
    this.filtro.set(filtro);
    await this.list().again();
  }
}
