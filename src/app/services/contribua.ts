import { computed, inject, Injectable } from '@angular/core';
import { refuseEmpty } from '../base/replies';
import { type Answer, type Refusal, refused, ServiceClient } from '../base/service-client';
import { type Id, mesmoId } from '../base/values';
import type { DadosCartao } from '../device/card-tokeniser';
import { Store } from '../device/store';
import { Screen } from '../screen/screen';
import type { ContaBancaria, ContaReceberParcela, Fatura, Numero } from './contribuicoes';
import { type Pessoa, PessoaProvider } from './pessoa';
import { UserProvider } from './user';

export type FormaPagamento = 'cartao' | 'boleto' | 'pagseguro' | 'paypal';

/** The person's subscription, as a plan and a payment's result tell of it. */
export interface PlanoPessoa {
  idPlanoPessoa?: Id | null;
  recorrentePlanoPessoa?: Numero;
  numeroParcelasPlanoPessoa?: Numero;
  formaPagamentoPlanoPessoa?: string | null;
}

export interface PlanoContribuicao extends PlanoPessoa {
  idPlano: Id;
  nome: string;
  subtitulo?: string | null;
  /** Markup. */
  observacao?: string | null;
  imagens?: Record<string, string | null> | null;
  /** Of each instalment; the minimum where the giver may change it. */
  valor: Numero;
  podeAlterarValor?: Numero;
  podeAlterarParcela?: Numero;
  /** 0: a single payment. */
  numeroParcelasPlano?: Numero;
  recorrentePlano?: Numero;
  assinatura?: Numero;
  removidoPlanoPessoa?: Numero;
  /** Names the plan in a giving link. */
  token?: string | null;
  pwa?: string | null;
  linkCompartilhar?: Numero;
  facebookShareUrl?: string | null;
  twitterShareUrl?: string | null;
  whatsappShareUrl?: string | null;
  removido?: Numero;
  aparecerApp?: Numero;
}

export interface LinhaCarrinho extends PlanoContribuicao {
  valorContribuicaoCentavos: number;
  numeroParcelas: number;
  recorrentePagamento: boolean;
}

/** `idPlanoPessoa` 0: nothing was made for this plan. */
export interface ResultadoPlano extends PlanoPessoa {
  idPlano: Id;
  nome: string;
  valor: Numero;
}

export interface RespostaPagamento {
  planos?: Record<string, ResultadoPlano> | null;
  boleto?: Fatura | null;
  pagseguro?: string | null;
  paypal?: string | null;
}

/** `incerto`: no answer came, so the payment may have been made. */
export type RecusaPagamento = Refusal & { incerto?: boolean };

export interface AdesaoPlano {
  dados: {
    id: Id;
    dataAdesao?: string | null;
    formaPagamento?: string | null;
    recorrente?: Numero;
    numeroParcelas?: Numero;
    removido?: Numero;
  };
  /** "ativo", "finalizado" or "cancelado". */
  status?: string | null;
  parcelas?: ContaReceberParcela[] | null;
}

/** Of a visitor who has said who they are, little more than that is known. */
export type Pagador = Pick<Pessoa, 'id'> & Partial<Pessoa>;

/** The giving operations, and the one checkout that can be under way. A card's values only pass through. */
@Injectable({ providedIn: 'root' })
export class ContribuaProvider extends ServiceClient {
  private readonly screen = inject(Screen);
  private readonly store = inject(Store);
  private readonly userProvider = inject(UserProvider);
  private readonly pessoaProvider = inject(PessoaProvider);

  readonly planosAdicionados = this.userProvider.perPerson<LinhaCarrinho[]>([]);
  readonly quantidadePlanosAdicionados = computed(() => this.planosAdicionados().length);
  readonly planosAdicionadosTotal = computed(() =>
    this.planosAdicionados().reduce((total, linha) => total + linha.valorContribuicaoCentavos, 0),
  );
  readonly pessoa = this.userProvider.perPerson<Pagador | undefined>(undefined);
  readonly formaPagamento = this.userProvider.perPerson<FormaPagamento | ''>('');
  readonly observacao = this.userProvider.perPerson<string | null>('');
  readonly respostaPagamento = this.userProvider.perPerson<RespostaPagamento | undefined>(undefined);
  readonly pagamentoUrl = computed(() => {
    const { boleto, pagseguro, paypal } = this.respostaPagamento() ?? {};
    const enderecos: Record<string, string | null | undefined> = { boleto: boleto?.urlPagamento, pagseguro, paypal };
    return enderecos[this.formaPagamento()] || '';
  });
  /** Only a card pays at once: any other gift stays unpaid without its page. */
  readonly semPagina = computed(() => this.formaPagamento() !== 'cartao' && !this.pagamentoUrl());
  /** A payment of this cart got no answer. */
  readonly incerto = this.userProvider.perPerson(false);

  // Plans and lists

  getPlanos(destaque: 0 | 1) {
    const body = { destaque, idPessoa: this.idPessoa() };
    return this.postList<PlanoContribuicao>('/contribua/planos-contribuicao', body);
  }

  getContasBancarias() {
    return this.postList<ContaBancaria>('/contribua/contas-bancarias');
  }

  getContribuicoes() {
    return this.postList<PlanoContribuicao>('/contribua/lista-contribuicoes', { idPessoa: this.idPessoa() });
  }

  listaPlanoContribuicaoPessoa({ idPlano }: PlanoContribuicao) {
    return this.postList<AdesaoPlano>('/contribua/lista-plano-contribuicao-pessoa', { idPlano });
  }

