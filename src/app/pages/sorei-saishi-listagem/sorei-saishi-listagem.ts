import { Component, computed, inject, input } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Espirito, VudurOrovazProvider } from '../../services/sorei-saishi';
import { CartaoTitulo } from '../../widgets/sorei-saishi/cartao-titulo';
import { EscolhaRito } from '../../widgets/sorei-saishi/escolha-rito';
import { BotaoSolicitar } from './botao-solicitar';

/** A lineage's spirits, and the rites that can be requested for them. Which those are, only the platform decides. */
@Component({
  selector: 'page-sorei-saishi-listagem',
  imports: [ComponentsModule, PipesModule, BotaoSolicitar, CartaoTitulo, EscolhaRito],
  templateUrl: 'sorei-saishi-listagem.html',
  styleUrl: '../../widgets/sorei-saishi/cartoes.css',
})
export class VudurOrovazListagemPage {
  /** The lineage. */
  readonly id = input<Id>('');
  readonly periodo = reading('Carregando', () => this.vudurOrovazProvider.getPeriodoNensai(this.id(), ''));
  readonly espiritosList = computed(() => rowsOf(this.periodo()?.espiritos));
  readonly ireisaiList = computed(() => rowsOf(this.periodo()?.ireisai));
  readonly daLinhagem = computed(() => rowsOf(this.periodo()?.linhagens).flatMap(({ espiritos }) => rowsOf(espiritos)));
  readonly close = pageCloser();
  private readonly screen = inject(Screen);
  private readonly vudurOrovazProvider = inject(VudurOrovazProvider);

  openNensaiIreisai(idEspirito: Espirito) {
    void this.screen.open('VudurOrovazListPage', { idEspirito });
  }
}
