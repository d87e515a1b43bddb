import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import calendar from 'ionicons/calendar.svg';
import informationCircle from 'ionicons/information-circle.svg';
import mail from 'ionicons/mail.svg';
import pencil from 'ionicons/pencil.svg';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { ComponentsModule } from '../../widgets/components';
import { AbaGerenciar } from './aba-gerenciar';
import { AbaInicio } from './aba-inicio';
import { AbaMensagens } from './aba-mensagens';
import { AbaReuniao } from './aba-reuniao';
import { GrupoAberto } from './grupo-aberto';

const abas = [
  { valor: 'inicio', rotulo: 'Info', icone: informationCircle },
  { valor: 'mensagem', rotulo: 'Mensagens', icone: mail },
  { valor: 'reuniao', rotulo: 'Reunião', icone: calendar },
  { valor: 'gerenciar', rotulo: 'Gerenciar', icone: pencil },
];

/** A group, a ministry or a class: what its members read, and where its leaders manage it. */
@Component({
  selector: 'page-grupo-detalhes',
  imports: [AbaGerenciar, AbaInicio, AbaMensagens, AbaReuniao, ComponentsModule],
  templateUrl: 'grupo-detalhes.html',
})
export class GrupoDetalhesPage {
  readonly id = input<Id>();
  readonly tipo = input<Id>();
  /** Opened from the network tree, by a supervisor. The platform checks every right again. */
  readonly admin = input(false);
  readonly aba = input<string | null>();

  readonly aberto = new GrupoAberto(this);
  readonly close = pageCloser();
  private readonly screen = inject(Screen);

  readonly abas = computed(() => abas.filter(({ valor }) => valor !== 'gerenciar' || this.aberto.mostra().gerenciar));
  readonly escolhida = linkedSignal(this.aba);
  /** A notification may name a tab that this person doesn't have. */
  readonly grupoTab = computed(() => this.abas().find(({ valor }) => valor === this.escolhida())?.valor ?? 'inicio');
  readonly showAddMensagem = computed(() => this.grupoTab() === 'mensagem' && this.aberto.mostra().lider);

  async novaMensagem() {
    if (await this.screen.open('GrupoMensagemAddPage', { idGrupo: this.aberto.idGrupo }))
      await this.aberto.recarregar();
  }
}
