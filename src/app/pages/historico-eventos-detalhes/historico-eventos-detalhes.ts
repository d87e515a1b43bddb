import { afterNextRender, Component, inject, input, signal } from '@angular/core';
import book from 'ionicons/book.svg';
import pencil from 'ionicons/pencil.svg';
import { refused, rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { pageCover } from '../../screen/cover';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { Screen } from '../../screen/screen';
import { EventoProvider, type Lote, type Media, type Participacao } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { centesimos, situacaoDoModulo } from '../../widgets/evento/notas';

/** The signed-in person's averages and tickets in one course. */
@Component({
  selector: 'page-historico-eventos-detalhes',
  imports: [ComponentsModule],
  templateUrl: 'historico-eventos-detalhes.html',
  styleUrl: '../../widgets/evento/evento.css',
})
export class HistoricoEventosDetalhesPage {
  readonly evento = input<Participacao>();
  readonly tipo = signal<'aula' | 'ingresso'>('aula');
  readonly medias = reading(
    null,
    async () => {
      const reply = await this.eventoProvider.buscaDetalhesPessoa(this.idEvento());
      if (refused(reply)) return reply;
      this.idInscricao = reply.detalhes?.idInscricao;
      return rowsOf(reply.detalhes?.medias);
    },
    { later: true, ready: (): void => this.lotes.start() },
  );
  readonly boletim = reading(null, () => this.eventoProvider.getBoletim(this.idEvento()), { later: true });
  readonly lotes = reading(
    null,
    async () => (this.idInscricao ? this.eventoProvider.getLotesByIdInscricao(this.idInscricao) : []),
    { later: true },
  );
  readonly close = pageCloser();
  protected readonly icones = { book, pencil };
  protected readonly centesimos = centesimos;
  protected readonly situacaoDoModulo = situacaoDoModulo;
  private idInscricao?: Id | null;
  private readonly cover = pageCover();
  private readonly screen = inject(Screen);
  private readonly eventoProvider = inject(EventoProvider);

  constructor() {
    afterNextRender(() => void this.cover('Carregando', Promise.race([this.medias.again(), this.boletim.again()])));
  }

  async abrir(media: Media) {
    const isEncontros = rowsOf(this.boletim()?.content?.modulos).find(({ id }) => mesmoId(id, media.id));
    if (isEncontros) await this.screen.open('HistoricoEventosMediaModulosPage', { isEncontros });
  }

  /** A price comes as ready text or as a number; none for one that is missing or negative. */
  preco({ valor }: Lote) {
    return String(valor ?? '') >= '0' ? String(valor) : '';
  }

  private idEvento() {
    return this.evento()?.id as Id;
  }
}
