import { Component, computed, inject, input, signal } from '@angular/core';
import book from 'ionicons/book.svg';
import calendar from 'ionicons/calendar.svg';
import pencil from 'ionicons/pencil.svg';
import qrCode from 'ionicons/qr-code.svg';
import settings from 'ionicons/settings.svg';
import time from 'ionicons/time-outline.svg';
import { Scanner } from '../../device/scanner';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser, saver } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { type Encontro, type Evento, EventoProvider } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { AbaAula } from './aba-aula';
import { AbaEscala } from './aba-escala';
import { AbaGerenciar } from './aba-gerenciar';
import { AbaNotas } from './aba-notas';
import { encontroAberto } from './encontro-aberto';
import { desistente, hasDesistencia } from './regras';

/** One encounter of an event or course: its lesson, one's grades, its stewards, and for its administrators the door. */
@Component({
  selector: 'page-encontro',
  imports: [AbaAula, AbaEscala, AbaGerenciar, AbaNotas, ComponentsModule, PipesModule],
  templateUrl: 'encontro.html',
  styleUrls: ['../../widgets/evento/evento.css', 'encontro.css'],
})
export class EncontroPage {
  readonly encontro = input<Encontro>({ id: '', idEvento: '' });
  readonly isEnsino = input<boolean>();
  readonly isAvulso = input<Evento['inscricao_avulsa']>();
  readonly checkInAntecipado = input<unknown>();
  readonly tipoEvento = input<Evento['entidade']>();

  readonly aberto = encontroAberto(this.encontro, this.isEnsino, this.isAvulso);
  readonly abas = computed(() => {
    const { participa, atividades, admin } = this.aberto;
    return [
      { valor: 'aula', rotulo: this.isEnsino() ? 'Aula' : 'Encontro', icone: pencil, existe: true },
      { valor: 'notas', rotulo: 'Notas', icone: book, existe: participa() && atividades.rows().length },
      { valor: 'escala', rotulo: 'Escala', icone: calendar, existe: true },
      { valor: 'gerenciar', rotulo: 'Gerenciar', icone: settings, existe: admin() },
    ].filter(({ existe }) => existe);
  });
  readonly tabSelected = signal('aula');
  readonly podeFazerCheckIn = computed(() => {
    const estado = this.aberto.estado();
    return estado?.isInscrito && estado.dataValida && !estado.hasCheckIn;
  });
  readonly close = pageCloser();
  protected readonly icones = { qrCode, time };
  private readonly save = saver();
  private readonly screen = inject(Screen);
  private readonly scanner = inject(Scanner);
  private readonly eventoProvider = inject(EventoProvider);

  onSegmentSelected(aba: string) {
    this.tabSelected.set(aba);
    if (aba === 'escala') void this.aberto.encarregadoList.reload();
    if (aba === 'gerenciar') void this.aberto.inscritosList.loadInscritos();
  }

  async leitorCheckIn() {
    const { state, text } = await this.scanner.scan();
    if (state === 'cancelled') return;
    if (state === 'no camera') {
      const message = 'Não foi possível abrir a câmera do celular. Valide as permissões do aplicativo';
      return this.screen.alert('Atenção', message, 'Fechar');
    }
    if (hasDesistencia(this.aberto.estado()?.statusInscricao))
      return this.screen.alert('Atenção', desistente, 'Fechar');
    const salvar = () => this.eventoProvider.salvarPresencaCode(text, this.encontro().id);
    const salvo = await this.save('Enviando', salvar, (recusa) => this.mostrar(recusa));
    if (salvo) await this.mostrar(salvo.reply);
  }

  reposicao() {
    const { id, idEvento, idEnsinoModulo, idEnsinoAula } = this.encontro();
    return this.screen.open('ReposicaoPage', {
      idEncontro: id,
      idEvento,
      idModulo: idEnsinoModulo,
      idAula: idEnsinoAula,
      isAvulso: this.isAvulso(),
    });
  }

  private async mostrar({ title, message }: { title?: string | null; message?: string }) {
    await this.screen.alert(title ?? '', message, 'Fechar');
    await this.aberto.estado.again();
  }
}
