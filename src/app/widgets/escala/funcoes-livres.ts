import { booleanAttribute, Component, input, output } from '@angular/core';
import addCircle from 'ionicons/add-circle.svg';
import type { PagedList } from '../../base/paged-list';
import type { FuncaoEscala } from '../../services/escala';
import { ComponentsModule } from '../components';

/** The card of a roster's roles that still have free places. */
@Component({
  selector: 'funcoes-livres',
  imports: [ComponentsModule],
  template: `
    <ion-card>
      <card-head [texto]="'Funções Sem Responsável' | translate" />
      <ion-searchbar [list]="lista()" />
      @for (funcao of lista().rows(); track $index) {
        <ion-item button [detail]="!atribui()" [lines]="$last ? 'none' : 'full'" (click)="escolher.emit(funcao)">
          <ion-label>
            <b>
              {{ funcao.funcao }}
              @if (comVagas()) {
                ({{ funcao.qtdDisponivel }}/{{ funcao.qtd }})
              }
            </b>
          </ion-label>
          @if (atribui()) {
            <ion-icon slot="end" color="primary" [icon]="addCircle" aria-hidden="true" />
          }
        </ion-item>
      }
      <list-end [list]="lista()" />
    </ion-card>
  `,
  styles: 'b { font-weight: 600; }',
})
export class FuncoesLivres {
  readonly lista = input.required<PagedList<FuncaoEscala, 'funcoes'>>();
  readonly comVagas = input(true);
  /** A tap gives the role; else it leads on. */
  readonly atribui = input(false, { transform: booleanAttribute });
  readonly escolher = output<FuncaoEscala>();
  protected readonly addCircle = addCircle;
}
