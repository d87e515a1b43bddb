import { NgTemplateOutlet } from '@angular/common';
import {
  afterRenderEffect,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  input,
  type OnInit,
  signal,
  viewChild,
} from '@angular/core';
import { Links } from '../../device/links';
import { keepPictures } from '../../device/offline';
import { Store } from '../../device/store';
import { ImagemPipe } from '../../pipes/imagem';
import { AplicativoProvider, type ItemLayout, type Layout } from '../../services/aplicativo';
import { ContribuicoesProvider } from '../../services/contribuicoes';
import { Door } from '../../services/door';
import { MensagemProvider } from '../../services/mensagem';
import { NoticiaProvider } from '../../services/noticia';
import { OracaoProvider } from '../../services/oracao';
import { UserProvider } from '../../services/user';
import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { Events } from '../../base/events';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';
import { BotaoEscrito } from '../../widgets/home/botao-escrito';
import { BotaoIcone } from '../../widgets/home/botao-icone';
import { BotaoImage } from '../../widgets/home/botao-image';
import { ListaNoticia } from '../../widgets/home/lista-noticia';
import { NoticiaDestaque } from '../../widgets/home/noticia-destaque';
import { SliderNoticia } from '../../widgets/home/slider-noticia';
import { TituloComponent } from '../../widgets/home/titulo';
import {
  cabecalho,
  chaveDoDia,
  destino,
  getActionColors,
  getBackground,
  getBackgroundVideo,
  iconesDaTab,
  paginasDaTab,
  semConvite,
} from './regras';

/** Behind the photo and the cog, and where "Sair" ends: one must be able to leave without a network. */
const paginasDaConta = ['ModalPessoaPage', 'LoginPage', 'ConfiguracaoPage'];

/** The main menu, as the institution arranged it. It is always the root: every entry makes it anew. */
@Component({
  selector: 'page-home-custom',
  imports: [
    ComponentsModule,
    BotaoEscrito,
    BotaoIcone,
    BotaoImage,
    ListaNoticia,
    NoticiaDestaque,
    SliderNoticia,
    TituloComponent,
    ImagemPipe,
    NgTemplateOutlet,
  ],
  templateUrl: 'home-custom.html',
  styleUrl: 'home-custom.css',
  host: { '(click)': 'startVideo()' },
})
export class HomeCustomPage implements OnInit {
  /** The children's sign-up ended here. */
  readonly ovelinhas = input(false);
  readonly informacoesAplicativo = signal<Layout | false>({});
  readonly tabSelecionada = signal(0);
  /** The header appears with the first layout, and stays. */
  readonly loadedTab = signal(false);
  readonly playingVideo = signal(false);
  readonly dark = instituicaoConstants.DARK;
  /** There is nothing to show: the layout was lost or refused. */
  readonly semLayout = signal(false);

  protected readonly userProvider = inject(UserProvider);
  protected readonly tabs = computed(() => rowsOf((this.informacoesAplicativo() || {}).tabs));
  protected readonly rowsOf = rowsOf;
  protected readonly cabecalho = computed(() => this.loadedTab() && cabecalho(this.informacoesAplicativo() || {}));
  protected readonly getBackground = getBackground;
  protected readonly getBackgroundVideo = getBackgroundVideo;
  protected readonly getActionColors = getActionColors;
  private readonly video = viewChild<ElementRef<HTMLVideoElement>>('video');
  private readonly folga = viewChild.required<ElementRef<HTMLElement>>('folga');
  private latest?: Promise<unknown>;
  private videoTimer?: ReturnType<typeof setTimeout>;

  private readonly screen = inject(Screen);
  private readonly door = inject(Door);
  private readonly store = inject(Store);
  private readonly links = inject(Links);
  private readonly aplicativoProvider = inject(AplicativoProvider);
  private readonly noticiaProvider = inject(NoticiaProvider);
  private readonly mensagemProvider = inject(MensagemProvider);
  private readonly oracaoProvider = inject(OracaoProvider);
  private readonly contribuicoesProvider = inject(ContribuicoesProvider);

  constructor() {
    inject(Events).subscribe('logout', () => this.loadHome());
    effect(() => {
      const tab = this.tabs()[this.tabSelecionada()];
      const outras = this.tabs().filter((outra) => outra !== tab);
      this.screen.offered.set([...paginasDaTab(tab), ...paginasDaConta, ...outras.flatMap(iconesDaTab)]);
    });
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterRenderEffect(() => {
      if (this.tabs().length && !this.tabSelecionada()) keepPictures(host).catch(() => {});
    });
    // Not a container query, the likely reason why a busy browser once in a long while drew no tiles.
    afterRenderEffect((onCleanup) => {
      const folga = this.folga().nativeElement;
      const observer = new ResizeObserver(() => host.classList.toggle('letra-grande', !folga.clientWidth));
      observer.observe(folga);
      onCleanup(() => observer.disconnect());
    });
  }

  async ngOnInit() {
    const { IS_PWA, TOKEN_ANONIMO } = instituicaoConstants;
    await this.userProvider.ready;
    if (this.userProvider.isAnonimo() && !TOKEN_ANONIMO) {
      await this.userProvider.logout();
      return this.screen.root('LoginPage');
    }
    void this.loadHome();
    if (this.userProvider.loggedUser) {
      void this.verificarAceite();
      void this.noticiaProvider.getInicioNoticias();
      void this.oracaoProvider.getInicioOracaoAdmin();
      void this.mensagemProvider.getInicioMensagens();
    }
    if (!IS_PWA) return;
    const endereco = semConvite(location.href);
    if (this.ovelinhas()) void this.screen.open('OvelinhasPage', { token: true });
    // Without a reload: what a sign-up has just told stays, and a bad network takes nothing away.
    else if (endereco) history.replaceState(null, '', endereco);
  }

