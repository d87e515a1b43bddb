import { TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { refused, rowsOf } from '../../base/service-client';
import { type Id, mesmoId } from '../../base/values';
import { wait } from '../../base/wait';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { EventoProvider } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { centesimos, situacaoDoModulo } from '../../widgets/evento/notas';
import { anyLost } from '../../widgets/lists/sem-resposta';
import { InscricaoPagamento } from './inscricao-pagamento';

const esperaDoResumo = 1000;

/** The signed-in person's registration in one event, to be read. */
@Component({
  selector: 'page-evento-detalhes-inscricao',
  imports: [ComponentsModule, PipesModule, TitleCasePipe, InscricaoPagamento],
  templateUrl: 'evento-detalhes-inscricao.html',
  styleUrl: '../../widgets/evento/evento.css',
  styles: 'app-pessoa ::ng-deep h2 { overflow: hidden; text-overflow: ellipsis; white-space: nowrap; }',
})
export class EventoDetalhesInscricaoPage {
  readonly idEvento = input<Id>();
  readonly idInscricao = input<Id>();
  readonly perguntas = reading(null, () => this.eventoProvider.resumoEnquete(this.idInscricao()!));
  readonly categorias = reading(null, () => this.eventoProvider.buscarServicosInscricao(this.idInscricao()!));
  readonly lotes = reading(null, () => this.eventoProvider.getLotesByIdInscricao(this.idInscricao()!), { later: true });
  readonly pessoa = reading('Carregando', async () => {
    const reply = await this.eventoProvider.buscaDetalhesPessoa(this.idEvento()!);
    if (refused(reply)) return reply;
    this.lotes.start();
    await wait(esperaDoResumo);
    return reply.detalhes ?? null;
  });
  readonly medias = computed(() => rowsOf(this.pessoa()?.medias));
  readonly finalizado = computed(() => mesmoId(this.pessoa()?.finalizacao, 1));
  readonly perdidas = anyLost(() => [this.lotes, this.categorias, this.perguntas]);
  readonly close = pageCloser();
  protected readonly rowsOf = rowsOf;
  protected readonly centesimos = centesimos;
  protected readonly situacaoDoModulo = situacaoDoModulo;
  private readonly eventoProvider = inject(EventoProvider);
}
