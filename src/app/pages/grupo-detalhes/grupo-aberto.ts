import { computed, inject, signal, type Signal } from '@angular/core';
import { today } from '../../base/dates';
import { rowsOf } from '../../base/service-client';
import { Translator } from '../../base/translator';
import type { Id } from '../../base/values';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ConfigProvider } from '../../services/config';
import { type Frequencias, type GrupoDetalhes, GrupoProvider } from '../../services/grupo';
import { tipoDeGrupo } from '../../services/grupo-tipo';
import { UserProvider } from '../../services/user';
import { partes, resumoLiberado } from './visao';

interface Parametros {
  id: Signal<Id | undefined>;
  tipo: Signal<Id | undefined>;
  admin: Signal<boolean>;
}

/** What the tabs of a group's page share: its records, what the person sees of them, and the rosters. */
export class GrupoAberto {
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly grupoProvider = inject(GrupoProvider);
  private readonly configProvider = inject(ConfigProvider);
  private readonly usuario = inject(UserProvider);
  private readonly parametros: Parametros;
  private loaded = false;

  readonly grupo = reading('Carregando', () => this.grupoProvider.getGrupoDetalhes(this.idGrupo), {
    ready: (grupo) => void this.aoChegar(grupo),
  });
  readonly endereco = reading(null, () => this.grupoProvider.buscarGrupoEndereco(this.idGrupo));
  readonly hierarquiaList = reading(null, () => this.grupoProvider.getHierarquia(this.idGrupo, this.tipo));
  readonly resumoData = signal(false);
  /** Each participant's attendance, where the platform knows it. */
  readonly frequencia = signal<Frequencias['frequencia']>(undefined);

  readonly termo = computed(() => tipoDeGrupo(this.tipo).termo);
  readonly nomenclaturaDesc = computed(() => this.configProvider.getNomenclatura(this.termo()));
  readonly mostra = computed(() =>
    partes({ grupo: this.grupo() ?? {}, tipo: this.tipo, admin: this.parametros.admin(), usuario: this.usuario }),
  );

  constructor(parametros: Parametros) {
    this.parametros = parametros;
  }

  get idGrupo() {
    return this.parametros.id()!;
  }

  get tipo() {
    return this.parametros.tipo()!;
  }

  /** The summary's day and the attendance rates are settled once, with the first record. */
  private async aoChegar({ proximaReuniao }: GrupoDetalhes) {
    if (this.loaded) return;
    this.loaded = true;
    this.resumoData.set(resumoLiberado(proximaReuniao, this.usuario, today()));
    // Without a network all three were lost, and only the group offered to try again.
    for (const leitura of [this.endereco, this.hierarquiaList]) if (leitura.state() === 'lost') void leitura.again();

    const reply = await this.grupoProvider.frequenciaParticipante(this.idGrupo);
    if (reply) this.frequencia.set(reply.frequencia);
  }

  mudar(mudanca: (grupo: GrupoDetalhes) => Partial<GrupoDetalhes>) {
    this.grupo.update((grupo) => ({ ...grupo, ...mudanca(grupo) }));
  }

  recarregar() {
    return this.grupo.again(null);
  }

  /** Whether the next meeting that shows, or that there is none, still stands: an old copy may name last week's. */
  async reuniaoAtual(passo?: { thenSaves: boolean }) {
    const vista = this.grupo()?.proximaReuniao?.id;
    const grupo = await this.grupo.current(passo);
    const proxima = grupo?.proximaReuniao;
    if (grupo && String(proxima?.id) === String(vista)) return true;
    // The same button now leads to another meeting: who taps again should know.
    const aviso = proxima && `${this.translator.instant('Próxima Reunião')}: ${proxima.dataHora ?? ''}`;
    if (grupo) void this.screen.toast(aviso ?? 'Reunião ainda não foi cadastrada');
    return false;
  }

  async gerenciarParticipantes() {
    const grupo = await this.grupo.current();
    if (!grupo) return;
    const { idGrupo, tipo } = this;
    const participantes = rowsOf(grupo.participantes);
    const lista = await this.screen.open('GrupoGerenciarParticipantesPage', { idGrupo, participantes, tipo });
    if (Array.isArray(lista)) this.mudar(() => ({ participantes: lista }));
  }

  async gerenciarVisitantes() {
    const grupo = await this.grupo.current();
    if (!grupo) return;
    const visitantes = rowsOf(grupo.visitantes);
    const lista = await this.screen.open('GrupoGerenciarVisitantesPage', { idGrupo: this.idGrupo, visitantes });
    // A visitor has become a member.
    if (lista === 'migracao') await this.grupo.again();
    else if (lista) this.mudar(() => ({ visitantes: lista }));
  }
}
