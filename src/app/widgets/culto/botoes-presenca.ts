import { Component, DestroyRef, inject, input, output } from '@angular/core';
import type { Refusal } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { CultpProvider, type Presenca } from '../../services/culto';
import { ComponentsModule } from '../components';

/** Confirms or cancels one's own duty. An unanswered one has both buttons. */
@Component({
  selector: 'botoes-presenca',
  imports: [ComponentsModule],
  template: `
    @if (!mesmoId(presenca(), 1)) {
      <ion-button class="btn-zanthe" expand="block" [disabled]="save.busy()" (click)="confirmar('1')">
        {{ 'Confirmar Presença' | translate }}
      </ion-button>
    }
    @if (!mesmoId(presenca(), 0)) {
      <ion-button fill="outline" expand="block" [disabled]="save.busy()" (click)="confirmar('0')">
        {{ 'Cancelar Presença' | translate }}
      </ion-button>
    }
  `,
  styles: ':host { display: block; padding: 0 16px 6px; }',
})
export class BotoesPresenca {
  readonly idEncarregado = input.required<Id>();
  readonly presenca = input<Presenca>();
  /** Takes the answer, once the platform has: also when these buttons have gone, with their tab. */
  readonly respondida = input.required<(presenca: Presenca, idEncarregado: Id) => unknown>();
  /** The duty may have changed, or be gone. */
  readonly recusada = output();
  protected readonly save = saver();
  protected readonly mesmoId = mesmoId;
  private readonly life = inject(DestroyRef);
  private readonly screen = inject(Screen);
  private readonly cultoProvider = inject(CultpProvider);

  async confirmar(presenca: '0' | '1') {
    const enviar = () => this.cultoProvider.confirmarPresenca({ id: this.idEncarregado(), presenca });
    const recusa = ({ message }: Refusal) => {
      void this.screen.toast(message!);
      if (!this.life.destroyed) this.recusada.emit();
    };
    if (await this.save(null, enviar, recusa)) this.respondida()(presenca, this.idEncarregado());
  }
}
