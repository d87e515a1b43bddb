import { Component, computed, inject, signal } from '@angular/core';
import book from 'ionicons/book.svg';
import calendar from 'ionicons/calendar.svg';
import colorFilter from 'ionicons/color-filter.svg';
import create from 'ionicons/create.svg';
import { today } from '../../base/dates';
import { rowsOf } from '../../base/service-client';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Liturgia, type Santo, SantoProvider } from '../../services/santo';
import { Calendar } from '../../widgets/fields/calendar';

/** The saints and the liturgy of a day. */
@Component({
  selector: 'page-santos',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'santos.html',
  styleUrl: 'santos.css',
})
export class SantosPage {
  readonly initDate = signal(today());
  readonly result = reading('Carregando', () => this.santoProvider.buscaSantoDia(this.initDate()));
  readonly santos = computed(() => rowsOf(this.result()?.santos));
  readonly liturgias = computed(() => rowsOf(this.result()?.liturgias));
  readonly close = pageCloser();
  protected readonly icones = { book, calendar, colorFilter, create };
  private readonly screen = inject(Screen);
  private readonly calendar = inject(Calendar);
  private readonly santoProvider = inject(SantoProvider);

  async setDate() {
    const dia = await this.calendar.pick(this.initDate());
    if (!dia) return;
    this.initDate.set(dia);
    await this.result.again(null);
  }

  detalhesSantos(santo: Santo) {
    void this.screen.open('SantosDetalhesPage', { santo });
  }

  detalhesLiturgia(liturgia: Liturgia) {
    void this.screen.open('LiturgiaDetalhesPage', { liturgia });
  }
}
