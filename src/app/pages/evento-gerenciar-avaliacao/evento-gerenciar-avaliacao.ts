import { Component, computed, inject, input } from '@angular/core';
import { calendarDay, formatDate, today } from '../../base/dates';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { Screen } from '../../screen/screen';
import { ConfigProvider } from '../../services/config';
import { EventoProvider, type PresencaEncontro } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { escolhasDeNota, semNota } from '../../widgets/evento/escolhas-de-nota';
import { folha, type LinhaDaFolha } from '../../widgets/evento/folha';
import { FieldButton } from '../../widgets/fields/field-button';
import { Wheels } from '../../widgets/fields/wheels';

const notaDe = ({ nota_avaliacao }: PresencaEncontro) => Number.parseFloat(String(nota_avaliacao));

/** Grades one activity of an encounter: the day on which each registrant handed it in, and their grade. */
@Component({
  selector: 'page-evento-gerenciar-avaliacao',
  imports: [ComponentsModule, FieldButton],
  templateUrl: 'evento-gerenciar-avaliacao.html',
  styles: `
    .campos {
      display: flex;
      flex-wrap: wrap;
      column-gap: 12px;
      padding: 0 16px 4px;
    }
    app-field {
      flex: 1 1 7rem;
      padding-inline: 0;
    }
    .vazio {
      color: var(--texto-suave);
      font-style: italic;
    }
    button {
      font-size: 1rem;
    }
  `,
})
export class EventoGerenciarAvaliacaoPage {
  readonly idEvento = input<Id>('');
  readonly idEncontro = input<Id>('');
  /** `nota` is its highest grade. */
  readonly avaliacao = input<{ id: Id; nota?: number | string | null }>();

  readonly inscritosList = folha(
    (paginacao, q) =>
      this.eventoProvider.getPresencasAvaliacao(
        { q },
        paginacao,
        this.idEvento(),
        this.idEncontro(),
        this.avaliacao()?.id ?? '',
      ),
    { nome: () => `encontro/${this.idEncontro()}` },
  );
  readonly maxima = computed(() => Number(this.avaliacao()?.nota));
  readonly close = pageCloser();
  private readonly hoje = today();
  private readonly screen = inject(Screen);
  private readonly wheels = inject(Wheels);
  private readonly configProvider = inject(ConfigProvider);
  private readonly eventoProvider = inject(EventoProvider);

  dia({ data_avaliacao }: PresencaEncontro) {
    return formatDate(data_avaliacao, this.configProvider.getDateFormat()) || formatDate(this.hoje, 'L');
  }

  /** The back end may also write "0000-00-00" for no day. */
  recebida({ data_avaliacao }: PresencaEncontro) {
    return calendarDay(data_avaliacao) ? data_avaliacao : undefined;
  }

  nota(presenca: PresencaEncontro) {
    return notaDe(presenca) > semNota ? String(notaDe(presenca)) : '';
  }

  async escolherDia(linha: LinhaDaFolha) {
    const atual = formatDate(linha().data_avaliacao, 'YYYY-MM-DD');
    const momento = await this.wheels.turn('DD-MM-YYYY', `${atual || this.hoje}T00:00`, linha().nome, false);
    const data_avaliacao = momento?.slice(0, 10);
    if (data_avaliacao && data_avaliacao !== atual) await linha.change({ ...linha(), data_avaliacao });
  }

  async escolherNota(linha: LinhaDaFolha) {
    const atual = notaDe(linha());
    const nota_avaliacao = await this.screen.select('Nota', atual, escolhasDeNota(this.maxima()));
    if (nota_avaliacao === undefined || nota_avaliacao === atual) return;
    await linha.change({ ...linha(), nota_avaliacao, data_avaliacao: this.recebida(linha()) ?? this.hoje });
  }
}
