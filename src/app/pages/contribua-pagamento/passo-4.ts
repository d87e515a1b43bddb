import { Component, computed, inject } from '@angular/core';
import { reading } from '../../screen/reading';
import { ContribuaProvider } from '../../services/contribua';
import { ComponentsModule } from '../../widgets/components';
import { formasOferecidas } from './regras';

/** The ways to pay that the institution offers. */
@Component({
  selector: 'contribua-pagamento-passo-4',
  imports: [ComponentsModule],
  template: `
    <ion-card>
      <ion-card-header>
        <ion-card-title>{{ 'Forma de pagamento' | translate }}</ion-card-title>
        <p>{{ 'Selecione a forma de pagamento abaixo.' | translate }}</p>
      </ion-card-header>
      <!-- A group finds the one that the Tab key stops at among those it begins with. -->
      @if (formas.rows().length) {
        <ion-radio-group
          [attr.aria-label]="'Forma de pagamento' | translate"
          [value]="formaPagamento()"
          (ionChange)="formaPagamento.set($event.detail.value)"
        >
          @for (forma of formas.rows(); track forma.valor) {
            <ion-item lines="none" [class.escolhida]="forma === escolhida()" (click)="formaPagamento.set(forma.valor)">
              <img slot="start" [src]="imagens + '/' + forma.imagem" alt="" />
              <ion-radio [value]="forma.valor">
                {{ forma.label | translate }}
                @if (forma.valor === 'boleto') {
                  <small>{{ 'Bancário' | translate }}</small>
                }
              </ion-radio>
            </ion-item>
          }
        </ion-radio-group>
      }
      <list-end [list]="formas" />
    </ion-card>
  `,
  styles: `
    p {
      margin: 4px 0 0;
      color: var(--texto-suave);
    }
    ion-item {
      --min-height: 64px;
    }
    .escolhida {
      --background: #faff7a;
    }
    img {
      width: 64px;
      height: 40px;
      margin-inline-end: 16px;
      object-fit: contain;
    }
    small {
      display: block;
    }
  `,
})
export class ContribuaPagamentoPasso4Component {
  private readonly contribuaProvider = inject(ContribuaProvider);
  protected readonly imagens = ApiConfig.IMG_URL;
  readonly formaPagamento = this.contribuaProvider.formaPagamento;
  readonly formas = reading(null, async () => {
    const oferta = await this.contribuaProvider.getFormasPagamentoDisponiveis();
    return oferta ? formasOferecidas(oferta) : false;
  });
  /** An earlier checkout's choice counts only where the person sees it. */
  readonly escolhida = computed(() => this.formas.rows().find(({ valor }) => valor === this.formaPagamento()));
}
