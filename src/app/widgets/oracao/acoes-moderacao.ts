import { Component, computed, input, output } from '@angular/core';
import reply from 'ionicons/arrow-undo.svg';
import checkmark from 'ionicons/checkmark.svg';
import trash from 'ionicons/trash.svg';
import { type Id, mesmoId } from '../../base/values';
import { ComponentsModule } from '../components';

/** The foot of a card that the team moderates. */
@Component({
  selector: 'acoes-moderacao',
  imports: [ComponentsModule],
  template: `
    <footer>
      <ion-button fill="clear" color="danger" (click)="excluir.emit()">
        <ion-icon slot="start" [icon]="icones.trash" aria-hidden="true" />{{ 'Excluir' | translate }}
      </ion-button>
      @if (aberto() || respondido()) {
        <ion-button fill="clear" (click)="responder.emit()">
          <ion-icon slot="start" [icon]="aberto() ? icones.reply : icones.checkmark" aria-hidden="true" />
          {{ (aberto() ? 'Responder' : 'Respondido') | translate }}
        </ion-button>
      }
    </footer>
  `,
})
export class AcoesModeracao {
  readonly status = input.required<Id | null | undefined>();
  /** The states that wait for an answer. */
  readonly abertos = input([1]);
  readonly excluir = output();
  readonly responder = output();
  protected readonly aberto = computed(() => this.abertos().some((um) => mesmoId(um, this.status())));
  protected readonly respondido = computed(() => mesmoId(this.status(), 2));
  protected readonly icones = { checkmark, reply, trash };
}
