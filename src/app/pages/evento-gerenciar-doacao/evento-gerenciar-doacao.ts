import { Component, input } from '@angular/core';
import { pageCloser } from '../../screen/page';
import type { PresencaEncontro } from '../../services/evento';
import { EditorPresenca } from '../../widgets/evento/editor-presenca';

@Component({
  selector: 'page-evento-gerenciar-doacao',
  imports: [EditorPresenca],
  template: '<editor-presenca campo="valor" [presenca]="presenca()" [naoSalvo]="naoSalvo()" (done)="close($event)" />',
})
export class EventoGerenciarDoacaoPage {
  readonly presenca = input<PresencaEncontro>();
  readonly naoSalvo = input(false);
  readonly close = pageCloser<PresencaEncontro>();
}
