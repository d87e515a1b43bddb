import { Component, inject, input } from '@angular/core';
import type { PagedList } from '../../base/paged-list';
import { Screen } from '../../screen/screen';
import type { InscritoLinha } from '../../services/evento';
import { ComponentsModule } from '../components';

/** An event's registrants; each leads to their registration. */
@Component({
  selector: 'lista-inscritos',
  imports: [ComponentsModule],
  template: `
    @for (inscrito of list().rows(); track $index) {
      <app-pessoa [pessoa]="inscrito.pessoa ?? { nome: 'Não Informado' | translate }" (click)="selecionar(inscrito)" />
    }
    <list-end [list]="list()">
      <sem-registro texto="Nenhuma Inscrito Localizado" />
    </list-end>
  `,
  styles: ':host { display: block; }',
})
export class ListaInscritos {
  readonly list = input.required<PagedList<InscritoLinha, 'inscritos'>>();
  private readonly screen = inject(Screen);

  protected selecionar({ id }: InscritoLinha) {
    return this.screen.open('EventoGerenciarInscritoPage', { idInscricao: id });
  }
}
