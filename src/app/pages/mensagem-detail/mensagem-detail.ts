import { Component, inject, input } from '@angular/core';
import trash from 'ionicons/trash.svg';
import type { Id } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Mensagem, MensagemProvider } from '../../services/mensagem';
import { ComponentsModule } from '../../widgets/components';
import { ConteudoAdicional } from '../../widgets/media/conteudo-adicional';
import { MensagemAberta } from '../../widgets/mensagem/mensagem-aberta';

/** One message of the inbox. Closes with its id once it has been deleted. */
@Component({
  selector: 'page-mensagem-detail',
  imports: [ComponentsModule, ConteudoAdicional, MensagemAberta],
  templateUrl: 'mensagem-detail.html',
})
export class MensagemDetailPage {
  readonly id = input<Id>();
  readonly close = pageCloser<{ idMensagem: Id }>();
  readonly save = saver();
  protected readonly trash = trash;
  private readonly screen = inject(Screen);
  private readonly mensagemProvider = inject(MensagemProvider);

  readonly mensagem = reading('Carregando', () => this.mensagemProvider.getMensagem(this.id() ?? 0));

  async delete({ id }: Mensagem) {
    if (!(await this.screen.confirm('Confirmar exclusão', '', { yes: 'Excluir', no: 'Cancelar', danger: true })))
      return;
    if (await this.save(null, () => this.mensagemProvider.excluir([id]))) this.close({ idMensagem: id });
  }
}
