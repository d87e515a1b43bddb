import { Component, computed, input } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import type { PlanoContribuicao } from '../../services/contribua';
import { ComponentsModule } from '../components';

/** How long a picture of a plan stays, in milliseconds. */
export const TEMPO_SLIDE = 3000;

/** What a page about one plan starts with: its pictures and its name. */
@Component({
  selector: 'plano-cabecalho',
  imports: [ComponentsModule, PipesModule],
  template: `
    @if (imagens().length) {
      <app-slides [label]="plano().nome" [autoplay]="tempo" pager>
        @for (imagem of imagens(); track $index) {
          <background-image #slide [src]="imagem | imagem: 'contribua'" />
        }
      </app-slides>
    }
    <h2>{{ plano().nome }}</h2>
    <p>{{ plano().subtitulo }}</p>
  `,
  styles: `
    background-image {
      height: 160px;
      background-size: cover;
    }
    h2 {
      margin: 16px 16px 4px;
      font-size: 1.25rem;
      font-weight: 700;
      text-transform: capitalize;
    }
    p {
      margin: 0 16px 16px;
      color: var(--texto-suave);
      font-size: 1rem;
    }
  `,
})
export class PlanoCabecalho {
  readonly plano = input.required<PlanoContribuicao>();
  protected readonly imagens = computed(() => Object.values(this.plano().imagens ?? {}));
  protected readonly tempo = TEMPO_SLIDE;
}
