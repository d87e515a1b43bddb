import { Component, computed, input, output, signal } from '@angular/core';
import chevronDown from 'ionicons/chevron-down.svg';
import chevronForward from 'ionicons/chevron-forward.svg';
import { rowsOf } from '../../base/service-client';
import { PipesModule } from '../../pipes/pipes';
import type { AdesaoPlano } from '../../services/contribua';
import type { ContaReceberParcela } from '../../services/contribuicoes';
import { ComponentsModule } from '../../widgets/components';
import { podeParar, statusNaAdesao } from '../../widgets/contribua/regras';

const formas: Record<string, string> = { cartao: 'Cartão', boleto: 'Boleto', pagseguro: 'PagSeguro', paypal: 'Paypal' };
const selos: Record<string, { text: string; cor: string }> = {
  finalizado: { text: 'Finalizado', cor: 'primary' },
  ativo: { text: 'Ativo', cor: 'secondary' },
  cancelado: { text: 'Cancelado', cor: 'danger' },
};

/** One subscription, which unfolds to its instalments. */
@Component({
  selector: 'plano-adesao',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'plano-adesao.html',
  styleUrl: 'plano-adesao.css',
})
export class PlanoAdesao {
  readonly adesao = input.required<AdesaoPlano>();
  /** An instalment's page is on its way: no other can be asked for. */
  readonly pagando = input(false);
  readonly pagar = output<ContaReceberParcela>();
  readonly parar = output();
  protected readonly open = signal(false);
  protected readonly forma = computed(() => formas[this.adesao().dados.formaPagamento ?? '']);
  protected readonly selo = computed(() => selos[this.adesao().status ?? '']);
  protected readonly parcelas = computed(() => rowsOf(this.adesao().parcelas));
  protected readonly podeParar = podeParar;
  protected readonly status = statusNaAdesao;
  protected readonly icones = { chevronDown, chevronForward };
}
