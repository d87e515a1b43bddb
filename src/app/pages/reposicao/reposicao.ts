import { Component, inject, input } from '@angular/core';
import { type Id, mesmoId } from '../../base/values';
import { elapsed } from '../../base/wait';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { EventoProvider, type PresencaEncontro } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { BuscaInscrito } from '../../widgets/evento/busca-inscrito';
import { chamada, presente } from '../../widgets/evento/chamada';
import { CheckMark } from '../../widgets/lists/check-mark';
import type { RowAction } from '../../widgets/lists/row-actions';
import { SlidingRow } from '../../widgets/lists/sliding-row';

/** The content shows so long after the page has opened. */
const contentDelay = 1000;

/** Those from other courses who make a lesson up at this encounter. */
@Component({
  selector: 'page-reposicao',
  imports: [BuscaInscrito, CheckMark, ComponentsModule, PipesModule, SlidingRow],
  templateUrl: 'reposicao.html',
  styles: 'span { display: block; }',
})
export class ReposicaoPage {
  readonly idEncontro = input<Id>('');
  readonly idEvento = input<Id>('');
  readonly idModulo = input<Id | null>();
  readonly idAula = input<Id | null>();
  readonly isAvulso = input<unknown>();

  readonly inscritosList = chamada(
    (paginacao, q) => this.eventoProvider.getReposicao({ q }, paginacao, this.idEncontro()),
    this.isAvulso,
  );
  readonly loaded = elapsed(contentDelay);
  readonly close = pageCloser();
  protected readonly presente = presente;
  private readonly screen = inject(Screen);
  private readonly eventoProvider = inject(EventoProvider);

  opcoes(row: PresencaEncontro): RowAction[] {
    const run = () => this.inscritosList.notas(row.idEncontro, row);
    return mesmoId(row.hasAtividade, 1) ? [{ text: 'Dar Notas', run }] : [];
  }

  async addReposicao() {
    const adicionada = await this.screen.open('ReposicaoAddPage', {
      idEncontro: this.idEncontro(),
      idEvento: this.idEvento(),
      idModulo: this.idModulo(),
      idAula: this.idAula(),
      isAvulso: this.isAvulso(),
    });
    if (adicionada) await this.inscritosList.cancel();
  }
}
