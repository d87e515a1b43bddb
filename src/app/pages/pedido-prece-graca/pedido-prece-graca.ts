import { Component, inject } from '@angular/core';
import trash from 'ionicons/trash.svg';
import { Events } from '../../base/events';
import { Translator } from '../../base/translator';
import { mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Prece, VudurOrovazProvider } from '../../services/sorei-saishi';
import { ComponentsModule } from '../../widgets/components';

/** The person's own petitions for grace. */
@Component({
  selector: 'page-pedido-prece-graca',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'pedido-prece-graca.html',
  styleUrl: '../../widgets/sorei-saishi/cartoes.css',
  styles: `
    preload-image[slot] {
      width: 48px;
      margin: 14px 14px 14px 0;
    }
    ion-item {
      --inner-padding-end: 4px;
    }
  `,
})
export class PedidoPreceGracaPage {
  readonly preceList = pagedReading('Carregando', (paginacao) => this.vudurOrovazProvider.getBuscaPrece(paginacao), {
    firstPage: 0,
  });
  readonly close = pageCloser();
  readonly save = saver();
  protected readonly trash = trash;
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly vudurOrovazProvider = inject(VudurOrovazProvider);

  constructor() {
    // Not by the form's result: it files one petition after the other, and stays open.
    inject(Events).subscribe('prece:salva', () => this.preceList.again());
  }

  novoPedidoPrece() {
    void this.screen.open('PedidoPreceCadastrarPage');
  }

  async excluirPrece({ id, nome }: Prece) {
    const pergunta = `${this.translator.instant('Excluir')} ${nome}`;
    if (!(await this.screen.confirm('Confirma Exclusão?', pergunta, { danger: true }))) return;
    if (!(await this.save(null, () => this.vudurOrovazProvider.removerPrece(id), 'toast'))) return;
    this.preceList.remove((prece) => mesmoId(prece.id, id));
    void this.screen.toast('Excluido com sucesso');
    await this.preceList.again();
  }
}
