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
    @let sufixo = naAba() ? ':' : '';
    <ion-card [class.na-aba]="naAba()">
      <header>
        @if (conta().logotipo) {
          <img [src]="conta().logotipo" alt="" />
        }
        <ion-card-title>{{ conta().especificacao }}</ion-card-title>
      </header>
      <contribua-dados>
        @if (exibe('exibirAgenciaConta')) {
          <contribua-dado label="Agência">{{ conta().agencia }}</contribua-dado>
          <contribua-dado label="Conta" [sufixo]="sufixo">{{ conta().numero }}</contribua-dado>
        }
        @if (conta().operacao) {
          <contribua-dado class="inteiro" [label]="naAba() ? 'Operção' : 'Operação'" [sufixo]="sufixo">{{
            conta().operacao
          }}</contribua-dado>
        }
        @if (exibe('exibirTitular')) {
          <contribua-dado class="inteiro" label="Titular" [sufixo]="sufixo">{{ conta().titular }}</contribua-dado>
        }
        @if (exibe('exibirCnpj')) {
          <contribua-dado label="CNPJ" [sufixo]="sufixo">{{ conta().cpf_cnpj }}</contribua-dado>
        }
        @if (exibe('exibirTipoConta')) {
          <contribua-dado label="Tipo" [sufixo]="sufixo">{{ conta().tipoConta }}</contribua-dado>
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
      -webkit-line-clamp: var(--linhas, 2);
    }
    ion-card {
      container-type: inline-size;
    }
    .na-aba {
      --linhas: none;
      --letras: none;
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
  /** As the plans page's tab has it: colons after the labels, and the values whole, in their own letters. */
  readonly naAba = input(false);

  protected exibe(campo: keyof CamposConta) {
    return !this.campos() || this.campos()![campo];
  }
}
