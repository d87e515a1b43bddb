import { Component, inject, input, linkedSignal } from '@angular/core';
import { refused } from '../../base/service-client';
import type { Id } from '../../base/values';
import { optimisticRows, pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { CultpProvider, type Liderado, presente } from '../../services/culto';
import { ComponentsModule } from '../../widgets/components';
import { PessoaSwitch } from '../../widgets/lists/pessoa-switch';

/** A leader marks who came. Gives the occurrence's record, which the first save may have created. */
@Component({
  selector: 'page-culto-lista-presenca',
  imports: [ComponentsModule, PessoaSwitch],
  template: `
    <app-header titulo="Lista de Presença" (back)="closeModal()" />
    <ion-content>
      <ion-card>
        @for (linha of presencas(); track linha.row) {
          <pessoa-switch [pessoa]="linha.row" [on]="linha.on" />
        }
      </ion-card>
      <list-end [list]="liderados"><sem-registro texto="Nenhum registro localizado" /></list-end>
    </ion-content>
  `,
})
export class CultoListaPresencaPage {
  readonly idCulto = input<Id>('');
  readonly id = input<Id>(0);
  readonly dataInicio = input('');
  readonly idCultoAgenda = linkedSignal(this.id);
  readonly liderados = reading('Carregando', () => this.cultoProvider.getPresencaLiderados(this.idCultoAgenda()));
  readonly presencas = optimisticRows(this.liderados.rows, presente, (row, on) => this.changePresenca(row, on));
  readonly close = pageCloser<Id>();
  private readonly screen = inject(Screen);
  private readonly cultoProvider = inject(CultpProvider);
  private readonly salvas = new Map<Liderado, boolean>();

  async closeModal() {
    const aCaminho = !Number(this.idCultoAgenda()) && this.presencas().some(({ on }) => on.saving());
    if (aCaminho) await this.screen.during('Salvando', this.presencas.settled());
    this.close(this.idCultoAgenda());
  }

  private async changePresenca(row: Liderado, on: boolean) {
    // The request says only "change it": one that follows a failed one would change what is already right.
    if (on === (this.salvas.get(row) ?? presente(row))) return null;
    const reply = await this.cultoProvider.salvarPresenca(this.idCulto(), this.dataInicio(), this.idCultoAgenda(), row);
    if (refused(reply)) return reply;
    this.salvas.set(row, on);
    if (reply?.idCultoAgenda) this.idCultoAgenda.set(reply.idCultoAgenda);
    void this.screen.toastAlone('Presença salva com sucesso!');
    return reply;
  }
}
