import { Component, inject, input } from '@angular/core';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Encontro, type Evento, EventoProvider } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { EncontroItem } from '../../widgets/evento/encontro-item';

@Component({
  selector: 'page-encontros-passados',
  imports: [ComponentsModule, EncontroItem],
  template: `
    <app-header titulo="Encontro Passados" (back)="close()" />
    <ion-content>
      <ion-card>
        @for (encontro of encontros.rows(); track $index) {
          <encontro-item [encontro]="encontro" (click)="abrir(encontro)" />
        }
      </ion-card>
      <list-end [list]="encontros" />
    </ion-content>
  `,
})
export class EncontrosPassadosPage {
  readonly evento = input<Evento>();
  readonly isEnsino = input<boolean>();
  readonly inscricao_avulsa = input<Evento['inscricao_avulsa']>();
  readonly encontros = reading('Carregando', () => this.eventoProvider.getEncontrosPassados(this.evento()?.uuid));
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly eventoProvider = inject(EventoProvider);

  abrir(encontro: Encontro) {
    const isAvulso = this.inscricao_avulsa();
    return this.screen.open('EncontroPage', { encontro, isEnsino: this.isEnsino(), isAvulso });
  }
}
