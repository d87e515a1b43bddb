import { Component, computed, inject, input } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { ContribuaProvider } from '../../services/contribua';
import { ComponentsModule } from '../../widgets/components';
import { paginaDePagamento } from '../../widgets/contribua/fatura';
import { nao, sim } from '../../widgets/contribua/regras';
import { formas } from './regras';

/** The thanks: with the way to the payment page, or for a card with what became of each plan. */
@Component({
  selector: 'contribua-pagamento-passo-6',
  imports: [ComponentsModule, PipesModule],
  template: `
    <div class="centro ion-padding">
      @if (semPagina) {
        <p role="alert">{{ aviso | translate }}</p>
      } @else {
        <p role="status">{{ mensagemAgradecimento() }}</p>
        <img [src]="coracao" alt="" width="120" height="120" />
      }
      @if (contribuaProvider.pagamentoUrl(); as endereco) {
        <ion-button class="btn-zanthe" expand="block" (click)="visualizarLink(endereco)">
          {{ forma()?.abrir | translate }}
        </ion-button>
      }
    </div>
    @if (contribuaProvider.formaPagamento() === 'cartao') {
      <ion-card>
        @for (plano of contribuaProvider.respostaPagamento()?.planos | valores; track $index) {
          <ion-item [lines]="$last ? 'none' : 'full'">
            <ion-label class="ion-text-wrap">
              <h2>{{ plano.nome }}</h2>
              <p>
                {{
                  sim(plano.recorrentePlanoPessoa)
                    ? ('Mensal' | translate)
                    : (+plano.numeroParcelasPlanoPessoa! || 1) + 'x'
                }}
                · {{ 'Valor' | translate }} {{ plano.valor | moeda }}
              </p>
            </ion-label>
            <ion-badge slot="end" [color]="nao(plano.idPlanoPessoa) ? 'danger' : 'secondary'">
              {{ (nao(plano.idPlanoPessoa) ? 'Não Realizado' : 'OK') | translate }}
            </ion-badge>
          </ion-item>
        }
      </ion-card>
    }
  `,
  styles: 'div { max-width: 664px; margin: auto; font-size: 1.125rem; white-space: pre-line; } img { margin: 8px; }',
})
export class ContribuaPagamentoPasso6Component {
  readonly mensagemAgradecimento = input<string>();
  protected readonly contribuaProvider = inject(ContribuaProvider);
  /** Settled with the reply: the cart is emptied while this still slides away, and the words must not turn round. */
  protected readonly semPagina = this.contribuaProvider.semPagina();
  protected readonly forma = computed(() =>
    formas.find(({ valor }) => valor === this.contribuaProvider.formaPagamento()),
  );
  protected readonly visualizarLink = paginaDePagamento();
  protected readonly coracao = `${ApiConfig.IMG_URL}/coracao.png`;
  protected readonly aviso =
    'Não recebemos a página de pagamento, e sua contribuição ainda não foi paga. Confira suas contribuições ou fale com a instituição.';
  protected readonly sim = sim;
  protected readonly nao = nao;
}
