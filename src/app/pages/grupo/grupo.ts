import { Component, computed, inject, input, signal } from '@angular/core';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type FiltroGrupo, type Grupo, GrupoProvider, type NoRede } from '../../services/grupo';
import { tipoDeGrupo } from '../../services/grupo-tipo';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { BotaoFiltro } from '../../widgets/lists/botao-filtro';
import { NoRedeRow } from '../../widgets/grupo/no-rede';

type Aba = 'participacoes' | 'gerenciamento';

/** The person's own groups of one kind, and the top of the network that they look after. */
@Component({
  selector: 'page-grupo',
  imports: [BotaoFiltro, ComponentsModule, NoRedeRow, PipesModule],
  templateUrl: 'grupo.html',
})
export class GrupoPage {
  readonly tipo = input<Id>('1');
  readonly especie = computed(() => tipoDeGrupo(this.tipo()));
  readonly grupoTab = signal<Aba>('participacoes');
  readonly grupos = reading('Carregando', () => this.grupoProvider.getGrupos(this.filtro ?? {}, this.tipo()));
  readonly estrutura = reading('Carregando', () => this.grupoProvider.getGruposRede('#', '', this.tipo()), {
    later: true,
  });
  readonly buscar = computed(() => this.userProvider.hasConfig(this.especie().mostraBuscar));
  readonly convidar = computed(() => {
    const { escondeParticipar } = this.especie();
    if (!escondeParticipar || this.filtrado() || this.userProvider.isAnonimo()) return false;
    return !this.userProvider.hasConfig(escondeParticipar);
  });
  readonly close = pageCloser();
  private filtro?: FiltroGrupo;
  private readonly filtrado = signal(false);
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);
  private readonly userProvider = inject(UserProvider);

  selecionarGrupo({ id }: Grupo) {
    return this.screen.open('GrupoDetalhesPage', { id, tipo: this.tipo() });
  }

  solicitacao() {
    return this.screen.open(mesmoId(this.tipo(), 1) ? 'GrupoProximoPage' : 'GrupoSolicitacaoPage', {
      tipo: this.tipo(),
    });
  }

  readonly filtrar = async () => {
    const atual = this.filtro ?? { dia: 0, tipo: 0, regiao: 0 };
    const filtro = await this.screen.open('GrupoFiltroPage', { filtro: atual, tipo: this.tipo() });
    this.filtrado.set(true);
    return filtro;
  };

  async aplicar(filtro: FiltroGrupo) {
    this.filtro = filtro;
    await this.grupos.again();
  }

  /** While the structure is empty, every tap on its tab asks for it. */
  onSegmentSelected(aba: Aba) {
    this.grupoTab.set(aba);
    if (aba === 'gerenciamento' && !this.estrutura.rows().length && this.estrutura.state() !== 'loading')
      void this.estrutura.again();
  }

  selecionarRede(rede: NoRede) {
    return this.screen.open('GrupoRedesPage', { rede, tipo: this.especie().letra });
  }
}
