import { Component, input } from '@angular/core';
import { PipesModule } from '../../pipes/pipes';
import type { PlanoContribuicao } from '../../services/contribua';
import { ComponentsModule } from '../components';

/** A plan in a list: its cover and name, and whatever goes beneath. */
@Component({
  selector: 'plano-card',
  imports: [ComponentsModule, PipesModule],
  template: `
    <ion-card>
      <header>
        <background-image [src]="plano().imagens?.['imagemApp1'] | imagem: 'contribua'" />
        <div>
          <ion-card-title>{{ plano().nome }}</ion-card-title>
          <p>{{ plano().subtitulo }}</p>
        </div>
      </header>
      <ng-content />
    </ion-card>
  `,
  styles: `
    ion-card {
      padding: 12px 12px 4px;
    }
    header {
      display: flex;
      align-items: center;
      gap: 12px;
    }
    background-image {
      flex: 0 0 36%;
      height: 84px;
      border-radius: 10px;
      background-size: cover;
    }
    div {
      flex: 1;
      overflow-wrap: anywhere;
    }
    p {
      margin: 4px 0 0;
      color: var(--texto-suave);
    }
  `,
})
export class PlanoCard {
  readonly plano = input.required<PlanoContribuicao>();
}
