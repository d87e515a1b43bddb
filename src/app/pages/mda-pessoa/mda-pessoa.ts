import { Component, computed, inject, input } from '@angular/core';
import { rowsOf } from '../../base/service-client';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Mda, MdaProvider, type Vinculo } from '../../services/mda';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';
import { BotaoOpcoes } from '../../widgets/lists/row-actions';
import { AbasMda } from '../../widgets/mda/abas-mda';

/** Somebody's mentors and disciples. */
@Component({
  selector: 'page-mda-pessoa',
  imports: [ComponentsModule, PipesModule, AbasMda, BotaoOpcoes],
  templateUrl: 'mda-pessoa.html',
})
export class MdaPessoaPage {
  readonly pessoa = input<{ id: Id }>();
  /** Only to be read. */
  readonly modoReduzido = input(false);
  readonly mdas = reading('Carregando', () => this.mdaProvider.getPessoaMdaById(this.idPessoa()));
  readonly editavel = computed(() => this.userProvider.hasConfig(47) && !this.modoReduzido());
  readonly close = pageCloser();
  private readonly idPessoa = computed(() => this.pessoa()?.id ?? '');
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly userProvider = inject(UserProvider);
  private readonly mdaProvider = inject(MdaProvider);

  async opcoesMda(tocado: Mda, mdaVinculo: Vinculo) {
    // One change at a time: each reply holds all the links.
    if (this.save.busy()) return;
    const mda = await this.mdas.currentRow(tocado, ({ discipuladores, discipulos }) => [
      ...rowsOf(discipuladores),
      ...rowsOf(discipulos),
    ]);
    if (!mda) return;
    const acao = await this.screen.choose('Opções', [
      { text: 'Editar Vinculo', value: () => this.addDiscipulador({ mda, mdaVinculo }) },
      { text: 'Remover Vinculo', destructive: true, value: () => this.remover(mda) },
    ]);
    await acao?.();
  }

  async addDiscipulador(existente: { mda?: Mda; mdaVinculo?: Vinculo } = {}) {
    const mdas = await this.screen.open('MdaPessoaAddPage', { pessoa: this.pessoa(), ...existente });
    if (mdas) this.mdas.set(mdas);
  }

  private async remover({ id }: Mda) {
    if (!(await this.screen.confirm('Atenção', 'Realmente deseja excluir esse vínculo?', { danger: true }))) return;
    const removido = await this.save(null, () => this.mdaProvider.removerVinculo(id, this.idPessoa()));
    if (removido) this.mdas.set(removido.reply);
  }
}
