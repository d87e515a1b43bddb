import { Component, computed, input } from '@angular/core';
import type { ListState } from '../../base/paged-list';
import { rowsOf } from '../../base/service-client';
import type { Acompanhamento } from '../../services/acompanhamento';
import { TopFirstPipe } from '../../screen/top-first';
import { ListEnd } from '../lists/list-end';
import { AcompanhamentoCard, type LeituraDeAcompanhamentos } from './acompanhamento-card';
import type { Lista } from './cartao';

/** The cards of a list that came with a reading, which is asked again whenever one of them has been opened. */
@Component({
  selector: 'acompanhamento-lista',
  imports: [AcompanhamentoCard, ListEnd, TopFirstPipe],
  template: `
    @for (linha of rows() | topFirst: 3 : 'id'; track linha.id) {
      <acompanhamento-card
        [acompanhamento]="linha"
        [lista]="lista()"
        [leitura]="leitura()"
        (gerenciado)="leitura().again()"
      />
    }
    <list-end [list]="fim()" />
  `,
})
export class AcompanhamentoLista {
  readonly lista = input.required<Lista>();
  readonly leitura = input.required<
    LeituraDeAcompanhamentos & { state(): ListState; message(): string | undefined; again(): unknown }
  >();
  readonly linhas = input.required<Acompanhamento[] | null | undefined>();
  protected readonly rows = computed(() => rowsOf(this.linhas()));
  protected readonly fim = computed(() => {
    const { state, message, again } = this.leitura();
    return { state, message, again, rows: this.rows, empty: () => state() === 'ready' && !this.rows().length };
  });
}
