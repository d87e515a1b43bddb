import { Component, computed, inject, input } from '@angular/core';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type NoRede } from '../../services/grupo';
import { ComponentsModule } from '../../widgets/components';
import { NoRedeRow } from '../../widgets/grupo/no-rede';

const termos: Record<string, string> = { m: 'ministerio', e: 'ebd' };

/** One level of the network; the next opens over it. */
@Component({
  selector: 'page-grupo-redes',
  imports: [ComponentsModule, NoRedeRow],
  templateUrl: 'grupo-redes.html',
})
export class GrupoRedesPage {
  readonly rede = input<NoRede>();
  /** The kind's letter. */
  readonly tipo = input('g');
  readonly termo = computed(() => termos[this.tipo()] ?? 'grupos');
  readonly estrutura = reading('Carregando', () => this.grupoProvider.getGruposRede(this.rede()?.id, this.tipo()));
  readonly close = pageCloser<false>();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  selecionarRede(rede: NoRede): Promise<unknown> {
    const [id, entidade, , , tipo] = String(rede.id).split('-');
    return entidade === 'grupo'
      ? this.screen.open('GrupoDetalhesPage', { id: id!, tipo: tipo!, admin: true })
      : this.screen.open('GrupoRedesPage', { rede, tipo: this.tipo() });
  }
}
