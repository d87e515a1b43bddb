import { Component, computed, inject, input, signal } from '@angular/core';
import helpCircle from 'ionicons/help-circle.svg';
import lockClosed from 'ionicons/lock-closed.svg';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { EnqueteProvider } from '../../services/enquete';
import { ComponentsModule } from '../../widgets/components';

/** The cover of a poll that the person has yet to start. */
@Component({
  selector: 'page-enquete-iniciar',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'enquete-iniciar.html',
  styles: `
    ion-card-content h2 {
      font-size: 1.25rem;
      font-weight: 700;
    }
    ion-card-content p {
      margin-top: 12px;
      font-size: 1rem;
      white-space: pre-line;
    }
    .detalhe {
      display: flex;
      align-items: center;
      gap: 8px;
      font-weight: 600;
    }
    ion-icon {
      flex: none;
      font-size: 1.375rem;
    }
  `,
})
export class EnqueteIniciarPage {
  readonly idEnquete = input<Id>();
  readonly nomenclaturaBotaoProximo = input<string | null>();
  readonly close = pageCloser();
  protected readonly icones = { helpCircle, lockClosed };
  private readonly screen = inject(Screen);
  private readonly enqueteProvider = inject(EnqueteProvider);
  private readonly save = saver();

  readonly enquete = reading(null, () => this.enqueteProvider.getEnquete(this.idEnquete()!));
  readonly anonima = computed(() => Number(this.enquete()?.isAnonimo) === 1);
  readonly disableBotao = signal(false);

  async iniciarEnquete() {
    if (this.disableBotao()) return;
    this.disableBotao.set(true);
    // A refusal may only mean that it was started before: the cursor decides what the questions page shows.
    const seguir = () => this.perguntar();
    if (await this.save(null, () => this.enqueteProvider.iniciarEnquete(this.idEnquete()!), seguir)) await seguir();
    this.disableBotao.set(false);
  }

  private async perguntar() {
    await this.screen.open('EnquetePerguntasPage', {
      idEnquete: this.idEnquete(),
      nomenclaturaBotaoProximo: this.nomenclaturaBotaoProximo(),
    });
    this.close();
  }
}
