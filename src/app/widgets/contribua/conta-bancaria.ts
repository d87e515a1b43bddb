import { Component, input } from '@angular/core';
import type { ContaBancaria } from '../../services/contribuicoes';
import { ComponentsModule } from '../components';
import { DadosModule } from './dados';

export type CamposConta = Partial<
  Record<`exibir${'AgenciaConta' | 'Titular' | 'Cnpj' | 'TipoConta' | 'ModoTransferencia'}`, unknown>
>;

/** One of the institution's accounts. Further rows go inside. */
@Component({
  selector: 'conta-bancaria',
  imports: [ComponentsModule, DadosModule],
  template: `
    <ion-card>
      <header>
        @if (conta().logotipo) {
          <img [src]="conta().logotipo" alt="" />
        }
        <ion-card-title>{{ conta().especificacao }}</ion-card-title>
      </header>
      <contribua-dados>
        @if (exibe('exibirAgenciaConta')) {
          <contribua-dado label="Agência">{{ conta().agencia }}</contribua-dado>
          <contribua-dado label="Conta">{{ conta().numero }}</contribua-dado>
        }
        @if (conta().operacao) {
          <contribua-dado class="inteiro" [label]="labelOperacao()">{{ conta().operacao }}</contribua-dado>
        }
        @if (exibe('exibirTitular')) {
          <contribua-dado class="inteiro" label="Titular">{{ conta().titular }}</contribua-dado>
        }
        @if (exibe('exibirCnpj')) {
          <contribua-dado label="CNPJ">{{ conta().cpf_cnpj }}</contribua-dado>
        }
        @if (exibe('exibirTipoConta')) {
          <contribua-dado label="Tipo">{{ conta().tipoConta }}</contribua-dado>
        }
        <ng-content />
      </contribua-dados>
    </ion-card>
  `,
  styles: `
    header {
      display: flex;
      align-items: center;
      gap: 12px;
      margin: 16px;
    }
    img {
      width: 56px;
      height: 56px;
      object-fit: contain;
    }
    ion-card-title {
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 2;
    }
    ion-card {
      container-type: inline-size;
    }
    /* Large text has one column. */
    @container (min-width: 17rem) {
      contribua-dados {
        grid-template-columns: 3fr 2fr;
      }
    }
  `,
})
export class ContaBancariaComponent {
  readonly conta = input.required<ContaBancaria>();
  /** Without them, every row shows. */
  readonly campos = input<CamposConta | null>();
  readonly labelOperacao = input('Operação');

  protected exibe(campo: keyof CamposConta) {
    return !this.campos() || this.campos()![campo];
  }
}
