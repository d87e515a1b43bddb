import { afterNextRender, Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import pencil from 'ionicons/pencil.svg';
import settings from 'ionicons/settings.svg';
import { rowsOf } from '../../base/service-client';
import type { Id } from '../../base/values';
import { Clipboard } from '../../device/clipboard';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { pagedReading, reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type CultoProgramacao, CultpProvider, type Ocorrencia, registroDe } from '../../services/culto';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { BotoesPresenca } from '../../widgets/culto/botoes-presenca';
import { LinkList } from '../../widgets/lists/link-list';
import { CheckIn } from './check-in';
import { Encarregados } from './encarregados';
import { escalaDe, extractContent, visao } from './regras';

/** A service on one date. Gives the occurrence's record. */
@Component({
  selector: 'page-culto-detalhes',
  imports: [BotoesPresenca, CheckIn, ComponentsModule, Encarregados, LinkList, PipesModule],
  templateUrl: 'culto-detalhes.html',
  styleUrl: '../../widgets/culto/culto.css',
  styles: `
    .acao {
      padding: 0 16px 6px;
    }
  `,
})
export class CultoDetalhesPage {
  private readonly screen = inject(Screen);
  private readonly usuario = inject(UserProvider);
  private readonly clipboard = inject(Clipboard);
  private readonly cultoProvider = inject(CultpProvider);

  readonly idCulto = input<Id>('');
  readonly dataInicio = input('');
  readonly idCultoAgenda = input<Id>(0);
  /** The occurrence's record, or 0: the leaders' attendance may create one. */
  readonly idAgenda = linkedSignal(() => registroDe({ id: this.idCultoAgenda() }));
  /** Who may check in is read at the start, and after a check-in. */
  readonly direitos = signal<Ocorrencia | undefined>(undefined);
  readonly ocorrencia = reading(
    'Carregando',
    () =>
      this.cultoProvider.getCultoAgenda(this.idCulto(), this.dataInicio(), this.idAgenda(), Boolean(this.direitos())),
    { ready: (ocorrencia) => this.direitos.update((lidos) => lidos ?? ocorrencia) },
  );
  readonly encarregadoList = pagedReading(
    null,
    (paginacao, q) => this.cultoProvider.getEncarregados({ q }, paginacao, this.idAgenda()),
    { later: true },
  );
  readonly cultoAgenda = computed(() => this.ocorrencia()?.agenda ?? undefined);
  readonly close = pageCloser<Id>(this.idAgenda);

  protected readonly visao = computed(() => visao(this.cultoAgenda() ?? {}, (n) => this.usuario.hasConfig(n)));
  protected readonly programacao = computed(() => rowsOf(this.cultoAgenda()?.programacao));
  protected readonly admEscala = this.usuario.isAdmEscala();
  protected readonly marcaPresentes = this.usuario.isLider() && this.usuario.hasConfig(18);
  protected readonly escondeAnotacao = this.usuario.hasConfig(156);
  protected readonly isCatholic = Boolean(instituicaoConstants.IS_CATHOLIC);
  protected readonly icones = { pencil, settings };

  protected readonly respondida = () => this.recarregar();

  constructor() {
    afterNextRender(() => this.loadEncarregados());
  }

  async buscar() {
    const fresca = await this.ocorrencia.again(null);
    if (fresca) this.direitos.set(fresca);
  }

  recarregar(cobertura: string | null = null) {
    this.loadEncarregados();
    return this.ocorrencia.again(cobertura);
  }

  async selecionarCulto() {
    // There may be a record that this page doesn't hold. Without it everybody shows as absent, and whoever is then
    // marked loses the presence they had.
    if (!this.idAgenda() && !(await this.ocorrencia.again())) return;
    const id = this.idAgenda() || registroDe(this.cultoAgenda());
    const adotado = await this.screen.open('CultoListaPresencaPage', { ...this.daChamada(), id });
    if (!adotado) return;
    this.idAgenda.set(adotado);
    this.encarregadoList.start();
  }

  async encarregados() {
    await this.screen.open('CultoListaPresencaEncarregadosPage', this.daChamada());
    this.loadEncarregados();
  }

  async openEscala() {
    const idEscala = escalaDe(this.cultoAgenda());
    await this.screen.open('EscalaPage', { entidade: 'cultoagenda', idEntidade: this.idAgenda(), idEscala });
    await this.recarregar('Carregando');
  }

  detalhesProgramacao(programacao: CultoProgramacao) {
    return this.screen.open('EncontroProgramacaoPage', { programacao });
  }

  anotacao() {
    return this.screen.open('AnotacaoAddPage', { idEntidade: this.idAgenda(), entidade: 'cultoagenda' });
  }

  copiar(pauta: string) {
    return this.clipboard.copy(extractContent(pauta));
  }

  private loadEncarregados() {
    if (this.idAgenda()) void this.encarregadoList.again();
  }

  private daChamada() {
    return { idCulto: this.idCulto(), id: this.idAgenda(), dataInicio: this.dataInicio() };
  }
}
