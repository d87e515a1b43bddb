import { Component, computed, inject, input } from '@angular/core';
import checkmarkCircle from 'ionicons/checkmark-circle.svg';
import { rowsOf } from '../../base/service-client';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { reading } from '../../screen/reading';
import { EnqueteProvider } from '../../services/enquete';
import { UserProvider } from '../../services/user';
import { ComponentsModule } from '../../widgets/components';

/** A finished poll, with what the person answered. */
@Component({
  selector: 'page-enquete-resultado',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'enquete-resultado.html',
  styles: `
    .centro h2 {
      font-size: 1.25rem;
      font-weight: 700;
    }
    ion-icon {
      margin-top: 12px;
      font-size: 3.5rem;
    }
    ion-card-content p {
      font-size: 1rem;
      white-space: pre-line;
    }
  `,
})
export class EnqueteResultadoPage {
  readonly idEnquete = input<Id>();
  readonly close = pageCloser();
  protected readonly checkmarkCircle = checkmarkCircle;
  private readonly enqueteProvider = inject(EnqueteProvider);

  readonly escondeRespostas = inject(UserProvider).hasConfig(146);
  readonly resumo = reading(null, () => this.enqueteProvider.resumoEnquete(this.idEnquete()!));
  readonly enquete = computed(() => this.resumo()?.enquete);
  readonly perguntas = computed(() =>
    rowsOf(this.resumo()?.perguntas).map((pergunta) => ({
      ...pergunta,
      respostas: rowsOf(pergunta.respostas).map(({ alternativa, resposta }) => alternativa || resposta),
    })),
  );
}
