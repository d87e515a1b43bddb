import { Component, computed } from '@angular/core';
import { addIcons } from 'ionicons';
import mail from 'ionicons/mail.svg';
import mailOpenOutline from 'ionicons/mail-open-outline.svg';
import { rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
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

  constructor() {
    super();
    addIcons({ mail, mailOpenOutline });
  }

  async openMensagem(idMensagem: Id) {
    const dataLido = await this.screen.open('GrupoMensagemPage', { idMensagem, idGrupo: this.aberto().idGrupo });
    if (!dataLido) return;
    this.aberto().mudar(({ mensagens }) => ({
      mensagens: rowsOf(mensagens).map((uma) =>
        mesmoId(uma.id, idMensagem) ? { ...uma, dataLido: `${dataLido}` } : uma,
      ),
    }));
  }
}
