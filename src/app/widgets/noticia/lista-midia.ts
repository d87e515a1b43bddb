import { Component, input, model } from '@angular/core';
import { mesmoId } from '../../base/values';
import { wait } from '../../base/wait';
import { pageCover } from '../../screen/cover';
import type { Midia } from '../../services/noticia';
import { ComponentsModule } from '../components';

/** The players don't tell when they are ready. */
const TEMPO_DE_CARGA = 3000;

/** The videos or recordings to choose from, under their player. */
@Component({
  selector: 'lista-midia',
  imports: [ComponentsModule],
  template: `
    @if (midias().length) {
      <ion-card>
        @for (midia of midias(); track $index) {
          @let tocando = mesmoId(midia.id, escolhida()?.id);
          <ion-item button detail [lines]="$last ? 'none' : 'inset'" [class.tocando]="tocando" (click)="abrir(midia)">
            <ion-icon slot="start" [icon]="tocando ? iconeTocando() : icone()" color="primary" aria-hidden="true" />
            <ion-label [attr.aria-current]="tocando">{{ midia.nome }}</ion-label>
          </ion-item>
        }
      </ion-card>
    } @else {
      <sem-registro />
    }
  `,
  styles: `
    ion-icon {
      margin-inline-end: 16px;
    }
    .tocando {
      --color: var(--primaria-legivel);
      font-weight: 700;
    }
  `,
})
export class ListaMidia<T extends Midia> {
  readonly midias = input.required<T[]>();
  readonly escolhida = model.required<T | undefined>();
  readonly icone = input.required<string>();
  readonly iconeTocando = input.required<string>();
  /** The cover's text after a choice. */
  readonly carregando = input.required<string>();
  protected readonly mesmoId = mesmoId;
  private readonly cover = pageCover();

  abrir(midia: T) {
    this.escolhida.set(midia);
    return this.cover(this.carregando(), wait(TEMPO_DE_CARGA));
  }
}
