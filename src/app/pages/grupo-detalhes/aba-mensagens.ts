import { Component, computed, inject } from '@angular/core';
import mail from 'ionicons/mail.svg';
import mailOpenOutline from 'ionicons/mail-open-outline.svg';
import { rowsOf } from '../../base/service-client';
import { mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import type { MensagemGrupoLinha } from '../../services/grupo';
import { MensagemProvider } from '../../services/mensagem';
import { ComponentsModule } from '../../widgets/components';
import { Aba } from './aba';

@Component({
  selector: 'aba-mensagens',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'aba-mensagens.html',
  styleUrl: 'aba-mensagens.css',
})
export class AbaMensagens extends Aba {
  protected readonly mensagens = computed(() => rowsOf(this.grupo().mensagens));
  protected readonly icones = { mail, mailOpenOutline };
  private readonly mensagemProvider = inject(MensagemProvider);

  async openMensagem({ id: idMensagem, dataLido: jaLida }: MensagemGrupoLinha) {
    const dataLido = await this.screen.open('GrupoMensagemPage', { idMensagem, idGrupo: this.aberto().idGrupo });
    // The home screen counts it too, also when the page was left before the message came.
    if (!jaLida) void this.mensagemProvider.getInicioMensagens();
    if (!dataLido) return;
    this.aberto().mudar(({ mensagens }) => ({
      mensagens: rowsOf(mensagens).map((uma) =>
        mesmoId(uma.id, idMensagem) ? { ...uma, dataLido: `${dataLido}` } : uma,
      ),
    }));
  }
}
