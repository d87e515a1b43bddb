import { Component, input } from '@angular/core';
import type { Id } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { FolhaPresenca } from '../../widgets/grupo/folha-presenca';

@Component({
  selector: 'page-grupo-participantes-presenca',
  imports: [FolhaPresenca],
  template: '<folha-presenca tipo="1" [idReuniao]="idReuniao()" [readOnly]="readOnly()" (done)="close($event)" />',
})
export class GrupoParticipantesPresencaPage {
  readonly idReuniao = input<Id>('');
  readonly readOnly = input(false);
  readonly close = pageCloser<true>();
}
