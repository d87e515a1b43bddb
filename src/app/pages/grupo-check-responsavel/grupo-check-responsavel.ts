import { Component, inject, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import type { InscritoReuniao } from '../../services/grupo';
import type { Familiar } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';

/** Who brings or collects a child. Closes with true once the check is recorded. */
@Component({
  selector: 'page-grupo-check-responsavel',
  imports: [ComponentsModule],
  template: `
    <app-header titulo="Selecione o Responsável" (back)="close()" />
    <ion-content>
      <ion-card>
        @for (responsavel of responsaveis(); track responsavel.id) {
          <app-pessoa [pessoa]="responsavel" (click)="selecionar(responsavel)">{{ responsavel.parentesco }}</app-pessoa>
        } @empty {
          <sem-registro texto="Nenhuma Dependente Localizado" />
        }
      </ion-card>
    </ion-content>
  `,
})
export class GrupoCheckResponsavelPage {
  readonly pessoa = input<InscritoReuniao>();
  readonly responsaveis = input<Familiar[]>([]);
  readonly isMenor = input(false);
  readonly idReuniao = input<Id>('');
  readonly close = pageCloser<true>();
  private readonly screen = inject(Screen);

  async selecionar(responsavel: Familiar) {
    const check = { pessoa: this.pessoa(), responsavel, isMenor: this.isMenor(), idReuniao: this.idReuniao() };
    if (await this.screen.open('GrupoCheckPessoaDetalhesPage', check)) this.close(true);
  }
}
