import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { pageCloser } from '../../screen/page';
import { type Oracao, OracaoProvider } from '../../services/oracao';
import { ComponentsModule } from '../../widgets/components';
import { RespostasPedido } from '../../widgets/oracao/respostas-pedido';

@Component({
  selector: 'page-oracao-resposta',
  imports: [ComponentsModule, RespostasPedido],
  template: `
    <respostas-pedido
      sucesso="Mensagem respondida com sucesso!"
      [client]="oracaoProvider"
      [pedido]="oracao()"
      [liberado]="liberado()"
    >
      @if (publico()) {
        <ion-item lines="full">
          <ion-toggle [checked]="liberado()" (ionChange)="liberado.set($event.detail.checked)">
            {{ 'Liberar para listagem pública' | translate }}
          </ion-toggle>
        </ion-item>
      }
    </respostas-pedido>
  `,
})
export class OracaoRespostaPage {
  readonly oracao = input<Oracao>();
  readonly close = pageCloser<unknown>();
  readonly oracaoProvider = inject(OracaoProvider);
  readonly publico = computed(() => this.oracao()?.privacidade === 'PUBLICO');
  readonly liberado = linkedSignal(this.publico);
}
