import { Component, inject, input } from '@angular/core';
import addCircle from 'ionicons/add-circle.svg';
import removeCircle from 'ionicons/remove-circle.svg';
import type { Id } from '../../base/values';
import { PipesModule } from '../../pipes/pipes';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { reading } from '../../screen/reading';
import { HinarioProvider } from '../../services/hinario';
import { zoom } from './zoom';

@Component({
  selector: 'page-hinario-detalhes',
  imports: [ComponentsModule, PipesModule],
  templateUrl: 'hinario-detalhes.html',
  styleUrl: 'hinario-detalhes.css',
})
export class HinarioDetalhesPage {
  readonly id = input<Id>();
  readonly hino = reading('Carregando', () => this.hinarioProvider.getHino(this.id()));
  readonly close = pageCloser();
  protected readonly icones = { addCircle, removeCircle };
  private readonly hinarioProvider = inject(HinarioProvider);
  private fontSize = 16;

  zoom(letra: HTMLElement, sentido: 1 | -1) {
    this.fontSize = zoom(letra, this.fontSize, sentido);
  }
}
