import { Component, input } from '@angular/core';
import { pageCloser } from '../../screen/page';
import type { PresencaEncontro } from '../../services/evento';
import { EditorPresenca } from '../../widgets/evento/editor-presenca';

@Component({
  selector: 'page-evento-gerenciar-observacao',
  imports: [EditorPresenca],
  template:
    '<editor-presenca campo="observacao" [presenca]="presenca()" [naoSalvo]="naoSalvo()" (done)="close($event)" />',
})
export class EventoGerenciarObservacaoPage {
  readonly presenca = input<PresencaEncontro>();
  readonly naoSalvo = input(false);
  readonly close = pageCloser<PresencaEncontro>();
}
