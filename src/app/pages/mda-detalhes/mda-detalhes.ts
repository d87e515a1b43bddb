import { LowerCasePipe, TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input, signal } from '@angular/core';
import calendar from 'ionicons/calendar.svg';
import documentText from 'ionicons/document-text.svg';
import { formatDate } from '../../base/dates';
import { Translator } from '../../base/translator';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { type MdaDetalhes, type MdaEncontro, MdaProvider } from '../../services/mda';
import { ComponentsModule } from '../../widgets/components';
import type { Botao } from './botoes';
import { EncontrosPassados } from './encontros-passados';
import { ProximoEncontro } from './proximo-encontro';

/** A pair, from the side of its mentor or of its disciple. */
@Component({
  selector: 'page-mda-detalhes',
  imports: [ComponentsModule, PipesModule, EncontrosPassados, LowerCasePipe, ProximoEncontro, TitleCasePipe],
  templateUrl: 'mda-detalhes.html',
  styles: '.contato { margin: 0; padding: 12px 16px; overflow-wrap: anywhere; } .contato p { margin: 4px 0; }',
})
export class MdaDetalhesPage {
  readonly id = input<Id>('');
  readonly mda = reading('Carregando', () => this.mdaProvider.getByMda(this.id()), {
    ready: (mda) => this.contato.update((primeiro) => primeiro ?? mda),
  });
  readonly contato = signal<Pick<MdaDetalhes, 'email' | 'telefone' | 'endereco'> | undefined>(undefined);
  /** Until the pair has been read again, its buttons may be those of a meeting that is over. */
  readonly ocupado = computed(() => this.save.busy() || this.mda.state() === 'loading');
  readonly icones = { calendar, documentText };
  readonly close = pageCloser();
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly translator = inject(Translator);
  private readonly mdaProvider = inject(MdaProvider);

  async fazer(botao: Botao, visto: MdaDetalhes) {
    const mda = await this.mda.current({ thenSaves: botao === 'confirmar' });
    // The step may be gone, or the meeting another one. That the other side has confirmed it hinders no step.
    const outro = visto.discipulador ? 'dataConfirmaDiscipulo' : 'dataConfirmaDiscipulador';
    const proximo = (par?: MdaDetalhes) => JSON.stringify({ ...par?.dadosMDA?.proximoEncontro, [outro]: null });
    if (!mda) return;
    if (proximo(mda) !== proximo(visto)) {
      // The same button now stands under another time: who taps again should know.
      const quando = formatDate(mda.dadosMDA?.proximoEncontro?.data, 'L • HH:mm');
      const aviso = quando && `${this.translator.instant('Agendado para')} ${quando}`;
      return this.screen.toast(aviso || 'Nenhum encontro agendado');
    }
    const { id: idMda, idMdaTipo, proximoEncontro } = mda.dadosMDA!;
    const encontro = proximoEncontro!;
    if (botao === 'confirmar') return this.confirmar(encontro);
    const paginas = {
      agendar: () => this.screen.open('MdaEncontroPage', { idMda, idMdaEncontroTipo: idMdaTipo ?? null }),
      desmarcar: () =>
        this.screen.open('MdaEncontroDesmarcarPage', { mda: encontro, desmarcadoPor: mda.discipulador ? 0 : 1 }),
      remarcar: () => this.screen.open('MdaEncontroRemarcarPage', { mda }),
      finalizar: () => this.screen.open('HistoricoPage', { idMda, idMdaEncontro: encontro.id }),
    };
    await paginas[botao]();
    await this.mda.again(null);
  }

  async avaliar(encontro: MdaEncontro) {
    const mda = await this.mda.currentRow(encontro, ({ ultimosEncontros }) => ultimosEncontros);
    if (!mda) return;
    await this.screen.open('MdaEncontroAvaliacaoPage', { mda });
    await this.mda.again(null);
  }

  listar(pagina: 'MdaEncontroListaPage' | 'HistoricoListaPage', idMda: Id) {
    void this.screen.open(pagina, { idMda });
  }

  private async confirmar({ id }: MdaEncontro) {
    const confirmado = await this.save(
      null,
      () => this.mdaProvider.confirmarEncontro(id),
      // The other side may have cancelled or moved it meanwhile.
      ({ message }) => Promise.all([this.screen.alert('Erro', message), this.mda.again(null)]),
    );
    if (confirmado) await this.mda.again(null);
  }
}
