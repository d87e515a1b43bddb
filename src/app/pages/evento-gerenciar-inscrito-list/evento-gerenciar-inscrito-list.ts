import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import { EventoProvider } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { ListaInscritos } from '../../widgets/evento/lista-inscritos';

@Component({
  selector: 'page-evento-gerenciar-inscrito-list',
  imports: [ComponentsModule, ListaInscritos],
  template: `
    <app-header titulo="Lista de Inscritos" (back)="close()">
      <ion-toolbar><ion-searchbar [list]="inscritosList" placeholder="Buscar Inscrito" /></ion-toolbar>
    </app-header>
    <ion-content>
      <ion-card><lista-inscritos [list]="inscritosList" /></ion-card>
    </ion-content>
  `,
})
export class EventoGerenciarInscritoListPage {
  readonly idEvento = input<Id>('');

  readonly inscritosList = pagedReading(
    null,
    (paginacao, q) => this.eventoProvider.getInscritos({ q }, paginacao, this.idEvento()),
    { minText: 3, searching: 'clear', key: 'id' },
  );
  readonly close = pageCloser();
  private readonly eventoProvider = inject(EventoProvider);
}
