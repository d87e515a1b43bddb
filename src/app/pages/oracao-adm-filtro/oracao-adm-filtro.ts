import { Component, computed, input } from '@angular/core';
import { type Id, mesmoId } from '../../base/values';
import { pageCloser } from '../../screen/page';
import { ComponentsModule } from '../../widgets/components';
import { type Filtrado, telaDeOracoes } from '../../widgets/oracao/filtro';
import { FiltroPedidosForm, type Interruptor, respondidos } from '../../widgets/oracao/filtro-pedidos';
import { termosDeOracao } from '../../widgets/oracao/termos';

@Component({
  selector: 'page-oracao-adm-filtro',
  imports: [ComponentsModule, FiltroPedidosForm],
  template: `
    <filtro-pedidos [tela]="filtro()" [interruptores]="interruptores()" (done)="close($event)">
      <ion-card>
        <ion-radio-group [value]="filtro().ordenacao" (ionChange)="filtro().ordenacao = $event.detail.value">
          <ion-item lines="full">
            <ion-radio value="1">{{ 'Ordenar por data crescente' | translate }}</ion-radio>
          </ion-item>
          <ion-item lines="none">
            <ion-radio value="2">{{ 'Ordenar por data decrescente' | translate }}</ion-radio>
          </ion-item>
        </ion-radio-group>
      </ion-card>
    </filtro-pedidos>
  `,
})
export class OracaoAdmFiltroPage {
  readonly filtro = input(telaDeOracoes());
  /** 0 both kinds, 1 requests, 2 testimonies. */
  readonly tipo = input<Id>();
  readonly close = pageCloser<Filtrado>();
  private readonly termos = termosDeOracao();

  readonly interruptores = computed((): Interruptor[] => [
    { chave: 'publico', label: 'Público' },
    { chave: 'privado', label: 'Privado' },
    ...respondidos,
    { chave: 'liberado', label: 'Liberado' },
    { chave: 'naoLiberado', label: 'Não Liberado' },
    ...this.doTipo('testemunho', 2),
    ...this.doTipo('oracao', 1),
  ]);

  private doTipo(chave: 'testemunho' | 'oracao', tipo: number) {
    return mesmoId(this.tipo(), tipo) || mesmoId(this.tipo(), 0) ? [{ chave, texto: this.termos[chave] }] : [];
  }
}
