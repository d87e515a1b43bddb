import { Component, computed, inject, input } from '@angular/core';
import time from 'ionicons/time-outline.svg';
import { fromToday, today } from '../../base/dates';
import { refused, rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { EventoProvider, type FiltroHistorico, type Participacao } from '../../services/evento';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { BotaoFiltro } from '../../widgets/lists/botao-filtro';

const diasDaJanela = 120;

/** The teachings and projects of a person, by default the signed-in one. */
@Component({
  selector: 'page-historico-eventos',
  imports: [ComponentsModule, PipesModule, BotaoFiltro],
  templateUrl: 'historico-eventos.html',
  styleUrl: '../../widgets/evento/evento.css',
})
export class HistoricoEventosPage {
  readonly idPessoa = input<Id>();
  /** The platform tells only the signed-in person's marks: another's rows lead nowhere. */
  readonly meu = computed(() => mesmoId(this.quem(), this.user.loggedUser?.id));
  readonly ensinos = reading('Carregando', async () => {
    const reply = await this.eventoProvider.historico(this.filtro, this.quem());
    return refused(reply) ? reply : rowsOf(reply.ensinos);
  });
  readonly close = pageCloser();
  protected readonly time = time;
  private filtro: FiltroHistorico = {
    filtroResponsavel: '0',
    tipoProjeto: '',
    dataInicio: fromToday(-diasDaJanela),
    dataFim: today(),
  };
  private readonly quem = computed(() => this.idPessoa() ?? this.user.loggedUser?.id);
  private readonly screen = inject(Screen);
  private readonly user = inject(UserProvider);
  private readonly eventoProvider = inject(EventoProvider);

  readonly filtrar = () => this.screen.open('HistoricoEventosFiltroPage', { filtro: this.filtro });

  async aplicar(filtro: FiltroHistorico) {
    this.filtro = filtro;
    await this.ensinos.again(null);
  }

  async abrir(evento: Participacao) {
    if (this.meu()) await this.screen.open('HistoricoEventosDetalhesPage', { evento });
  }
}
