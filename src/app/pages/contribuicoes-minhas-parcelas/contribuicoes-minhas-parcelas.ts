import { Component, computed, input } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import type { PlanoContribuicaoPessoa } from '../../services/contribuicoes';
import { ComponentsModule } from '../../widgets/components';
import { DadosModule } from '../../widgets/contribua/dados';
import { faturas } from '../../widgets/contribua/fatura';
import { formaDoPlano, statusParcela, temFatura } from '../../widgets/contribua/regras';

/** The instalments of one of the member's plans. */
@Component({
  selector: 'page-contribuicoes-minhas-parcelas',
  imports: [ComponentsModule, DadosModule, PipesModule],
  templateUrl: 'contribuicoes-minhas-parcelas.html',
})
export class ContribuicoesMinhasParcelasPage {
  readonly plano = input<PlanoContribuicaoPessoa>();
  readonly close = pageCloser();
  readonly parcelas = computed(() => rowsOf(this.plano()?.parcelas));
  readonly abrirBoleto = faturas();
  protected readonly forma = formaDoPlano;
  protected readonly status = statusParcela;
  protected readonly temFatura = temFatura;
}
