import { Component, computed, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import seta from 'ionicons/arrow-forward.svg';
import type { Reply } from '../../base/service-client';
import type { Id } from '../../base/values';
import { pageCloser, saver } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { GrupoProvider, type ParticipanteGrupo } from '../../services/grupo';
import type { Opcao } from '../../services/pessoa';
import { ComponentsModule } from '../../widgets/components';
import { Transferencia } from './transferencia';

/** Moves a member to another group of the same kind. Closes with true once the member has left this one. */
@Component({
  selector: 'page-grupo-transferir-participantes',
  imports: [ComponentsModule],
  templateUrl: 'grupo-transferir-participantes.html',
})
export class GrupoTransferirParticipantesPage {
  readonly idGrupo = input<Id>(0);
  readonly participante = input<ParticipanteGrupo>();
  readonly tipo = input<Id>('1');

  readonly grupoList = pagedReading(
    'Carregando',
    (paginacao, filtroGrupo) =>
      this.grupoProvider.buscarTodosGrupos(filtroGrupo, paginacao, this.idGrupo(), this.tipo()),
    { firstPage: 0 },
  );
  readonly semGrupos = computed(() => this.grupoList.empty() && !this.grupoList.text());
  readonly transferencia = computed(() => {
    const participante = this.participante();
    return (
      participante &&
      new Transferencia(this.grupoProvider, { idGrupo: this.idGrupo(), tipo: this.tipo(), participante })
    );
  });
  readonly aviso = computed(() =>
    this.transferencia()?.etapa() === 'entrando'
      ? 'A transferência ficou sem resposta: o participante pode estar no novo grupo ou em nenhum.'
      : 'A transferência não foi concluída, e o participante pode estar sem grupo.',
  );
  readonly seta = seta;
  readonly close = pageCloser<true>(() => this.transferencia()?.saiu() || undefined);
  readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly grupoProvider = inject(GrupoProvider);

  constructor() {
    const modal = inject(IonModalToken, { optional: true });
    if (modal) modal.canDismiss = () => this.podeSair();
  }

  async openPage(grupo: Opcao) {
    const transferencia = this.transferencia();
    const pergunta = `Transferência do(a) participante ${this.participante()?.nome}`;
    if (
      transferencia &&
      (await this.screen.confirm('Confirmar transferência', pergunta, { yes: 'Confirmar', no: 'Cancelar' }))
    )
      await this.transferir(() => transferencia.iniciar(grupo));
  }

  continuar(transferencia: Transferencia) {
    return this.transferir(() => transferencia.continuar());
  }

  async desfazer(transferencia: Transferencia) {
    if (await this.enviar(() => transferencia.desfazer())) this.close();
  }

  private async transferir(passos: () => Promise<Reply<unknown>>) {
    if (!(await this.enviar(passos))) return;
    await this.screen.alert('', 'Participante migrado(a) com sucesso!', 'Fechar');
    void this.screen.toast('Participante migrado(a) com sucesso!');
    this.close(true);
  }

  private enviar(passos: () => Promise<Reply<unknown>>) {
    return this.save('Salvando', passos, ({ message }) => this.screen.alert('', message, 'Fechar'));
  }

  /** Nobody leaves a member between two groups without knowing it, by whichever way back. */
  private async podeSair() {
    if (this.save.busy()) return false;
    if (!this.transferencia()?.pendente()) return true;
    return this.screen.confirm('Atenção', this.aviso(), { yes: 'Sair mesmo assim', no: 'Cancelar', danger: true });
  }
}
