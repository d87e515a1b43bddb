import { Component, DestroyRef, inject, input, linkedSignal, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe } from '../../base/translator';
import { saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type Espirito, VudurOrovazProvider } from '../../services/sorei-saishi';

/** Requests a rite for one spirit, once; the requests for other spirits need not wait for it. */
@Component({
  selector: 'botao-solicitar',
  imports: [IonButton, TranslatePipe],
  template: `
    @let solicitado = !!espirito().solicito;
    <ion-button
      expand="block"
      [fill]="solicitado ? 'outline' : 'solid'"
      [disabled]="solicitado || espera() || save.busy()"
      (click)="solicitar()"
    >
      {{ (solicitado ? 'Solicitado' : 'Solicitar') | translate }}
    </ion-button>
  `,
  styles: ':host { display: block; margin-top: -10px; padding: 0 16px 6px; }',
})
export class BotaoSolicitar {
  readonly espirito = input.required<Espirito>();
  readonly rito = input.required<'nensai' | 'ireisai'>();
  readonly enviada = output();
  /** From an accepted request until a fresh row tells of it, which a lost reading never does. */
  protected readonly espera = linkedSignal({ source: this.espirito, computation: () => false });
  protected readonly save = saver();
  private readonly life = inject(DestroyRef);
  private readonly screen = inject(Screen);
  private readonly vudurOrovazProvider = inject(VudurOrovazProvider);

  protected async solicitar() {
    const { id, proximoNensai } = this.espirito();
    const pedir = () =>
      this.rito() === 'nensai'
        ? this.vudurOrovazProvider.getSolicitacaoCulto(id, proximoNensai?.data)
        : this.vudurOrovazProvider.getSolicitacaoIreisai(id);
    if (this.espera() || !(await this.save(null, pedir, 'toast'))) return;
    this.espera.set(true);
    void this.screen.toast('Solicitação enviada com sucesso!');
    if (!this.life.destroyed) this.enviada.emit();
  }
}
