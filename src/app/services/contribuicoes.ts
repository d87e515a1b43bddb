import { Injectable } from '@angular/core';
import { live, ServiceClient } from '../base/service-client';
import type { Id } from '../base/values';

/** A count, an amount in whole cents or a flag (0, 1): a number or numeric text, to be compared by value. */
export type Numero = number | string | null;

/** A tile of the giving hub. */
export interface ConfigContribuicao {
  /** "CONTAS_BANCARIAS", "CONTRIBUA" or "MINHAS"; any other leads nowhere. */
  tipo: string;
  imagem?: string | null;
  texto?: string | null;
  /** JSON: the settings of the screen that it opens. */
  tela?: string | null;
}

export interface ContaReceberParcela {
  id: Id;
  num: Numero;
  de?: Numero;
  dataVencimento?: string | null;
  valor: Numero;
  pago?: Numero;
  removido?: Numero;
}

/** A member's subscription to a plan. One without an end has "recorrente" for `dataFinal` and `parcelasFaltantes`. */
export interface PlanoContribuicaoPessoa {
  idPlanoContribuicaoPessoa: Id;
  plano: string;
  planoTipo?: string | null;
  dataAdesao?: string | null;
  dataFinal?: string | null;
  parcelasPagas?: Numero;
  parcelasFaltantes?: Numero;
  valorAtual: Numero;
  formaPagamento?: string | null;
  removido?: Numero;
  finalizado?: Numero;
  parcelas?: ContaReceberParcela[] | null;
}

export interface BoletoAberto {
  id: Id;
  plano: string;
  planoTipo?: string | null;
  dataVencimento?: string | null;
  valorAtual: Numero;
}

export interface ContribuicoesPessoa {
  planos?: PlanoContribuicaoPessoa[] | null;
  boletosAbertos?: BoletoAberto[] | null;
}

export interface CartaoPessoa {
  payment_id: Id;
  brand?: string | null;
  display_number: string;
  /** 1: the main card, on which recurring gifts are charged. */
  ativo?: Numero;
}

export interface ContaBancaria {
  logotipo?: string | null;
  especificacao?: string | null;
  agencia?: string | null;
  numero?: string | null;
  operacao?: string | null;
  titular?: string | null;
  cpf_cnpj?: string | null;
  tipoConta?: string | null;
  pix?: string | null;
}

/** Where an instalment is paid. */
export interface Fatura {
  urlPagamento?: string | null;
}

/** The member's side of giving, all but the checkout. */
@Injectable({ providedIn: 'root' })
export class ContribuicoesProvider extends ServiceClient {
  getConfigs() {
    return this.getList<ConfigContribuicao>('/contribuicao/get-configs');
  }

  getMinhasContribuicoes() {
    return this.getSparse<ContribuicoesPessoa>('/contribuicao/get-minhas-contribuicoes');
  }

  getBoletoParcela(idContaReceberParcela: Id) {
    return this.postRecord<Fatura>('/contribuicao/criar-boleto-parcela', { idContaReceberParcela });
  }

  cancelarPlanoContribuicao(idPlanoContribuicaoPessoa: Id) {
    return this.postReply('/contribuicao/cancelar-contribuicao', { idPlanoContribuicaoPessoa });
  }

  /** Gives the address of the outside giving page, for an anonymous visitor too. */
  registrarTokenTemporario() {
    return this.getReply<string>('/contribuicao/registrar-token', live());
  }

  getContasBancarias() {
    return this.getList<ContaBancaria>('/contribuicao/get-contas-bancarias');
  }

  getCartoesPessoa() {
    return this.getList<CartaoPessoa>('/iugu-cartao-pessoa/get-cartoes-pessoa');
  }

  /** Makes it the main card, and gives all cards. */
  alterarCartaoPessoa(payment_id: Id) {
    return this.postReply<CartaoPessoa[]>('/iugu-cartao-pessoa/alterar-cartao-pessoa', { payment_id });
  }
}
