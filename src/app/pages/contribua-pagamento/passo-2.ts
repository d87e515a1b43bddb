import { Component, inject } from '@angular/core';
import closeCircle from 'ionicons/close-circle.svg';
import { PipesModule } from '../../pipes/pipes';
import { Screen } from '../../screen/screen';
import { ContribuaProvider, type LinhaCarrinho } from '../../services/contribua';
import { ComponentsModule } from '../../widgets/components';
import { PlanoCard } from '../../widgets/contribua/plano-card';

/** The cart. */
@Component({
  selector: 'contribua-pagamento-passo-2',
  imports: [ComponentsModule, PipesModule, PlanoCard],
  template: `
    @for (linha of contribuaProvider.planosAdicionados(); track linha) {
      <plano-card [plano]="linha">
        <p>
          <span>
            @if (linha.recorrentePagamento) {
              {{ 'Parcela mensal' | translate }}
            } @else if (linha.numeroParcelas > 0) {
              {{ linha.numeroParcelas }}x
            }
            {{ 'de ' | translate }}<b>{{ linha.valorContribuicaoCentavos | moeda }}</b>
          </span>
          <ion-button
            fill="clear"
            color="danger"
            (click)="removerPlano(linha)"
            [attr.aria-label]="('Remover Plano' | translate) + ' ' + linha.nome"
          >
            <ion-icon slot="icon-only" [icon]="closeCircle" aria-hidden="true" />
          </ion-button>
        </p>
      </plano-card>
    } @empty {
      <sem-registro />
    }
  `,
  styles: 'p { display: flex; align-items: center; justify-content: space-between; margin: 0; font-size: 1rem; }',
})
export class ContribuaPagamentoPasso2Component {
  protected readonly contribuaProvider = inject(ContribuaProvider);
  protected readonly closeCircle = closeCircle;
  private readonly screen = inject(Screen);

  async removerPlano(linha: LinhaCarrinho) {
    const remover = await this.screen.confirm(
      'Remover Plano',
      'Para remover o plano da lista de contribuição, favor confirmar',
      { subtitle: linha.nome, yes: 'Confirmar', no: 'Ignorar', danger: true },
    );
    if (remover) this.contribuaProvider.removerPlano(linha);
  }
}
