import { Component, computed, inject, signal } from '@angular/core';
import receipt from 'ionicons/receipt.svg';
import { rowsOf } from '../../base/service-client';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ContribuicoesProvider, type PlanoContribuicaoPessoa } from '../../services/contribuicoes';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { DadosModule } from '../../widgets/contribua/dados';
import { faturas } from '../../widgets/contribua/fatura';
import { formaDoPlano, isAtrasado, nao, statusPlano } from '../../widgets/contribua/regras';

/** The member's plans, and the instalments that wait for payment. */
@Component({
  selector: 'page-contribuicoes-minhas',
  imports: [ComponentsModule, DadosModule, PipesModule],
  templateUrl: 'contribuicoes-minhas.html',
  styles: `
    ion-card-header {
      padding-bottom: 0;
    }
    ion-card-header p {
      margin: 2px 0 0;
      color: var(--texto-suave);
    }
    .linha {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 4px 12px;
      font-size: 1rem;
    }
    /* Large text takes the date beneath the name. */
    .linha ion-card-title {
      flex: 1 1 9rem;
    }
    contribua-dados ion-button {
      font-size: 0.875rem;
    }
    .recorrente {
      text-transform: none;
    }
  `,
})
export class ContribuicoesMinhasPage {
  readonly close = pageCloser();
  readonly contribuaTab = signal('historico');
  readonly minhas = reading(null, () => this.contribuicoesProvider.getMinhasContribuicoes());
  readonly planos = computed(() => rowsOf(this.minhas()?.planos));
  readonly boletoAbertos = computed(() => rowsOf(this.minhas()?.boletosAbertos));
  readonly abrirBoleto = faturas();
  protected readonly forma = formaDoPlano;
  protected readonly status = statusPlano;
  protected readonly isAtrasado = isAtrasado;
  protected readonly receipt = receipt;
  private readonly escondeCancelar = inject(UserProvider).hasConfig(163);
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly contribuicoesProvider = inject(ContribuicoesProvider);

  faltamVarias({ parcelasFaltantes }: PlanoContribuicaoPessoa) {
    return Number(parcelasFaltantes) > 1;
  }

  podeCancelar({ removido }: PlanoContribuicaoPessoa) {
    return !this.escondeCancelar && nao(removido);
  }

  async cancelar({ idPlanoContribuicaoPessoa: id }: PlanoContribuicaoPessoa) {
    if (
      !(await this.screen.confirm('Atenção', 'Deseja realmente cancelar esse plano de contribuição?', { danger: true }))
    )
      return;
    const cancelar = () => this.contribuicoesProvider.cancelarPlanoContribuicao(id);
    if (!(await this.save.inTurn(null, cancelar, 'toast'))) return;
    void this.minhas.again();
    void this.screen.toast('Plano Cancelado com Sucesso');
  }

  parcelas(plano: PlanoContribuicaoPessoa) {
    void this.screen.open('ContribuicoesMinhasParcelasPage', { plano });
  }
}
