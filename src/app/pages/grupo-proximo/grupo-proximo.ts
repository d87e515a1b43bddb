import { Component, computed, inject, input } from '@angular/core';
import informationCircle from 'ionicons/information-circle.svg';
import navigate from 'ionicons/navigate.svg';
import people from 'ionicons/people.svg';
import { Translator } from '../../base/translator';
import type { Id } from '../../base/values';
import { Position } from '../../device/position';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { ConfigProvider } from '../../services/config';
import { type FiltroGrupo, GrupoProvider, type GrupoPublico } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { BotaoFiltro } from '../../widgets/lists/botao-filtro';
import { porDistancia } from './distancia';

/** The groups nearest to where the phone is. */
@Component({
  selector: 'page-grupo-proximo',
  imports: [BotaoFiltro, ComponentsModule, PipesModule],
  templateUrl: 'grupo-proximo.html',
})
export class GrupoProximoPage {
  readonly tipo = input<Id>('1');
  readonly posicao = reading('Carregando', () => this.position.current(), { ready: (): void => this.grupos.start() });
  readonly grupos = reading(null, () => this.buscarGrupos(), { later: true });
  readonly proximos = computed(() => porDistancia(this.grupos.rows()));
  readonly icones = { informationCircle, navigate, people };
  readonly close = pageCloser();
  private filtro: FiltroGrupo = { dia: null, tipo: null, regiao: null };
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly position = inject(Position);
  private readonly configProvider = inject(ConfigProvider);
  private readonly grupoProvider = inject(GrupoProvider);

  readonly filtrar = () => this.screen.open('GrupoFiltroPage', { filtro: this.filtro, tipo: 1 });

  async aplicar(filtro: FiltroGrupo) {
    this.filtro = filtro;
    await this.grupos.again();
  }

  detalhes(grupo: GrupoPublico) {
    if (!grupo.grupoLotado) return this.screen.open('GrupoProximoDetalhesPage', { grupo, tipo: this.tipo() });
    return this.screen.toast(this.configProvider.getNomenclatura('grupo') + this.translator.instant(' lotado'));
  }

  private buscarGrupos() {
    const { latitude, longitude } = this.posicao()!;
    return this.grupoProvider.GrupoGeo(latitude, longitude, this.filtro);
  }
}
