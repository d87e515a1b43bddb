import { Component, computed, inject, input } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Translator } from '../../base/translator';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { ConfigProvider } from '../../services/config';
import type { LinhaCarrinho, PlanoContribuicao } from '../../services/contribua';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { PlanoCabecalho } from '../../widgets/contribua/plano-cabecalho';
import { PlanoDescricao } from '../../widgets/contribua/plano-descricao';
import { sim, valorCentavos } from '../../widgets/contribua/regras';
import { campo } from '../../widgets/fields/field-control';

/** How much, in how many instalments, and whether every month. Closes with the line for the cart. */
@Component({
  selector: 'page-contribua-plano',
  imports: [ComponentsModule, PlanoCabecalho, PlanoDescricao],
  templateUrl: 'contribua-plano.html',
  styles: 'form > p { margin: 8px 16px; } .valor { font-size: 1.125rem; font-weight: 700; }',
})
export class ContribuaPlanoPage {
  readonly plano = input<PlanoContribuicao>();
  readonly close = pageCloser<LinhaCarrinho>();
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly userProvider = inject(UserProvider);
  private readonly configProvider = inject(ConfigProvider);

  readonly form = new FormGroup({
    parcelas: new FormControl(1, { nonNullable: true }),
    valor: campo<number>(),
    recorrente: new FormControl(false, { nonNullable: true }),
  });
  readonly escolheValor = computed(() => sim(this.plano()?.podeAlterarValor));
  readonly escolheParcelas = computed(() => sim(this.plano()?.podeAlterarParcela));
  readonly podeAssinar = computed(() => sim(this.plano()?.recorrentePlano) && this.userProvider.isPessoa());
  readonly numeroParcelas = computed(() => Number(this.plano()?.numeroParcelasPlano) || 0);
  readonly parcelas = computed(() => Array.from({ length: this.numeroParcelas() }, (_, i) => i + 1));
  /** What is shown, compared with and, where it is fixed, sent. */
  readonly valor = computed(() => valorCentavos(this.plano()?.valor ?? 0));
  readonly valorMinimo = computed(() => this.configProvider.moeda(this.valor()));
  protected readonly avisoRecorrente =
    ' Ao selecionar a contribuição como recorrente, ela será\n              gerada mensalmente até que seja cancelada no app pelo contribuinte.';

  adicionarPlanoDinamico(plano: PlanoContribuicao) {
    const { parcelas, valor, recorrente } = this.form.getRawValue();
    const centavos = this.escolheValor() ? valor : this.valor();
    if (centavos === null) return;
    if (centavos < this.valor()) {
      const minimo = this.translator.instant('Valor mínimo de contribuição para este plano é de ');
      void this.screen.alert('Atenção', minimo + this.valorMinimo(), 'Ok');
      return;
    }
    this.close({
      ...plano,
      numeroParcelas: this.escolheParcelas() ? parcelas : this.numeroParcelas(),
      valorContribuicaoCentavos: centavos,
      recorrentePagamento: recorrente,
    });
  }
}
