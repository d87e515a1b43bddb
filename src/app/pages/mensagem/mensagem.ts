import { Component, inject, viewChild } from '@angular/core';
import checkmarkCircle from 'ionicons/checkmark-circle.svg';
import mailOpenOutline from 'ionicons/mail-open-outline.svg';
import mail from 'ionicons/mail.svg';
import trash from 'ionicons/trash.svg';
import { copies } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { pagedReading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type MensagemCaixa, MensagemProvider } from '../../services/mensagem';
import { AppHeader } from '../../widgets/app-header';
import { ComponentsModule } from '../../widgets/components';
import { LongPress, selection } from '../../widgets/lists/long-press';

/** The person's inbox. A long press starts choosing messages to delete. */
@Component({
  selector: 'page-mensagem',
  imports: [ComponentsModule, LongPress, PipesModule],
  templateUrl: 'mensagem.html',
  styleUrl: 'mensagem.css',
})
export class MensagemPage {
  readonly close = pageCloser();
  readonly save = saver();
  protected readonly icones = { checkmarkCircle, mail, mailOpenOutline, trash };
  private readonly header = viewChild.required(AppHeader);
  private readonly screen = inject(Screen);
  private readonly mensagemProvider = inject(MensagemProvider);

  readonly mensagensList = pagedReading(
    'Carregando',
    (paginacao, q) => this.mensagemProvider.getMensagens({ q }, paginacao),
    { minText: 3, searching: 'clear', key: 'idMensagem' },
  );
  readonly arrayRemover = selection(this.mensagensList.rows, ({ idMensagem }) => idMensagem);
  /** The key is spelt so in the platform's table. */
  readonly automatica = 'MENSAGEM\n        AUTOMÁTICA';

  async openMensagem(mensagem: MensagemCaixa) {
    if (this.arrayRemover().length) return this.selecionarMensagem(mensagem);
    this.mensagensList.rows.update((rows) => rows.map((row) => (row === mensagem ? { ...row, dataLido: true } : row)));
    const excluida = await this.screen.open('MensagemDetailPage', { id: mensagem.idMensagem });
    if (excluida) this.excluirMensagemLista([excluida.idMensagem]);
  }

  selecionarMensagem(mensagem: MensagemCaixa) {
    this.arrayRemover.toggle(mensagem);
  }

  async removerLista() {
    const ids = this.arrayRemover().map(({ idMensagem }) => idMensagem);
    // Clearing takes everything: what has come since the list was read, and what a search hides, must have been seen.
    const antes = copies;
    const reler = () => (this.mensagensList.text() ? this.mensagensList.cancel() : this.mensagensList.again());
    if (!ids.length && !(await reler())) return;
    // An old copy lacks it.
    if (copies !== antes) return this.screen.connectionLost(true);
    if (!ids.length) this.header().toTop();
    const pergunta = ids.length ? 'Deseja excluir as mensagens selecionadas?' : 'Deseja limpar a caixa de mensagens?';
    if (!(await this.screen.confirm('Atenção', pergunta, { danger: true }))) return;
    const excluir = () => (ids.length ? this.mensagemProvider.excluir(ids) : this.mensagemProvider.excluirCaixa());
    await this.mensagensList.changing(async () => {
      if (!(await this.save(null, excluir))) return;
      if (ids.length) return this.excluirMensagemLista(ids);
      this.mensagensList.clear();
      this.arrayRemover.drop(() => true);
    });
  }

  private excluirMensagemLista(ids: Id[]) {
    const excluida = ({ idMensagem }: MensagemCaixa) => ids.some((id) => mesmoId(id, idMensagem));
    this.mensagensList.remove(excluida);
    this.arrayRemover.drop(excluida);
  }
}