  /** Who has not agreed to the privacy terms is asked first. Without an answer the person stays here. */
  private async verificarAceite() {
    if (this.userProvider.isAnonimo()) return;
    const token = instituicaoConstants.IS_PWA ? '' : await this.userProvider.getTokenPush();
    const aceite = await this.ainda(this.userProvider.hasAceite(token));
    if (aceite || aceite === undefined) return;
    await this.screen.root('AceitePrivacidadePage', { tokenpush: token ?? '' });
  }

  /** What was asked for one person comes to nothing when another, or nobody, is signed in by then. */
  private async ainda<T>(resposta: Promise<T>) {
    const quem = this.userProvider.idUsuario();
    const dados = await resposta;
    return quem === this.userProvider.idUsuario() ? dados : undefined;
  }

  async loadHome() {
    this.informacoesAplicativo.set({});
    this.semLayout.set(false);
    const reply = (this.latest = this.buscarLayout());
    const layout = await reply;
    if (reply !== this.latest) return;
    this.semLayout.set(!layout);
    if (layout === undefined) return;
    this.informacoesAplicativo.set(layout);
    this.loadedTab.set(true);
    this.tabSelecionada.set(0);
    this.showVideo();
    const inativa = await this.ainda(this.lerInativa());
    if (reply !== this.latest || !mesmoId(inativa, 1)) return;
    await this.screen.alert('Atenção', 'Erro ao abrir aplicativo, entre em contato com sua igreja');
    await this.screen.root('LoginPage');
  }

  /** What is stored may be days old, and the platform's answer still on its way. */
  private async lerInativa() {
    await this.userProvider.refreshed;
    return this.store.get<Id>('inativa');
  }

  /** A visitor's session may have been lost on its way, and is asked for again. A refused one keeps nobody out. */
  private async buscarLayout() {
    if (!this.userProvider.loggedUser && (await this.userProvider.atualizarDadosPessoa()) === undefined)
      return undefined;
    return this.aplicativoProvider.informacoesAplicativo();
  }

  selecionarTab(index: number) {
    if (index === this.tabSelecionada()) return;
    this.tabSelecionada.set(index);
    this.showVideo();
  }

  /** The video waits until the tab has had the phone to itself. */
  private showVideo() {
    clearTimeout(this.videoTimer);
    this.playingVideo.set(false);
    this.videoTimer = setTimeout(() => this.playingVideo.set(true), 2000);
  }

  /** Any tap will do where a browser lets no video start by itself. */
  startVideo() {
    this.video()
      ?.nativeElement.play()
      .catch((error: unknown) => console.log(error));
  }

  botaoClick(item: ItemLayout) {
    const lugar = destino(item);
    switch (lugar?.para) {
      case 'contribua':
        void this.openContribua();
        break;
      case 'acompanhamento':
        void this.openAcompanhamento();
        break;
      case 'fora':
        void this.links.open(lugar.url, lugar.target);
        break;
      case 'nome':
        void this.openPage(lugar.nome, lugar.params);
        break;
      case 'pagina':
        void this.door.open(lugar.nome, lugar.params);
    }
    if (item.target_url === 'TestemunhoPage') void this.screen.open('OracaoPage', { tipo: '2' });
  }

  async openContribua() {
    const { novo_contribua } = this.informacoesAplicativo() || {};
    const chave = this.userProvider.loggedUser ? this.userProvider.getToken() : instituicaoConstants.TOKEN_ANONIMO;
    if (!novo_contribua) return this.links.open(`${ApiConfig.URL_CONTRIBUA}${chave}&from=APP`);
    if (!this.userProvider.isPessoa()) {
      const token = this.contribuicoesProvider.registrarTokenTemporario();
      if ((await this.screen.during('Carregando', token)) === undefined) return;
    }
    return this.openPage('ContribuicoesPage', {});
  }

  openAcompanhamento() {
    return this.door.open('AcompanhamentoPage');
  }

  async openPage(nome: string, params: object | null) {
    if (!this.door.admits(nome)) return;
    void this.lembrarCadastro();
    await this.screen.openNamed(nome, params);
  }

  /** Once a day, a while after the first page was opened, whoever has not looked over their record is asked to. */
  private async lembrarCadastro() {
    const hoje = chaveDoDia(new Date());
    if (await this.store.get(hoje)) return;
    await this.store.set(hoje, true);
    setTimeout(() => void this.atualizarCadastro(), 3000);
  }

  async atualizarCadastro() {
    const cadastro = await this.ainda(this.aplicativoProvider.atualizarCadastro());
    if (!cadastro || this.door.shut) return;
    const atualizar = await this.screen.confirm(
      'Atualize seu cadastro',
      'Identificamos que faz tempo que você não atualiza seu dados pessoais',
      { yes: 'Atualizar', no: 'Depois' },
    );
    if (!atualizar) return;
    await this.screen.open('FormGeradorPage', {
      form: 'APP_CAD_MEU',
      idPessoaTipo: cadastro.tipo,
      titulo: 'Editar Meu Cadastro',
      idPessoa: cadastro.id,
      idInstituicao: cadastro.idInstituicao,
    });
  }

  configuracao() {
    return this.door.open('ConfiguracaoPage');
  }

  login() {
    return this.screen.open('LoginPage', { mostrarHeader: true });
  }

  perfil() {
    return this.screen.open('ModalPessoaPage', { idPessoa: this.userProvider.loggedUser?.id, meuCadastro: true });
  }
}
