import { Component, inject, input } from '@angular/core';
import checkmarkCircle from 'ionicons/checkmark-circle.svg';
import settings from 'ionicons/settings.svg';
import { Screen } from '../../screen/screen';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { presente } from '../../widgets/evento/chamada';
import type { EncontroAberto } from './encontro-aberto';

/** The encounter's stewards. */
@Component({
  selector: 'aba-escala',
  imports: [ComponentsModule],
  template: `
    @let list = aberto().encarregadoList;
    <ion-card>
      <header>
        <card-head [texto]="'Encarregados' | translate" />
        @if (isAdmEscala) {
          <ion-button fill="clear" (click)="openEscala()" [attr.aria-label]="'Escala' | translate">
            <ion-icon slot="icon-only" [icon]="icones.settings" aria-hidden="true" />
          </ion-button>
        }
      </header>
      <!-- Once used, the field stays: it is the way back from a search that found nobody. -->
      @if (list.rows().length || list.text() || buscou) {
        <ion-searchbar [list]="list" placeholder="Buscar Encarregado" (ionFocus)="buscou = true" />
      }
      @for (encarregado of list.rows(); track $index) {
        <app-pessoa [pessoa]="encarregado.pessoa ?? { nome: '' }" [button]="false">
          @if (presente(encarregado)) {
            <ion-icon
              slot="marca"
              role="img"
              [icon]="icones.checkmarkCircle"
              [attr.aria-label]="'Presente' | translate"
            />
          }
          {{ encarregado.pessoaFuncoesEspec?.funcao }}
        </app-pessoa>
      }
      <list-end [list]="list"><p class="vazia">Nenhum Encarregado Localizado</p></list-end>
    </ion-card>
  `,
  styles: `
    ion-card {
      margin-top: 0;
    }
    header {
      display: flex;
      justify-content: space-between;
    }
    [slot='marca'] {
      color: var(--verde);
      vertical-align: -0.15em;
    }
  `,
})
export class AbaEscala {
  readonly aberto = input.required<EncontroAberto>();

  protected buscou = false;
  protected readonly isAdmEscala = inject(UserProvider).isAdmEscala();
  protected readonly presente = presente;
  protected readonly icones = { checkmarkCircle, settings };
  private readonly screen = inject(Screen);

  async openEscala() {
    const { encontro, isEnsino, encarregadoList } = this.aberto();
    const { id, idEscala } = encontro();
    await this.screen.open('EscalaPage', {
      entidade: 'eventoencontro',
      idEntidade: id,
      idEscala,
      isEnsino: isEnsino(),
    });
    await encarregadoList.reload();
  }
}
