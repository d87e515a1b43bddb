import { Component, computed, inject, input, signal } from '@angular/core';
import calendar from 'ionicons/calendar.svg';
import cash from 'ionicons/cash.svg';
import location from 'ionicons/location.svg';
import people from 'ionicons/people.svg';
import personCircle from 'ionicons/person-circle.svg';
import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { Links, mapa } from '../../device/links';
import { downloadCalendar, PhoneCalendar } from '../../device/phone-calendar';
import { iosWeb, visitor } from '../../device/visit';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Encontro, type Evento, EventoProvider } from '../../services/evento';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { EncontroItem } from '../../widgets/evento/encontro-item';
import { EventoLayout } from './evento-layout';
import { compromisso, inscrevePeloApp } from './regras';

/** One event or teaching, and the way to register for it. */
@Component({
  selector: 'page-evento-detalhes',
  imports: [ComponentsModule, PipesModule, EncontroItem, EventoLayout],
  templateUrl: 'evento-detalhes.html',
  styleUrls: ['../../widgets/evento/evento.css', 'evento-detalhes.css'],
})
export class EventoDetalhesPage {
  readonly id = input<Id>();
  readonly evento = reading(null, () => this.eventoProvider.getById(this.id()!), {
    ready: (evento): void => {
      if (!this.inicial()) this.aplicar(evento);
    },
  });
  /** The record that laid the page out: coming back from a registration changes the facts, not the layout. */
  readonly inicial = signal<Evento | undefined>(undefined);
  readonly isEnsino = computed(() => this.inicial()?.entidade === 'ensino');
  readonly termo = computed(() => (this.isEnsino() ? 'ensino' : 'evento'));
  readonly layout = computed(() => rowsOf(this.inicial()?.layout));
  readonly organizadores = computed(() => rowsOf(this.inicial()?.responsaveis));
  readonly isOrganizador = computed(() => this.organizadores().some(({ id }) => mesmoId(id, this.user.loggedUser?.id)));
  readonly encontros = computed(() => rowsOf(this.evento()?.encontros));
  readonly totalInscritos = reading(null, () => this.eventoProvider.quantidadeInscritos(this.id()!), { later: true });
  readonly quantidadeInscritos = computed(() => Number(this.totalInscritos() ?? 0));
  readonly close = pageCloser();
  protected readonly icones = { calendar, cash, location, people, personCircle };
  protected readonly mapa = mapa;
  protected readonly mesmoId = mesmoId;
  protected readonly inscrevePeloApp = inscrevePeloApp;
  private readonly save = saver({ reads: true });
  private readonly visit = visitor();
  private readonly links = inject(Links);
  private readonly screen = inject(Screen);
  private readonly user = inject(UserProvider);
  private readonly phoneCalendar = inject(PhoneCalendar);
  private readonly eventoProvider = inject(EventoProvider);

  openLinkExterno({ isInscrito }: Evento) {
    if (this.user.isAnonimo()) return this.screen.requireLogin();
    const linkExterno = this.inicial()?.linkInscricao;
    if (isInscrito || iosWeb()) return this.links.open(linkExterno);
    return this.visit(linkExterno, () => this.evento.again());
  }

  addPessoas({ uuid, idInscricao }: Evento) {
    const chave = encodeURIComponent(uuid);
    const caminho =
      iosWeb() && idInscricao ? `${chave}/${encodeURIComponent(idInscricao)}` : `evento/dados-gerais/${chave}/?app=1`;
    return this.visit(`${ApiConfig.INTEGRACAO_URL}/${caminho}`, async () => {
      const evento = await this.evento.again();
      if (evento && iosWeb()) this.aplicar(evento);
    });
  }

  async calendario(evento: Evento) {
    if (instituicaoConstants.IS_PWA) {
      const arquivo = await this.save('Carregando', () => this.eventoProvider.icsCalendar(evento.id), 'toast');
      if (arquivo) downloadCalendar(arquivo.reply);
      return;
    }
    const entrada = compromisso(evento);
    // The calendar tells of its own refusals.
    if (entrada) await this.phoneCalendar.add(entrada).catch(() => {});
  }

  openList() {
    return this.screen.open('EventoOrganizadoresPage', { organizadores: this.organizadores() });
  }

  openEncontro({ configuracao }: Evento, encontro: Encontro) {
    return this.screen.open('EncontroPage', {
      encontro,
      isEnsino: this.isEnsino(),
      isAvulso: this.inicial()?.inscricao_avulsa,
      checkInAntecipado: configuracao?.checkInAntecipado,
      tipoEvento: this.inicial()?.entidade,
    });
  }

  encontrosPassados(evento: Evento) {
    const inscricao_avulsa = this.inicial()?.inscricao_avulsa;
    return this.screen.open('EncontrosPassadosPage', { evento, isEnsino: this.isEnsino(), inscricao_avulsa });
  }

  private aplicar(evento: Evento) {
    this.inicial.set(evento);
    void this.totalInscritos.again();
  }
}
