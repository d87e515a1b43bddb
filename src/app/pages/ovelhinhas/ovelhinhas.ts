import { afterNextRender, Component, computed, inject, signal } from '@angular/core';
import add from 'ionicons/add.svg';
import close from 'ionicons/close.svg';
import home from 'ionicons/home.svg';
import location from 'ionicons/location.svg';
import pricetag from 'ionicons/pricetag.svg';
import settings from 'ionicons/settings.svg';
import { mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCover } from '../../screen/cover';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { InstituicaoProvider } from '../../services/instituicao';
import { OvelhinhasProvider } from '../../services/ovelhinhas';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { anyLost } from '../../widgets/lists/sem-resposta';
import { comEspera } from '../../widgets/ovelhinhas/esperas';

const checkinEmFiliais = '219';

/** The entrance to the children's ministry. */
@Component({
  selector: 'page-ovelhinhas',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'ovelhinhas.html',
  styleUrl: 'ovelhinhas.css',
})
export class OvelhinhasPage {
  readonly ovelhinhas = reading(null, () => this.ovelhinhasProvider.getOvelhinhas(this.filtro()), { later: true });
  readonly ovelhinhasResponsavel = reading(null, () => this.ovelhinhasProvider.getOvelhinhasResponsavel(), {
    later: true,
  });
  readonly layout = reading(null, () => this.ovelhinhasProvider.getLayoutListagem(), { later: true });
  readonly instituicaoList = reading(null, () => this.instituicaoProvider.getInstituicoesVinculadas(), { later: true });
  readonly emFiliais = reading(null, () => this.instituicaoProvider.hasConfigSede(checkinEmFiliais), { later: true });
  readonly checkinMultiIgreja = computed(() => Boolean(this.emFiliais()));
  readonly loaded = signal(false);
  readonly toggle = signal(false);
  readonly perdido = anyLost(() => [this.ovelhinhas, this.ovelhinhasResponsavel, this.layout, this.emFiliais]);
  readonly acoes = computed(() => [
    { label: 'Imprimir', icone: pricetag, run: () => this.imprimirCod() },
    { label: 'Familiares', icone: home, run: () => this.familiaresOvelhinha() },
    ...(this.checkinMultiIgreja()
      ? [{ label: 'Instituição', icone: location, run: () => this.showFilterInstituicao() }]
      : []),
  ]);
  readonly icones = { add, close, settings };
  readonly usuario = inject(UserProvider);
  readonly close = pageCloser();
  private tokenInstituicao = this.usuario.loggedUser?.instituicao?.apiToken;
  private readonly cover = pageCover();
  private readonly screen = inject(Screen);
  private readonly ovelhinhasProvider = inject(OvelhinhasProvider);
  private readonly instituicaoProvider = inject(InstituicaoProvider);

  constructor() {
    this.ovelhinhasProvider.setInstituicaoFiltragem(this.usuario.loggedUser?.instituicao?.id ?? null);
    afterNextRender(() => void this.loadOvelhinhas());
  }

  async loadOvelhinhas() {
    await this.cover('Carregando', comEspera('abertura', this.carregar()));
    this.loaded.set(true);
  }

  admOvelhinhas() {
    void this.screen.open('OvelhinhasListagemPage', {
      ovelhinhas: this.ovelhinhasResponsavel.rows(),
      idade: this.idade(),
    });
  }

  private async imprimirCod() {
    if (this.ovelhinhas.state() === 'lost') await this.loadOvelhinhas();
    if (this.ovelhinhas.state() === 'lost') return;
    // A class names its current meeting: an old copy would register the children in a past one.
    const ovelhinhas = await this.ovelhinhas.current();
    if (!ovelhinhas && this.ovelhinhas.state() !== 'refused') return;
    if (!ovelhinhas?.length) return this.screen.alert('Atenção', 'Nenhuma turma cadastrada');
    const { tokenInstituicao } = this;
    await this.screen.open('OvelhinhasImprimirCodigoPage', { idade: this.idade(), ovelhinhas, tokenInstituicao });
  }

  private async familiaresOvelhinha() {
    const showConfigNovoResponsavel = this.layout()?.showConfigNovoResponsavel;
    await this.screen.open('OvelhinhasFamiliaresPage', { idade: this.idade(), showConfigNovoResponsavel });
  }

  private async showFilterInstituicao() {
    const lista = this.instituicaoList() ?? (await this.instituicaoList.again('Carregando'));
    if (this.instituicaoList.state() === 'refused')
      return this.screen.toast(this.instituicaoList.message() ?? 'Não foi possível concluir. Tente novamente.');
    if (!lista) return;
    const atual = lista.find(({ id }) => mesmoId(id, this.filtro()));
    const opcoes = [...new Set(atual ? [atual, ...lista] : lista)].map(({ id, nome }) => ({ text: nome, value: id }));
    const escolha = await this.screen.select('Filtrar por Instituição:', atual?.id, opcoes);
    const escolhida = lista.find(({ id }) => id === escolha);
    if (!escolhida) return;
    this.ovelhinhasProvider.setInstituicaoFiltragem(escolhida.id);
    this.tokenInstituicao = escolhida.apiToken;
    // Should the load fail, the classes of one institution must not pass for the other's.
    this.ovelhinhas.set(undefined);
    this.ovelhinhasResponsavel.set(undefined);
    await this.loadOvelhinhas();
  }

  private async carregar() {
    await this.ovelhinhas.again();
    void this.ovelhinhasResponsavel.again();
    await Promise.all([this.layout.again(), this.emFiliais.again()]);
    if (this.checkinMultiIgreja()) void this.instituicaoList.again();
  }

  private filtro() {
    return this.ovelhinhasProvider.getInstituicaoFiltragem();
  }

  private idade() {
    return this.layout()?.idade_ovelhinhas;
  }
}
