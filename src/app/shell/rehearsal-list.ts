// A page that nobody sees: made of what most lists are made of, and asking nobody for anything.
import { Component } from '@angular/core';
import pencil from 'ionicons/pencil.svg';
import { PipesModule } from '../pipes/pipes';
import { pagedReading, reading } from '../screen/reading';
import { ComponentsModule } from '../widgets/components';

const rows = [1, 2, 3].map((id) => ({ id, nome: 'Aa', data: '2000-01-01 12:00:00' }));

@Component({
  selector: 'rehearsed-list',
  imports: [ComponentsModule, PipesModule],
  template: `
    <app-header [texto]="'grupos' | nomenclatura" (back)="(0)">
      <header-button slot="end" label="Editar" [icon]="pencil" (click)="(0)" />
      <ion-segment value="1">
        <ion-segment-button value="1"><ion-label>Aa</ion-label></ion-segment-button>
      </ion-segment>
      <ion-toolbar><ion-searchbar [list]="people" /></ion-toolbar>
    </app-header>
    <ion-content>
      @for (row of cards.rows(); track row.id) {
        <ion-card>
          <card-head [texto]="row.nome" />
          <app-pessoa [pessoa]="row">{{ row.data | data: 'dd/MM/yyyy' }} {{ row.nome }}</app-pessoa>
          <menu-entry [icone]="pencil">Aa</menu-entry>
        </ion-card>
      }
      <list-end [list]="people" />
    </ion-content>
  `,
})
export class RehearsedList {
  protected readonly pencil = pencil;
  protected readonly cards = reading('Carregando', async () => rows);
  protected readonly people = pagedReading<never, 'rows'>(null, async (pagination) => ({ rows: [], pagination }));
}
