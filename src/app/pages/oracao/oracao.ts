import { afterNextRender, Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type Oracao, OracaoProvider } from '../../services/oracao';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { AddEntry } from '../../widgets/lists/add-entry';
import { BotaoModeracao } from '../../widgets/oracao/botao-moderacao';
import { listaDePedidos } from '../../widgets/oracao/listas';
import { termosDeOracao } from '../../widgets/oracao/termos';
import { OracaoMinha } from './oracao-minha';
import { OracaoPublica } from './oracao-publica';

/** The prayer wall: requests and testimonies, everybody's and the person's own. */
@Component({
  selector: 'page-oracao',
  imports: [AddEntry, BotaoModeracao, ComponentsModule, OracaoMinha, OracaoPublica, PipesModule],
  templateUrl: 'oracao.html',
  styles: `
    add-entry {
      margin-block: 4px -8px;
    }
    ion-content ion-segment-button {
      font-size: min(0.9375rem, 5.5vw);
    }
  `,
})
export class OracaoPage {
  /** 2 opens the testimonies, where the institution keeps the kinds apart. */
  readonly tipo = input<Id>();

  readonly close = pageCloser();
  readonly termos = termosDeOracao();
  private readonly screen = inject(Screen);
  private readonly oracaoProvider = inject(OracaoProvider);
  private readonly userProvider = inject(UserProvider);

  readonly isOracao = computed(() => (!this.termos.separados ? '0' : mesmoId(this.tipo(), 2) ? '2' : '1'));
  readonly tipoSegment = linkedSignal(() => (this.isOracao() === '2' ? 'testemunho' : 'oracao'));
  readonly loaded = signal(false);
  readonly lados = { oracao: this.criarLado('0'), testemunho: this.criarLado('1') };
  readonly isTestemunho = computed(() => this.tipoSegment() === 'testemunho');
  readonly lado = computed(() => this.lados[this.tipoSegment()]);
  readonly lista = computed(() => this.lado()[this.lado().aba()]);
  /** All visitors share one account: its own lists hold other people's private prayers. */
  readonly pedeLogin = computed(() => this.lado().aba() === 'meus' && !this.userProvider.isPessoa());

  constructor() {
    afterNextRender(() => this.lista().start());
  }

  /** A list without rows is asked for again, from its first page. */
  changeTab(tipo: 'oracao' | 'testemunho', aba = this.lados[tipo].aba()) {
    this.tipoSegment.set(tipo);
    this.lado().aba.set(aba);
    if (this.pedeLogin()) return;
    const lista = this.lista();
    if (!lista.rows().length && lista.state() !== 'loading') void lista.again();
  }

  async novoPedido() {
    const { meus } = this.lado();
    const enviado = await this.screen.open('OracaoAddPage', { isTestemunho: this.isTestemunho() });
    if (enviado && this.userProvider.isPessoa()) await meus.recomecar();
  }

  async testemunhar({ id }: Oracao) {
    if (await this.screen.open('OracaoAddPage', { isTestemunho: true, idOracao: id }))
      await this.lados.oracao.meus.recomecar();
  }

  adminMensagem() {
    return this.screen.open('OracaoAdmPage', { tipo: this.isOracao() });
  }

  private criarLado(isTestemunho: '0' | '1') {
    const publicos = listaDePedidos(
      async (paginacao) => {
        const pagina = await this.oracaoProvider.getOracoes(paginacao, 0, isTestemunho);
        if (pagina === undefined) return pagina;
        // A refusal concerns this list alone.
        if (isTestemunho === '0' && !this.loaded()) void this.oracaoProvider.getInicioOracaoAdmin();
        this.loaded.set(true);
        return pagina;
      },
      { text: 'Carregando', later: true },
    );
    const meus = listaDePedidos((paginacao) => this.oracaoProvider.getOracoes(paginacao, 1, isTestemunho), {
      later: true,
    });
    return { publicos, meus, aba: signal<'publicos' | 'meus'>('publicos') };
  }
}