  /** The session knows it also when the payer's record was lost. */
  private idPessoa() {
    return (this.pessoa() ?? this.userProvider.loggedUser)?.id;
  }

  // Cart and payer

  /** Asks how the person will give to the plan. True when it is then a new line of the cart. */
  async adicionarPlano(plano: PlanoContribuicao): Promise<boolean> {
    if (this.repetido(plano)) return false;
    const linha: LinhaCarrinho | undefined = await this.screen.open('ContribuaPlanoPage', { plano });
    // A link may have opened the same plan meanwhile.
    if (!linha || this.repetido(plano)) return false;
    this.planosAdicionados.update((linhas) => [...linhas, linha]);
    void this.screen.toast('Contribuição adicionada com sucesso.', 4000);
    return true;
  }

  private repetido({ idPlano, nome }: PlanoContribuicao) {
    const repetido = this.planosAdicionados().some((linha) => mesmoId(linha.idPlano, idPlano));
    if (repetido) void this.screen.alert('Atenção!', 'Plano já adicionado para contribuição.', 'Ok', nome);
    return repetido;
  }

  removerPlano(linha: LinhaCarrinho) {
    this.planosAdicionados.update((linhas) => linhas.filter((outra) => outra !== linha));
  }

  limpaCarrinho() {
    this.planosAdicionados.set([]);
    this.respostaPagamento.set(undefined);
    this.formaPagamento.set('');
    this.incerto.set(false);
  }

  /** The payer: the session's person, unless there is one already. */
  async getPessoa(): Promise<Answer<Pagador>> {
    const pessoa = this.pessoa() ?? (await this.lerPessoa());
    return this.pessoa() ?? pessoa;
  }

  /** The record of the session's person, read anew. It becomes the payer if there is none. */
  async lerPessoa(): Promise<Answer<Pagador>> {
    const id = this.userProvider.idUsuario();
    const pessoa = await this.pessoaProvider.getbyId(id);
    if (pessoa === null || id !== this.userProvider.idUsuario()) return false;
    if (pessoa && !this.pessoa()) this.pessoa.set(pessoa);
    return pessoa;
  }

  /** Signs in a visitor who has just signed up: the one change of person that the cart outlives. */
  async entrarComCarrinho(apiKey: string) {
    const [linhas, incerto] = [this.planosAdicionados(), this.incerto()];
    await this.userProvider.loginByToken(apiKey);
    this.planosAdicionados.set(linhas);
    this.incerto.set(incerto);
  }

  // Checkout

  /** A text that holds JSON. */
  getFormasPagamentoDisponiveis() {
    return this.post<string | object>('/contribua/formas-pagamento');
  }

  getTokenIugu() {
    return this.postRecord<{ account_id?: Id | null }>('/contribua/get-token-iugu');
  }

  async getMensagemAgradecimento() {
    const mensagem = await this.post<unknown>('/contribua/get-mensagem-agradecimento');
    return typeof mensagem === 'string' && mensagem;
  }

  /** With a card's token and values; false for a boleto. */
  pagamento(tokenIuguPagamento: string | false, dadosCartao: Partial<DadosCartao> = {}) {
    return this.pagar('/contribua/pagamento', {
      dadosCartao,
      planosAdicionados: this.planosAdicionados(),
      tokenIuguPagamento,
      pessoa: this.pessoa(),
      formaPagamento: this.formaPagamento(),
      observacao: this.observacao(),
    });
  }

  pagamentoPagseguro() {
    return this.pagar('/contribua/pagamento-pagseguro');
  }

  pagamentoPaypal() {
    return this.pagar('/contribua/pagamento-paypal');
  }

  /** The phone may have ended the application before a payment was answered. */
  async lembrarPagamento() {
    const quem = await this.store.get<string>('contribua_pagando');
    if (quem && quem === this.userProvider.idUsuario()) this.incerto.set(true);
  }

  private async pagar(
    path: string,
    body: object = { planosAdicionados: this.planosAdicionados(), pessoa: this.pessoa() },
  ): Promise<true | RecusaPagamento> {
    const answer = this.postRaw<RespostaPagamento>(path, body);
    this.store.set('contribua_pagando', this.userProvider.idUsuario()).catch(() => {});
    const reply = await answer;
    // An empty body says no more than none.
    if (!reply || typeof reply !== 'object') {
      this.incerto.set(true);
      return { error: true, incerto: true };
    }
    // A refusal says nothing of an earlier payment without an answer.
    if (!refused(reply) || !this.incerto()) void this.store.remove('contribua_pagando');
    if (refused(reply)) return reply;
    this.respostaPagamento.set(reply);
    return true;
  }

  // Subscriptions

  geraBoletoParcela(parcela: ContaReceberParcela) {
    return this.postRecord<Fatura>('/contribua/criar-boleto-parcela', { parcela, pessoa: this.pessoa() });
  }

  geraPagseguroParcela(parcela: ContaReceberParcela) {
    return this.postRecord<Fatura>('/contribua/criar-pagseguro-parcela', { parcela, pessoa: this.pessoa() });
  }

  geraPaypalParcela(parcela: ContaReceberParcela) {
    return this.postRecord<Fatura>('/contribua/criar-paypal-parcela', { parcela, pessoa: this.pessoa() });
  }

  cancelaContribuicao(idPlanoPessoa: Id) {
    return this.postReply('/contribua/cancelar-contribuicao', { idPlanoPessoa }).then(refuseEmpty);
  }
}
