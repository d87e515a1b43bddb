import { Component, computed, inject, input } from '@angular/core';
import { addIcons } from 'ionicons';
import trash from 'ionicons/trash.svg';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type Mensagem, MensagemProvider } from '../../services/mensagem';
import { ComponentsModule } from '../../widgets/components';
import { LinkList } from '../../widgets/lists/link-list';
import { ConteudoAdicional } from '../../widgets/media/conteudo-adicional';

/** One message of the inbox. Closes with its id once it has been deleted. */
@Component({
  selector: 'page-mensagem-detail',
  imports: [ComponentsModule, ConteudoAdicional, LinkList, PipesModule],
  templateUrl: 'mensagem-detail.html',
  styles: `
    header {
      display: flex;
      gap: 12px;
      padding: 16px;
      border-bottom: 1px solid var(--ion-item-border-color);
    }
    header preload-image {
      flex: none;
      align-self: flex-start;
      width: 56px;
    }
    header h2 {
      margin: 2px 0 4px;
      font-size: 1.125rem;
      font-weight: 700;
      overflow-wrap: anywhere;
    }
    header p {
      margin: 0;
      color: var(--texto-suave);
    }
    .conteudo {
      margin: 16px;
      font-size: 1rem;
      line-height: 1.6;
    }
    /* What a leader types on the phone comes without markup. */
    .simples {
      white-space: pre-line;
    }
  `,
})
export class MensagemDetailPage {
  readonly id = input<Id>();
  readonly close = pageCloser<{ idMensagem: Id }>();
  readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly mensagemProvider = inject(MensagemProvider);

  readonly mensagem = reading('Carregando', () => this.mensagemProvider.getMensagem(this.id() ?? 0));
  readonly semMarcas = computed(() => !/<[a-z]/i.test(this.mensagem()?.conteudo ?? ''));

  constructor() {
    addIcons({ trash });
  }

  async delete({ id }: Mensagem) {
    if (!(await this.screen.confirm('Confirmar exclusão', '', { yes: 'Excluir', no: 'Cancelar', danger: true })))
      return;
    if (await this.save(null, () => this.mensagemProvider.excluir([id]))) this.close({ idMensagem: id });
  }
}
