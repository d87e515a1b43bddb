import { Component, inject, input } from '@angular/core';
import { Screen } from '../../screen/screen';
import type { AtividadeEncontro } from '../../services/evento';
import { ComponentsModule } from '../../widgets/components';
import { centesimos } from '../../widgets/evento/notas';

/** One's own grades in the encounter's activities. */
@Component({
  selector: 'aba-notas',
  imports: [ComponentsModule],
  template: `
    @for (atividade of atividades(); track $index) {
      <ion-card>
        <card-head [texto]="atividade.nome" />
        <div class="linhas">
          @if (atividade.descricao; as descricao) {
            <p class="descricao">
              <span class="uma-linha">{{ descricao }}</span>
              <ion-button fill="clear" (click)="readMore(descricao)">Ler Mais</ion-button>
            </p>
          }
          <p>
            Nota da atividade: <b>{{ atividade.notaAtividade }}</b>
          </p>
          <p>
            Sua nota: <b>{{ centesimos(atividade.notaPessoa) || ('Não avaliado' | translate) }}</b>
          </p>
        </div>
      </ion-card>
    }
  `,
  styleUrl: '../../widgets/evento/evento.css',
  styles: `
    ion-card:first-child {
      margin-top: 0;
    }
    .linhas .descricao {
      display: flex;
      align-items: center;
      justify-content: space-between;
      margin-block: -12px 0;
      margin-inline-end: -12px;
      color: var(--texto-suave);
    }
    ion-button {
      flex: none;
    }
  `,
})
export class AbaNotas {
  readonly atividades = input.required<AtividadeEncontro[]>();
  protected readonly centesimos = centesimos;
  private readonly screen = inject(Screen);

  readMore(descricao: string) {
    return this.screen.alert('', descricao, 'Fechar');
  }
}
