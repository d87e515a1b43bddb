import { Component, computed, inject, input } from '@angular/core';
import heart from 'ionicons/heart.svg';
import type { Refusal } from '../../base/service-client';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type AdesaoPlano, ContribuaProvider, type Pagador, type PlanoContribuicao } from '../../services/contribua';
import type { ContaReceberParcela } from '../../services/contribuicoes';
import { PessoaProvider } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';
import { paginaDePagamento } from '../../widgets/contribua/fatura';
import { PlanoCabecalho } from '../../widgets/contribua/plano-cabecalho';
import { PlanoDescricao } from '../../widgets/contribua/plano-descricao';
import { nao, sim } from '../../widgets/contribua/regras';
import { PlanoAdesao } from './plano-adesao';

/** Every time the member joined a plan, with its instalments. Closes with the plan when one was stopped. */
@Component({
  selector: 'page-contribua-recorrente-detalhes',
  imports: [ComponentsModule, PlanoAdesao, PlanoCabecalho, PlanoDescricao],
  templateUrl: 'contribua-recorrente-detalhes.html',
})
export class ContribuaRecorrenteDetalhesPage {
  readonly plano = input<PlanoContribuicao>();
  readonly close = pageCloser<PlanoContribuicao>();
  readonly listaPlanoContribuicaoPessoa = reading('Carregando', async () => {
    const plano = this.plano();
    return plano ? this.contribuaProvider.listaPlanoContribuicaoPessoa(plano) : [];
  });
  readonly aceitaNovas = computed(() => nao(this.plano()?.removido) && sim(this.plano()?.aparecerApp));
  protected readonly save = saver({ reads: true });
  protected readonly heart = heart;
  /** Its own: a stop must not be dropped for an invoice that is still on its way. */
  private readonly saveParada = saver();
  private readonly abrir = paginaDePagamento();
  private readonly screen = inject(Screen);
  private readonly pessoaProvider = inject(PessoaProvider);
  private readonly contribuaProvider = inject(ContribuaProvider);

  async pagar(parcela: ContaReceberParcela, { dados }: AdesaoPlano) {
    const pagador = await this.save<Pagador>(
      null,
      async () => (await this.contribuaProvider.getPessoa()) || { error: true },
      'toast',
    );
    if (!pagador) return;
    const { cpf } = pagador.reply;
    if ((!cpf || cpf === '00000000000') && !(await this.solcitarCPF())) return;
    const fatura = await this.save(null, () => this.gerar(parcela, dados.formaPagamento), 'toast');
    if (fatura) this.abrir(fatura.reply.urlPagamento);
  }

  private gerar(parcela: ContaReceberParcela, forma: string | null | undefined) {
    if (forma === 'pagseguro') return this.contribuaProvider.geraPagseguroParcela(parcela);
    if (forma === 'paypal') return this.contribuaProvider.geraPaypalParcela(parcela);
    return this.contribuaProvider.geraBoletoParcela(parcela);
  }

  /** True when the payer has one now. */
  private async solcitarCPF() {
    const cpf = await this.screen.prompt('Informe seu CPF para continuar', '', {
      placeholder: 'CPF',
      yes: 'Continuar',
    });
    const pessoa = this.contribuaProvider.pessoa();
    if (!cpf || !pessoa) return false;
    const recusado = ({ error, message }: Refusal) =>
      this.screen.alert('Erro', typeof error === 'string' ? error : message);
    if (!(await this.save(null, () => this.pessoaProvider.cpfValidoNovo(cpf, pessoa.id), recusado))) return false;
    this.contribuaProvider.pessoa.set({ ...pessoa, cpf });
    return true;
  }

  async cancelaContribuicao({ dados }: AdesaoPlano) {
    const parar = await this.screen.confirm(
      'Cancelar Contribuição',
      'Para cancelar uma contribuição, favor confirmar',
      {
        yes: 'Confirmar',
        no: 'Ignorar',
        danger: true,
      },
    );
    if (!parar) return;
    if (await this.saveParada('Carregando', () => this.contribuaProvider.cancelaContribuicao(dados.id), 'toast')) {
      this.close(this.plano());
    }
  }

  async modalPlanoDetalhes(plano: PlanoContribuicao) {
    if (await this.contribuaProvider.adicionarPlano(plano)) this.close();
  }
}
