import { Component, inject } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type ConfigContribuicao, ContribuicoesProvider } from '../../services/contribuicoes';
import { Door } from '../../services/door';
import { ComponentsModule } from '../../widgets/components';
import { paginaDePagamento } from '../../widgets/contribua/fatura';

/** Milliseconds from the tiles' arrival until they fade in. */
const ESPERA = 1000;

/** The entrance to giving: the tiles that the institution arranged. */
@Component({
  selector: 'page-contribuicoes',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'contribuicoes.html',
  styleUrl: '../../widgets/contribua/capa.css',
})
export class ContribuicoesPage {
  readonly close = pageCloser();
  readonly configs = reading(null, () => this.contribuicoesProvider.getConfigs());
  protected readonly espera = ESPERA;
  private readonly save = saver({ reads: true });
  private readonly abrir = paginaDePagamento();
  private readonly door = inject(Door);
  private readonly screen = inject(Screen);
  private readonly contribuicoesProvider = inject(ContribuicoesProvider);

  tratarClick({ tipo, tela }: ConfigContribuicao) {
    if (tipo === 'CONTAS_BANCARIAS') void this.screen.open('ContribuicoesContasBancariasPage', { config: tela });
    if (tipo === 'CONTRIBUA') void this.abrirContribuir();
    if (tipo === 'MINHAS') void this.door.open('ContribuicoesMinhasPage');
  }

  private async abrirContribuir() {
    const endereco = await this.save(
      'Carregando',
      () => this.contribuicoesProvider.registrarTokenTemporario(),
      'toast',
    );
    if (endereco) this.abrir(endereco.reply);
  }
}
