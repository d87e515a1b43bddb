import { Component, input, output } from '@angular/core';
import type { ParticipanteGrupo } from '../../services/grupo';
import { ComponentsModule } from '../components';
import { BotaoOpcoes } from '../lists/row-actions';

/** A group's members or visitors, each with the button of their options. */
@Component({
  selector: 'lista-de-pessoas',
  imports: [BotaoOpcoes, ComponentsModule],
  template: `
    <ion-card>
      @for (pessoa of pessoas() | topFirst: 8; track pessoa.id) {
        <app-pessoa [pessoa]="pessoa" [button]="false">
          {{ pessoa.cargo }}
          <botao-opcoes slot="end" [nome]="pessoa.nome" (click)="opcoes.emit(pessoa)" />
        </app-pessoa>
      } @empty {
        <sem-registro texto="Nenhum registro localizado" />
      }
    </ion-card>
  `,
})
export class ListaDePessoas {
  readonly pessoas = input.required<ParticipanteGrupo[]>();
  readonly opcoes = output<ParticipanteGrupo>();
}
