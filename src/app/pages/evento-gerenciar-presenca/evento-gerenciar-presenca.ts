import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { EventoProvider } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { folha } from '../../widgets/evento/folha';
import { LinhaPresenca } from './linha-presenca';

/** An encounter's attendance sheet. */
@Component({
  selector: 'page-evento-gerenciar-presenca',
  imports: [ComponentsModule, LinhaPresenca],
  template: `
    <app-header titulo="Presenças no Encontro" (back)="close()">
      <ion-toolbar><ion-searchbar [list]="inscritosList" placeholder="Buscar Inscrito" /></ion-toolbar>
    </app-header>
    <ion-content>
      @for (linha of inscritosList.rows() | topFirst: 6; track linha) {
        <linha-presenca [linha]="linha" [semNota]="!!isEnsino()" />
      }
      <list-end [list]="inscritosList"><span></span></list-end>
    </ion-content>
  `,
})
export class EventoGerenciarPresencaPage {
  readonly idEvento = input<Id>('');
  readonly idEncontro = input<Id>('');
  readonly isEnsino = input<unknown>(false);

  readonly inscritosList = folha(
    (paginacao, q) => this.eventoProvider.getPresencas({ q }, paginacao, this.idEvento(), this.idEncontro()),
    { nome: () => `encontro/${this.idEncontro()}` },
  );
  readonly close = pageCloser();
  private readonly eventoProvider = inject(EventoProvider);
}
