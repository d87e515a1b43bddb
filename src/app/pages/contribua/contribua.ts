import { Component, computed, DestroyRef, inject, input, signal } from '@angular/core';
import heart from 'ionicons/heart.svg';
import { Translator } from '../../base/translator';
import { Store } from '../../device/store';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ContribuaProvider, type PlanoContribuicao } from '../../services/contribua';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { ContaBancariaComponent } from '../../widgets/contribua/conta-bancaria';
import { PlanoCard } from '../../widgets/contribua/plano-card';
import { assina, comAssinatura, condicoes, sim } from '../../widgets/contribua/regras';
import { PlanoCompartilhar } from './plano-compartilhar';
import { PlanoDestaqueComponent } from './plano-destaque';

/** Milliseconds until the plans are asked for, and from their arrival until a link's plan opens. */
const ESPERA_PLANOS = 2000;
const ESPERA_LINK = 2000;

/** The institution's plans and accounts, and what the person gives to. Giving links end here. */
@Component({
  selector: 'page-contribua',
  imports: [
    ComponentsModule,
    PipesModule,
    ContaBancariaComponent,
    PlanoCard,
    PlanoCompartilhar,
    PlanoDestaqueComponent,
  ],
  templateUrl: 'contribua.html',
  styleUrl: 'contribua.css',
})
export class ContribuaPage {
  /** The token of a plan that is offered at once. */
  readonly id = input<string>();
  readonly close = pageCloser();
  protected readonly userProvider = inject(UserProvider);
  protected readonly contribuaProvider = inject(ContribuaProvider);
  protected readonly heart = heart;
  private readonly screen = inject(Screen);
  private readonly store = inject(Store);
  private readonly translator = inject(Translator);
  private readonly life = inject(DestroyRef);
  private readonly inicio = this.esperar(ESPERA_PLANOS);
  private pagando = false;

  readonly hideBack = signal(false);
  readonly grupoTab = signal('planos');
  readonly planosDestaques = reading(null, () => this.contribuaProvider.getPlanos(1), { later: true });
  readonly planos = reading(null, () => this.carregar(), { ready: () => void this.abrirPedidos() });
  readonly contasBancarias = reading('Carregando', () => this.contribuaProvider.getContasBancarias(), { later: true });
  readonly listaContribuicoes = reading('Carregando', () => this.getContribuicoes(), { later: true });
  /** Whoever came by a link must be able to leave a session that has expired. */
  protected readonly semPlanos = computed(() => ['lost', 'refused'].includes(this.planos.state()));
  protected readonly assina = assina;
  protected readonly sim = sim;

  constructor() {
    this.contribuaProvider.limpaCarrinho();
    this.contribuaProvider.pessoa.set(undefined);
    void this.store.get('contribua_hideback').then((esconder) => this.hideBack.set(Boolean(esconder)));
  }

  /** The plans show without the payer's record too: the checkout asks for it again. */
  private async carregar() {
    await this.inicio;
    await this.contribuaProvider.getPessoa();
    void this.planosDestaques.again();
    return this.contribuaProvider.getPlanos(0);
  }

  private async getContribuicoes() {
    await this.contribuaProvider.getPessoa();
    return this.contribuaProvider.getContribuicoes();
  }

  /** The plan that the page was opened with, and the one that a giving link left. */
  private async abrirPedidos() {
    const pedido = this.id() && this.planos.rows().find(({ token }) => decodificado(token) === this.id());
    if (pedido && this.naFrente()) this.modalPlanoDetalhes(pedido);
    await this.esperar(ESPERA_LINK);
    const doLink = await this.store.get<string>('contribua_idPlanoContribuicao');
    const plano =
      doLink && this.planos.rows().find(({ token }) => (this.id() ? decodificado(token) : token) === doLink);
    if (!plano) return;
    if (this.naFrente()) this.abrir(plano);
    for (const chave of ['contribua_hideback', 'contribua_login', 'contribua_idPlanoContribuicao']) {
      await this.store.set(chave, '');
    }
  }

  /** No plan opens by itself over one that the person has opened, or over the checkout. */
  private naFrente() {
    return (this.screen.opened().at(-1) ?? this.screen.rootPage) === 'ContribuaPage';
  }

  /** Never ends once the page has gone. */
  private esperar(tempo: number) {
    return new Promise<void>((done) => {
      const timer = setTimeout(done, tempo);
      this.life.onDestroy(() => clearTimeout(timer));
    });
  }

  onSegmentChanged(tab: string) {
    this.grupoTab.set(tab);
    if (tab === 'contas' && !this.contasBancarias.rows().length) void this.contasBancarias.again();
    if (tab === 'contribuicoes') void this.listaContribuicoes.again();
  }

  condicoes(plano: PlanoContribuicao) {
    return condicoes(plano, (texto) => this.translator.instant(texto));
  }

  abrir(plano: PlanoContribuicao) {
    if (assina(plano)) this.modalRecorrenteDetalhes(plano);
    else this.modalPlanoDetalhes(plano);
  }

  modalPlanoDetalhes(plano: PlanoContribuicao) {
    void this.contribuaProvider.adicionarPlano(plano);
  }

  modalRecorrenteDetalhes(plano: PlanoContribuicao) {
    void this.screen.open('ContribuaRecorrenteDetalhesPage', { plano });
  }

  async modalPagamento() {
    if (this.pagando) return;
    if (!this.contribuaProvider.quantidadePlanosAdicionados()) {
      void this.screen.toast('Adicione a contribuição para continuar', 4000);
      return;
    }
    this.pagando = true;
    await this.screen.open('ContribuaPagamentoPage');
    this.pagando = false;
    const resposta = this.contribuaProvider.respostaPagamento();
    if (!resposta) return;
    this.planos.update((planos) => planos.map((plano) => comAssinatura(plano, resposta)));
    this.contribuaProvider.limpaCarrinho();
  }

  /** As the first page it has only the home screen to go back to, where a reload then stays. */
  voltar() {
    if (this.screen.rootPage !== 'ContribuaPage') return this.close();
    history.replaceState(null, '', location.pathname);
    void this.screen.root('HomeCustomPage');
  }
}

function decodificado(token: string | null | undefined) {
  try {
    return token && decodeURIComponent(token);
  } catch {
    return token;
  }
}
