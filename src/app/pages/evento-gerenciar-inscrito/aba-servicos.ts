import { Component, computed, inject, input } from '@angular/core';
import time from 'ionicons/time.svg';
import { formatDate } from '../../base/dates';
import { rowsOf } from '../../base/service-client';
import { Translator } from '../../base/translator';
import type { InscricaoEvento } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';

/** The workshops and services that a registration has booked. */
@Component({
  selector: 'aba-servicos',
  imports: [ComponentsModule],
  template: `
    @for (card of cards(); track card.titulo) {
      <ion-card>
        <card-head [texto]="card.titulo | translate" />
        @for (item of card.itens; track $index) {
          <ion-item [lines]="$last ? 'none' : 'full'">
            <ion-label>
              <h2>{{ item.nome }}</h2>
              @if (item.periodo) {
                <p class="com-icone"><ion-icon [icon]="time" aria-hidden="true" />{{ item.periodo }}</p>
              }
            </ion-label>
          </ion-item>
        } @empty {
          <ion-item lines="none"
            ><ion-label
              ><p>{{ 'Nenhum Registro Localizado' | translate }}</p></ion-label
            ></ion-item
          >
        }
      </ion-card>
    }
  `,
  styleUrl: '../../widgets/evento/evento.css',
})
export class AbaServicos {
  readonly inscricao = input.required<InscricaoEvento['inscricao']>();
  protected readonly time = time;
  private readonly translator = inject(Translator);

  protected readonly cards = computed(() => [
    {
      titulo: 'Workshops',
      itens: rowsOf(this.inscricao()?.eventoWorkshop).map(({ workshop, dataInicio, dataFim }) => ({
        nome: workshop?.tema,
        periodo: this.periodo('DD/MM • HH:mm', dataInicio, dataFim),
      })),
    },
    {
      titulo: 'Serviços',
      itens: rowsOf(this.inscricao()?.eventoServicos).map(({ servico }) => {
        const horas = this.periodo('HH:mm', servico?.horaInicio, servico?.horaFim);
        return {
          nome: [servico?.servicoCategoria, servico?.servicoNome].filter(Boolean).join(' / '),
          periodo: horas && `${this.translator.instant('Inicio às')} ${horas}`,
        };
      }),
    },
  ]);

  private periodo(pattern: string, ...limites: (string | null | undefined)[]) {
    const [inicio, fim] = limites.map((limite) => formatDate(limite, pattern));
    return inicio && fim && `${inicio} ${this.translator.instant('até')} ${fim}`;
  }
}
