import { Component, computed, input, output } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import type { PlanoContribuicao } from '../../services/contribua';
import { ComponentsModule } from '../../widgets/components';
import { TEMPO_SLIDE } from '../../widgets/contribua/plano-cabecalho';
import { nao, sim } from '../../widgets/contribua/regras';

/** The featured plans. One that the person subscribes to leads to its subscriptions, another into the cart. */
@Component({
  selector: 'plano-destaque',
  imports: [ComponentsModule, PipesModule],
  template: `
    @if (slides().length) {
      <ion-card>
        <app-slides [label]="'Planos' | translate" [autoplay]="tempo" pager>
          @for (plano of slides(); track $index) {
            <button
              #slide
              type="button"
              class="capa"
              (click)="(sim(plano.assinatura) ? detalhes : contribuir).emit(plano)"
            >
              <background-image [src]="plano.imagens?.['imagemApp1'] | imagem">
                <span>{{ plano.nome }}</span>
              </background-image>
            </button>
          }
        </app-slides>
      </ion-card>
    }
  `,
  styleUrl: '../../widgets/contribua/capa.css',
  styles: 'button.capa span { padding-bottom: 30px; text-transform: capitalize; }',
})
export class PlanoDestaqueComponent {
  readonly planos = input<PlanoContribuicao[]>([]);
  readonly contribuir = output<PlanoContribuicao>();
  readonly detalhes = output<PlanoContribuicao>();
  protected readonly slides = computed(() =>
    this.planos().filter(({ assinatura }) => sim(assinatura) || nao(assinatura)),
  );
  protected readonly tempo = TEMPO_SLIDE;
  protected readonly sim = sim;
}
