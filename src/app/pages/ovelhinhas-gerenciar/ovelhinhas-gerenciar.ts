import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import add from 'ionicons/add.svg';
import barChart from 'ionicons/bar-chart.svg';
import calendar from 'ionicons/calendar.svg';
import informationCircle from 'ionicons/information-circle.svg';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type OvelhinhaGerenciada, OvelhinhasProvider, type ReuniaoOvelhinha } from '../../services/ovelhinhas';
import { ComponentsModule } from '../../widgets/components';
import { AppChart } from '../../widgets/media/chart';
import { comEspera } from '../../widgets/ovelhinhas/esperas';
import { ReuniaoTurma } from '../../widgets/ovelhinhas/reuniao-turma';

/** A class for those who manage it: its data, its meetings and its attendance. */
@Component({
  selector: 'page-ovelhinhas-gerenciar',
  imports: [AppChart, ComponentsModule, PipesModule, ReuniaoTurma],
  templateUrl: 'ovelhinhas-gerenciar.html',
})
export class OvelhinhasGerenciarPage {
  readonly ovelhinha = input<OvelhinhaGerenciada>();

  readonly ovelhinhaTab = signal<'inicio' | 'reuniao' | 'graficos'>('inicio');
  readonly responsaveis = reading(null, () => this.ovelhinhasProvider.getResponsaveis(this.id()));
  readonly reunioes = reading(null, () => this.ovelhinhasProvider.getRunioes(this.id()));
  readonly frequencia = reading(null, () =>
    comEspera('abertura', this.ovelhinhasProvider.getParticipantesPorReuniao(this.id())),
  );
  /** Once the chart's request has ended, in whatever way. */
  readonly loaded = linkedSignal<boolean, boolean>({
    source: () => this.frequencia.state() !== 'loading',
    computation: (terminou, antes) => terminou || Boolean(antes?.value),
  });
  readonly labels = computed(() => this.frequencia()?.labels ?? []);
  readonly series = computed(() => [{ values: this.frequencia()?.data ?? [], color: '#3f74ab' }]);
  readonly abas = [
    { valor: 'inicio', rotulo: 'Info', icone: informationCircle },
    { valor: 'reuniao', rotulo: 'Reunião', icone: calendar },
    { valor: 'graficos', rotulo: 'Graficos', icone: barChart },
  ] as const;
  readonly add = add;
  readonly close = pageCloser();
  private readonly id = computed(() => this.ovelhinha()?.id_ovelhinhas ?? '');
  private readonly screen = inject(Screen);
  private readonly ovelhinhasProvider = inject(OvelhinhasProvider);

  async editarReuniao(tocada?: ReuniaoOvelhinha) {
    const reuniao = tocada && (await this.reunioes.currentRow(tocada));
    if (tocada && !reuniao) return;
    if (await this.screen.open('OvelhinhasAddReuniaoPage', { idOvelhinha: this.id(), reuniao }))
      await this.reunioes.again();
  }
}
