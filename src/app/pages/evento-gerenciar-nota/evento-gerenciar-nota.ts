import { Component, input } from '@angular/core';
import { pageCloser } from '../../screen/page';
import type { PresencaEncontro } from '../../services/evento';
import { EditorPresenca } from '../../widgets/evento/editor-presenca';

@Component({
  selector: 'page-evento-gerenciar-nota',
  imports: [EditorPresenca],
  template: '<editor-presenca campo="aproveitamento" [presenca]="presenca()" (done)="close($event)" />',
})
export class EventoGerenciarNotaPage {
  readonly presenca = input<PresencaEncontro>();
  readonly close = pageCloser<PresencaEncontro>();
}
